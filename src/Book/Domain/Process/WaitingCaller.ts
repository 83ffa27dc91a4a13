import type { BookingTransaction } from '#/Book/types';

interface Waiting {
  resolve(transaction: BookingTransaction | null): void;
  reject(error: Error): void;
}

/**
 * What has opened the booking and waits for its end, then to close its screen. A later caller takes the place of an
 * earlier one. `resolve` and `reject` tell whether there was one to hear it: afterwards there is none.
 */
export class WaitingCaller {
  private waiting: Waiting | undefined;

  get isWaiting(): boolean {
    return !!this.waiting;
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
    return !!waiting;
  }
}
