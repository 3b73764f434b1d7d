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
