import { Turn } from '@/base/Turn';
import type { ListView } from './listView';

/** Runs something before the next frame is drawn. */
export type NextFrame = (run: () => void) => void;

const TOLERANCE = 2;
/** After so many frames without a change the list stands still and can be shown. */
const STEADY_FRAMES = 3;
const QUIET_FRAMES = 24;
/** Milliseconds. */
const PATIENCE = 1200;

/**
 * Holds a list at a place while it settles: after a return it measures its rows anew, and may have another height
 * since the phone was turned. Whoever scrolls meanwhile wins.
 */
export class ScrollRestore {
  private runs = new Turn();
  private steady = () => {};
  running = false;

  constructor(
    private nextFrame: NextFrame,
    private now: () => number,
  ) {}

  stop = (): void => {
    this.runs.next();
    this.running = false;
    this.steady();
    this.steady = () => {};
  };

  /**
   * `wanted` is asked at every frame: the rows above may still change their heights. `steady` runs once, when the list
   * stands or nobody holds it any longer.
   */
  start(view: ListView, wanted: () => number, steady = () => {}): void {
    this.stop();
    this.steady = steady;
    const isLatest = this.runs.mark();
    const begin = this.now();
    let quiet = 0;
    this.running = true;
    const step = () => {
      if (!isLatest()) return;
      const state = view.state();
      if (state) {
        const offset = Math.max(0, Math.min(wanted(), state.content - state.viewport));
        const there = Math.abs(state.scroll - offset) <= TOLERANCE;
        if (!there) view.scrollTo(offset);
        quiet = there ? quiet + 1 : 0;
      }
      if (quiet === STEADY_FRAMES) this.steady();
      if (quiet >= QUIET_FRAMES || this.now() - begin > PATIENCE) this.stop();
      else this.nextFrame(step);
    };
    step();
  }
}
