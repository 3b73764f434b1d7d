/**
 * Counts time that belongs to an element, without redrawing anything. It counts ticks, not the clock: a phone
 * that sleeps in the middle of a lesson doesn't study.
 */
export class SecondsCounter {
  private timer?: ReturnType<typeof setInterval>;
  private ticks = 0;

  /** `perSecond` ticks are one second: 10 for times with one decimal. */
  constructor(private perSecond = 1) {}

  get seconds(): number {
    return this.ticks / this.perSecond;
  }

  set seconds(seconds: number) {
    this.ticks = Math.round(seconds * this.perSecond);
  }

  /** Goes on from what was counted before. */
  start = () => {
    this.stop();
    this.timer = setInterval(() => {
      this.ticks += 1;
    }, 1000 / this.perSecond);
  };

  stop = () => clearInterval(this.timer);
}
