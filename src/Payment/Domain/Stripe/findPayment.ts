import { PaymentErrorCode, type PaymentSetup, type ProviderResult } from '#/Payment/types';
import { stripe } from '#/Platform/Payment/stripe';
import type { StripeError, StripeIntent } from '#/Platform/Payment/types';
import { stripeFailure } from './stripeFailure';

/** The states of payments that need nothing more from the customer. */
const PAID = new Set<StripeIntent['status']>(['Succeeded', 'Processing', 'RequiresCapture']);

export const isPaid = ({ status }: StripeIntent): boolean => PAID.has(status);

/** The money may have gone: nobody must read that it has not, or pay in another way before Stripe has told. */
export const outcomeUnknown = (error: StripeError): Error =>
  Object.assign(stripeFailure(error), { code: PaymentErrorCode.outcome_unknown });

/** The bank is still being asked: its answer may come while nobody waits for it any more. */
export const isAtBank = ({ status }: StripeIntent): boolean => status === 'RequiresAction';

/** Asks Stripe what has become of a payment. Fails when Stripe can't tell. */
export async function askStripe({ payload }: PaymentSetup): Promise<StripeIntent> {
  const intent = await stripe.retrieveIntent(payload.client_secret ?? '');
  if (intent.error) throw outcomeUnknown(intent.error);
  return intent;
}

/** A payment that has been made already. */
export async function findPayment(setup: PaymentSetup): Promise<ProviderResult | undefined> {
  const intent = await askStripe(setup);
  return isPaid(intent) ? { type: setup.type, token: intent.id ?? '' } : undefined;
}
