/*
 * Turns a stored booking into the answer that the client gets. describeBooking has orderOf work
 * out the service, the answers and the plan, lets describeService make the customer's copy of the
 * service, and then completes the time and tip questions in that copy. The place and the formatted
 * time come from the same order. Only the copy is written to, never the booking.
 */
import type { BookingTransaction, ChoiceItem } from '#/Book/types';
import { asRecord } from '../api/asRecord';
import { readsGerman } from '../api/language';
import type { Call } from '../api/paths';
import { readAddress } from '../customers/contacts';
import type { BookingRecord } from '../records';
import { formatAddress } from '../seed/users';
import { flatten } from './choices';
import { describeService, getPrice, type Order, orderOf } from './order';
import { formatMinute, priceItem, startOf } from './slots';

/**
 * Stands as the place only for services that ask for a time and not for an address.
 */
const STUDIO = 'The Glasshouse, 2 Canal Reach, London N1 9GU';

/** The whole booking, as every answer about it has it. */
export function describeBooking(call: Call, booking: BookingRecord): BookingTransaction {
  const order = orderOf(call.studio, booking);
  const { choices, slot, isForMembers } = order;
  const service = describeService(order.service, choices, isForMembers);
  const time = slot ? formatMinute(startOf(slot), readsGerman(call) ? 'de-DE' : 'en-GB') : '';
  // asSent has built these items anew, so assigning to them leaves the studio's records as they
  // are. The list from flatten is complete before the first change, which keeps the added "No tip"
  // option out of the loop.
  for (const item of flatten(service.choices)) {
    if (item.type === 'timeslot') Object.assign(item, describeTime(order, time));
    if (item.type === 'tip') Object.assign(item, describeTip(booking, order, item));
  }
  const { id, reference_number, position, voucher, payment_method_title, source = {}, phones = [] } = booking;
  return {
    id,
    reference_number,
    state: { position, title: reference_number ? (order.service.terms.thanks ?? 'Your booking is confirmed.') : '' },
    service,
    first_name: booking.first_name ?? '',
    last_name: booking.last_name ?? '',
    email: booking.email ?? '',
    phones,
    source,
    voucher,
    price: { price_breakdown: booking.bought?.price ?? getPrice(call.studio, booking).rows },
    address_display_text: findPlace(order),
    work_time_formatted: time,
    payment_method_title,
  };
}

/**
 * The stored answer is the bare id of the time. The client gets it wrapped in a group with one
 * item of value 1, the form from which readAnswers takes the id again.
 */
function describeTime({ plan, slot }: Order, value_formatted: string): Partial<ChoiceItem> {
  if (!slot) return { value: undefined };
  return { value: [{ choice_items: [{ ...priceItem(plan, slot), value: 1 }] }], value_formatted };
}

/**
 * The tip goes to whom the customer has chosen, or to those who may come. Until it is paid it can be taken out: "No tip" is no
 * answer that the studio knows, and leaves all others unchosen.
 */
function describeTip(booking: BookingRecord, { plan }: Order, tip: ChoiceItem): Partial<ChoiceItem> {
  const { id: tipId, payload, choice_items = [] } = tip;
  const none: ChoiceItem = { id: `${tipId}-none`, type: 'radio', title: 'No tip', value: 0, is_in_summary: false };
  const { unit } = plan.visit;
  // Once the visit has a unit, only that one is left to tip; without one, the whole list stays.
  const units = (payload?.units as { id: number }[] | undefined)?.filter(({ id }) => !unit || id === unit);
  const { tipped = false, can_add_tip } = booking;
  const thanks = { status: 'success', status_message: 'Thank you! They will be glad.', can_add_tip };
  return {
    payload: { units },
    choice_items: booking.bought ? choice_items : [...choice_items, none],
    customize: { tipped, ...(tipped && thanks) } as ChoiceItem['customize'],
  };
}

/**
 * An address question wins over the studio's own address, even when a time is asked too. With
 * neither question the place is empty.
 */
function findPlace({ choices, timeslot }: Order): string {
  const address = flatten(choices).find(({ type }) => type === 'address');
  if (!address) return timeslot ? STUDIO : '';
  return formatAddress(readAddress(asRecord(address.value)));
}
