import type { BookingProcessState, BookingStepRequest } from '../types';
import { showTimes } from './availability';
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
  const position = transaction.state?.position;
  if (position === 'on_summary') return pay(tools, transaction);
  if (position === 'on_availability') return showPosition(tools, {}, transaction, await showTimes(tools, transaction));
  return { ...(await showPosition(tools, {}, transaction)), can_go_back: canGoBack(tools) };
}
