import type { BookingTransaction, Id, PaymentResult } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface Checkout {
  id: Id;
  /** The booking as the customer has read it: at another total nothing is paid. Absent where there is nothing to pay. */
  shown?: BookingTransaction | null;
  pay: () => Promise<PaymentResult>;
}

/** What became of a checkout that was not answered. */
export interface CheckoutOutcome {
  id: Id;
  isMade: boolean;
  /** Absent where nothing is left to tell. */
  transaction?: BookingTransaction;
  /** Why the studio has refused it. */
  error?: Error;
}

/**
 * Pays for bookings and has them made. After an answer that got lost nobody knows whether a booking is made and paid: the
 * studio is asked until it tells, also after the next start, and meanwhile nothing is paid again.
 */
export interface ICheckoutService {
  /** Those that `checkOut` could not wait for. */
  readonly outcomes: Observable<CheckoutOutcome | undefined>;
  /**
   * Answers with the booking that is made. Fails with `PriceChanged` when it costs something else by now, and with
   * `OutcomeUnknown` while the studio can't tell what became of it.
   */
  checkOut(checkout: Checkout): Promise<BookingTransaction>;
  /** Whether the booking is being paid, or the studio is asked about it. */
  isUnderWay(id?: Id): boolean;
  /** Completes when that is true of none. */
  whenOver(): Promise<void>;
  /** Goes on asking about what the device has noted for the present customer. Never fails. */
  resume(): Promise<void>;
}

export const ICheckoutServiceType: Token<ICheckoutService> = { description: 'ICheckoutService' };
