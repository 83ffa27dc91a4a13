import type { CheckoutOutcome } from '#/Book/Domain/Checkout/types';
import type { BookingProcessState } from '#/Book/Domain/types';
import type { BookingTransaction } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { isSlotExpired, returnToAvailability } from '../availability';
import { canGoBack, getCustomer, load, type Loaded } from '../bookings';
import type { ProcessContext } from '../ProcessContext';

/** The booking is made. Customers read it on the last page, or in a pop-up where that does not show. */
export async function conclude(
  context: ProcessContext,
  loaded: Loaded,
  transaction: BookingTransaction,
): Promise<BookingProcessState> {
  const { caller, coordinator } = context;
  caller.isServed = true;
  // Nobody waits until the account tells what has changed by it.
  getCustomer(context, true).catch(reportError);
  const skip = !!loaded.settings.disable_thank_you;
  const isSeen = !caller.isReplaced && coordinator.isProcessShown();
  if (skip || !isSeen) {
    const title = isSeen ? context.bookings.getSuccessAlertLocalization().title : transaction.service?.title;
    const leave = () => caller.resolve(transaction) || coordinator.closeBookingProcess();
    await showSuccess(context, transaction, title, () => skip && leave());
  }
  return { ...loaded, ...finished(context), transaction, skip };
}

type End = Pick<BookingProcessState, 'process_step' | 'choice_items' | 'can_go_back' | 'tip'>;

export const finished = (context: ProcessContext): End => ({
  process_step: 'finish',
  choice_items: [],
  can_go_back: canGoBack(context),
  tip: null,
});

/** Tells what became of a checkout whose answer had got lost. `open` leads to the booking. */
export async function tellOutcome(
  context: ProcessContext,
  { id, isMade, transaction, error }: CheckoutOutcome,
  open: () => unknown,
): Promise<void> {
  if (!transaction && !error) return;
  const { bookings, coordinator, core, state } = context;
  const { process_step, transaction: shown } = state.value;
  const isOpen = process_step !== 'finish' && isSameId(shown?.id, id) && coordinator.isProcessOpen();
  const title = transaction?.service?.title;
  if (isMade && isOpen) {
    state.update(await conclude(context, await load(context, id), transaction!), true);
    return;
  }
  if (isMade) {
    getCustomer(context, true).catch(reportError);
    await showSuccess(context, transaction!, title);
    return;
  }

  if (error) {
    await core.showError({ title, description: error.message });
    if (isOpen && isSlotExpired(error)) state.update(await returnToAvailability(context, id), true);
    return;
  }
  const { not_made: description, later, open: text } = bookings.getCheckoutLocalization();
  const interactions = [
    { type: 'tertiary', action: 'cancel', text: later },
    { type: 'primary', action: 'ok', text, onPress: () => isOpen || open() },
  ];
  await core.showPopUp({ title, description, interactions });
}

/** Thanks in a pop-up: for businesses that do without the last page, and for customers who are elsewhere by now. */
function showSuccess(
  { bookings, core }: ProcessContext,
  { state }: BookingTransaction,
  title?: string,
  onRead?: () => unknown,
): Promise<string> {
  const { ok } = bookings.getSuccessAlertLocalization();
  const onPress = () => {
    core.hidePopUp();
    onRead?.();
  };
  return core.showPopUp({
    title,
    description: state?.title ?? '',
    interactions: [{ type: 'primary', action: 'ok', text: ok, onPress }],
  });
}
