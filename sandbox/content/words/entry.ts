/** A word as it is written down here; `definition.ts` turns it into what the back end answers. */
export interface WordEntry {
  word: string;
  /** Part of speech and Chinese meaning. */
  meaning: string;
  /**
   * American pronunciation in the signs that the app's phoneme table knows: "əʊ" for the vowel of "coat",
   * "ɝ" without a length mark, the plain letter "g".
   */
  us: string;
  /** Syllables joined by "·". */
  spell: string;
  tip: string;
  /** English and Chinese, with the word between "**" marks. It stands under both pictures of the word in turn. */
  example: [en: string, zh: string];
  forms?: [label: string, form: string][];
  family?: Record<string, [word: string, meaning: string][]>;
  senses: Sense[];
}

export interface Sense {
  pos: string;
  level: string;
  en: string;
  zh: string;
  examples: [en: string, zh: string][];
}
