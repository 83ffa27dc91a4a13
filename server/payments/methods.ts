import type { PaymentMethod } from '#/Payment/types';
import { getAmountDue } from '../booking/order';
import type { BookingRecord, MethodRecord, UserRecord } from '../records';
import type { Studio } from '../studio';

/** Without any there is nothing to pay: the booking is free, or paid already. */
export const methodsOf = (studio: Studio, booking: BookingRecord): MethodRecord[] =>
  getAmountDue(studio, booking) ? studio.records.method : [];

/** The ways of paying that can keep a card for the next time. */
export const methodsForCards = ({ records }: Studio): MethodRecord[] =>
  records.method.filter(({ setup }) => setup?.type.startsWith('stripe_'));

/** The method with the customer's own cards. Those of brands that it does not take are left to the device to hide. */
export function asOfferedTo(user: UserRecord, record: MethodRecord): PaymentMethod {
  const { setup: _, new_cards_only, ...method } = record;
  const cards = new_cards_only ? [] : user.paymethods.filter((card) => card.payment_method_id === method.id);
  return { ...method, paymethods: cards };
}
