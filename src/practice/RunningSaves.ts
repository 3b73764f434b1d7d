import { RunningWork } from '@/base/RunningWork';
import type { PracticeRecord } from '@/base/records';

type Place = Pick<PracticeRecord, 'planEncode' | 'elementIdx'>;

/** The name of the work that changes one element's record. */
export const placeName = ({ planEncode, elementIdx }: Place) => `${planEncode}-${elementIdx}`;

/** The answers of a practice on their way to the back end. */
export class RunningSaves {
  private work = new RunningWork();
  private latest = new Map<string, Promise<unknown>>();
  private held = new Map<string, PracticeRecord>();

  /** `unsent` also waits for them, after the practice has closed. */
  constructor(private unsent: Pick<RunningWork, 'add'>) {}

  /** Work under one name is done in its order: a slow upload must not take the place of the next one. */
  track<Value>(name: string, work: () => Promise<Value>): Promise<Value> {
    const earlier = this.latest.get(name);
    const saving = earlier ? earlier.then(work, work) : work();
    const forget = () => {
      if (this.latest.get(name) === saving) this.latest.delete(name);
    };
    this.latest.set(name, saving);
    saving.then(forget, forget);
    return this.unsent.add(this.work.add(saving));
  }

  isRunning = (name: string) => this.latest.has(name);

  settled = (limit: number) => this.work.settled(limit);

  /** From now on the record counts, whatever the back end knows already. */
  hold = (record: PracticeRecord) => this.held.set(placeName(record), record);

  /** Puts what was saved in the place of a held record, or nothing when it was lost. A later one stays. */
  settle(record: PracticeRecord, saved?: PracticeRecord) {
    const name = placeName(record);
    if (this.held.get(name) !== record) return;
    if (saved) this.held.set(name, saved);
    else this.held.delete(name);
  }

  heldFor = (planEncode: string) =>
    [...this.held.values()].filter((record) => record.planEncode === planEncode);

  /** The back end has dropped the lesson's records. */
  forget = () => this.held.clear();
}
