import { judgeLock } from '@/base/lists';
import type { PagePath, RouteParams } from '@/base/router';
import { Store } from '@/base/Store';
import { Turn } from '@/base/Turn';
import type { PlanRequests } from '../plans/PlanRequests';
import type { PlanItem, UnitLesson } from '../plans/records';
import { fromItsStart, planEncodesOf } from '../plans/tasks';

/** Today's new words, and the review of earlier ones. */
export const HALVES = [
  { label: '已新学', title: '学习' },
  { label: '已复习', title: '复习' },
] as const;

export interface TodayState {
  /** Today's lesson, once it has been answered. */
  lesson?: UnitLesson;
  /** The half whose button was pressed, while its lesson is loaded. */
  opening?: number;
  /** A dialog: the half is locked, can't be opened, or is finished. */
  asks?: 'locked' | 'failed' | 'restudy';
  /** The half that the restudy dialog speaks of; it outlasts the dialog's closing. */
  half: number;
}

interface TodayParts {
  requests: Pick<PlanRequests, 'unitProgress' | 'restudyAction'>;
  /** The back end has changed the plan: the tab loads its plans, and this lesson with them. */
  reloadPlans(): unknown;
  navigate(path: PagePath, params: RouteParams): void;
}

/** Whether a half has to wait for the one before it. */
export const isLocked = (lesson: UnitLesson | undefined, half: number): boolean =>
  !!lesson?.block && !lesson.practice[half]?.progress && judgeLock(lesson.practice, half);

const isDone = (lesson: { practice: { progress?: number }[] } | undefined, half: number): boolean =>
  (lesson?.practice[half]?.progress ?? 0) >= 100;

/**
 * Today's lesson of the current word plan. A press works on a freshly loaded one. What comes back after the tab was
 * left, or after another plan or unit became the current one, changes nothing.
 */
export class TodayWords extends Store<TodayState> {
  private plan?: PlanItem;
  private visits = new Turn();

  constructor(private parts: TodayParts) {
    super({ half: 0 });
  }

  /** Called with every list of plans that the tab gets. */
  setPlan = async (plan: PlanItem): Promise<void> => {
    const { plan: before } = this;
    const same =
      plan.tbId === before?.tbId &&
      plan.lastStudyTbuId === before.lastStudyTbuId &&
      plan.lastStudyLessonId === before.lastStudyLessonId;
    this.plan = plan;
    if (!same) {
      this.hide();
      this.update({ lesson: undefined });
    }
    if (!plan.lastReviewTbuIdx) return;
    // Until the lesson has arrived, the card shows the plan's own figures.
    await this.loadTodayLesson().catch((error) => console.warn("Today's words could not be read", error));
  };

  hide = (): void => {
    this.visits.next();
    this.update({ opening: undefined, asks: undefined });
  };

  /** An action for later: it does nothing once the tab was left or the plan has changed. */
  whileHere = (action: () => unknown) => {
    const isHere = this.visits.mark();
    return () => {
      if (isHere()) void action();
    };
  };

  press = (half: number): Promise<void> => {
    const wasDone = isDone(this.current().lesson ?? this.plan?.lesson, half);
    return this.withFreshLesson(half, (lesson) => {
      if (isLocked(lesson, half)) this.showLocked();
      else if (!isDone(lesson, half)) this.goPractice(lesson, half, false);
      // Done on another device: the card still said otherwise, and the pupil didn't ask to do it again.
      else if (!wasDone) this.parts.reloadPlans();
      else this.update({ asks: 'restudy', half });
    });
  };

  showLocked = (): void => this.update({ asks: 'locked' });

  closeDialog = (): void => this.update({ asks: undefined });

  viewRecords = (): Promise<void> => {
    const { half } = this.current();
    return this.withFreshLesson(half, (lesson) => this.goPractice(fromItsStart(lesson, half), half, true));
  };

  /** Drops the half's records. The pupil sees it anew, and starts it with the next press. */
  reStartStudy = (): Promise<void> => {
    const { half } = this.current();
    return this.withFreshLesson(half, async (lesson) => {
      const isHere = this.visits.mark();
      const planEncodes = planEncodesOf(lesson, half);
      const dropped = await this.parts.requests.restudyAction({ upId: lesson.upId, planEncodes });
      if (!isHere()) return;
      if (dropped === null) this.update({ asks: 'failed' });
      else this.parts.reloadPlans();
    });
  };

  private async withFreshLesson(half: number, action: (lesson: UnitLesson) => unknown): Promise<void> {
    if (this.current().opening !== undefined) return;
    const isHere = this.visits.mark();
    this.update({ opening: half });
    try {
      const lesson = await this.loadTodayLesson();
      if (!isHere()) return;
      if (lesson?.practice[half]) await action(lesson);
      else {
        this.update({ asks: 'failed' });
        // Another device may have gone on to the next lesson: that closes the dialog.
        this.parts.reloadPlans();
      }
    } catch {
      if (isHere()) this.update({ asks: 'failed' });
    } finally {
      if (isHere()) this.update({ opening: undefined });
    }
  }

  private async loadTodayLesson(): Promise<UnitLesson | undefined> {
    const { plan } = this;
    if (!plan?.lastStudyTbuId) return undefined;
    const isHere = this.visits.mark();
    const progress = await this.parts.requests.unitProgress(plan.lastStudyTbuId);
    if (!isHere() || !progress) return undefined;
    const lesson = progress.groups?.find(({ practiceIdx }) => practiceIdx === plan.lastStudyLessonId);
    this.update({ lesson });
    return lesson;
  }

  private goPractice(lesson: UnitLesson, half: number, viewRecords: boolean) {
    const visit = { curLessonIndex: half, viewRecords, sourceTab: 'word', entry: 'study', backTab: '/word' };
    this.parts.navigate('/practice', { params: { ...lesson, ...visit } });
  }
}
