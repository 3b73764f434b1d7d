/** Runs one piece of work after another. What fails holds up nothing. */
export class Queue {
  private last: Promise<unknown> = Promise.resolve();

  run = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const result = this.last.then(work);
    this.last = result.catch(() => {});
    return result;
  };
}

/** A queue for each owner: nobody waits for what another one does. */
export class Queues<Owner> {
  private queues = new Map<Owner, Queue>();

  run = <Result>(owner: Owner, work: () => Promise<Result>): Promise<Result> => {
    const queue = this.queues.get(owner) ?? new Queue();
    this.queues.set(owner, queue);
    return queue.run(work);
  };
}
