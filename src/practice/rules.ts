import type { PracticeAction, PracticeLesson, PracticeParams, PracticeRecord } from '@/base/records';

export const WORD_KNOWN = -1;

/** A word that the pupil skipped as known leaves the lists of its content. */
export const isSkipped = (record?: Pick<PracticeRecord, 'score'> | null): boolean =>
  record != null && record.score < 0;

/** The identifier of one action's records. */
export const planEncode = (practiceIdx: number, { contentid, action }: PracticeAction): string =>
  [practiceIdx, contentid, action].join('-');

const isFinished = ({ elementIdx, contentSize }: PracticeAction) => elementIdx >= contentSize - 1;

/** Where a lesson goes on: its first unfinished action, or the first when all are finished. */
export const resumeAction = (actions: PracticeAction[]): number =>
  Math.max(
    0,
    actions.findIndex((action) => !isFinished(action)),
  );

/**
 * Where an action goes on, counted in its list without the words skipped as known: after the last finished
 * element, or at the last one when all are finished.
 */
export function resumeElement(
  records: Pick<PracticeRecord, 'elementIdx' | 'score'>[],
  count: number,
  lastFinished: number,
): number {
  const skipped = records.filter(
    (record) => record.elementIdx <= lastFinished + 1 && isSkipped(record),
  ).length;
  if (lastFinished >= count - 1) return count - 1 - skipped;
  return lastFinished > -1 ? lastFinished + 1 - skipped : lastFinished + 1;
}

/** Lessons that a practice may change: the list that opened it keeps its own. */
export const copyLessons = (lessons: PracticeLesson[]): PracticeLesson[] =>
  lessons.map((lesson) => ({ ...lesson, subs: lesson.subs.map((action) => ({ ...action })) }));

/** A link can carry anything: what can't be practised is nothing. */
export function readPracticeParams(value: unknown): PracticeParams | undefined {
  const params = value as PracticeParams | null | undefined;
  if (!Array.isArray(params?.practice)) return undefined;
  const allLessons = params.practice.every((lesson) => Array.isArray(lesson?.subs));
  return allLessons && params.practice[params.curLessonIndex ?? 0] ? params : undefined;
}
