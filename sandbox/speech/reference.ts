import { type Phone, phonesOf, syllablesOf } from './phones.ts';

export interface ReferenceWord {
  text: string;
  phones: Phone[];
  syllables: number;
}

/** Looks up how a spelt word is pronounced. */
type Dictionary = (word: string) => string | undefined;

const COMMAND = /\{::cmd\{([^}]*)\}\}/g;
/** A word, which may bring the sounds that it stands for. */
const WORD = /([^\s.,!?;:"“”()[\]…{}]+)(?:\{::ipapron\{([^}]*)\}\})?/g;

/** The words of a reference text; none when it only holds commands, as free speech does. */
export function readReference(refText: string, transcribe: Dictionary): ReferenceWord[] {
  const phonetic = [...refText.matchAll(COMMAND)].some(([, command]) => command === 'F_IPA=true');
  return [...refText.replace(COMMAND, ' ').matchAll(WORD)].map(([, text = '', sounds]) => {
    // A sentence may stand behind the phonetic command too, so a known word goes before its letters as phones.
    const phones = phonesOf(sounds ?? transcribe(text.toLowerCase()) ?? (phonetic ? text : ''));
    const vowels = phones.filter(({ vowel }) => vowel).length;
    return { text, phones, syllables: phones.length ? Math.max(vowels, 1) : syllablesOf(text) };
  });
}
