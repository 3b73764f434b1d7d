import type { RouteParams } from '@/base/router';
import { Store } from '@/base/Store';
import { isReadPractice } from '@/reader/isReadPractice';
import type { LessonPlace } from '../feed/StudyPositions';
import type { FeedRow, TaskGroup } from '../feed/units';
import { needsLevel } from '../levels/levels';
import type { PlanRequests } from '../plans/PlanRequests';
import type { PlanItem, UnitLesson } from '../plans/records';
import { fromItsStart, planEncodesOf } from '../plans/tasks';
import { isLocked } from './figures';

/** The tapped task with its group, as the practice gets them. */
interface Selection {
  row: FeedRow;
  lesson: UnitLesson;
  /** The task's place in its group. */
  at: number;
}

export interface OpenerParts {
  requests: Pick<PlanRequests, 'updateStudentStudy' | 'restudyAction'>;
  feed: { place: LessonPlace; hide(): void; reload(unit: number): unknown };
  plan(): PlanItem | undefined;
  navigate(path: string, params: RouteParams): void;
}

export interface OpenerState {
  /** Asks whether to study a finished task again. */
  asksRestudy: boolean;
  /** Asks for the reading level of a book that has none yet. */
  asksLevel: boolean;
}

const QUIET: OpenerState = { asksRestudy: false, asksLevel: false };

/** From the tap on a task to its practice. */
export class LessonOpener extends Store<OpenerState> {
  private selection?: Selection;
  private posting = false;
  private visit = 0;

  constructor(private parts: OpenerParts) {
    super(QUIET);
  }

  hide = (): void => {
    this.visit += 1;
    this.set({ ...this.current(), asksRestudy: false });
  };

  tap = (row: FeedRow, group: TaskGroup, at: number): void => {
    const task = group.practice[at];
    if (!task) return;
    const { practiceGroup: _, ...lesson } = row.lesson;
    const { introduce, idx } = row.unit;
    const opened = { ...lesson, practice: group.practice, introduce, uIdx: idx, lIdx: at };
    this.selection = { row, lesson: opened, at };
    const { progress = 0 } = task;
    if (progress >= 100 && !isReadPractice(task)) this.set({ ...this.current(), asksRestudy: true });
    else if (progress !== 0 || !isLocked(row.lesson, group, at)) this.open(this.selection);
  };

  closeRestudy = (): void => this.set({ ...this.current(), asksRestudy: false });

  closeLevel = (): void => this.set({ ...this.current(), asksLevel: false });

  /** Drops the task's records and starts it afresh. */
  restudy = async (): Promise<void> => {
    const { selection, visit } = this;
    const { lesson, at } = selection!;
    const { upId } = lesson;
    const planEncodes = planEncodesOf(lesson, at);
    const dropped = await this.parts.requests.restudyAction({ upId, planEncodes }).catch(() => null);
    if (!dropped) return;
    void this.parts.feed.reload(selection!.row.unitIndex);
    if (visit === this.visit) this.openFromStart(selection!);
  };

  viewRecords = (): void => this.openFromStart(this.selection!, true);

  private openFromStart(selection: Selection, viewRecords?: boolean) {
    this.open({ ...selection, lesson: fromItsStart(selection.lesson, selection.at) }, viewRecords);
  }

  private open({ row, lesson, at }: Selection, viewRecords = false) {
    const { feed, navigate } = this.parts;
    const plan = this.parts.plan();
    if (!plan) return;
    if (needsLevel(plan)) {
      // The book of the chosen level starts at the lesson that the pupil wanted.
      feed.place = { unit: row.unitIndex, lesson: row.lessonIndex };
      this.set({ ...this.current(), asksLevel: true });
      return;
    }
    feed.hide();
    void this.postPosition(plan.tbId, lesson);
    const params = {
      ...lesson,
      tbTitle: plan.title,
      curLessonIndex: at,
      viewRecords,
      sourceTab: 'study',
      entry: 'study',
    };
    navigate('/practice', { params });
  }

  /** The practice doesn't wait for it, and one at a time is enough. */
  private async postPosition(tbId: number, { tbuId, practiceIdx }: UnitLesson) {
    if (this.posting) return;
    this.posting = true;
    const position = { tbId, tbuId, practiceIdx, studing: true };
    await this.parts.requests.updateStudentStudy(position).catch(() => {});
    this.posting = false;
  }
}
