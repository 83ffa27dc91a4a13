import { PAYMENT_CANCELED, type BookingProcessState, type BookingStepRequest } from '#/Book/Domain/types';
import type { BookingTransaction, Id } from '#/Book/types';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { canGoBack, getCustomer, getTip, load } from '../bookings';
import type { ProcessContext } from '../ProcessContext';
import type { SavedAnswers } from './saveAnswers';

/** Shows how the booking can be paid, or books at once what costs nothing. */
export async function pay(context: ProcessContext, transaction: BookingTransaction): Promise<BookingProcessState> {
  const { startPayment, completePayment } = context;
  const { id } = transaction;
  if (!startPayment || !completePayment) throw new Error('Unable to start payment process! Use cases are missing!');
  const [payment, loaded] = await Promise.all([startPayment.execute(id), load(context, id)]);
  if (!payment.paymentMethod && !payment.requireInteractions) return checkOut(context, id, payment);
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
  return checkOut(context, id);
}

async function checkOut(context: ProcessContext, id: Id, payment?: object): Promise<BookingProcessState> {
  const answer = payAndBook(context, id, payment);
  context.checkouts.add(answer);
  try {
    return await answer;
  } finally {
    context.checkouts.delete(answer);
  }
}

async function payAndBook(context: ProcessContext, id: Id, payment?: object): Promise<BookingProcessState> {
  const { bookings, caller, completePayment, coordinator, core } = context;
  const loaded = await load(context, id);
  try {
    const { value: transaction } = await bookings.checkout(id, await completePayment!.execute(id, payment));
    caller.isServed = true;
    // It is booked: nobody waits until the account tells what has changed by it.
    getCustomer(context, true).catch(reportError);
    const skip = !!loaded.settings.disable_thank_you;
    const isSeen = !caller.isReplaced && coordinator.isProcessShown();
    if (skip || !isSeen) await showSuccess(context, transaction, () => skip && caller.resolve(transaction));
    return { ...loaded, ...finished(context), transaction, skip };
  } catch (error) {
    const { message, code } = error as Error & { code?: unknown };
    // The booking's screen tells it, if that is still there.
    const isTold = !caller.isReplaced && coordinator.isProcessOpen();
    if (!isTold && code !== PAYMENT_CANCELED) await core.showError({ description: message });
    throw error;
  }
}

/** The customer has read the last page. */
export async function finish(context: ProcessContext, { id }: BookingStepRequest): Promise<BookingProcessState> {
  const loaded = await load(context, id);
  context.caller.resolve(loaded.transaction);
  return { ...loaded, ...finished(context) };
}

type End = Pick<BookingProcessState, 'process_step' | 'choice_items' | 'can_go_back' | 'tip'>;

const finished = (context: ProcessContext): End => ({
  process_step: 'finish',
  choice_items: [],
  can_go_back: canGoBack(context),
  tip: null,
});

/**
 * A code or a tip has changed what the booking costs. The customer sees that also when the payment methods can't be
 * loaded for it: they are before they pay.
 */
export async function showPrice(
  { state, reloadPayment }: ProcessContext,
  changed: Pick<SavedAnswers, 'transaction'>,
  refresh?: boolean,
): Promise<void> {
  state.update(changed, refresh);
  if (state.value.process_step !== 'checkout') return;
  await reloadPayment?.execute({ transaction_id: changed.transaction.id }).catch(reportError);
}

/** Thanks in a pop-up: for businesses that do without the last page, and for customers who are elsewhere by now. */
function showSuccess(
  { bookings, core }: ProcessContext,
  { state }: BookingTransaction,
  onRead: () => unknown,
): Promise<string> {
  const { title, ok } = bookings.getSuccessAlertLocalization();
  const onPress = () => {
    core.hidePopUp();
    onRead();
  };
  return core.showPopUp({
    title,
    description: state?.title ?? '',
    interactions: [{ type: 'primary', action: 'ok', text: ok, onPress }],
  });
}
