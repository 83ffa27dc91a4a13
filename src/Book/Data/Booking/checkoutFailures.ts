import type { BookingTransaction } from '#/Book/types';
import { SessionEnded } from '#/Core/Data/Server/failures';
import type { APIError } from '#/Core/Frame/Contracts/server';
import { INVALID_AUTHORIZATION } from '#/Core/Frame/Contracts/session';
import { isUnreachable } from '#/Core/Frame/Helpers/orCopy';

export type Failure = Error & { code?: unknown };

/** The payments' code for a customer who has left one. That is no failure. */
export const PAYMENT_CANCELED = -2;

/** The payments' code where the provider can't tell whether it has taken the money. */
export const PAYMENT_UNKNOWN = 'outcome_unknown';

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

/** Whether the studio has decided. Whatever a gateway sends in its place says nothing of the booking. */
export const isRefusal = (error: Failure): boolean =>
  !!(error as Partial<APIError>).isOfServer && !isSessionOver(error) && !isUnreachable(error.code);
