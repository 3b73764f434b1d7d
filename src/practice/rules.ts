import type { PracticeAction, PracticeRecord } from '@/base/records';

export const WORD_KNOWN = -1;

/** A word that the pupil skipped as known leaves the lists of its content. */
export const isSkipped = (record?: Pick<PracticeRecord, 'score'> | null): boolean =>
  record != null && record.score < 0;

/** The identifier of one action's records. */
export const planEncode = (practiceIdx: number, { contentid, action }: PracticeAction): string =>
  [practiceIdx, contentid, action].join('-');

export const isFinished = ({ elementIdx, contentSize }: PracticeAction) => elementIdx >= contentSize - 1;

/**
 * The last finished element by the saved records, or -1: the furthest that was answered, and the known words right after
 * it. Those further on don't lead past the others.
 */
export function lastFinished(records: Pick<PracticeRecord, 'elementIdx' | 'score'>[]): number {
  const known = new Set(records.filter(isSkipped).map(({ elementIdx }) => elementIdx));
  const answered = records.filter((record) => !isSkipped(record));
  let last = Math.max(-1, ...answered.map(({ elementIdx }) => elementIdx));
  while (known.has(last + 1)) last++;
  return last;
}

/** Where a lesson goes on: its first unfinished action, or the first when all are finished. */
export const resumeAction = (actions: PracticeAction[]): number =>
  Math.max(
    0,
    actions.findIndex((action) => !isFinished(action)),
  );
