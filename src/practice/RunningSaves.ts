import type { PracticeRecord } from '@/base/records';
import { within } from '@/base/within';

type Place = Pick<PracticeRecord, 'planEncode' | 'elementIdx'>;

/** The name of the work that changes one element's record. */
export const placeName = ({ planEncode, elementIdx }: Place) => `${planEncode}-${elementIdx}`;

/** The answers of a practice on their way to the back end. */
export class RunningSaves {
  private running = new Map<Promise<unknown>, string>();
  private held = new Map<string, PracticeRecord>();

  /** Work under one name is done in its order: a slow upload must not take the place of the next one. */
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

  isRunning = (name: string) => [...this.running.values()].includes(name);

  /** Resolves once none is left, or after so many ms; never fails. */
  async settled(limit: number): Promise<void> {
    const all = async () => {
      while (this.running.size > 0) await Promise.allSettled(this.running.keys());
    };
    await within(limit, all(), 'Answers are still on their way').catch(() => {});
  }

  /** From now on these records count, whatever the back end knows already. Returns how to take them back. */
  hold(records: PracticeRecord[]): () => void {
    for (const record of records) this.held.set(placeName(record), record);
    return () => {
      for (const record of records) {
        if (this.held.get(placeName(record)) === record) this.held.delete(placeName(record));
      }
    };
  }

  heldFor = (planEncode: string) =>
    [...this.held.values()].filter((record) => record.planEncode === planEncode);

  /** The back end has dropped the lesson's records. */
  forget = () => this.held.clear();
}
