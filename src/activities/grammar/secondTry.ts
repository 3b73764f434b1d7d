/**
 * The score that an answer is saved with. A first answer below full marks isn't saved: the pupil does the question
 * once more, for half of what that answer is worth.
 */
export function scoreToSave(score: number, isAgain: boolean): number | undefined {
  if (isAgain) return score / 2;
  return score === 100 ? score : undefined;
}
