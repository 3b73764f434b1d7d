import type { ContentSegment } from '../records';
import { englishWordPattern, lettersAndNumbers } from './words';

/**
 * The plain English of an element: without its pictures, its "{…}" commands and its "*" marks. Content that is neither a
 * text nor a list of runs has none.
 */
export function elementText(content?: string | Partial<ContentSegment>[] | null): string {
  const text = Array.isArray(content)
    ? content.map((run) => (run?.type === 'pic' ? '' : (run?.content ?? ''))).join(' ')
    : typeof content === 'string'
      ? content
      : '';
  return text
    .replace(/\{[^}]*\}/g, '')
    .replaceAll('*', '')
    .replace(/\s+/g, ' ')
    .trim();
}

const marked = /\*\*(.*?)\*\*/g;

/** The parts of an example sentence that it is an example of: those between "**" marks. */
export const exampleSegments = (example = ''): string[] =>
  [...example.matchAll(marked)].map(([, segment = '']) => segment);

/** The example with a "_" for each letter of its marked words; nothing when none is marked. */
export const clozeExample = (example = ''): string =>
  exampleSegments(example).length
    ? example.replace(marked, (_pair, segment: string) =>
        segment.replace(englishWordPattern(), (word) => '_'.repeat(lettersAndNumbers(word).length)),
      )
    : '';
