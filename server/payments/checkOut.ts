import { asRecord } from '../api/asRecord';
import { Refusal } from '../api/refusal';
import { expectSlot, isOpen } from '../booking/order';
import { settleBooking } from '../booking/settle';
import type { BookingRecord, MethodRecord, UserRecord } from '../records';
import type { Studio } from '../studio';
import { isDirectDebit } from './directDebit';
import { methodsOf } from './methods';
import { openPayments, type Payment, release } from './payments';

interface Request {
  studio: Studio;
  user: UserRecord;
  data: Record<string, unknown>;
}

/**
 * Makes the booking final. Asked again, it does nothing: the first answer may have got lost. When it refuses, the
 * payment that the request names is given back; when it is done, every other one of this booking.
 */
export function checkOut(request: Request, booking: BookingRecord): void {
  if (!isOpen(booking)) return;
  const { studio, user, data } = request;
  try {
    expectSlot(studio, booking);
  } catch (refusal) {
    const hasPaid = giveBack(request, booking);
    if (!hasPaid || !(refusal instanceof Refusal)) throw refusal;
    throw new Refusal(refusal.code, `${refusal.message} What you have paid goes back to you.`);
  }
  // Another time for what has been bought costs nothing, and the payment for it stays.
  if (booking.bought) {
    settleBooking(studio, user, booking);
    return;
  }
  const offered = methodsOf(studio, booking);
  const method = offered.find(({ id }) => id === String(data.payment_method_id));
  if (offered.length && !method) throw refuse(request, booking, 'Please choose how to pay.');
  const payment = method && findPayment(request, booking, method);
  if (method && needsProof(method) && !payment && !hasCard(request, method)) {
    throw refuse(request, booking, 'The payment was not confirmed. Please try again.');
  }
  release(studio, booking, (one) => one !== payment);
  if (payment) payment.state = 'confirmed';
  booking.payment_method_title = method?.title ?? '';
  settleBooking(studio, user, booking);
}

function refuse(request: Request, booking: BookingRecord, message: string): Refusal {
  giveBack(request, booking);
  return new Refusal(400, message);
}

/** Tells whether there was any money. */
function giveBack({ studio, data }: Request, booking: BookingRecord): boolean {
  const { token } = readProof(data);
  return !booking.bought && release(studio, booking, (payment) => token === tokenOf(payment));
}

const needsProof = ({ requires_paymethod, setup }: MethodRecord): boolean =>
  requires_paymethod && setup?.type !== 'cash';

/** What the provider's form has left for the studio. */
function readProof({ paymethod }: Request['data']): { type?: unknown; token?: unknown } {
  const { type, payload } = asRecord(asRecord(paymethod).setup);
  return { type, token: asRecord(payload).token };
}

const tokenOf = ({ type, id, card }: Payment): string | undefined => (type === 'stripe_setup_create' ? card?.id : id);

/** The payment that the proof is good for. A direct debit is proven by its signature, all others by their provider. */
function findPayment({ studio, data }: Request, booking: BookingRecord, method: MethodRecord): Payment | undefined {
  const { type, token } = readProof(data);
  return openPayments(studio, booking, method).find((payment) => {
    if (payment.type !== type) return false;
    if (payment.type.startsWith('accesspaysuite_')) return isDirectDebit(String(token), payment.secret);
    return payment.state === 'confirmed' && tokenOf(payment) === token;
  });
}

/** Whether they pay with a card of their own that this method takes. */
function hasCard({ user, data }: Request, { id: method, setup }: MethodRecord): boolean {
  const { id, setup: proof } = asRecord(data.paymethod);
  const card = user.paymethods.find((one) => one.id === id && one.payment_method_id === method);
  return !!card && !proof && !setup?.payload.unsupported_brands?.includes(card.brand ?? '');
}
