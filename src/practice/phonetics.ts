/**
 * Phonemes as the textbooks write them and as the scoring service does, the longer ones before their beginnings.
 * The service writes some of its schwas with the Cyrillic letter U+04D9.
 */
// biome-ignore format: one table
const phonemes: readonly (readonly [uk: string, scoring: string])[] = [
  ['eɪ', 'eɪ'], ['aɪ', 'aɪ'], ['ɔɪ', 'ɔɪ'], ['aʊ', 'aʊ'], ['əʊ', '\u04d9ʊ'], ['ɪə', 'ɪə'],
  ['eə', 'ɛ\u04d9'], ['ʊə', 'ʊə'], ['ɑː', 'ɑ'], ['iː', 'i'], ['ɜː', 'ɜ'], ['ɔː', 'ɔ'], ['uː', 'u'],
  ['i', 'i'], ['ɝ', 'ɜ'], ['u', 'u'], ['ʌ', 'ʌ'], ['ɪ', 'ɪ'], ['æ', 'æ'], ['e', 'e'], ['ə', 'ə'],
  ['ɒ', 'ɒ'], ['ʊ', 'ʊ'], ['ɚ', 'ɚ'], ['tʃ', 'tʃ'], ['dʒ', 'dʒ'], ['p', 'p'], ['b', 'b'], ['t\u032c', 't'],
  ['t', 't'], ['d', 'd'], ['k', 'k'], ['g', 'g'], ['f', 'f'], ['v', 'v'], ['θ', 'θ'], ['ð', 'ð'],
  ['s', 's'], ['z', 'z'], ['ʃ', 'ʃ'], ['ʒ', 'ʒ'], ['h', 'h'], ['m', 'm'], ['n', 'n'], ['ŋ', 'ŋ'],
  ['l', 'l'], ['r', 'r'], ['j', 'j'], ['w', 'w'],
];

const UK = 0;
const SCORING = 1;

/** A transcription in the scoring service's notation; empty when it holds something else than phonemes. */
export const formatPhoneticToTx = (uk: string): string[] =>
  translate(
    uk
      .replaceAll('ɡ', 'g')
      .replaceAll('ˈ', "'")
      .replace(/[ˌ.()]/g, ''),
    UK,
    SCORING,
  );

/** The way back. A sound that the service writes like another one comes back as the first of them. */
export const formatPhoneticToUk = (scoring: string): string[] =>
  translate(scoring.replace(/[ˌ.]/g, ''), SCORING, UK);

function translate(text: string, from: 0 | 1, to: 0 | 1): string[] {
  const units: string[] = [];
  let at = 0;
  while (at < text.length) {
    const mark = text[at] === "'" ? "'" : '';
    const phoneme = phonemes.find((pair) => text.startsWith(pair[from], at + mark.length));
    if (!phoneme && !mark) {
      console.warn('No matching phoneme found at position:', at);
      return [];
    }
    units.push(mark + (phoneme?.[to] ?? ''));
    at += mark.length + (phoneme?.[from].length ?? 0);
  }
  return units;
}

/** A mark that belongs to its phoneme, then a phoneme or a sound in brackets, which may be left out. */
const unit = new RegExp(`[ˈ'ˌː]?(?:${phonemes.map(([uk]) => uk).join('|')}|\\([^)]*\\))`, 'g');

/** The phonemes of each word of a transcription. Books write the sound of "go" with either of two letters. */
export const splitPhonetics = (uk: string): string[][] =>
  uk
    .replaceAll('.', '')
    .replaceAll('ɡ', 'g')
    .split(' ')
    .map((word) => word.match(unit) ?? []);
