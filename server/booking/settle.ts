import type { BookingRecord, UserRecord } from '../records';
import type { Studio } from '../studio';
import { findChosen } from './choices';
import { getPrice, joins, orderOf } from './order';
import { getTip } from './price';
import { startOf } from './slots';

/** Makes the booking final: from now on its time is taken, and its price stays whatever the studio changes. */
export function settleBooking(studio: Studio, user: UserRecord, booking: BookingRecord): void {
  const order = orderOf(studio, booking);
  const { choices, plan, slot } = order;
  const visit = slot ? { start: startOf(slot), minutes: plan.visit.minutes, who: plan.who } : undefined;
  const price = booking.bought?.price ?? getPrice(studio, booking).rows;
  const plans = findChosen(choices).map(({ terms }) => terms?.months ?? 0);
  if (!booking.bought) addMembership(studio, user, Math.max(...plans, joins(studio, booking, order) ? 1 : 0));
  Object.assign(booking, {
    bought: { price, visit },
    reopened: false,
    position: 'on_summary',
    reference_number: `LUMET-${booking.id}`,
    tipped: booking.tipped || !!getTip(choices),
  });
}

/** A member's new time follows the old one. */
function addMembership({ clock }: Studio, user: UserRecord, months: number): void {
  if (!months) return;
  const end = new Date(Math.max(clock.now(), (user.membership?.valid_to ?? 0) * 1000));
  end.setMonth(end.getMonth() + months);
  user.membership = { valid_to: Math.trunc(end.getTime() / 1000), cancellation_requested: false };
}
