/** Ticks every so many ms while it runs. The part of a tick that had passed at a pause is lost. */
export class Ticker {
  private timer?: ReturnType<typeof setInterval>;

  constructor(
    private every: number,
    private tick: () => void,
  ) {}

  run = (wanted: boolean) => {
    if (wanted === !!this.timer) return;
    clearInterval(this.timer);
    this.timer = wanted ? setInterval(this.tick, this.every) : undefined;
  };
}
