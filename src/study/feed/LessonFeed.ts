import { Store } from '@/base/Store';
import type { PlanItem, TextbookUnit, UnitProgress } from '../plans/records';
import { LoadedUnits } from './LoadedUnits';
import { type FeedView, type NextFrame, ScrollRestore } from './ScrollRestore';
import type { LessonPlace, StudyPositions } from './StudyPositions';
import type { FeedRow } from './units';

export interface FeedState {
  /** A list is created anew for every value. */
  feedId: number;
  rows: FeedRow[];
  /** The row at which a new list opens. */
  firstRow: number;
  /** Without rows: whether any are on their way. */
  loading: boolean;
  /** The list has lost its layout and is hidden until it stands again where the pupil left it. */
  veiled: boolean;
}

export interface FeedParts {
  unitProgress(tbuId: number): Promise<UnitProgress | null>;
  positions: Pick<StudyPositions, 'read' | 'write'>;
  /** Tells the back end where the pupil is. */
  changeBook(tbId: number, tbuId: number, practiceIdx: number): unknown;
  nextFrame: NextFrame;
  now(): number;
}

/** How near an edge the next unit is asked for, in visible lengths. */
const NEAR = 0.6;
/** So near the end the last lesson counts as the one that is read. */
const AT_END = 50;

const START: LessonPlace = { unit: 0, lesson: 0 };

/**
 * The lessons of one textbook as one endless list. It starts at the pupil's place, loads unit after unit as the list
 * nears an edge, follows the lesson at the top, and returns to it after a practice.
 */
export class LessonFeed extends Store<FeedState> {
  /** The unit whose title the header shows; -1 until the book's place is known. */
  readonly shownUnit = new Store(-1);
  /** The lesson at the top. */
  place = START;

  private plan?: PlanItem;
  private view?: FeedView;
  private loaded: LoadedUnits;
  /** The place that the back end knows. */
  private posted?: LessonPlace;
  /** False from a jump to the pupil's next touch: until then the list moves by itself. */
  private scrolled = false;
  private near = { start: false, end: false };
  /** The row at the top, and how far its top lies above the edge. */
  private anchor?: { key: string; into: number };
  private away = false;
  private restore: ScrollRestore;

  constructor(private parts: FeedParts) {
    super({ feedId: 0, rows: [], firstRow: 0, loading: true, veiled: false });
    this.loaded = new LoadedUnits(parts.unitProgress);
    this.restore = new ScrollRestore(parts.nextFrame, parts.now);
  }

  /** Another book starts at its own place; the same book only brings its units up to date. */
  setPlan = async (plan: PlanItem): Promise<void> => {
    const changed = plan.tbId !== this.plan?.tbId;
    this.plan = plan;
    if (!plan.units?.length) return;
    if (!changed) {
      this.loaded.rename(plan.units);
      if (!this.loaded.isEmpty()) this.showRows();
      return;
    }
    this.reset();
    this.shownUnit.set(-1);
    const { feedId } = this.current();
    const place = (await this.parts.positions.read(plan.tbId)) ?? reportedPlace(plan);
    if (feedId !== this.current().feedId) return;
    this.jump(place && this.unit(place.unit) ? place : START);
  };

  /** Opens the feed anew at a lesson. */
  jump = ({ unit, lesson }: LessonPlace): void => {
    const target = this.unit(unit);
    if (!target) return;
    const last = Math.max((target.lessonSize || 1) - 1, 0);
    this.moveTo({ unit, lesson: Math.min(Math.max(lesson, 0), last) });
    this.post();
    this.reset();
    this.scrolled = false;
    void this.load(unit);
  };

  /** Loads a unit's progress once more. A feed that never got its first answer starts with it. */
  reload = async (unit = this.shownUnit.current()): Promise<void> => {
    if (this.loaded.isEmpty() || this.loaded.has(unit)) await this.load(unit);
  };

  /** The list is there, or gone. */
  attach = (view?: FeedView): void => {
    this.view = view;
  };

  /** The pupil touches the list, or turns the wheel. */
  touched = (): void => {
    this.away = false;
    this.scrolled = true;
    this.restore.stop();
    this.widen();
  };

  /** The list has moved. */
  moved = (): void => {
    if (this.unsteady()) return;
    this.keepAnchor();
    this.follow(false);
    this.widen();
  };

  /** The list has come to rest. */
  settled = (): void => {
    if (!this.unsteady() && this.follow(true) && !isSame(this.place, this.posted)) this.post();
  };

  /** A browser takes the layout away from a page that another one covers. */
  collapsed = (): void => this.set({ ...this.current(), veiled: true });

  /** The tab is left, or a page opens over it. */
  hide = (): void => {
    if (!this.unsteady()) this.keepAnchor();
    this.away = true;
    this.restore.stop();
  };

  /** The tab is on screen again. */
  show = (): void => {
    if (!this.away) return;
    const { anchor, view } = this;
    this.away = false;
    const steady = () => {
      this.set({ ...this.current(), veiled: false });
      // A unit that failed at an edge gets another chance.
      this.near = { start: false, end: false };
      this.widen();
    };
    if (anchor && view) this.restore.start(view, () => this.offsetOf(anchor, view), steady);
    else steady();
    if (this.plan?.units?.length) void this.reload();
  };

  /** Stops everything that would still run. */
  close = (): void => {
    this.plan = undefined;
    this.reset();
  };

  private unit(index: number): TextbookUnit | undefined {
    return this.plan?.units?.[index];
  }

  private reset() {
    this.restore.stop();
    this.anchor = undefined;
    this.loaded.clear();
    this.near = { start: false, end: false };
    const feedId = this.current().feedId + 1;
    this.set({ feedId, rows: [], firstRow: 0, loading: true, veiled: false });
  }

  private async load(index: number): Promise<void> {
    const unit = this.unit(index);
    if (!unit) return;
    if (!this.current().rows.length) this.set({ ...this.current(), loading: true });
    const result = await this.loaded.load(index, unit);
    if (result === 'loaded') this.showRows();
    if (result === 'failed') this.set({ ...this.current(), loading: false });
  }

  private showRows() {
    const state = this.current();
    const rows = this.loaded.rows();
    const atPlace = rows.findIndex((row) => isSame(placeOf(row), this.place));
    const firstRow = state.rows.length ? state.firstRow : Math.max(atPlace, 0);
    this.near = { start: false, end: false };
    this.set({ ...state, rows, firstRow, loading: false });
  }

  private moveTo(place: LessonPlace) {
    this.place = place;
    this.shownUnit.set(place.unit);
  }

  /** Keeps the place for the next start. */
  private post() {
    const { tbId } = this.plan!;
    const { unit, lesson } = this.place;
    this.posted = this.place;
    void this.parts.positions.write(tbId, this.place);
    this.parts.changeBook(tbId, this.unit(unit)!.tbuId, lesson);
  }

  /** Takes the lesson at the top for the one that is read; at the book's end the last one. */
  private follow(settled: boolean): boolean {
    if (!this.scrolled) return false;
    const { rows } = this.current();
    const state = this.view?.state();
    const bookEnds = this.loaded.last === (this.plan?.units?.length ?? 0) - 1;
    const atEnd = settled && bookEnds && state && state.scroll + state.viewport >= state.content - AT_END;
    const row = state && rows[atEnd ? rows.length - 1 : state.firstRow];
    if (row && !isSame(placeOf(row), this.place)) this.moveTo(placeOf(row));
    return !!row;
  }

  /** Asks for the next unit once each time that the list comes near an edge. */
  private widen() {
    const state = this.view?.state();
    if (!state || this.loaded.isEmpty()) return;
    const margin = NEAR * state.viewport;
    const { start, end } = this.near;
    this.near = {
      // Lessons above would push down a list that doesn't fill the screen: they wait until the pupil wants them.
      start: state.scroll <= margin && (this.scrolled || state.content >= state.viewport),
      end: state.scroll + state.viewport >= state.content - margin,
    };
    if (this.near.end && !end) this.add(this.loaded.last + 1);
    if (this.near.start && !start) this.add(this.loaded.first - 1);
  }

  private add(index: number) {
    if (!this.loaded.isAsked(index)) void this.load(index);
  }

  /** Where the list stands now says nothing about the pupil. */
  private unsteady(): boolean {
    return this.away || this.restore.running || this.current().veiled;
  }

  private keepAnchor() {
    const state = this.view?.state();
    const row = state && this.current().rows[state.firstRow];
    if (row) this.anchor = { key: row.key, into: state.scroll - this.view!.topOf(state.firstRow) };
  }

  private offsetOf({ key, into }: { key: string; into: number }, view: FeedView): number {
    const index = this.current().rows.findIndex((row) => row.key === key);
    return view.topOf(Math.max(index, 0)) + into;
  }
}

const placeOf = ({ unitIndex, lessonIndex }: FeedRow): LessonPlace => ({
  unit: unitIndex,
  lesson: lessonIndex,
});

const isSame = (one: LessonPlace, other?: LessonPlace): boolean =>
  one.unit === other?.unit && one.lesson === other.lesson;

/** The place that the back end remembers. */
function reportedPlace({ lastReviewTbuIdx, lastReviewLessonId }: PlanItem): LessonPlace | undefined {
  if (typeof lastReviewTbuIdx !== 'number' || typeof lastReviewLessonId !== 'number') return undefined;
  return { unit: lastReviewTbuIdx - 1, lesson: lastReviewLessonId };
}
