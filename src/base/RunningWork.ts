import { within } from './within';

/** Work under way that somebody may want to wait for. */
export class RunningWork {
  private running = new Set<Promise<unknown>>();

  /** Remembers work until it ends, and returns it. */
  add<Value>(work: Promise<Value>): Promise<Value> {
    const forget = () => {
      this.running.delete(work);
    };
    this.running.add(work);
    work.then(forget, forget);
    return work;
  }

  /** Whoever waits from now on waits for none of it. */
  forget = () => this.running.clear();

  isEmpty = () => this.running.size === 0;

  /** Resolves once nothing is left, or after so many ms if told; whether nothing is. Never fails. */
  async settled(limit?: number): Promise<boolean> {
    const all = async () => {
      while (!this.isEmpty()) await Promise.allSettled(this.running);
    };
    await (limit ? within(limit, all(), '').catch(() => {}) : all());
    return this.isEmpty();
  }
}
