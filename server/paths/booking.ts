import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { asRecord } from '../api/asRecord';
import { expectEntry } from '../api/expectEntry';
import { type Call, type Handler, type Paths, signedIn } from '../api/paths';
import { Refusal } from '../api/refusal';
import { describeBooking } from '../booking/describe';
import { orderOf } from '../booking/order';
import { createBooking, saveBooking } from '../booking/save';
import { listSlots, readMinute } from '../booking/slots';
import { findTip, payTip } from '../booking/tips';
import { checkOut } from '../payments/checkOut';
import { asOfferedTo, methodsOf } from '../payments/methods';
import { paymentOf } from '../payments/payments';
import type { BookingRecord, UserRecord } from '../records';
import { membershipOffer, tags } from '../seed/offers';

type SignedIn = Call & { user: UserRecord };

/** A booking from the first question to the reference number. Each customer finds only their own. */
export const bookingPaths: Paths = {
  'POST booking_transactions': signedIn((call) => ({ data: describeBooking(call, createBooking(call, call.user)) })),
  'GET booking_transactions/:id': read(describeBooking),
  'POST booking_transactions/:id': change((call, booking) => {
    saveBooking(call, booking);
    return { data: describeBooking(call, booking) };
  }),
  'GET booking_transactions/:id/membership_details_screen': read(() => membershipOffer),
  'GET availability': signedIn((call) => {
    const { transaction_id, from_date, to_date } = asRecord(call.params.query);
    const booking = findBooking(call, transaction_id);
    const { plan, timeslot } = booking ? orderOf(call.studio, booking) : {};
    if (!plan || !timeslot) return { data: null };
    const availabilities = listSlots(plan, readMinute(from_date), readMinute(to_date));
    return { data: { availabilities, tags_details: plan.members_hour ? tags : [] } };
  }),

  'GET booking_transactions/:id/payment_methods': read(({ studio, user }, booking) =>
    methodsOf(studio, booking).map((method) => asOfferedTo(user, method)),
  ),
  'POST booking_transactions/:id/paymethod_setup': change(({ studio, user, data }, booking) => {
    const method = expectEntry(methodsOf(studio, booking), data.payment_method_id);
    if (data.paymethod_id !== undefined) expectEntry(user.paymethods, data.paymethod_id);
    if (!method.setup) throw new Refusal(404, 'This way of paying needs nothing more.');
    const { type, payload } = method.setup;
    if (type === 'cash') return { data: method.setup };
    const { secret } = paymentOf(studio, booking, method, type);
    return { data: { type, payload: { client_secret: secret, ...payload } } };
  }),
  'POST booking_transactions/:id/checkout': change((call, booking) => {
    checkOut(call, booking);
    const data = describeBooking(call, booking);
    return { data, success: [{ message: data.state!.title! }] };
  }),

  'GET bookings/:id/tip_choice': read(findTip),
  'POST bookings/:id/tip': change((call, booking) => {
    payTip(call, booking);
    return { data: {}, success: [{ message: 'Thank you! They will be glad.' }] };
  }),
};

function read(answer: (call: SignedIn, booking: BookingRecord) => unknown): Handler {
  return signedIn((call) => {
    const booking = findBooking(call, call.id);
    return { data: booking ? answer(call, booking) : null };
  });
}

function change(answer: (call: SignedIn, booking: BookingRecord) => ReturnType<Handler>): Handler {
  return signedIn((call) => answer(call, expectEntry(ownBookings(call), call.id)));
}

const findBooking = (call: SignedIn, wanted: unknown): BookingRecord | undefined =>
  ownBookings(call).find(({ id }) => isSameId(id, String(wanted)));

const ownBookings = ({ studio, user }: SignedIn): BookingRecord[] =>
  studio.records.booking.filter((booking) => booking.user === user.id);
