import type { BookingTransaction } from './types';

/** Ends a booking whose first question the customer has backed out of. It is kept, and no failure. */
export class BookingDismissedError extends Error {
  readonly code = -1;

  constructor(readonly data: BookingTransaction | null) {
    super('Booking transaction is dismissed! You can continue later.');
  }
}
