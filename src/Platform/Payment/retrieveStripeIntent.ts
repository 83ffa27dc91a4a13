import type { StripeError, StripeIntent } from './types';

/** In milliseconds: phones may wait for ever. */
const LIMIT = 10_000;

const PAYMENT_UNKNOWN =
  'Your payment could not be checked. Please check your connection and try again: you will not be charged twice.';
const CARD_UNKNOWN = 'Your card could not be checked. Please check your connection and try again.';

/** Stripe has not answered. */
export const unanswered = (clientSecret: string): StripeError => ({
  code: 'Unknown',
  message: clientSecret.startsWith('seti_') ? CARD_UNKNOWN : PAYMENT_UNKNOWN,
});

/** Stripe's record of a payment, as far as we read it. */
interface Answer {
  id?: string;
  /** Such as "requires_capture". */
  status?: string;
  payment_method?: string | null;
  error?: { code?: string; message?: string };
}

/**
 * Asks Stripe's server for the state of a payment, or of a card that is being saved. On Android the library's own
 * functions for it end the whole application when they have no connection.
 */
export async function retrieveStripeIntent(publishableKey: string, clientSecret: string): Promise<StripeIntent> {
  const id = encodeURIComponent(clientSecret.split('_secret_')[0] ?? '');
  const kind = id.startsWith('seti_') ? 'setup_intents' : 'payment_intents';
  const unknown = unanswered(clientSecret);
  const url = `https://api.stripe.com/v1/${kind}/${id}?client_secret=${encodeURIComponent(clientSecret)}`;
  try {
    const headers = { Authorization: `Bearer ${publishableKey}` };
    const answer = await fetch(url, { headers, signal: AbortSignal.timeout(LIMIT) });
    const { id: token, status = '', payment_method, error } = (await answer.json()) as Answer;
    if (!token) return { error: { code: error?.code ?? unknown.code, message: error?.message ?? unknown.message } };
    return { id: token, status: readStatus(status), paymentMethodId: payment_method ?? undefined };
  } catch {
    return { error: unknown };
  }
}

/** Turns "requires_capture" into the library's "RequiresCapture". */
const readStatus = (status: string) =>
  status.replaceAll(/(?:^|_)([a-z])/g, (_, letter: string) => letter.toUpperCase()) as StripeIntent['status'];
