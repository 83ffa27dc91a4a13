import { randomUUID } from 'node:crypto';
import type { Paymethod } from '#/Payment/types';
import { getAmountDue } from '../booking/order';
import type { BookingRecord, MethodRecord } from '../records';
import type { Studio } from '../studio';

/** What a provider handles for the studio: a payment, or a card that a customer wants to save. */
export interface Payment {
  /** What the device names it by once it is confirmed. */
  id: string;
  /** What the provider's form gets, as `client_secret`. */
  secret: string;
  /** Of its setup. */
  type: string;
  method: string;
  /** The id of the customer. */
  user: number;
  /** The id of the booking that it pays, and how much. */
  booking?: number;
  amount?: number;
  /**
   * "asked": the bank has not answered yet. "over": the money, if any was taken, has gone back, and nothing more can be done
   * with it.
   */
  state: 'open' | 'asked' | 'confirmed' | 'over';
  /** What it was confirmed with. */
  card?: Paymethod;
}

type Purpose = Pick<Payment, 'type' | 'user' | 'booking' | 'amount'>;

export function beginPayment(studio: Studio, method: MethodRecord, purpose: Purpose): Payment {
  const isFlow = purpose.type === 'gocardless_payment_create';
  const id = `${isFlow ? 'BRF' : purpose.type === 'stripe_setup_create' ? 'seti_' : 'pi_'}${randomId()}`;
  const secret = isFlow ? id : `${id}_secret_${randomId()}`;
  const payment: Payment = { id, secret, method: method.id, state: 'open', ...purpose };
  studio.payments.push(payment);
  return payment;
}

/**
 * The payment of the booking by this method. As long as the price stays it is the same one, so that who has paid and
 * comes back, for example after a reload, has paid. With another price the earlier ones are over.
 */
export function paymentOf(studio: Studio, booking: BookingRecord, method: MethodRecord, type: string): Payment {
  const amount = getAmountDue(studio, booking);
  release(studio, booking, (payment) => payment.amount !== amount);
  return (
    openPayments(studio, booking, method).find((payment) => payment.type === type) ??
    beginPayment(studio, method, { type, user: booking.user, booking: booking.id, amount })
  );
}

/** The payments that can still pay the booking, at today's price. */
export function openPayments(studio: Studio, booking: BookingRecord, method: MethodRecord): Payment[] {
  const amount = getAmountDue(studio, booking);
  return studio.payments.filter(
    (one) => one.booking === booking.id && one.method === method.id && one.amount === amount && one.state !== 'over',
  );
}

/** Gives the money back, and takes none any more. Tells whether there was any: a new card is charged by the checkout. */
export function release(studio: Studio, { id }: BookingRecord, fits: (payment: Payment) => boolean): boolean {
  const released = studio.payments.filter((payment) => payment.booking === id && fits(payment));
  const hasPaid = released.some(({ state, type }) => state === 'confirmed' && type !== 'stripe_setup_create');
  for (const payment of released) payment.state = 'over';
  return hasPaid;
}

export const randomId = (): string => randomUUID().replaceAll('-', '');
