/** Words a minute that a reader of the level aims at. */
export const readSpeedLevel: Readonly<Record<string, number>> = {
  A0: 80,
  A1: 100,
  'A1+': 120,
  A2: 140,
  'A2+': 140,
  B1: 160,
  'B1+': 160,
  B2: 180,
  'B2+': 180,
  C1: 200,
  C2: 200,
};

/** The words that an example sentence is about: those between "**" and the next "**". */
export const extractWords = (sentence: string): string[] =>
  [...sentence.matchAll(/\*\*(.*?)\*\*/gs)].map(([, word = '']) => word);

/** Seconds that a pupil gets to read a word or a sentence aloud. */
export function calculateWordReadingTime(text?: string | null): number {
  if (typeof text !== 'string' || !text) return 0;
  return Math.min(10, Math.max(3, Math.round(2 + 0.15 * text.length)));
}

const CHINESE = '，。、；：？！‘’“”（）《》【】『』—～';
const PLAIN = `,.,;:?!''""()<>[][]-~`;

/** Chinese punctuation as an English text has it. */
export const normalizeSymbols = (text: string): string =>
  text.replace(
    /[，。、；：？！‘’“”（）《》【】『』—～]/g,
    (symbol) => PLAIN[CHINESE.indexOf(symbol)] ?? symbol,
  );
