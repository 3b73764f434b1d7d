/** Saves that are under way, so that whatever reads them back can wait. */
export class RunningSaves {
  private running = new Map<Promise<unknown>, string>();

  /**
   * `name` is a plan code, and the element that the work changes. Work under one name is done in its order: a
   * recording that uploads slowly must not take the place of the next one.
   */
  track<Value>(name: string, work: () => Promise<Value>): Promise<Value> {
    const [earlier] = [...this.running].findLast(([, running]) => running === name) ?? [];
    const saving = earlier ? earlier.then(work, work) : work();
    const forget = () => {
      this.running.delete(saving);
    };
    this.running.set(saving, name);
    saving.then(forget, forget);
    return saving;
  }

  /** Resolves once none is left, of one action or of all; never fails. */
  async settled(planCode = ''): Promise<void> {
    const waiting = () => [...this.running].filter(([, name]) => name.startsWith(planCode));
    while (waiting().length > 0) await Promise.allSettled(waiting().map(([saving]) => saving));
  }
}
