import { planEncode } from '@/practice/rules';
import type { UnitLesson } from './records';

/** What the records of a lesson's task are kept under. */
export const planEncodesOf = ({ practiceIdx, practice }: UnitLesson, at: number): string[] =>
  (practice[at]?.subs ?? []).map((action) => planEncode(practiceIdx, action));

/** A practice begins at a task's first element when none counts as finished. */
export const fromItsStart = <Lesson extends UnitLesson>(lesson: Lesson, at: number): Lesson => ({
  ...lesson,
  practice: lesson.practice.map((task, index) =>
    index === at ? { ...task, subs: task.subs.map((action) => ({ ...action, elementIdx: -1 })) } : task,
  ),
});
