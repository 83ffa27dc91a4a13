/** Tasks of one key run one after the other, failed or not; those of different keys run side by side. */
export class Turns {
  private readonly last = new Map<string, Promise<unknown>>();

  /** The task never begins before the caller has gone on. */
  take<Result>(key: string, task: () => Promise<Result>): Promise<Result> {
    const result = (this.last.get(key) ?? Promise.resolve()).then(task);
    const over = result
      .catch(() => undefined)
      .then(() => {
        if (this.last.get(key) === over) this.last.delete(key);
      });
    this.last.set(key, over);
    return result;
  }
}
