import { PAYMENT_CANCELED } from '#/Book/Domain/types';
import type { BookingTransaction } from '#/Book/types';

/** Nothing has failed, but the customer has to read it. */
export class CheckoutNotice extends Error {
  readonly code = PAYMENT_CANCELED;
}

/** Nothing is charged: the customer has read another price than that of `transaction`. */
export class PriceChanged extends CheckoutNotice {
  constructor(
    message: string,
    readonly transaction: BookingTransaction,
  ) {
    super(message);
  }
}

/** The studio can't tell yet. As soon as it does, the application tells the customer. */
export class OutcomeUnknown extends CheckoutNotice {}
