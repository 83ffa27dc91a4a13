import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import { offerTimes } from '../availability';
import { canGoBack, load } from '../bookings';
import type { ProcessContext } from '../ProcessContext';
import { showPosition } from './goOn';
import { pay } from './payment';

/** Shows where the booking stands. Without one it begins with the search for a service. */
export async function open(
  context: ProcessContext,
  { id }: Pick<BookingStepRequest, 'id'>,
): Promise<BookingProcessState> {
  const { transaction, ...loaded } = await load(context, id);
  context.buyer ??= loaded.user;
  if (!transaction) {
    const choice_items = await context.bookings.getBookingTransactionChoices();
    return {
      ...loaded,
      transaction,
      process_step: 'booking',
      choice_items,
      can_go_back: canGoBack(context),
      tip: null,
    };
  }
  if (transaction.state?.position === 'on_summary') return pay(context, transaction);
  const { transaction: booking, banners } = await offerTimes(context, transaction, true);
  return { ...(await showPosition(context, {}, booking, banners)), can_go_back: canGoBack(context) };
}
