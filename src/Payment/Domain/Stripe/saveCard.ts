import type { PaymentSetup, ProviderResult } from '#/Payment/types';
import { stripe } from '#/Platform/Payment/stripe';
import { stripeFailure } from './stripeFailure';

/**
 * Confirms the card that stands in the card field. Stripe's library reports a lost connection as it does a refused card,
 * and a card that is confirmed already too: the state of the setup tells what is true.
 */
export async function saveCard({ type, payload: { client_secret = '' } }: PaymentSetup): Promise<ProviderResult> {
  const { paymentMethodId = '', error } = await stripe.confirmCardSetup(client_secret);
  if (!error) return { type, token: paymentMethodId };
  const found = await stripe.retrieveIntent(client_secret);
  if (found.status === 'Succeeded' && found.paymentMethodId) return { type, token: found.paymentMethodId };
  throw stripeFailure(found.error ?? error);
}
