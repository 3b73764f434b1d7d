import type { SystemKeyboard } from '@/platform/systemKeyboard.types';
import { type Focusable, focusWithRetry } from './focusWithRetry';

/** Milliseconds before a field takes the focus. */
export interface KeepingDelays {
  /** When there is another field to type into, which has had its first try at once. */
  start: number;
  /** After the field has lost it. */
  lost: number;
  /** After the keyboard went down. */
  hidden: number;
  /** Between the hidden field and the one to type into: a phone raises the keyboard only for a new focus. */
  relay: number;
}

export interface KeptPage {
  /** The field to type into now. */
  target(): Focusable | null | undefined;
  /** The hidden field that can hold the focus in its place. */
  holder(): Focusable | null | undefined;
  /** Whether the page may take the focus at this moment. */
  mayFocus(): boolean;
}

/** Keeps the phone's keyboard up from one answer to the next. */
export class KeyboardKeeper {
  /** The page as it was last drawn. */
  private page?: KeptPage;
  private cancel = () => {};

  constructor(
    private keyboard: Pick<SystemKeyboard, 'frame' | 'on'>,
    private delays: KeepingDelays,
  ) {}

  private mayFocus = () => !!this.page?.mayFocus();
  private target = () => this.page?.target();

  draw = (page: KeptPage) => {
    this.page = page;
  };

  /** Follows the keyboard and gives the target the focus. Returns the end of it. */
  keep = (delay = this.delays.start) => {
    const stop = this.keyboard.on('didHide', this.raise);
    // Whoever types at once on a real keyboard loses no letter. A phone may refuse it while the page still opens.
    if (this.mayFocus()) this.target()?.focus();
    this.cancel = focusWithRetry(this.target, { delay, enabled: this.mayFocus });
    return () => {
      stop();
      this.cancel();
    };
  };

  /** For the fields' `onBlur`. */
  lost = () => this.after(this.delays.lost, () => this.target()?.isFocused?.() || this.target()?.focus());

  private raise = () =>
    this.after(this.delays.hidden, () => {
      if (this.keyboard.frame()?.height) return;
      this.page?.holder()?.focus();
      this.after(this.delays.relay, () => this.target()?.focus());
    });

  private after(delay: number, act: () => void) {
    this.cancel();
    const timer = setTimeout(() => this.mayFocus() && act(), delay);
    this.cancel = () => clearTimeout(timer);
  }
}
