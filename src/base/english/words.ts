import { letterRanges, numberRanges } from './unicode';

/** Ranges of code points as they stand in a character class of a pattern. */
const members = (ranges: string) => ranges.replace(/\w+/g, '\\u{$&}').replaceAll(' ', '');

const letter = `[${members(letterRanges)}]`;
const number = `[${members(numberRanges)}]`;
const wordCharacter = `[${members(`${letterRanges} ${numberRanges}`)}]`;

/** "U.S.A" without its last dot, or a word such as "o'clock", "well-known" and "3rd". */
const word = `(?:${letter}\\.)+${letter}(?!${wordCharacter})|${wordCharacter}+(?:['’-]${wordCharacter}+)*`;
/** "10:30", "3.14". */
const separatedNumber = `${number}+(?:[.:：．]${number}+)+`;

/** Finds the words of an English text. A new pattern each time, as a pattern remembers where it has got to. */
export const englishWordPattern = () => new RegExp(word, 'gu');

/** Finds words as `englishWordPattern` does, and keeps times and decimals whole. */
export const dictationWordPattern = () => new RegExp(`${separatedNumber}|${word}`, 'gu');

const eachWordCharacter = new RegExp(wordCharacter, 'gu');

/** The letters and numbers of a text, one by one, without marks, signs and spaces. */
export const lettersAndNumbers = (text: string): string[] => text.match(eachWordCharacter) ?? [];

/** Writes the signs that keyboards and typesetters vary in one way, and leaves out those that can't be seen. */
export const normalizeTypography = (text: string): string =>
  text
    .normalize('NFKC')
    .replace(/[‘’ʼ′`]/g, "'")
    .replace(/[\u2010\u2011\u2212]/g, '-')
    .replace(/[\u200c-\u200d\u00ad\u2060\ufeff]/g, '')
    .replaceAll('\u200b', ' ');

const dotAfterLetter = new RegExp(`(${letter})\\.`, 'gu');

/** The words by which two English sentences are compared; "p.m." is the word "pm". */
export const dictationTokens = (text: string): string[] =>
  (normalizeTypography(text).toLowerCase().match(dictationWordPattern()) ?? []).map((token) =>
    token.replace(dotAfterLetter, '$1'),
  );
