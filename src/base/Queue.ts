/** Runs one piece of work after another. What fails holds up nothing. */
export class Queue {
  private last: Promise<unknown> = Promise.resolve();

  run = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const result = this.last.then(work);
    this.last = result.catch(() => {});
    return result;
  };
}

/** A queue for each owner, as long as it has work: nobody waits for what another one does. */
export class Queues<Owner> {
  private last = new Map<Owner, Promise<void>>();

  run = <Result>(owner: Owner, work: () => Promise<Result>): Promise<Result> => {
    const result = (this.last.get(owner) ?? Promise.resolve()).then(work);
    const forget = () => {
      if (this.last.get(owner) === ended) this.last.delete(owner);
    };
    const ended = result.then(forget, forget);
    this.last.set(owner, ended);
    return result;
  };
}
