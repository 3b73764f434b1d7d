import type { PracticeLesson } from '@/base/records';
import type { StrategyTbId } from '@/base/textbookIds';

export interface TextbookUnit {
  /** The book's id × 100 + the unit's number, which counts from 1. */
  tbuId: number;
  idx: number;
  title: string;
  /** How many lessons it has. */
  lessonSize?: number;
  wordCount?: number;
  /** "test" marks a test unit. */
  introduce?: string;
}

/** A book as cards show it. The suggestions of the Discover tab and the book after a finished one spell it differently. */
export interface BookCard {
  title: string;
  image?: string;
  pic?: string;
  tag?: string;
  content?: string;
  lv?: string;
  level?: string;
  /** Seconds. */
  totalStudyTime?: number;
  info?: string;
  new?: boolean;
}

export interface NextBook extends BookCard {
  tbId: number;
  /** The unit to start at. */
  tbuId: number;
}

/** A plan as the home tabs list it. The fields from `wordCount` on belong to word plans. */
export interface PlanItem {
  /** With the strategy in front on a word plan. */
  tbId: StrategyTbId;
  tmId: number;
  title: string;
  content?: string;
  model?: string;
  level?: string;
  isDict?: boolean;
  pic?: string;
  /** True on the plan that the pupil studied last. */
  lastStudyBook?: boolean;
  lastStudyTbuId?: number;
  lastStudyLessonId?: number;
  lastStudyTitle?: string;
  /** The remembered unit, counted from 1; 0 without one. */
  lastReviewTbuIdx?: number;
  lastReviewLessonId?: number;
  /** Seconds. */
  totalStudyTime?: number;
  units?: TextbookUnit[];
  nextBook?: NextBook | null;

  wordCount?: number;
  studiedWordNum?: number;
  progress?: number;
  checkedProgress?: number;
  remainingDays?: number;
  checkedRemainingDays?: number;
  studyNum?: number;
  reviewNum?: number;
  phrase?: string;
  toLearn?: number;
  toCheck?: number;
  lesson?: { practice: TodayHalf[] };
}

/** Today's new words, or today's review. */
export interface TodayHalf {
  progress?: number;
  finishedWordNum?: number;
  totalWordNum?: number;
  /** Seconds. */
  totalStudyTime?: number;
  averageScore?: number;
}

/** One task of a lesson. */
export interface LessonTask extends PracticeLesson {
  /** The label of the group that it stands in. */
  tasktag?: string;
  averageScore?: number;
  /** Seconds. */
  totalStudyTime?: number;
  /** Where in the book its content lies. */
  indexTitle?: string;
}

/** A lesson with the pupil's progress; opened, all of its fields travel on into the practice. */
export interface UnitLesson {
  name?: string;
  upId: number;
  tbuId: number;
  practiceIdx: number;
  /** The tasks of each group open one after another. */
  block?: boolean;
  /** Seconds. */
  totalStudyTime?: number;
  examScore?: number;
  totalScore?: number;
  /** The next unit's id; -1 after the last one. */
  nextTbuId?: number;
  nextPracticeIdx?: number;
  practice: LessonTask[];
}

export interface UnitProgress {
  groups?: UnitLesson[];
  examScore?: number;
  totalScore?: number;
}
