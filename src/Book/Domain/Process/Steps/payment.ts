import { CheckoutNotice, PAYMENT_CANCELED, PriceChanged, type Failure } from '#/Book/Data/Booking/checkoutFailures';
import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import type { BookingTransaction, Id, OnTaking } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { isUnreachable } from '#/Core/Frame/Helpers/orCopy';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { getCustomer, getTip, load, type Loaded } from '../bookings';
import type { ProcessContext } from '../ProcessContext';
import { conclude, finished } from './conclude';
import type { SavedAnswers } from './saveAnswers';

/** Shows how the booking can be paid, or books at once what costs nothing. */
export async function pay(context: ProcessContext, transaction: BookingTransaction): Promise<BookingProcessState> {
  const { startPayment, completePayment } = context;
  const { id } = transaction;
  if (!startPayment || !completePayment) throw new Error('Unable to start payment process! Use cases are missing!');
  const [payment, loaded] = await Promise.all([startPayment.execute(id), load(context, id)]);
  if (!payment.paymentMethod && !payment.requireInteractions) return checkOut(context, transaction, payment);
  return {
    ...loaded,
    settings: { ...loaded.settings, disable_sidebar: false },
    process_step: 'checkout',
    choice_items: [],
    can_go_back: true,
    tip: getTip(context, loaded.transaction),
  };
}

/** Pays with what is chosen in the open payment methods. */
export async function checkout(context: ProcessContext, { id }: BookingStepRequest): Promise<BookingProcessState> {
  if (!context.completePayment) throw new Error('Unable to complete payment! Use case is missing!');
  if (id === undefined) throw new Error('Transaction id is missing!');
  const { transaction } = context.state.value;
  return checkOut(context, transaction && isSameId(transaction.id, id) ? transaction : { id });
}

async function checkOut(
  context: ProcessContext,
  shown: BookingTransaction,
  payment?: object,
): Promise<BookingProcessState> {
  const { caller, checkouts, completePayment, coordinator, core } = context;
  const { id, service } = shown;
  // Where there is nothing to pay customers have not been asked.
  const isPriceRead = !payment;
  let loaded: Loaded | undefined;
  const pay = async (onTaking?: OnTaking) => {
    // Before it is made: then nothing may fail any more.
    loaded = await load(context, id);
    if (isPriceRead) await expectSameMember(context, shown);
    return completePayment!.execute(id, payment, onTaking);
  };
  try {
    const transaction = await checkouts.checkOut({ booking: shown, isPriceRead, pay });
    return await conclude(context, loaded ?? (await load(context, id)), transaction);
  } catch (error) {
    if (error instanceof PriceChanged && !caller.isReplaced) await showPrice(context, error, true);
    const { message, code } = error as Failure;
    // The booking's screen tells it, if that is still there.
    const isTold = !caller.isReplaced && coordinator.isProcessOpen();
    const hasLeft = code === PAYMENT_CANCELED && !(error instanceof CheckoutNotice);
    // By its name: it may lie above the confirmation of the next booking.
    if (!isTold && !hasLeft) await core.showError({ title: service?.title, description: message });
    throw error;
  }
}

/** Customers may have joined in another window since this one has offered it: they would pay for it twice. */
async function expectSameMember(context: ProcessContext, shown: BookingTransaction): Promise<void> {
  const { membership_service_id } = context.configuration.configuration.value;
  if (!isSameId(shown.service?.id, membership_service_id)) return;
  await context.checkouts.expectNoOther(shown);
  const { user } = await getCustomer(context, true);
  const { buyer } = context;
  const [former, present] = [buyer, user].map((one) => one?.membership);
  const isSame =
    former?.valid_to === present?.valid_to && !former?.cancellation_requested === !present?.cancellation_requested;
  // Who has begun as a guest has read nothing of a membership: only one that goes on by itself makes another one useless.
  const isRunning = !!present && !present.cancellation_requested && !(present.valid_to! * 1000 < Date.now());
  const hasChanged = buyer && !buyer.isAnonymous ? !isSame : isRunning;
  if (hasChanged) throw new CheckoutNotice(context.bookings.getCheckoutLocalization().membership_changed);
}

/** The customer has read the last page. */
export async function finish(context: ProcessContext, { id }: BookingStepRequest): Promise<BookingProcessState> {
  const loaded = await load(context, id);
  context.caller.resolve(loaded.transaction);
  return { ...loaded, ...finished(context) };
}

/**
 * A code or a tip has changed what the booking costs. The customer sees that also when the payment methods can't be
 * loaded for it: they are before they pay.
 */
export async function showPrice(
  { state, reloadPayment }: ProcessContext,
  { transaction, choice_items }: Pick<SavedAnswers, 'transaction'> & Partial<SavedAnswers>,
  refresh?: boolean,
): Promise<void> {
  state.update({ transaction, ...(choice_items && { choice_items }) }, refresh);
  if (state.value.process_step !== 'checkout') return;
  await reloadPayment?.execute({ transaction_id: transaction.id }).catch(reportError);
}

/**
 * For what changes the price of the booking on screen. When the answer gets lost the change may count all the same: the
 * customer sees what the studio asks for by now, and reads it before they pay.
 */
export async function changePrice<Changed extends Pick<SavedAnswers, 'transaction'>>(
  context: ProcessContext,
  id: Id,
  change: () => Promise<Changed>,
  refresh?: boolean,
): Promise<Changed> {
  try {
    const changed = await change();
    await showPrice(context, changed, refresh);
    return changed;
  } catch (error) {
    // The repository has asked for the booking then, and holds it as the studio has it.
    const present = isUnreachable((error as Failure).code) && context.bookings.getBookingTransaction(id);
    if (present)
      await present
        .then(({ value: transaction }) => showPrice(context, { transaction }, refresh))
        .catch(() => undefined);
    throw error;
  }
}
