import { judgeLock } from '@/base/lists';
import { secondsToMinutesSeconds } from '@/base/time';
import type { LessonTask, UnitLesson } from '../../plans/records';
import type { FeedLesson, LoadedUnit, TaskGroup } from '../feed/units';

interface LessonFigures {
  time?: string;
  score?: string;
  /** The full score of a test. */
  total?: string;
}

/** What stands under a lesson's name; nothing for what the pupil has not done yet. */
export function lessonFigures(unit: Pick<LoadedUnit, 'introduce'>, lesson: UnitLesson): LessonFigures {
  const { totalStudyTime = 0, examScore = 0, totalScore = 0 } = lesson;
  const given = lesson.practice.flatMap(({ averageScore = 0 }) => (averageScore > 0 ? averageScore : []));
  const mean = given.length ? Math.round(given.reduce((sum, score) => sum + score, 0) / given.length) : 0;
  const time = totalStudyTime > 0 ? secondsToMinutesSeconds(totalStudyTime, true) : undefined;
  if (mean <= 0 && examScore <= 0) return { time };
  if (unit.introduce !== 'test') return { time, score: String(mean) };
  return { time, score: String(Math.round(examScore)), total: `/${totalScore}` };
}

type TaskState = 'done' | 'locked' | 'open';

/** In a lesson that blocks, a task opens when the one before it in its group is done. */
export const isLocked = (
  { block }: Pick<FeedLesson, 'block'>,
  { practice }: TaskGroup,
  at: number,
): boolean => !!block && judgeLock(practice, at);

export const taskState = ({ progress = 0 }: LessonTask, locked: boolean): TaskState =>
  progress >= 100 ? 'done' : locked ? 'locked' : 'open';

/** Five stars, each from 0 to 1 in halves. */
export const starsOf = (score = 0): number[] =>
  [20, 40, 60, 80, 100].map((full) => (score >= full ? 1 : score >= full - 10 ? 0.5 : 0));
