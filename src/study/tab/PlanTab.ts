import { Store } from '@/base/Store';
import type { PlanChange, PlanRequests } from '../plans/PlanRequests';
import { currentPlan, rememberedPosition, unitId } from '../plans/position';
import type { PlanItem } from '../plans/records';

export type PlanTabKind = 'study' | 'word';

interface PlanTabState {
  /** "failed" only while no list was ever answered: later failures keep the last plans. */
  status: 'loading' | 'failed' | 'ready';
  /** Without their units. */
  planList: PlanItem[];
  /** The current plan, with its units. */
  planItem?: PlanItem;
  /** Goes up with every list that the back end answers. */
  version: number;
}

interface PlanTabParts {
  kind: PlanTabKind;
  requests: Pick<
    PlanRequests,
    'textbookPlans' | 'wordPlans' | 'setLastStudy' | 'addStudentStudy' | 'updateStudentStudy'
  >;
  studentId(): number | null;
  /** Tells the pupil that a change was not made. */
  sayFailed(): void;
}

const UNKNOWN: PlanTabState = { status: 'loading', planList: [], version: 0 };

const withoutUnits = ({ units: _, ...plan }: PlanItem): PlanItem => plan;

/** The plans of the Study or the Word tab, loaded anew at every visit, and the ways to change them. */
export class PlanTab extends Store<PlanTabState> {
  private asked = 0;
  /** Answers to loads up to this one are out of date. */
  private settled = 0;
  private choices = 0;
  private student: number | null;
  readonly kind: PlanTabKind;

  constructor(private parts: PlanTabParts) {
    super(UNKNOWN);
    this.kind = parts.kind;
    this.student = parts.studentId();
  }

  show = (): void => {
    const student = this.parts.studentId();
    if (student !== this.student) this.set(UNKNOWN);
    this.student = student;
    void this.getPlanData();
  };

  hide = (): void => {
    this.settled = this.asked;
  };

  /** Resolves the current plan when the answer was shown. */
  getPlanData = async (): Promise<PlanItem | undefined> => {
    const { requests } = this.parts;
    if (this.current().status === 'failed') this.set(UNKNOWN);
    this.asked += 1;
    const turn = this.asked;
    const request = this.kind === 'word' ? requests.wordPlans() : requests.textbookPlans();
    const plans = await request.catch(logged('getPlanData'));
    if (turn <= this.settled) return undefined;
    const before = this.current();
    if (!Array.isArray(plans)) {
      if (before.status === 'loading') this.set({ ...before, status: 'failed' });
      return undefined;
    }
    this.settled = turn;
    const planItem = currentPlan(plans);
    const version = before.version + 1;
    this.set({ status: 'ready', planList: plans.map(withoutUnits), planItem, version });
    return planItem;
  };

  /** Tells the back end where the pupil studies; that plan becomes the current one with the next load. */
  changeBook = async (tbId: number, tbuId: number, practiceIdx: number): Promise<boolean> => {
    const isWord = this.kind === 'word';
    const request = this.parts.requests.setLastStudy({ isWord, tbId, tbuId, practiceIdx });
    return Boolean(await request.catch(logged('changeBook')));
  };

  /** Makes a planned book the current one. */
  turnTo = (tbId: number, tbuId: number, practiceIdx: number): Promise<PlanItem | undefined> =>
    this.change(() => this.changeBook(tbId, tbuId, practiceIdx));

  /** The list marks the plan at once; the page follows with the answer. */
  choosePlan = async (plan: PlanItem): Promise<void> => {
    const { tbId, tbuId, practiceIdx } = rememberedPosition(plan);
    this.mark(tbId);
    this.choices += 1;
    const choice = this.choices;
    const changed = await this.turnTo(tbId, tbuId, practiceIdx);
    if (!changed && choice === this.choices) this.mark(this.current().planItem?.tbId);
  };

  /** Adds a book, or brings its old plan back. Resolves the plan that is current then. */
  addPlan = (plan: PlanChange): Promise<PlanItem | undefined> =>
    this.change(() => this.parts.requests.addStudentStudy(plan));

  /** Moves a plan to another place in its book. */
  movePlan = (position: PlanChange): Promise<PlanItem | undefined> =>
    this.change(() => this.parts.requests.updateStudentStudy(position));

  /** Hides a plan and keeps its records. */
  archivePlan = async ({ tbId, lastStudyTbuId, lastStudyLessonId }: PlanItem): Promise<void> => {
    const archived = {
      tbId,
      tbuId: lastStudyTbuId || unitId(tbId, 1),
      practiceIdx: lastStudyLessonId ?? 0,
      studing: false,
    };
    await this.change(async () => (await this.parts.requests.updateStudentStudy(archived)) !== null);
  };

  /** Lists that were asked for before a change would undo it on screen. */
  private async change(request: () => Promise<unknown>): Promise<PlanItem | undefined> {
    this.settled = this.asked;
    const changed = await request().catch(logged('change of a plan'));
    if (changed) return this.getPlanData();
    this.parts.sayFailed();
    return undefined;
  }

  private mark(tbId?: number) {
    const state = this.current();
    const planList = state.planList.map((plan) => ({ ...plan, lastStudyBook: plan.tbId === tbId }));
    this.set({ ...state, planList });
  }
}

/** What was on screen stays. */
const logged = (what: string) => (error: unknown) => {
  console.warn(`${what} failed`, error);
  return null;
};
