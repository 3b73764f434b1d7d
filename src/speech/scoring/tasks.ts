/** What one reading is measured against. */
export interface ScoringTask {
  /** The text to read, or a command to the service. */
  refText: string;
  /** 1 a word, a phoneme or a sentence, 2 a passage, 3 free speech. */
  evalMode: 1 | 2 | 3;
  /** Strictness, from 1 for the youngest to 4. */
  scoreCoeff?: number;
}

/** Pieces of text from which on it is a passage. */
const PASSAGE = 30;

const inPhonetics = '{::cmd{F_IPA=true}}';

/** A sentence or a passage to read aloud. */
export const readAloud = (text: string): ScoringTask => ({
  refText: text,
  evalMode: text.split(' ').length >= PASSAGE ? 2 : 1,
});

/** A word or a sentence given as the service's phonetics, or as text that the service shall take for such. */
export const sayPhonetics = (phonetics: string, scoreCoeff?: number): ScoringTask => ({
  refText: inPhonetics + phonetics,
  evalMode: 1,
  scoreCoeff,
});

/** One sound by itself. */
export const sayPhoneme = (phoneme: string): ScoringTask => sayPhonetics(`i{::ipapron{${phoneme}}}`);

/** Whatever the pupil says: the result's words are what was heard. */
export const speakFreely = (withPunctuation = false): ScoringTask => ({
  refText: withPunctuation ? '{::cmd{F_PUNC=true}}' : ' ',
  evalMode: 3,
});
