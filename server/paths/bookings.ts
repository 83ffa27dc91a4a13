import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { expectEntry } from '../api/expectEntry';
import { type Call, type Handler, type Paths, signedIn } from '../api/paths';
import { Refusal } from '../api/refusal';
import { checkOut } from '../payments/checkOut';
import { asOfferedTo, methodsOf } from '../payments/methods';
import { paymentOf } from '../payments/payments';
import { priceRowsOf } from '../payments/price';
import type { BookingRecord, UserRecord } from '../records';

type SignedIn = Call & { user: UserRecord };

/** A booking on its way to the end. Each customer finds only their own. */
export const bookingPaths: Paths = {
  'GET booking_transactions/:id': read((call, booking) => asSeen(call, booking)),
  'POST booking_transactions/:id': change((call, booking) => {
    const { voucher, ...others } = call.data;
    if (Object.keys(others).length) throw new Refusal(400, 'The studio cannot change this of a booking yet.');
    if (voucher !== undefined && !booking.reference_number) setVoucher(call, booking, voucher);
    return { data: asSeen(call, booking) };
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
    return { data: asSeen(call, booking), success: [{ message: 'Your booking is confirmed.' }] };
  }),
};

function read(answer: (call: SignedIn, booking: BookingRecord) => unknown): Handler {
  return signedIn((call) => {
    const booking = ownBookings(call).find(({ id }) => isSameId(id, call.id));
    return { data: booking ? answer(call, booking) : null };
  });
}

function change(answer: (call: SignedIn, booking: BookingRecord) => ReturnType<Handler>): Handler {
  return signedIn((call) => answer(call, expectEntry(ownBookings(call), call.id)));
}

const ownBookings = ({ studio, user }: SignedIn): BookingRecord[] =>
  studio.records.booking.filter((booking) => booking.user === user.id);

function setVoucher({ studio }: Call, booking: BookingRecord, code: unknown): void {
  const voucher = studio.records.voucher.find((one) => one.code === String(code).trim().toUpperCase());
  if (code !== null && !voucher) throw new Refusal(400, 'We do not know this promo code.');
  if (voucher?.expired) throw new Refusal(400, 'This promo code has expired.');
  booking.voucher = voucher?.code ?? null;
}

function asSeen({ studio, user }: SignedIn, record: BookingRecord): object {
  const { user: _, ...booking } = record;
  const { first_name, last_name, username: email, phones } = user;
  return {
    ...booking,
    first_name,
    last_name,
    email,
    phones,
    source: {},
    state: { position: 'on_summary', title: '' },
    price: { price_breakdown: priceRowsOf(studio, record) },
  };
}
