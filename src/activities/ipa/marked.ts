import { fromatPhonemeToJQ } from '@/phonetics/entries';

/** A part of a word or of its phonetics. */
export interface Piece {
  text: string;
  /** Whether it is the lesson's sound, or the letters for it. */
  isMarked: boolean;
}

/** The letters for the sound stand between "^" marks. */
export function markLetters(word: string): Piece[] {
  const pieces = word.split('^');
  const letters = pieces.length > 2 ? pieces[1] : undefined;
  return pieces.filter(Boolean).map((text) => ({ text, isMarked: text === letters }));
}

/** Between the slashes that phonetics have. */
export function markPhoneme(phonetics: string, phoneme: string): Piece[] {
  const plain = fromatPhonemeToJQ(phonetics.replace('ɡ', 'g').replace('ˈ', "'").replaceAll('/', ''));
  const rest = phoneme ? plain.split(phoneme) : [plain];
  const pieces = rest.flatMap((text, i) => [
    { text: i ? phoneme : '', isMarked: true },
    { text, isMarked: false },
  ]);
  const slash = { text: '/', isMarked: false };
  return [slash, ...pieces.filter(({ text }) => text), slash];
}

/** A lesson's phoneme, from a title such as "/iː/". */
export const phonemeIn = (title?: string) => fromatPhonemeToJQ(title).replaceAll('/', '');
