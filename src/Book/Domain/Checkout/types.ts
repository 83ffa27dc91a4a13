import type { CheckoutNote } from '#/Book/Data/types';
import type { BookingTransaction, Id, OnTaking, PaymentResult } from '#/Book/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// After an answer that got lost nobody knows whether a booking is made and paid. `ICheckoutService` pays, and
// `IUnansweredCheckouts` asks the studio until it tells, also after the next start; meanwhile nothing is paid again.

export interface Checkout {
  /** As the customer has read it. With its number it is made and paid already, and gets another time. */
  booking: BookingTransaction;
  /** Whether the customer has read its total: at another one nothing is paid. */
  isPriceRead?: boolean;
  /** What a host has had it paid with already, or what asks the customer for the payment. */
  pay: PaymentResult | ((onTaking?: OnTaking) => Promise<PaymentResult>);
}

export interface ICheckoutService {
  /** What became of those that got no answer. The booking's process tells it to the customer. */
  readonly outcomes: Observable<CheckoutOutcome | undefined>;
  /**
   * Answers with the booking that is made. Fails with `PriceChanged` when it costs something else by now, and with
   * `OutcomeUnknown` while the studio can't tell what became of it.
   */
  checkOut(checkout: Checkout): Promise<BookingTransaction>;
  /** Whether the booking is being paid, or the studio is asked about it. */
  isUnderWay(id?: Id): boolean;
  /** Completes when the studio has answered all that was sent. */
  whenPaid(): Promise<void>;
  /** For what customers need once. Fails with `OutcomeUnknown` while their other booking of the service may be made. */
  expectNoOther(booking: BookingTransaction): Promise<void>;
  /** Has the customer told what became of the checkouts that an earlier run has got no answer to. Never fails. */
  resume(): Promise<void>;
}

export const ICheckoutServiceType: Token<ICheckoutService> = { description: 'ICheckoutService' };

/** What became of a checkout that was not answered. */
export interface CheckoutOutcome {
  id: Id;
  isMade: boolean;
  /** Absent where nothing is left to tell. */
  transaction?: BookingTransaction;
  /** Why the studio has refused it. */
  error?: Error;
}

export interface IUnansweredCheckouts {
  /** Of those that are followed. */
  readonly outcomes: Observable<CheckoutOutcome | undefined>;
  /**
   * Asks once. Nothing as long as nobody can tell. `isLeft`: the customer goes on with something else, and does not wait for
   * a provider that has taken nothing so far.
   */
  ask(note: CheckoutNote, isLeft?: boolean): Promise<CheckoutOutcome | undefined>;
  isFollowed(id?: Id): boolean;
  /** Asks about a noted checkout until the studio tells, or the session ends. `hasAsked`: it begins with a pause. */
  follow(id: Id, hasAsked?: boolean): void;
  /** Asks no more: the customer pays again, and hears there what became of it. Tells whether it was followed. */
  stop(id: Id): boolean;
  /** For a customer who goes on with another booking in its place: whether this one is over by now. */
  settle(note: CheckoutNote): Promise<boolean>;
  /** Follows what the device has noted for the present customer. Never fails. */
  resume(): Promise<void>;
}

export const IUnansweredCheckoutsType: Token<IUnansweredCheckouts> = { description: 'IUnansweredCheckouts' };
