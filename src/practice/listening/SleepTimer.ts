import { Store } from '@/base/Store';

/**
 * Ends the sound after a while. Its value is how many seconds are left; 0 without a timer. It goes by how
 * long the phone has run, whatever its clock is set to. Android stops the app's timers with the screen: whoever hears of
 * the player meanwhile calls `look`.
 */
export class SleepTimer extends Store<number> {
  private bedtime = 0;
  private clock?: ReturnType<typeof setInterval>;

  constructor(private endSound: () => void) {
    super(0);
  }

  /** Ends the sound after so many seconds; 0 takes the timer away. */
  startCountDown = (seconds: number) => {
    clearInterval(this.clock);
    this.bedtime = seconds && performance.now() + seconds * 1000;
    this.set(seconds);
    if (seconds) this.clock = setInterval(this.look, 1000);
  };

  look = () => {
    if (!this.bedtime) return;
    this.set(Math.max(0, Math.round((this.bedtime - performance.now()) / 1000)));
    if (this.current()) return;
    this.startCountDown(0);
    this.endSound();
  };
}
