import { findChoiceItemByType, sterilizeChoiceItems } from '#/Book/Data/Choices/choiceItems';
import type { BookingTransactionChange } from '#/Book/Data/types';
import {
  BOOKING_POSITIONS,
  type BookingPosition,
  type BookingTransaction,
  type ChoiceItem,
  type Id,
  type User,
} from '#/Book/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { BookingProcessState } from '../types';
import type { ProcessContext } from './ProcessContext';

// What all steps read and save.

/** Who books, as the screen shows them. */
export type Customer = Pick<BookingProcessState, 'user' | 'phones' | 'addresses'>;

/** The customer who books. With `force` the server is asked in any case. */
export async function getCustomer({ getUser }: ProcessContext, force?: boolean): Promise<Customer> {
  const user: User | null = (await getUser?.execute(force))?.value ?? null;
  return { user, phones: user?.phones ?? [], addresses: user?.addresses ?? [] };
}

/** What every answer to the screen holds. */
export type Loaded = Customer & Required<Pick<BookingProcessState, 'transaction' | 'settings'>>;

/** Without an id there is no booking yet. */
export async function load(context: ProcessContext, id?: Id): Promise<Loaded> {
  const { bookings } = context;
  const [transaction, settings, customer] = await Promise.all([
    id === undefined ? null : bookings.getBookingTransaction(id).then(({ value }) => value),
    bookings.getBookingTransactionSettings(id),
    getCustomer(context),
  ]);
  return { ...customer, transaction: transaction && (await nameCustomer(context, transaction, customer)), settings };
}

/**
 * A guest begins a booking without a name. Once they have signed in, it takes from the account what it lacks. When that
 * fails, the next step tries it again: the customer can't help it.
 */
async function nameCustomer(
  context: ProcessContext,
  transaction: BookingTransaction,
  { user, phones }: Customer,
): Promise<BookingTransaction> {
  if (!user || user.isAnonymous || transaction.reference_number) return transaction;
  const { first_name, last_name, username: email } = user;
  const own = { first_name, last_name, email, phones: phones.filter((phone) => phone.default) };
  const missing = Object.entries(own).filter(([field, value]) => {
    const held = transaction[field as keyof typeof own];
    return value?.length && !held?.length;
  });
  if (!missing.length) return transaction;
  return save(context, transaction, Object.fromEntries(missing)).catch((error: Error) => {
    reportError(error);
    return transaction;
  });
}

interface Change extends Omit<BookingTransactionChange, 'service' | 'state'> {
  choices?: readonly ChoiceItem[];
  position?: BookingPosition;
}

/** Answers with the booking as the server has it then. */
export async function save(
  { bookings }: ProcessContext,
  { id, service, state }: BookingTransaction,
  { choices, position, ...others }: Change,
): Promise<BookingTransaction> {
  const saved = await bookings.saveBookingTransaction({
    ...others,
    id,
    // The service is named in any case: a position alone would open a finished booking again.
    service: { id: service!.id, ...(choices && { choices: sterilizeChoiceItems(choices) }) },
    ...(position && { state: { position } }),
  });
  return keepPosition(saved, position ?? state?.position);
}

/** A server may have positions of its own. They say nothing here: the customer stands where the booking was led to. */
export function keepPosition(booking: Observable<BookingTransaction>, led?: BookingPosition): BookingTransaction {
  const { state } = booking.value;
  const isKnown = !state?.position || BOOKING_POSITIONS.includes(state.position);
  return isKnown ? booking.value : booking.update({ state: { ...state, position: led } }).value;
}

/**
 * Saves where the customer stands. The booking may stand elsewhere, as after a step whose answer got lost: then it is put
 * back there. A position that it has already is not sent, since the summary's own means the way on to the payment.
 */
export const saveAt = (
  context: ProcessContext,
  transaction: BookingTransaction,
  position: BookingPosition | undefined,
  change: Omit<Change, 'position'>,
): Promise<BookingTransaction> =>
  save(context, transaction, { ...change, ...(position !== transaction.state?.position && { position }) });

/** The question for a tip, where tips can be given. */
export const getTip = ({ navigateToTip }: ProcessContext, transaction?: BookingTransaction | null): ChoiceItem | null =>
  (navigateToTip && findChoiceItemByType(transaction?.service?.choices ?? [], 'tip')) || null;

export const canGoBack = ({ caller, coordinator }: ProcessContext): boolean =>
  caller.isWaiting || coordinator.canGoBack();
