import type { TextbookContent, TextbookElement } from '@/base/records';
import { getSorvaneAnswer, readFeedback, withoutNA } from '../grading';
import type { SpokenAnswerResult } from '../results';
import { referenceOf, taskOf } from './question';

/** What the AI service says of an answer, whatever its reply calls it. */
export interface Judgement {
  /** 0 to 100. */
  score?: number;
  /** A better version of the answer. */
  improved?: string;
  comment?: string;
}

/** How the answers of an activity are graded, and what their results say. */
export interface AnswerKind<Result extends object> {
  /** Fails when no grade comes. */
  ask(heard: string): Promise<Result>;
  read(result: Partial<Result>): Judgement & { heard?: string };
}

export function judgementOf(feedback: unknown): Judgement {
  const { score, improved_version: improved, feedback: comment } = readFeedback(feedback);
  return { score: score === 'NA' ? 0 : score, improved, comment };
}

export const readSpokenAnswer: AnswerKind<SpokenAnswerResult>['read'] = (result) => ({
  ...judgementOf(result.recognitionResult),
  heard: result.identificationResults,
});

/** An answer to the question of an element. */
export const answerTo = (
  element: Pick<TextbookElement, 'content' | 'choices'>,
  content?: Pick<TextbookContent, 'level'>,
): AnswerKind<SpokenAnswerResult> => ({
  read: readSpokenAnswer,
  async ask(heard) {
    const feedback = await getSorvaneAnswer({
      level: content?.level || 'A1',
      ref_answer: referenceOf(element),
      user_answer: heard,
      ...taskOf(element),
    });
    return { recognitionResult: withoutNA(feedback), identificationResults: heard };
  },
});
