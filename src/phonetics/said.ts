/** What a pupil has made of a phoneme. */
export interface SaidPhoneme {
  /** 0 to 100; below 0 there is none. */
  score: number;
  /** The recording's path or object key; empty without one. */
  recording: string;
}

export const NOT_SAID: SaidPhoneme = { score: -1, recording: '' };
