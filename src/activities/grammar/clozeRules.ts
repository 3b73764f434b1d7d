import { answersMatch } from '@/base/english/answers';

/** Each word of the answer has a blank of its own. */
export const wordsOf = (answer: string) => answer.split(' ');

/** The letters that were typed, wherever their blanks end. */
export const lettersOf = (blanks: string[]) => blanks.join('').replace(/\s/g, '');

/** Letters typed in a row fall into the blanks by the lengths of their words; the last one takes the rest. */
export function spread(letters: string, words: string[]): string[] {
  let at = 0;
  return words.map((word, i) => {
    const start = at;
    at += word.length;
    return letters.slice(start, i === words.length - 1 ? undefined : at);
  });
}

/** The blank that the next letter falls into. */
export function nextBlank(letters: string, words: string[]): number {
  const open = spread(letters, words).findIndex((text, i) => text.length < (words[i] ?? '').length);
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
