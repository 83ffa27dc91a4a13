import type { PaymentSetup, ProviderResult } from '#/Payment/types';
import { stripe } from '#/Platform/Payment/stripe';
import { getStripeOptions } from './getStripeOptions';
import { payBySheet } from './payBySheet';

/** Pays while no form is open. */
export async function requestStripePayment(setup: PaymentSetup): Promise<ProviderResult> {
  await stripe.init(getStripeOptions(setup));
  return payBySheet(setup);
}
