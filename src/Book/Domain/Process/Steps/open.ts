import type { BookingProcessState, BookingStepRequest } from '#/Book/Domain/types';
import { offerTimes } from '../availability';
import { canGoBack, load } from '../bookings';
import type { ProcessContext } from '../ProcessContext';
import { showSearch } from './begin';
import { showPosition } from './goOn';
import { pay } from './payment';

/** Shows where the booking stands. Without one it begins with the search for a service. */
export async function open(
  context: ProcessContext,
  { id }: Pick<BookingStepRequest, 'id'>,
): Promise<BookingProcessState> {
  if (id === undefined) return showSearch(context);
  const { transaction, user } = await load(context, id);
  context.buyer ??= user;
  if (transaction!.state?.position === 'on_summary') return pay(context, transaction!);
  const { transaction: booking, banners } = await offerTimes(context, transaction!, true);
  return { ...(await showPosition(context, {}, booking, banners)), can_go_back: canGoBack(context) };
}
