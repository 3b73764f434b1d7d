/** Saves that are under way, so that whatever reads them back can wait. */
export class RunningSaves {
  private running = new Map<Promise<unknown>, string>();

  /** `planCode` names the records that the work changes. */
  track<Value>(planCode: string, work: Promise<Value>): Promise<Value> {
    const forget = () => {
      this.running.delete(work);
    };
    this.running.set(work, planCode);
    work.then(forget, forget);
    return work;
  }

  /** Resolves once none is left, of one action or of all; never fails. */
  async settled(planCode?: string): Promise<void> {
    const waiting = () => [...this.running].filter(([, plan]) => !planCode || plan === planCode);
    while (waiting().length > 0) await Promise.allSettled(waiting().map(([work]) => work));
  }
}
