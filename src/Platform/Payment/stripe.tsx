/*
 * Puts the phone's Stripe library behind the application's own interface and hands each outcome
 * back as a plain object with an optional error. `init` has to run first, since it also keeps the
 * key that `retrieveIntent` sends along, and `initSheet` prepares what `presentSheet` then shows.
 */
import {
  confirmSetupIntent,
  handleURLCallback,
  initPaymentSheet,
  initStripe,
  presentPaymentSheet,
} from '@stripe/stripe-react-native';
import { retrieveStripeIntent } from './retrieveStripeIntent';
import type { Stripe } from './types';

let publishableKey = '';

export const stripe: Stripe = {
  init({ merchantId, ...options }) {
    publishableKey = options.publishableKey;
    return initStripe({ ...options, merchantIdentifier: merchantId });
  },

  /** With the card that stands in the `StripeCardField`. */
  async confirmCardSetup(clientSecret) {
    const { setupIntent, error } = await confirmSetupIntent(clientSecret, { paymentMethodType: 'Card' });
    if (error) return { error };
    // The identifier inside the full payment method wins over the bare one; a null becomes
    // undefined.
    return { paymentMethodId: setupIntent.paymentMethod?.id ?? setupIntent.paymentMethodId ?? undefined };
  },

  initSheet: async (options) => ({ error: (await initPaymentSheet(options)).error }),
  presentSheet: async () => ({ error: (await presentPaymentSheet()).error }),

  retrieveIntent: (clientSecret) => retrieveStripeIntent(publishableKey, clientSecret),

  /** Android never needs it and always answers false. */
  handleUrl: handleURLCallback,
};

export { CardField as StripeCardField } from '@stripe/stripe-react-native';
