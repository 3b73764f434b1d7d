/** Tells whether something that was waited for still counts. */
export class Turn {
  private now = {};

  /** Begins the next turn: whatever belongs to an earlier one is late. */
  next = (): (() => boolean) => {
    this.now = {};
    return this.mark();
  };

  /** Taken before a wait, the mark says after it whether the turn is still the same. */
  mark = (): (() => boolean) => {
    const { now } = this;
    return () => now === this.now;
  };
}
