import { englishWordPattern } from '@/base/english/words';

/** A piece of an example sentence; together they are the whole sentence without its "**" marks. */
export interface RecallExampleToken {
  text: string;
  /** A word that the pupil says. */
  target: boolean;
  /** The first letter, where a gap may show it. */
  hint: string;
}

const plain = (text: string): RecallExampleToken[] =>
  (text.match(/\s+|\S+/g) ?? []).map((piece) => ({ text: piece, target: false, hint: '' }));

/** Cuts an example at its spaces, and takes the words between "**" marks out of it. */
export function recallExampleTokens(text: string): RecallExampleToken[] {
  // Every second piece stands between marks; a mark without its partner is ordinary text.
  const pieces = text.split(/\*\*(.*?)\*\*/s);
  return pieces.flatMap((piece, i) => (i % 2 ? targets(piece) : plain(piece)));
}

function targets(segment: string): RecallExampleToken[] {
  const tokens: RecallExampleToken[] = [];
  let end = 0;
  for (const { 0: word, index } of segment.matchAll(englishWordPattern())) {
    const hint = index === 0 && segment.length > 1 ? word.charAt(0) : '';
    tokens.push(...plain(segment.slice(end, index)), { text: word, target: true, hint });
    end = index + word.length;
  }
  return [...tokens, ...plain(segment.slice(end))];
}

const closing = /^[,.;:!?%)\]}”’"']+$/;

/** What must stay on one line: a gap keeps the punctuation that follows it. */
export function recallExampleGroups(tokens: RecallExampleToken[]): RecallExampleToken[][] {
  const groups: RecallExampleToken[][] = [];
  for (const token of tokens) {
    const last = groups.at(-1);
    const isClosing = !token.target && closing.test(token.text);
    if (isClosing && last?.some(({ target }) => target)) last.push(token);
    else groups.push([token]);
  }
  return groups;
}
