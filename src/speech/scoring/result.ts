import { listOf, readFields } from '@/base/reading';

export interface ScoredPhone {
  Phone?: string;
  /** 0 to 100. */
  PronAccuracy?: number;
  /** Whether the sound should be stressed. */
  Stress?: boolean;
  DetectedStress?: boolean;
}

export interface ScoredWord {
  /** "*" stands for a sound that is no word. */
  Word?: string;
  /** The word of the reference text that this one stands for. */
  ReferenceWord?: string;
  /** 0 to 100, or -1 without a score. */
  PronAccuracy?: number;
  /** 0 to 1, or -1 without a score. */
  PronFluency?: number;
  /** 0 when the word is the reference's. */
  MatchTag?: number;
  PhoneInfos?: ScoredPhone[];
}

/** What the scoring service says of one reading; the service may add fields. */
export interface PronunciationResult {
  /** 0 to 100; each activity lays its own curve over it. */
  SuggestedScore?: number;
  /** 0 to 100. */
  PronAccuracy?: number;
  /** 0 to 1. */
  PronFluency?: number;
  /** In spoken order. */
  Words: ScoredWord[];
}

const readPhone = (value: unknown): ScoredPhone =>
  readFields(value, { Phone: 'text', PronAccuracy: 'number', Stress: 'flag', DetectedStress: 'flag' });

const readWord = (value: unknown): ScoredWord =>
  readFields(value, {
    Word: 'text',
    ReferenceWord: 'text',
    PronAccuracy: 'number',
    PronFluency: 'number',
    MatchTag: 'number',
    PhoneInfos: listOf(readPhone),
  });

const isOfText = ({ ReferenceWord }: ScoredWord) => !!ReferenceWord && ReferenceWord !== '*';

/**
 * What the service has sent, in one form. Nothing when nobody spoke: words of the text that were left out are "*". A
 * word that was added to the text, such as "um", has no score that would count.
 */
export function readPronunciation(result: unknown): PronunciationResult | undefined {
  const { Words = [], ...scores } = readFields(result, {
    SuggestedScore: 'number',
    PronAccuracy: 'number',
    PronFluency: 'number',
    Words: listOf(readWord),
  });
  if (Words.every(({ Word }) => Word === '*')) return undefined;
  const ofText = Words.filter(isOfText);
  // What is said freely belongs to no text.
  return { ...scores, Words: ofText.length > 0 ? ofText : Words };
}
