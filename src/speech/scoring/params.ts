/** What one reading is measured against, and how. */
export interface ScoringParams {
  /** The text to read, or a command to the service. A connection that was opened ahead serves this text only. */
  refText: string;
  /** 1 a word, a phoneme or a sentence, 2 a passage, 3 free speech. */
  evalMode?: number;
  /** Strictness, from 1 for the youngest to 4: 1.5 unless told. */
  scoreCoeff?: number;
  /** "16k_en" is English; left out it is Chinese. */
  serverEngineType?: string;
  /** 0 is plain text. */
  textMode?: number;
  /** 0 is the microphone's own samples. */
  voiceFormat?: number;
  /** 0 leaves the details of the words out of the result. */
  sentenceInfoEnabled?: number;
  voiceId?: string;
  secretId?: string;
  secretKey?: string;
  token?: string;
}

/** Pieces of text from which on it is a passage. */
const PASSAGE = 30;

const english = { serverEngineType: '16k_en' };
const inPhonetics = '{::cmd{F_IPA=true}}';

/** A sentence or a passage to read aloud. */
export const readAloud = (text: string): ScoringParams => ({
  ...english,
  refText: text,
  evalMode: text.split(' ').length >= PASSAGE ? 2 : 1,
});

/** A word or a sentence given as the service's phonetics, or as text that the service shall take for such. */
export const sayPhonetics = (phonetics: string, scoreCoeff?: number): ScoringParams => ({
  ...english,
  refText: inPhonetics + phonetics,
  evalMode: 1,
  scoreCoeff,
});

/** One sound by itself. */
export const sayPhoneme = (phoneme: string): ScoringParams => sayPhonetics(`i{::ipapron{${phoneme}}}`);

/** Whatever the pupil says: the result's words are what was heard. */
export const speakFreely = (withPunctuation = false): ScoringParams => ({
  ...english,
  refText: withPunctuation ? '{::cmd{F_PUNC=true}}' : ' ',
  evalMode: 3,
});
