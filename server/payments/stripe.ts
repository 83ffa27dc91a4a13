import { Hono } from 'hono';
import type { StripeError, StripeIntent } from '#/Platform/Payment/types';
import { readRecord } from '../api/readRecord';
import { sendRecord } from '../api/sendRecord';
import type { Studio } from '../studio';
import { type Payment, randomId } from './payments';

interface Confirmation {
  id?: string;
  /** The id of the card. */
  payment_method?: string;
  error?: StripeError;
}

const DECLINED = '4000000000000002';
/** The customer leaves the sheet before the bank has answered. It agrees when another card is confirmed. */
const ASKS_BANK = '4000002760003184';
/** The brands of cards, by the first digit of their numbers. */
const BRANDS: Record<string, [brand: string, name: string]> = {
  3: ['amex', 'Amex'],
  4: ['visa', 'Visa'],
  5: ['mastercard', 'Mastercard'],
};

const STATUS = {
  open: 'RequiresPaymentMethod',
  asked: 'RequiresAction',
  confirmed: 'Succeeded',
  over: 'Canceled',
} as const;

/** Stripe, as far as the browser's card field and payment sheet ask it. It answers as Stripe's own library does. */
export function stripe(studio: Studio): Hono {
  const find = (secret: unknown) => studio.payments.find((payment) => payment.secret === secret);
  const routes = new Hono();
  routes.post('/confirm', async (c) => {
    const { client_secret, card_number = '' } = await readRecord(c);
    return sendRecord(c, confirm(find(client_secret), String(card_number).replaceAll(/[\s-]/g, '')));
  });
  routes.post('/retrieve', async (c) => {
    const payment = find((await readRecord(c)).client_secret);
    const intent: StripeIntent = payment
      ? { id: payment.id, status: STATUS[payment.state], paymentMethodId: payment.card?.id }
      : UNKNOWN;
    return sendRecord(c, intent);
  });
  return routes;
}

/** Who confirms what is confirmed gets the same answer again, whatever the card: nothing is taken twice. */
function confirm(payment: Payment | undefined, number: string): Confirmation {
  if (!payment) return UNKNOWN;
  if (payment.state === 'over') return failed('This payment is over. Please begin anew.');
  if (payment.state !== 'confirmed') {
    if (!/^\d{15,16}$/.test(number)) return failed('The card number is incomplete.');
    if (number === DECLINED) return failed('The card was declined.');
    if (number === ASKS_BANK) {
      payment.state = 'asked';
      return { error: { code: 'Canceled', message: 'The payment has been canceled' } };
    }
    const [brand, name] = BRANDS[number.charAt(0)] ?? ['unknown', 'Card'];
    const label = `${name} •••• ${number.slice(-4)}`;
    payment.card = { id: `pm_${randomId()}`, payment_method_id: payment.method, label, brand, default: false };
    payment.state = 'confirmed';
  }
  return { id: payment.id, payment_method: payment.card?.id };
}

const failed = (message: string) => ({ error: { code: 'Failed', message } });
const UNKNOWN = failed('There is no such payment.');
