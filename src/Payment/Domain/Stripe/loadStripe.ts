import type { PaymentSetup } from '#/Payment/types';
import { stripe } from '#/Platform/Payment/stripe';
import { getStripeOptions } from './getStripeOptions';

/** Makes Stripe ready for what a form is about to do. */
export async function loadStripe(setup: PaymentSetup): Promise<void> {
  try {
    await stripe.init(getStripeOptions(setup));
  } catch (cause) {
    throw new Error('Stripe is not loaded!', { cause });
  }
}
