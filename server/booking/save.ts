/*
 * Creates bookings and writes what later requests say into them. A save takes one of three ways: a
 * bought booking is opened again for another time, a settled one takes nothing but a new tip, and
 * an open one takes answers, contact, promo code and position. On the open way, whatever can be
 * refused is looked at before the new values are assigned together. Bookings are changed in place,
 * as objects of the studio's records.
 */
import { BOOKING_POSITIONS, type BookingPosition, type Phone } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { asRecord } from '../api/asRecord';
import { asText } from '../api/asText';
import type { Call } from '../api/paths';
import { Refusal } from '../api/refusal';
import { nextId } from '../nextId';
import type { BookingRecord, UserRecord } from '../records';
import type { Studio } from '../studio';
import { readAnswers } from './choices';
import { expectSlot, isOpen, orderOf } from './order';
import { hasNewTip, tipsOf } from './tips';

type Body = Call['data'];

export function createBooking({ studio, data }: Call, user: UserRecord): BookingRecord {
  const { id, choices } = asRecord(data.service);
  const service = studio.records.service.find((one) => isSameId(one.id, id as string | number));
  if (!service) throw new Refusal(400, 'The studio does not offer this.');
  // There are no earlier answers, so only what the request names is kept; the studio's own values
  // stay in the service's choices and are filled in by applyAnswers.
  const answers = readAnswers(service.choices, {}, choices);
  const booking: BookingRecord = {
    id: nextId(studio.records.booking),
    user: user.id,
    service: service.id,
    position: readPosition(data) ?? 'init',
    ...readContact(data),
    source: asRecord(data.source),
    answers,
    voucher: null,
    payment_method_title: '',
    reference_number: null,
  };
  studio.records.booking.push(booking);
  return booking;
}

/** Changes all of it or, when it refuses something, nothing. */
export function saveBooking({ studio, data }: Call, booking: BookingRecord): void {
  // From here on isOpen holds although the booking is bought, so the next save may bring another
  // time. Without the return, this request would go on as an ordinary save.
  if (booking.bought && isReopening(data)) {
    Object.assign(booking, { reopened: true, position: 'on_availability' });
    return;
  }
  const order = orderOf(studio, booking);
  const { service } = order;
  const { choices } = asRecord(data.service);
  // For a settled booking only the tip choices are known to readAnswers. Other answers in the
  // request find no match and are dropped, while the stored ones are carried over.
  const answers = readAnswers(isOpen(booking) ? service.choices : tipsOf(service), booking.answers, choices);
  const isTipNew = hasNewTip(booking, order, answers);
  if (!isOpen(booking)) {
    // Every save repeats all answers. The others are settled.
    if (isTipNew) Object.assign(booking, { answers, tipped: true });
    return;
  }

  // A request without the field keeps the present code; null takes it away.
  const voucher = data.voucher === undefined ? booking.voucher : findVoucher(studio, data.voucher);
  const position = readPosition(data);
  // expectSlot judges the answers stored in the booking, to which those of this request have not
  // been written yet. Where it refuses, it also clears the stored time.
  if (position && !choices && isBeyondTimes(position, booking.position)) expectSlot(studio, booking);
  // The request's contact goes over the stored one before the check, so a name that has just been
  // emptied is refused even if the booking still holds one.
  const contact = readContact(data);
  // The summary asks for it. What leaves the summary out, as the tour does, is never moved on from it.
  if (position === 'on_summary' && booking.position === position) expectContact({ ...booking, ...contact });
  // Contact fields that the request leaves out have no key in contact, and so keep their stored
  // values.
  Object.assign(booking, { ...contact, answers, voucher, position: position ?? booking.position });
  if (booking.bought && isTipNew) booking.tipped = true;
}

/** Nothing but the way back to the times. */
const isReopening = (data: Body): boolean => Object.keys(data).length === 1 && readPosition(data) === 'on_availability';

function findVoucher({ records }: Studio, code: unknown): string | null {
  if (code === null) return null;
  // Only the customer's text is put in capitals. A code in the records must be stored in capitals
  // to be found.
  const voucher = records.voucher.find((one) => one.code === asText(code).toUpperCase());
  if (!voucher) throw new Refusal(400, 'We do not know this promo code.');
  if (voucher.expired) throw new Refusal(400, 'This promo code has expired.');
  return voucher.code;
}

function readPosition(data: Body): BookingPosition | undefined {
  const { position } = asRecord(data.state);
  // An unknown position gives undefined, which saveBooking takes as staying where the booking is
  // and createBooking as "init".
  return BOOKING_POSITIONS.find((one) => one === position);
}

/** A move on from the times needs one. All ways back are open without. */
function isBeyondTimes(position: BookingPosition, present: BookingPosition): boolean {
  const [next, now, times] = [position, present, 'on_availability' as const].map((one) =>
    BOOKING_POSITIONS.indexOf(one),
  );
  // Relies on BOOKING_POSITIONS being listed in the order of the steps. Staying on a step after
  // the times counts as a move on, so the time is looked at again there.
  return next! > times! && next! >= now!;
}

type Contact = Pick<BookingRecord, 'first_name' | 'last_name' | 'email' | 'phones'>;

function readContact(data: Body): Contact {
  // Empty strings pass, which lets a customer clear a field; values of another type are ignored.
  const texts = ['first_name', 'last_name', 'email'].filter((name) => typeof data[name] === 'string');
  return {
    ...Object.fromEntries(texts.map((name) => [name, data[name]])),
    ...(Array.isArray(data.phones) && { phones: data.phones as Phone[] }),
  };
}

function expectContact({ first_name, last_name, email, phones }: Contact): void {
  if (!`${first_name ?? ''}${last_name ?? ''}`.trim()) throw new Refusal(400, 'Please tell us your name.');
  // One phone with a value is enough, and an email of blanks counts as none.
  if (!email?.trim() && !phones?.some(({ value }) => value)) {
    throw new Refusal(400, 'Please tell us how to reach you: an email address or a phone number will do.');
  }
}

/** A guest's bookings are the customer's once the guest signs in or up. */
export function handOverBookings({ records }: Studio, guest: UserRecord, customer: UserRecord): void {
  for (const booking of records.booking.filter(({ user }) => user === guest.id)) booking.user = customer.id;
}
