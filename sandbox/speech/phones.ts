// Longest first, so that a diphthong isn't cut in two.
const PHONES = [
  'eɪ',
  'aɪ',
  'ɔɪ',
  'aʊ',
  'əʊ',
  'oʊ',
  'ɪə',
  'eə',
  'ʊə',
  'ɑː',
  'iː',
  'ɜː',
  'ɔː',
  'uː',
  'tʃ',
  'dʒ',
  't̬',
  ...'iɝuʌɪæeəɒʊɚɑɔɜɛopbtdkgɡfvθðszʃʒhmnŋlrɹjw',
];

const VOWELS = /^[eaɔəɪʊɑiɜuɝʌæɒɚɛo]/;

/** Sounds that the scoring service writes in its own way. Some of its schwas are the Cyrillic letter U+04D9. */
const OWN_SIGNS: Readonly<Record<string, string>> = {
  ɑː: 'ɑ',
  iː: 'i',
  ɜː: 'ɜ',
  ɔː: 'ɔ',
  uː: 'u',
  ɝ: 'ɜ',
  t̬: 't',
  ɡ: 'g',
  əʊ: '\u04d9ʊ',
  eə: 'ɛ\u04d9',
};

export interface Phone {
  /** As the transcription writes it. */
  written: string;
  /** As the scoring service writes it. */
  phone: string;
  stressed: boolean;
  vowel: boolean;
}

/** The phones of one word's transcription. A stress mark stands before its syllable and marks the next vowel. */
export function phonesOf(transcription: string): Phone[] {
  const phones: Phone[] = [];
  let stressed = false;
  for (let at = 0; at < transcription.length; ) {
    const phone = PHONES.find((known) => transcription.startsWith(known, at));
    if (phone) {
      const vowel = VOWELS.test(phone);
      phones.push({ written: phone, phone: OWN_SIGNS[phone] ?? phone, stressed: vowel && stressed, vowel });
      if (vowel) stressed = false;
    } else if ("ˈ'".includes(transcription.charAt(at))) {
      stressed = true;
    }
    at += phone?.length ?? 1;
  }
  return phones;
}

/** An estimate for spelt words: groups of vowels, without a silent "e" at the end. */
export function syllablesOf(word: string): number {
  const groups = word
    .toLowerCase()
    .replace(/(?<=[a-z]{2})e$/, '')
    .match(/[aeiouy]+/g);
  return Math.max(groups?.length ?? 0, 1);
}
