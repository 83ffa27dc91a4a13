import type { Subscription } from './types';

/** Who wants to hear of something. The same function may stand here twice; each subscription ends its own entry. */
export class Listeners<T> {
  private entries: { call(value: T): void }[] = [];

  add(call: (value: T) => void): Subscription {
    const entry = { call };
    this.entries = [...this.entries, entry];
    return {
      remove: () => {
        this.entries = this.entries.filter((other) => other !== entry);
      },
    };
  }

  emit(value: T): void {
    for (const entry of this.entries) entry.call(value);
  }

  /** Says whether there was one. */
  emitToNewest(value: T): boolean {
    const newest = this.entries.at(-1);
    newest?.call(value);
    return newest !== undefined;
  }

  /** For the stand-ins of the tests. */
  clear(): void {
    this.entries = [];
  }

  get size(): number {
    return this.entries.length;
  }
}
