import type { TextbookElement } from '@/base/records';
import { bandOf } from './bands';

/** What follows an attempt at a sentence that the pupil is led through. */
export interface EvalDecision {
  /** In a row, this attempt included. */
  fails: number;
  /** "replay" begins with the model again, "rerecord" with the recording; "stop" waits for the pupil. */
  next: 'success' | 'replay' | 'rerecord' | 'stop';
  showSkip: boolean;
}

/** After so many failures the sentence waits for the pupil. */
export const AI_READ_MAX_FAILS = 3;

/** Without a score nothing was heard. */
export const isFail = (score?: number) => score === undefined || bandOf(score) === 'low';

export function afterEval(score: number | undefined, failsBefore: number): EvalDecision {
  if (!isFail(score)) return { fails: failsBefore, next: 'success', showSkip: failsBefore > 0 };
  const fails = failsBefore + 1;
  const retry = score === undefined ? 'rerecord' : 'replay';
  return { fails, next: fails >= AI_READ_MAX_FAILS ? 'stop' : retry, showSkip: true };
}

const grades = { top: 'S', middle: 'A', low: 'B' } as const;

export const aiReadGrade = (score: number) => grades[bandOf(score)];

/** Seconds to read a sentence aloud whose model takes so many ms. */
export const recordSeconds = (modelMs = 0) => Math.round((modelMs * 2.5) / 1000) + 5;

type Heard = Pick<TextbookElement, 'exampleAudio'>;

/** The first sentence with a model that has no record yet, or -1. */
export const firstUndone = (records: readonly unknown[], elements?: readonly Heard[]) =>
  records.findIndex((record, i) => !record && (!elements || !!elements[i]?.exampleAudio));

/** The first sentence with a model at this place or after it, or -1. */
export const nextPlayableIdx = (elements: readonly Heard[] = [], from = 0) =>
  elements.findIndex(({ exampleAudio }, i) => i >= from && !!exampleAudio);
