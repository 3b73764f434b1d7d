import type { StudentRecord, StudyPlan } from '@/base/records';
import { Store } from '@/base/Store';
import type { BookCatalogue, BookUnits } from '../books/BookCatalogue';
import type { BookPlace } from '../books/BookChoice';
import type { PlanChange, PlanRequests } from '../plans/PlanRequests';

/** A plan while it is put together, with the names that the page shows. */
export type EditedPlan = Partial<StudyPlan> & BookPlace & { tbTitle?: string };

interface EditorState {
  plan: EditedPlan;
  /** The units of the plan's book. */
  units: NonNullable<BookUnits['units']>;
  /** The units could not be loaded. */
  failed: boolean;
}

/** What the page was opened with. */
export interface EditorTask {
  adding: boolean;
  /** The place of the plan in the student's list. */
  index?: number;
  /** A plan to start from, which goes before the student's own. */
  start?: EditedPlan;
}

interface EditorParts {
  catalogue: Pick<BookCatalogue, 'units'>;
  requests: Pick<PlanRequests, 'addStudentStudy' | 'updateStudentStudy'>;
  student(): Promise<StudentRecord | undefined>;
}

const NEW: EditedPlan = { studyNum: 0, reviewNum: 20 };

/** What the pupil still has to choose. */
export function missingFrom({ tmId, tbId, tbuId }: EditedPlan): string | undefined {
  if (!tmId || !tbId) return '请选择课文学习内容';
  return tbuId ? undefined : '请选择内容分组';
}

/** A textbook plan being made, changed or archived. Nothing is stored before it is saved. */
export class PlanEditor extends Store<EditorState> {
  /** The plan as it was loaded. */
  private loaded?: EditedPlan;
  private turn = 0;

  constructor(
    readonly task: EditorTask,
    private parts: EditorParts,
  ) {
    super({ plan: NEW, units: [], failed: false });
  }

  load = async (): Promise<void> => {
    const { adding, index = 0, start } = this.task;
    if (adding && !start) return;
    const student = start ? undefined : await this.parts.student().catch(() => undefined);
    const plan = start ?? student?.studentStudyCurrent?.[index];
    if (!plan || this.current().plan.tbId) return;
    this.loaded = plan;
    this.set({ ...this.current(), plan: { ...NEW, ...plan } });
    await this.loadUnits();
  };

  /** Another book, or the same once more, starts at its first unit. */
  chooseBook = async (book: BookPlace & { tbTitle: string }): Promise<void> => {
    const plan = { ...this.current().plan, ...book, tbuId: undefined, practiceIdx: 0 };
    this.set({ ...this.current(), plan, units: [] });
    await this.loadUnits();
  };

  chooseUnit = (tbuId: number): void => {
    this.set({ ...this.current(), plan: { ...this.current().plan, tbuId, practiceIdx: 0 } });
  };

  loadUnits = async (): Promise<void> => {
    this.turn += 1;
    const { turn } = this;
    const answer = await this.parts.catalogue.units(this.current().plan.tbId!).catch(() => null);
    if (turn !== this.turn) return;
    const units = answer?.units ?? [];
    const { plan } = this.current();
    this.set({ plan: { ...plan, tbuId: plan.tbuId ?? units[0]?.tbuId }, units, failed: !answer });
  };

  /** Resolves whether everything was written. A plan for another book takes the place of the old one. */
  save = async (): Promise<boolean> => {
    const { addStudentStudy, updateStudentStudy } = this.parts.requests;
    const { plan } = this.current();
    const moved = !this.task.adding && this.loaded?.tbId !== plan.tbId;
    const write = this.task.adding || moved ? addStudentStudy : updateStudentStudy;
    const saved = await isWritten(write(asChange(plan, { studyNum: 0, studing: true })));
    return saved && (!moved || !this.loaded || this.archive());
  };

  /** Hides the plan as it was loaded, whatever has been chosen since. */
  archive = async (): Promise<boolean> =>
    !!this.loaded?.tbId &&
    isWritten(this.parts.requests.updateStudentStudy(asChange(this.loaded, { studing: false })));
}

const asChange = (plan: EditedPlan, changes: Partial<StudyPlan>): PlanChange =>
  ({ ...plan, practiceIdx: plan.practiceIdx ?? 0, ...changes }) as PlanChange;

/** The back end answers a written plan with a number. */
const isWritten = (answer: Promise<unknown>): Promise<boolean> =>
  answer.then(
    (data) => typeof data === 'number',
    () => false,
  );
