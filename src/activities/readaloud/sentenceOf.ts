import type { TextbookElement } from '@/base/records';

/** What is read aloud of an element: the text of its first run. Further runs are notes. */
export function sentenceOf({ content }: TextbookElement): string {
  const text = typeof content === 'string' ? content : content[0]?.content;
  return (text ?? '').replaceAll('*', '');
}
