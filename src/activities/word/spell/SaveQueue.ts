import { Store } from '@/base/Store';

/** Resolves whether the record is done with; never fails. */
type Send = () => Promise<boolean>;

/** Sends records one after another, the newest one of each word. It tells whether any waits. */
export class SaveQueue extends Store<boolean> {
  private waiting = new Map<number, Send>();
  private running?: Promise<boolean>;

  constructor() {
    super(false);
  }

  /** A newer record of the same word takes the place of the one that waits, in its turn. */
  put(word: number, send: Send) {
    this.waiting.set(word, send);
    this.set(true);
    void this.flush();
  }

  /** Resolves whether nothing is left. The first record that can't be sent ends it, and is first again next time. */
  flush = (): Promise<boolean> => {
    this.running ??= this.run();
    return this.running;
  };

  /** For the end of the page: each record that is left gets one more try, past those that can't be sent. */
  async end() {
    await this.running;
    for (const [word, send] of this.waiting) if (await send()) this.waiting.delete(word);
    this.set(this.waiting.size > 0);
  }

  private async run(): Promise<boolean> {
    // The caller's own step comes first.
    await Promise.resolve();
    while (await this.sendNext());
    this.running = undefined;
    this.set(this.waiting.size > 0);
    return this.waiting.size === 0;
  }

  /** Whether to go on with the next. */
  private async sendNext(): Promise<boolean> {
    const [next] = this.waiting;
    if (!next) return false;
    const [word, send] = next;
    const isDone = await send();
    // Replaced in the meantime: the newer one is next, whatever became of this one.
    if (this.waiting.get(word) !== send) return true;
    if (isDone) this.waiting.delete(word);
    return isDone;
  }
}
