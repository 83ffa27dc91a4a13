import type { BookingProcessState } from '#/Book/Domain/types';
import { hasPaymentMethods } from '../PaymentMethodsSlot';
import { noContact, showContact } from './contact';
import type { BookingProcessViewData } from './types';

/** All that belongs to one booking. The next one takes nothing of it over. */
export const noBooking: Omit<BookingProcessViewData, 'cancel_policy_url' | 'loading' | 'error' | 'is_canceled'> = {
  ...noContact,
  process_step: 'init',
  booking_transaction: null,
  choice_items: [],
  settings: {},
  can_go_back: false,
  user: null,
  tip: null,
  primary_banners: [],
  banners: [],
  show_details: false,
  is_expanded_slider: false,
  privacy_policy_agree: false,
  privacy_policy_agree_error: false,
  can_pay: false,
  is_next_held: false,
  rate: 0,
  comment: '',
  is_submited_rate: false,
  skip_pop_up: false,
};

type Changed = Pick<BookingProcessState, 'transaction'> & Partial<Pick<BookingProcessState, 'phones' | 'addresses'>>;

/** What the booking's record changes on the screen. */
export function showTransaction(
  shown: BookingProcessViewData,
  { transaction = null, phones = shown.phones, addresses = shown.addresses }: Changed,
): Partial<BookingProcessViewData> {
  return {
    ...showContact(shown, transaction, { phones, addresses }),
    booking_transaction: transaction,
    // Before the first question there is nothing to sum up, and on the last page it is over.
    show_details: (transaction?.state?.position ?? 'init') !== 'init' && shown.process_step !== 'finish',
  };
}

/** What an answer of the service changes on it. */
export function showState(
  shown: BookingProcessViewData,
  { settings, can_go_back, user, tip, process_step, choice_items, ...booking }: BookingProcessState,
): Partial<BookingProcessViewData> {
  // Each checkout loads its payment methods anew, if there are any to wait for.
  const can_pay = process_step === 'checkout' && (shown.can_pay || !hasPaymentMethods());
  const step = { settings, can_go_back, user, tip, process_step, choice_items, can_pay };
  return { ...step, ...showTransaction({ ...shown, process_step }, booking) };
}
