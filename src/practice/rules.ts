import type { PracticeAction, PracticeRecord } from '@/base/records';

export const WORD_KNOWN = -1;

/** A word that the pupil skipped as known leaves the lists of its content. */
export const isSkipped = (record?: Pick<PracticeRecord, 'score'> | null): boolean =>
  record != null && record.score < 0;

/** The identifier of one action's records. */
export const planEncode = (practiceIdx: number, { contentid, action }: PracticeAction): string =>
  [practiceIdx, contentid, action].join('-');

export const isFinished = ({ elementIdx, contentSize }: PracticeAction) => elementIdx >= contentSize - 1;

/** How far an action has come by its saved records. Words that were skipped as known ahead don't lead on. */
export function lastFinished(records: Pick<PracticeRecord, 'elementIdx' | 'score'>[], size: number): number {
  if (new Set(records.map(({ elementIdx }) => elementIdx)).size >= size) return size - 1;
  const answered = records.filter((record) => !isSkipped(record));
  return Math.max(-1, ...answered.map(({ elementIdx }) => elementIdx));
}

/** Where a lesson goes on: its first unfinished action, or the first when all are finished. */
export const resumeAction = (actions: PracticeAction[]): number =>
  Math.max(
    0,
    actions.findIndex((action) => !isFinished(action)),
  );
