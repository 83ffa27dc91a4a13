import { findChoiceItemByType, updateChoiceItem } from '#/Book/Data/choiceItems';
import type { AvailabilityQuery } from '#/Book/Data/types';
import type { AvailabilityConfig, BookingTransaction, ChoiceItem, Id, TagDetails } from '#/Book/types';
import type { BookingProcessState } from '../types';
import { getCustomer, load, save } from './bookings';
import { chooseTime, getPickedTime, openDay, prepareTimes } from './times';
import type { Tools } from './Tools';

export async function getAvailabilityConfig(tools: Tools, query: AvailabilityQuery, force?: boolean) {
  const { bookings } = tools;
  const [{ type, value }, { user }] = await Promise.all([
    bookings.getAvailabilityConfig(query, force),
    getCustomer(tools),
  ]);
  return type === 'new' ? bookings.setAvailabilityConfig(prepareTimes(value.value, !!user?.membership)) : value;
}

/**
 * The free times of the coming month. The server is asked each time, since others book too and answers change lengths
 * and prices. The picker asks for the same month, and gets these.
 */
async function loadTimes(tools: Tools, id: Id): Promise<AvailabilityConfig> {
  const from = new Date();
  const query = { booking_transaction_id: id, from, to: from.clone().addMonths(1) };
  return (await getAvailabilityConfig(tools, query, true)).value;
}

const findTimeslot = ({ service }: BookingTransaction): ChoiceItem | undefined =>
  findChoiceItemByType(service?.choices ?? [], 'timeslot');

const setTime = ({ service }: BookingTransaction, timeslot: ChoiceItem, value: unknown): ChoiceItem[] =>
  updateChoiceItem(service?.choices ?? [], { ...timeslot, value }).choice_items;

interface OfferedTimes {
  transaction: BookingTransaction;
  banners: TagDetails[];
}

/** For a booking that has come to the choice of a time; with `isReturn` not for the first time. */
export async function offerTimes(
  tools: Tools,
  transaction: BookingTransaction,
  isReturn = false,
): Promise<OfferedTimes> {
  const timeslot = findTimeslot(transaction);
  if (transaction.state?.position !== 'on_availability' || !timeslot) return { transaction, banners: [] };
  const [availability, { user }] = await Promise.all([loadTimes(tools, transaction.id), getCustomer(tools)]);
  const value = chooseTime(availability, timeslot, !!user?.membership, isReturn);
  const picked = getPickedTime({ value });
  tools.bookings.setAvailabilityConfig(openDay(availability, picked));
  const banners = availability.tags_details ?? [];
  if (picked === getPickedTime(timeslot)) return { transaction, banners };
  return { transaction: await save(tools, transaction, { choices: setTime(transaction, timeslot, value) }), banners };
}

/** Somebody else has booked the time meanwhile. */
export async function returnToAvailability(tools: Tools, id: Id): Promise<BookingProcessState> {
  const { bookings } = tools;
  const { value: held } = await bookings.getBookingTransaction(id);
  const timeslot = findTimeslot(held);
  const choices = timeslot ? setTime(held, timeslot, undefined) : held.service?.choices;
  await save(tools, held, { choices, position: 'on_availability' });
  const { tags_details: banners = [] } = await loadTimes(tools, id);
  const choice_items = await bookings.getBookingTransactionChoices(id);
  return { ...(await load(tools, id)), process_step: 'booking', choice_items, can_go_back: true, tip: null, banners };
}
