import type { Stripe } from './types';

type Module = typeof import('./stripeStandIn.web');

// A release must not contain the stand-in: it would say "paid" without a payment.
const standIn: Module | undefined = __DEV__ ? (require('./stripeStandIn.web') as Module) : undefined;

const refused = async () => ({ error: { code: 'Failed', message: 'Cards cannot be used in the browser yet.' } });

export const stripe: Stripe = standIn?.stripe ?? {
  init: async () => {},
  confirmCardSetup: refused,
  initSheet: refused,
  presentSheet: refused,
  retrieveIntent: refused,
  handleUrl: async () => false,
};

export const StripeCardField = standIn?.StripeCardField ?? (() => null);
