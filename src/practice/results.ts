import type { ElementChoice } from '@/base/records';

/**
 * What activities keep of an answer: the `result` of its record and of its entry in the wrong-question book, as JSON
 * text. Reports and notebooks read them, so the names are fixed.
 */

/** "study", "kidStudy" */
export interface WordStudyResult {
  recognitionResult: WordScore;
}

export interface WordScore {
  /** 0 to 100. */
  SuggestedScore: number;
  Words: { Word: string; PhoneInfos: PhoneScore[] }[];
}

export interface PhoneScore {
  /** As the word's phonetics write it. */
  Phone: string;
  /** 0 to 100; absent when the service has not scored it. */
  PronAccuracy?: number | null;
  Stress: boolean;
  DetectedStress: boolean;
}

/** "ipa", "ipaStudy": the result of a word. That of the first word also holds how the phoneme alone was said. */
export interface IpaStudyResult {
  ipaStudyResult?: { score: number; audio: string };
  recognitionResult: Partial<IpaWordScore>;
}

/** All figures are whole numbers from 0 to 100. */
export interface IpaWordScore {
  recordAudio: string;
  phonePronAccuracy: number;
  wordPronAccuracy: number;
  wordPronFluency: number;
  SuggestedScore: number;
}

/** "ipa&choose" */
export interface IpaChooseResult {
  /** Places in `options`, counted from 0. */
  select: number;
  answer: number;
  options: { content: string }[];
}

/** "review", "kidReview" */
export interface ReviewResult {
  recognitionResult: { SuggestedScore: number; Words: [] };
  /** Seconds of the model that were heard. */
  listenTime: number;
}

/** "match" */
export interface MatchResult {
  /** The word of the chosen option. */
  curSelection: string;
  /** In the order in which they were shown. */
  issuesList: MatchOption[];
}

/** A meaning to choose for a word. */
export interface MatchOption {
  /** The part of speech. */
  unit: string;
  meaning: string;
  /** The English word that it belongs to. */
  word: string;
}

/** "kidMatch": the words to choose for a picture, in the order in which they were shown. */
export interface KidMatchResult {
  optionList: KidMatchOption[];
}

export interface KidMatchOption {
  word: string;
  chinese: string;
  selected: boolean;
  isCorrect: boolean;
}

/** "map", "kidMap" */
export interface MapResult {
  /** The place of the chosen picture. */
  answer: number;
  /** Whether the word could be read. */
  showTip: boolean;
  /** In the order in which they were shown. */
  imgList: PictureOption[];
}

/** A picture to choose for a word that is heard. */
export interface PictureOption {
  /** Path in the file storage. */
  src: string;
  zh: string;
  /** The picture did not load. */
  isErrImg: boolean;
}

/** "spell", "kidSpell" */
export interface SpellingResult {
  /** Letter by letter, as it was handed in last. */
  answer: string[];
  correct: boolean;
  /** Right answers so far, of `totalTimes`. */
  successTimes: number;
  totalTimes: number;
  wrongTimes: number;
  firstAttemptCorrect: boolean;
}

/** "textDictation", "kidTextDictation" */
export interface DictationResult {
  uuid: number;
  answer: string;
  correct: boolean;
  /** Counts all answers to the sentence, this one included. */
  attempts: number;
  inputMode: 'blocks' | 'keyboard' | 'handwriting';
  datasetRevision?: string;
}

/** "listen&choose", "watch&choose": the question's choice as it came, and the place of the chosen option. */
export type ChoiceAnswerResult = ElementChoice & { selected: number };

/** "select" */
export interface SelectResult {
  /** The place of the chosen option. */
  curSelection: number;
}

/** "complete": the answers by the number of their blank. One that nothing was typed into is null, or missing at the end. */
export type CompleteResult = (string | null)[];

/** "cloze" */
export interface ClozeResult {
  /** Letter by letter. */
  answer: string[];
  /** The letters of each word, where the pupil typed into one field for each. */
  blanks?: string[];
  score: number;
}

/** "read&choose" */
export interface ReadChooseResult {
  /** The place of the chosen option. */
  select: number;
  /** The place of the right one. */
  answers?: number;
}

/** What the AI service says of a spoken or written answer. */
export interface AnswerFeedback {
  /** 0 to 100; "NA" when the service could not grade the answer. */
  score: number | 'NA';
  improved_version?: string;
  feedback?: string;
  Explanation?: string;
}

/** "answer", "kidAnswer", "listen&answer", "read&answer" */
export interface SpokenAnswerResult {
  /** What the AI service said of the answer. */
  recognitionResult: AnswerFeedback;
  /** What the pupil said. */
  identificationResults: string;
}

/** "make" */
export interface MakeResult extends SpokenAnswerResult {
  /** The word's example sentence. */
  picExample: string;
}

/** "ask" */
export interface AskResult {
  /** What the pupil said. */
  recognitionResult: string;
  /** What the AI service said of it. */
  evaluationResults: AnswerFeedback;
}

/** "translate": the AI service's reply. */
export interface TranslateEvaluation {
  /** 0 to 100. */
  Score?: number;
  Rating?: string;
  Explanation?: string;
  'Improved Version'?: string;
  /** What the pupil said. */
  'User Response'?: string;
}

/** "listen", "kidRead", "recite", "picRead", "aiRead". All figures are whole numbers from 0 to 100. */
export interface SentenceScore {
  sentence: string;
  /** Each word of the sentence, in order, as `wordTokens` finds them; 0 and 0 for one that was not heard. */
  words: SentenceWord[];
  /** The means of the words. The totals may be missing in a sentence without any word. */
  PronAccuracy?: number;
  PronFluency?: number;
  /** The share of words that were heard. */
  PronCompletion?: number;
  /** The share of words that were read well. */
  MatchingDegree?: number;
}

export interface SentenceWord {
  word: string;
  PronAccuracy: number;
  PronFluency: number;
}
