import type { BookingTransaction } from '#/Book/types';

interface Waiting {
  resolve(transaction: BookingTransaction | null): void;
  reject(error: Error): void;
}

/**
 * What has opened the booking and waits for its end, then to close its screen. `resolve` and `reject` tell whether that is
 * taken care of: once it has heard the end, the next one closes the screen by itself.
 */
export class WaitingCaller {
  private waiting: Waiting | undefined;
  /** Whether the customer has opened another booking since. */
  isReplaced = false;
  /** Whether its booking is made. The customer may still read the last page. */
  isServed = false;

  get isWaiting(): boolean {
    return !!this.waiting;
  }

  /** The screen belongs to another booking now: however this one ends, it must not close it. */
  giveWay(): void {
    this.isReplaced = true;
    this.waiting = undefined;
  }

  wait(): Promise<BookingTransaction | null> {
    return new Promise((resolve, reject) => {
      this.waiting = { resolve, reject };
    });
  }

  resolve(transaction: BookingTransaction | null): boolean {
    return this.end((waiting) => waiting.resolve(transaction));
  }

  reject(error: Error): boolean {
    return this.end((waiting) => waiting.reject(error));
  }

  private end(tell: (waiting: Waiting) => void): boolean {
    const { waiting } = this;
    this.waiting = undefined;
    if (waiting) tell(waiting);
    return this.isReplaced || !!waiting;
  }
}
