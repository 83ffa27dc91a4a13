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
const bankSilent: StripeError = {
  code: 'RequiresAction',
  message: 'Your bank has not confirmed the payment yet. Please wait, or try again: you will not be charged twice.',
};

export function expectDecided({ status }: StripeIntent): void {
  if (status === 'RequiresAction') throw outcomeUnknown(bankSilent);
}

/** Asks Stripe for a payment that has been made already. Fails when Stripe can't tell; `isLate`: or the bank. */
export async function findPayment(
  { type, payload }: PaymentSetup,
  isLate?: boolean,
): Promise<ProviderResult | undefined> {
  const intent = await stripe.retrieveIntent(payload.client_secret ?? '');
  if (intent.error) throw outcomeUnknown(intent.error);
  if (isLate) expectDecided(intent);
  return isPaid(intent) ? { type, token: intent.id ?? '' } : undefined;
}
