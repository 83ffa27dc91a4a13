import { creditPayment } from '../customers/credits';
import { prolongMembership } from '../customers/membership';
import type { BookingRecord, UserRecord } from '../records';
import type { Studio } from '../studio';
import { findChosen } from './choices';
import { getPrice, orderOf } from './order';
import { getTip } from './price';
import { startOf } from './slots';

/** Makes the booking final: from now on its time is taken, and its price stays whatever the studio changes. */
export function settleBooking(studio: Studio, user: UserRecord, booking: BookingRecord): void {
  const order = orderOf(studio, booking);
  const { choices, plan, slot } = order;
  const visit = slot ? { start: startOf(slot), minutes: plan.visit.minutes, who: plan.who } : undefined;
  const price = getPrice(studio, booking);
  if (!booking.bought) {
    const plans = findChosen(choices).map(({ terms }) => terms?.months ?? 0);
    prolongMembership(studio, user, Math.max(...plans, order.joins ? 1 : 0));
    creditPayment(studio, user, order.service.title, price.total);
  }
  Object.assign(booking, {
    bought: { price: booking.bought?.price ?? price.rows, visit },
    reopened: false,
    position: 'on_summary',
    reference_number: `LUMET-${booking.id}`,
    tipped: booking.tipped || !!getTip(order),
  });
}
