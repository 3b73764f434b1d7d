/** All in which the graded answers of the activities differ, but what they ask the AI service. */
export interface AnswerRules {
  /** The longest recording. */
  seconds: number;
  /** Seconds to wait for what was said, and for its grade; without them as long as the services take. */
  patience?: number;
  gradePatience?: number;
  /** The scores from which on there are one cup and two. */
  cups: readonly [one: number, two: number];
  /** An answer below this score goes to the wrong-question book. */
  wrongBelow: number;
  /** A first answer below this score isn't saved: the pupil has to try once more. */
  againBelow?: number;
  /**
   * "always": with its grade, wherever the pupil is by then. "on screen": with its grade, but one that comes after the
   * pupil has moved on is dropped. "on next": when the pupil goes on to the next element.
   */
  saved: 'always' | 'on screen' | 'on next';
  /** Whether the answer takes as long as its latest recording; otherwise all of them add up. */
  countsLatest?: boolean;
}

const usual: AnswerRules = { seconds: 15, cups: [60, 90], wrongBelow: 60, saved: 'always' };

export const answerRules = {
  answer: usual,
  kidAnswer: usual,
  'read&answer': usual,
  ask: { ...usual, countsLatest: true },
  translate: {
    ...usual,
    cups: [60, 85],
    patience: 10,
    gradePatience: 6,
    saved: 'on screen',
    countsLatest: true,
  },
  make: { seconds: 10, cups: [71, 90], wrongBelow: 71, againBelow: 71, saved: 'on next' },
} satisfies Record<string, AnswerRules>;

export const cupsFor = (score: number, { cups }: Pick<AnswerRules, 'cups'>) =>
  cups.filter((least) => score >= least).length;
