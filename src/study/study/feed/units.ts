import type { LessonTask, PlanItem, TextbookUnit, UnitLesson, UnitProgress } from '../../plans/records';

/** Tasks of a lesson under one label, in their order. */
export interface TaskGroup {
  title: string;
  /** Each with its position in the whole lesson. */
  practice: (LessonTask & { index: number })[];
}

export interface FeedLesson extends UnitLesson {
  practiceGroup: TaskGroup[];
}

export interface LoadedUnit extends TextbookUnit {
  examScore?: number;
  totalScore?: number;
  lessons: FeedLesson[];
}

/** One lesson in the list. */
export interface FeedRow {
  key: string;
  /** The unit's place in the book, and the lesson's in its unit; both count from 0. */
  unitIndex: number;
  lessonIndex: number;
  isUnitEnd: boolean;
  unit: LoadedUnit;
  lesson: FeedLesson;
}

function groupTasks({ practice = [], name = '' }: UnitLesson): TaskGroup[] {
  // A record keeps its labels in the order of their first task, but puts whole numbers first.
  const groups: Record<string, TaskGroup['practice']> = {};
  practice.forEach((task, index) => {
    const label = task.tasktag || name;
    groups[label] = [...(groups[label] ?? []), { ...task, index }];
  });
  return Object.entries(groups).map(([title, tasks]) => ({ title, practice: tasks }));
}

/** A unit with the pupil's progress; a refused answer gives it no lessons. */
export function buildUnit(unit: TextbookUnit, progress: UnitProgress | null): LoadedUnit {
  const { groups = [], examScore, totalScore } = progress ?? {};
  const lessons = groups.map((lesson) => ({ ...lesson, practiceGroup: groupTasks(lesson) }));
  return { ...unit, examScore, totalScore, lessons };
}

export const rowsOf = (unit: LoadedUnit, unitIndex: number): FeedRow[] =>
  unit.lessons.map((lesson, lessonIndex) => ({
    key: `u${unitIndex}-l${lessonIndex}-${unit.tbuId}`,
    unitIndex,
    lessonIndex,
    isUnitEnd: lessonIndex === unit.lessons.length - 1,
    unit,
    lesson,
  }));

/** What the header calls a unit; nothing while none is shown. */
export const unitDisplayTitle = ({ units, title }: PlanItem, unitIndex: number): string => {
  const unit = units?.[unitIndex];
  return unit ? unit.title || title : '';
};
