import type { TextbookContent, TextbookElement } from '@/base/records';
import { keepsPlainTexts } from './actions';

export interface LoadedContent {
  elements: TextbookElement[];
  content: TextbookContent;
}

/** The elements as the action's view reads them; nothing when the text holds no list. */
export function readElements(content: TextbookContent, action: string): TextbookElement[] | undefined {
  const elements = parseList(content.content || '[]');
  if (!elements || keepsPlainTexts(action)) return elements;
  return elements.map((element) =>
    typeof element.content === 'string'
      ? { ...element, content: [{ content: element.content, style: ['h0'], type: 'text' }] }
      : element,
  );
}

function parseList(text: string): TextbookElement[] | undefined {
  try {
    const value: unknown = JSON.parse(text);
    return Array.isArray(value) && !value.includes(null) ? value : undefined;
  } catch {
    return undefined;
  }
}
