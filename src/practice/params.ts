import type { PracticeAction, PracticeLesson, PracticeParams } from '@/base/records';
import { readParams } from '@/base/routeParams';
import { normalizeSourceTab } from './source';

/** An identifier that the back end gives as a number or as a text. */
const idOf = (value: unknown): number | string =>
  typeof value === 'number' || typeof value === 'string' ? value : '';

function readAction(value: unknown): PracticeAction[] {
  const {
    action,
    contentSize = 0,
    elementIdx = -1,
  } = readParams(value, {
    action: 'text',
    contentSize: 'number',
    elementIdx: 'number',
  });
  if (!action) return [];
  const fields = value as PracticeAction;
  return [{ ...fields, action, contentid: idOf(fields.contentid), contentSize, elementIdx }];
}

function readLesson(value: unknown): PracticeLesson | undefined {
  const { subs, ...known } = readParams(value, {
    subs: 'list',
    title: 'text',
    name: 'text',
    progress: 'number',
    restudy: 'flag',
  });
  return subs && { ...(value as PracticeLesson), ...known, subs: subs.flatMap(readAction) };
}

/**
 * What "/practice" was opened with, in the types that it needs. A link or a shared practice can hold anything: what
 * can't be practised is nothing, and what doesn't fit is absent. The lessons are copies, which a practice may change.
 */
export function readPracticeParams(value: unknown): PracticeParams | undefined {
  const {
    practice,
    tbuId = 0,
    practiceIdx = 0,
    curLessonIndex = 0,
    backDelta = 0,
    ...known
  } = readParams(value, {
    practice: 'list',
    tbuId: 'number',
    practiceIdx: 'number',
    curLessonIndex: 'number',
    backDelta: 'number',
    backTab: 'text',
    viewRecords: 'flag',
    skipWholeListen: 'flag',
    tbTitle: 'text',
    name: 'text',
    source: 'text',
    countLabel: 'text',
    favoriteDictationStudentId: 'number',
    favoriteDictationLimit: 'number',
    t_userId: 'number',
    t_accountId: 'number',
  });
  const lessons = practice?.map(readLesson) ?? [];
  if (!lessons[curLessonIndex] || !lessons.every((lesson) => lesson !== undefined)) return undefined;
  const fields = value as PracticeParams;
  return {
    ...fields,
    ...known,
    upId: idOf(fields.upId),
    tbuId,
    practiceIdx,
    practice: lessons,
    curLessonIndex,
    sourceTab: normalizeSourceTab(fields.sourceTab),
    backDelta: Number.isInteger(backDelta) && backDelta > 0 ? backDelta : undefined,
  };
}
