import { Store } from '@/base/Store';
import type { KeyboardEvent, KeyboardFrame, SystemKeyboard } from '@/platform/systemKeyboard.types';
import { isNear, most, occupancy, orientationOf, type Phone, reserveKeysOf, type Size } from './frame';

/** Where the heights of earlier keyboards are kept, by the size of the window. */
interface KeptHeights {
  getData(): Promise<Record<string, number> | null>;
  setData(changes: Record<string, number>): Promise<void>;
}

export interface Surroundings {
  window: Size;
  /** The window without what the keyboard took from it. */
  stable: Size;
  /** Android counts its keyboards from above this inset. */
  bottomInset: number;
  /** Trusts the frame that the system holds over the last event. */
  preferLiveFrame: boolean;
}

/** Milliseconds. */
const POLL = 250;
const SETTLE = 300;

const never = { covered: 0, width: 0, height: 0, frame: undefined as KeyboardFrame | undefined };

/** Knows how high the keyboard stands in a window, and what room the next one will need. */
export class KeyboardTracker extends Store<{ kbHeight: number; reserve: number }> {
  private around?: Surroundings;
  /** The last keyboard that came or went. */
  private last = never;
  private lastShown = 0;
  private remembered = { portrait: 0, landscape: 0 };
  private isLoaded = false;
  private settling?: ReturnType<typeof setTimeout>;

  constructor(
    private keyboard: SystemKeyboard,
    private kept: KeptHeights,
    private phone: Phone,
  ) {
    super({ kbHeight: 0, reserve: 0 });
  }

  /** Watches the keyboard in a window. Returns the end of it. */
  follow = (around: Surroundings) => {
    const before = this.around && orientationOf(this.around.window);
    const orientation = orientationOf(around.window);
    this.around = around;
    if (before !== orientation) this.change({ reserve: this.remembered[orientation] });
    this.cover(this.read(around));
    void this.load();

    const stops = this.events(around).map(([event, hear]) => this.keyboard.on(event, hear));
    const poll = setInterval(() => {
      const covered = this.read(around);
      if (Math.abs(covered - this.current().kbHeight) >= 1) this.cover(covered);
    }, POLL);
    return () => {
      for (const stop of stops) stop();
      clearInterval(poll);
      clearTimeout(this.settling);
    };
  };

  /** While the page needs no keyboard. */
  rest = () => {
    this.around = undefined;
    this.last = never;
    this.set({ kbHeight: 0, reserve: 0 });
  };

  private events({
    window,
    preferLiveFrame,
  }: Surroundings): [KeyboardEvent, (frame: KeyboardFrame) => void][] {
    const { isIos, isTablet, isDuo } = this.phone;
    // The folding phone tells of the keyboard on its other screen, too.
    const isForeign = ({ width }: KeyboardFrame) => isDuo && Math.abs(width - window.width) >= 1;
    const show = (frame: KeyboardFrame) => {
      if (isForeign(frame)) return;
      this.lastShown = frame.height;
      this.note(occupancy(frame, window, this.phone));
    };
    const hide = (frame: KeyboardFrame) => {
      if (!frame.width || !isForeign(frame)) this.note(0);
    };
    if (!isIos) {
      return [
        ['didShow', show],
        ['didHide', hide],
      ];
    }
    return [
      ['willShow', show],
      ['didShow', show],
      ['willChangeFrame', show],
      ...(preferLiveFrame || isDuo ? [['didChangeFrame', show] as [KeyboardEvent, typeof show]] : []),
      ['willHide', hide],
      ...(isDuo ? [['didHide', hide] as [KeyboardEvent, typeof hide]] : []),
      ...(isTablet ? [] : [['didShow', this.shrink] as [KeyboardEvent, typeof show]]),
    ];
  }

  private note(covered: number) {
    if (!this.around) return;
    this.last = { covered, ...this.around.window, frame: this.keyboard.frame() };
    this.cover(covered);
  }

  private read({ window, preferLiveFrame }: Surroundings): number {
    const { last, phone } = this;
    const frame = this.keyboard.frame();
    if (!preferLiveFrame && !phone.isDuo) {
      if (frame?.height) return occupancy(frame, window, phone);
      return isNear(window.width, last.width) ? last.covered : 0;
    }
    const live = frame && isNear(frame.width, window.width) ? occupancy(frame, window, phone) : undefined;
    if (window.width !== last.width || window.height !== last.height) return live ?? 0;
    return preferLiveFrame && frame !== last.frame && live !== undefined ? live : last.covered;
  }

  private cover(kbHeight: number) {
    const { around } = this;
    if (!around) return;
    this.change({ kbHeight });
    const height = Math.min(offsetOf(kbHeight, around, this.phone), most(around.window));
    if (height <= 0) return;
    const orientation = orientationOf(around.window);
    if (height > this.remembered[orientation]) {
      this.remembered[orientation] = height;
      const { width, height: stableHeight } = around.stable;
      void this.kept.setData({ [`${Math.round(width)}x${Math.round(stableHeight)}`]: height });
    }
    this.change({ reserve: Math.max(this.current().reserve, height) });
  }

  private async load() {
    if (this.isLoaded) return;
    const kept = await this.kept.getData();
    if (this.isLoaded || !this.around) return;
    this.isLoaded = true;
    const names = reserveKeysOf(this.around.stable);
    for (const orientation of ['portrait', 'landscape'] as const) {
      const height = kept?.[names[orientation]] ?? 0;
      this.remembered[orientation] = Math.max(this.remembered[orientation], height);
    }
    const height = this.remembered[orientationOf(this.around.window)];
    this.change({ reserve: Math.max(this.current().reserve, height) });
  }

  /** A phone's keyboard can lose a row, such as that of suggestions; one that is much lower is no whole keyboard. */
  private shrink = (frame: KeyboardFrame) => {
    clearTimeout(this.settling);
    const { around, remembered } = this;
    if (!around || !isNear(frame.width, around.window.width)) return;
    const orientation = orientationOf(around.window);
    const before = remembered[orientation];
    const height = Math.min(frame.height, most(around.window));
    if (height <= 0 || height >= before || height < before / 2) return;
    this.settling = setTimeout(() => {
      if (remembered[orientation] !== before || this.lastShown > frame.height + 1) return;
      remembered[orientation] = height;
      void this.kept.setData({ [reserveKeysOf(around.stable)[orientation]]: height });
      this.change({ reserve: height });
    }, SETTLE);
  };

  private change(changes: Partial<{ kbHeight: number; reserve: number }>) {
    const now = this.current();
    const next = { ...now, ...changes };
    if (next.kbHeight !== now.kbHeight || next.reserve !== now.reserve) this.set(next);
  }
}

/** How far content must be lifted to clear the keyboard. Android has taken some of it from the window already. */
export function offsetOf(
  kbHeight: number,
  { window, stable, bottomInset }: Omit<Surroundings, 'preferLiveFrame'>,
  { isIos }: Phone,
) {
  if (isIos) return kbHeight;
  const shrunk = Math.max(0, stable.height - window.height);
  return Math.max(0, kbHeight + (kbHeight > 0 ? bottomInset : 0) - shrunk);
}
