import type { PracticeRecord } from '@/base/records';

/**
 * Counts good sentences and poor ones among all that were saved: an answer of this visit counts also when a later one
 * has taken its place.
 */
export class Tally {
  private replaced: number[] = [];

  replace = (score: number) => void this.replaced.push(score);

  count(records: (PracticeRecord | undefined)[]) {
    const scores = [...this.replaced, ...records.flatMap((record) => record?.score ?? [])];
    return {
      green: scores.filter((score) => score >= 90).length,
      red: scores.filter((score) => score >= 0 && score < 71).length,
    };
  }
}
