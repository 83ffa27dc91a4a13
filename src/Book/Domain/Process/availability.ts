import { findChoiceItemByType, updateChoiceItem } from '#/Book/Data/Choices/choiceItems';
import type { AvailabilityQuery } from '#/Book/Data/types';
import type { AvailabilityConfig, BookingTransaction, ChoiceItem, Id, TagDetails } from '#/Book/types';
import { BookingProcessErrorsDTO, type BookingProcessState } from '../types';
import { getCustomer, load, save } from './bookings';
import type { ProcessContext } from './ProcessContext';
import { chooseTime, getPickedTime, listTimes, openDay, prepareTimes } from './times';

export async function getAvailabilityConfig(context: ProcessContext, query: AvailabilityQuery, force?: boolean) {
  const { bookings } = context;
  // Before the times, so that these are prepared as soon as they have come, once and whatever becomes of the account.
  const { user } = await getCustomer(context);
  const { type, value } = await bookings.getAvailabilityConfig(query, force);
  if (type !== 'new') return value;
  for (const [time, day] of listTimes(value.value)) context.days.set(time, day);
  return bookings.setAvailabilityConfig(prepareTimes(value.value, !!user?.membership));
}

/**
 * The free times of the coming month, or of the one that begins with the day of the held time where that lies further
 * ahead. The server is asked each time, since others book too and answers change lengths and prices. The picker shows
 * these.
 */
async function loadTimes(context: ProcessContext, id: Id, timeslot?: ChoiceItem): Promise<AvailabilityConfig> {
  const day = Date.create(findDay(context, timeslot));
  const from = day > new Date().addMonths(1) ? day : new Date();
  return (await getAvailabilityConfig(context, { booking_transaction_id: id, from }, true)).value;
}

/** Of the held time. Unknown when another start of the application has offered it. */
const findDay = ({ days }: ProcessContext, timeslot?: ChoiceItem): string | undefined =>
  days.get(String(getPickedTime(timeslot ?? {})));

const findTimeslot = ({ service }: BookingTransaction): ChoiceItem | undefined =>
  findChoiceItemByType(service?.choices ?? [], 'timeslot');

const setTime = ({ service }: BookingTransaction, timeslot: ChoiceItem, value: unknown): ChoiceItem[] =>
  updateChoiceItem(service?.choices ?? [], { ...timeslot, value }).choice_items;

/** The questions on screen, with the time that the booking holds by now. */
export function takeTime(shown: ChoiceItem[], transaction: BookingTransaction): ChoiceItem[] {
  const timeslot = findTimeslot(transaction);
  if (!timeslot) return shown;
  const { id, type, value } = timeslot;
  return updateChoiceItem(shown, { id, type, value }).choice_items;
}

interface OfferedTimes {
  transaction: BookingTransaction;
  banners: TagDetails[];
}

/** Offers the free times to a booking that has come to their choice; with `isReturn` not for the first time. */
export async function offerTimes(
  context: ProcessContext,
  transaction: BookingTransaction,
  isReturn = false,
): Promise<OfferedTimes> {
  const timeslot = findTimeslot(transaction);
  if (transaction.state?.position !== 'on_availability' || !timeslot) return { transaction, banners: [] };
  const [availability, { user }] = await Promise.all([
    loadTimes(context, transaction.id, timeslot),
    getCustomer(context),
  ]);
  // Nobody can tell whether a time of an unknown day is gone: the checkout will.
  const isKept = isReturn || (getPickedTime(timeslot) !== undefined && !findDay(context, timeslot));
  const value = chooseTime(availability, timeslot, !!user?.membership, isKept);
  const picked = getPickedTime({ value });
  context.bookings.setAvailabilityConfig(openDay(availability, picked));
  const banners = availability.tags_details ?? [];
  if (picked === getPickedTime(timeslot)) return { transaction, banners };
  return { transaction: await save(context, transaction, { choices: setTime(transaction, timeslot, value) }), banners };
}

export const isSlotExpired = (error: Error & { code?: unknown }): boolean =>
  error.code === BookingProcessErrorsDTO.slot_expired;

/** Somebody else has booked the time meanwhile. */
export async function returnToAvailability(context: ProcessContext, id: Id): Promise<BookingProcessState> {
  const { bookings } = context;
  const { value: held } = await bookings.getBookingTransaction(id);
  const timeslot = findTimeslot(held);
  const choices = timeslot ? setTime(held, timeslot, undefined) : held.service?.choices;
  await save(context, held, { choices, position: 'on_availability' });
  const { tags_details: banners = [] } = await loadTimes(context, id, timeslot);
  const choice_items = await bookings.getBookingTransactionChoices(id);
  return { ...(await load(context, id)), process_step: 'booking', choice_items, can_go_back: true, tip: null, banners };
}
