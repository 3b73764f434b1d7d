/** Runs one piece of work after another. What fails holds up nothing. */
export class Queue {
  private last: Promise<unknown> = Promise.resolve();

  run = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const result = this.last.then(work);
    this.last = result.catch(() => {});
    return result;
  };
}
