import { answersMatch, stripNoise } from '@/base/english/answers';

/** Each word of the answer has a blank of its own. */
export const wordsOf = (answer: string) => answer.split(' ');

/** The letters that were typed, wherever their blanks end. */
export const lettersOf = (blanks: string[]) => blanks.join('').replace(/\s/g, '');

/** Whether a blank holds all letters of its word. Signs, as in "year's", may be left out. */
const isFull = (text: string, word: string) => stripNoise(text).length >= stripNoise(word).length;

/** Letters typed in a row fall into the blanks by the lengths of their words; the last one takes the rest. */
export function spread(letters: string, words: string[]): string[] {
  const blanks = words.map(() => '');
  for (const letter of letters) {
    const at = stripNoise(letter) ? nextBlank(blanks, words) : Math.max(0, blanks.findLastIndex(Boolean));
    blanks[at] = (blanks[at] ?? '') + letter;
  }
  return blanks;
}

/** The blank that the next letter falls into. */
export function nextBlank(blanks: string[], words: string[]): number {
  const open = words.findIndex((word, i) => !isFull(blanks[i] ?? '', word));
  return open < 0 ? words.length - 1 : open;
}

/** The sentence before its gap, the sign that stands right behind the gap, and the rest. */
export function aroundGap(question: string): [before: string, sign: string, after: string] {
  const [before = '', behind = ''] = question.split('_');
  const [sign = ''] = /^\S*/.exec(behind) ?? [];
  return [before, sign, behind.slice(sign.length)];
}

/** Which letters of a blank are right: all of a right word, or those that stand in their place. */
export function markLetters(text: string, word: string): boolean[] {
  const isWhole = answersMatch(text, word);
  return [...text].map((letter, i) => isWhole || letter.toLowerCase() === word[i]?.toLowerCase());
}
