import { isZeroBook } from '@/base/textbookIds';
import { unitId } from '../../plans/position';
import type { PlanItem } from '../../plans/records';
import type { PlanTab } from '../../tab/PlanTab';
import type { StudyPosition } from '../feed/StudyPositions';

/** The series whose books exist in six reading levels. */
const LEVELLED_SERIES = 1080;

/** `min` and `max` are the words that a reader of the level knows. */
export const STUDY_BOOK_LEVELS = [
  { id: 1, lv: 'A1', grade: '初一', min: 1000, max: 1200 },
  { id: 2, lv: 'A2', grade: '初二', min: 1200, max: 1500 },
  { id: 3, lv: 'A2+', grade: '初三', min: 1500, max: 2000 },
  { id: 4, lv: 'B1', grade: '高一', min: 2000, max: 3000 },
  { id: 5, lv: 'B1+', grade: '高二', min: 3000, max: 4000 },
  { id: 6, lv: 'B2', grade: '高三', min: 4000, max: 5000 },
];

/** A reading level; `id` is the book of that level. */
export type ReadingLevel = (typeof STUDY_BOOK_LEVELS)[number];

/** The six levels of a book. They follow on the book whose id ends in 0. */
export const levelListOf = (tbId: number): ReadingLevel[] =>
  STUDY_BOOK_LEVELS.map((level) => ({ ...level, id: tbId - (tbId % 10) + level.id }));

type Book = Pick<PlanItem, 'tmId' | 'tbId'>;

export const isLevelled = ({ tmId }: Pick<Book, 'tmId'>): boolean => tmId === LEVELLED_SERIES;

export const hasLevel = (book: Book): boolean => isLevelled(book) && !isZeroBook(book.tbId);

/** A levelled book for which no level has been chosen yet. */
export const needsLevel = (book: Book): boolean => isLevelled(book) && isZeroBook(book.tbId);

export const levelOptions = (tbId: number) =>
  levelListOf(tbId).map(({ id, grade, min, max }) => ({
    value: id,
    label: `${grade} (词汇量约${min}-${max})`,
  }));

/** What the boxes and sheets about levels lead to. */
export interface LevelActions {
  /** Turns to the book of another level, and to a unit of it, counted from 0. Resolves whether it did. */
  updateLevelBook(tbId: number, u?: number): Promise<boolean>;
  /** Tells the pupil of the new level. */
  setLevelOverShow(show: boolean): void;
}

/**
 * Adds the plan for another level of a book, at the pupil's lesson or at the start of another unit. The old level keeps
 * its plan. Resolves the new plan once the tab shows it.
 */
export const changeLevelBook = (
  tab: Pick<PlanTab, 'addPlan'>,
  position: StudyPosition,
  tbId: number,
  u = position.u,
): Promise<PlanItem | undefined> =>
  tab.addPlan({
    tbId,
    tbuId: unitId(tbId, u + 1),
    strategyId: 0,
    practiceIdx: u === position.u ? position.l : 0,
    studyNum: 10,
    reviewNum: 10,
    studing: true,
  });
