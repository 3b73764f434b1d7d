import type { PracticeAction, PracticeParams } from '@/base/records';

/** Where the back end keeps the records of a practice. */
export type PracticePlace = Pick<PracticeParams, 'upId' | 'tbuId' | 'practiceIdx'>;

/** What "/practice" opens with for one action, from the page of what is practised. */
export const practiceOfAction = (
  place: PracticePlace,
  action: PracticeAction,
  title: string,
): PracticeParams => ({
  ...place,
  curLessonIndex: 0,
  practice: [{ title, progress: 0, result: 2, subs: [action] }],
  sourceTab: 'other',
  entry: 'study',
  backDelta: 1,
});
