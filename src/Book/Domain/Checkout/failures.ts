import { PAYMENT_CANCELED } from '#/Book/Domain/types';
import type { BookingTransaction } from '#/Book/types';
import { SessionEnded } from '#/Core/Data/Server/failures';
import { INVALID_AUTHORIZATION } from '#/Core/Frame/Contracts/session';
import { isUnreachable } from '#/Core/Frame/Helpers/orCopy';

export type Failure = Error & { code?: unknown };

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

export const isSessionOver = (error: Failure): boolean =>
  error instanceof SessionEnded || error.code === INVALID_AUTHORIZATION;

/** Whether the studio has decided: a lost connection and a session that has ended say nothing of the booking. */
export const isRefusal = (error: Failure): boolean =>
  typeof error.code === 'number' && !isSessionOver(error) && !isUnreachable(error.code);
