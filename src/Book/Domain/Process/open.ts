/*
 * Loads the booking and picks the screen for it: the search where there is none, the payment for
 * one that stands on the summary, and otherwise what `showPosition` makes of it once the times
 * have been offered.
 */
import type { BookingProcessState, BookingStepRequest } from '../types';
import { offerTimes } from './availability';
import { canGoBack, load } from './bookings';
import { showPosition } from './goOn';
import { pay } from './payment';
import type { Tools } from './Tools';

/** Shows where the booking stands. Without one it begins with the search for a service. */
export async function open(tools: Tools, { id }: Pick<BookingStepRequest, 'id'>): Promise<BookingProcessState> {
  const { transaction, ...loaded } = await load(tools, id);
  if (!transaction) {
    const choice_items = await tools.bookings.getBookingTransactionChoices();
    return { ...loaded, transaction, process_step: 'booking', choice_items, can_go_back: canGoBack(tools), tip: null };
  }
  if (transaction.state?.position === 'on_summary') return pay(tools, transaction);
  // `offerTimes` answers with a booking too, and the screen is built from that one, not from the
  // one loaded above.
  const { transaction: booking, banners } = await offerTimes(tools, transaction, true);
  return { ...(await showPosition(tools, {}, booking, banners)), can_go_back: canGoBack(tools) };
}
