import { appState } from '@/platform/appState';
import type { AppPhase } from '@/platform/appState.types';
import { Store } from './Store';

/** Milliseconds. A glance at a notification, or a question of the system's, is shorter. */
const AWAY = 60_000;
/** Milliseconds after a return in which a phone may still be looking for its network. */
const WAKING = 5000;

const today = () => new Date().toDateString();

/**
 * Counts the visits to the app: a new one begins when it comes back on screen after a while, and with each new day.
 * Another device may have changed everything meanwhile.
 */
class AppVisits extends Store<number> {
  private day = today();
  private leftAt = Infinity;
  private begunAt = -Infinity;
  private midnight?: ReturnType<typeof setTimeout>;

  /** Counts from here on, until the returned function is called. */
  follow = (): (() => void) => {
    this.enter(appState.phase());
    const stop = appState.onPhase(this.enter);
    return () => {
      stop();
      clearTimeout(this.midnight);
    };
  };

  private enter = (phase: AppPhase) => {
    clearTimeout(this.midnight);
    if (phase === 'background') {
      this.leftAt = Date.now();
      return;
    }
    const day = today();
    const isNew = day !== this.day || Date.now() - this.leftAt >= AWAY;
    this.day = day;
    this.midnight = setTimeout(this.enter, new Date().setHours(24, 0, 0, 0) - Date.now(), 'active');
    if (!isNew) return;
    this.begunAt = performance.now();
    this.renew();
  };

  /** Has the pages on screen ask anew: what they show has just changed on another page. */
  renew = (): void => this.set(this.current() + 1);

  isWaking = (): boolean => performance.now() - this.begunAt < WAKING;
}

export const appVisits = new AppVisits(1);
