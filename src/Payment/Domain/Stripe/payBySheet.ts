import type { PaymentSetup, ProviderResult } from '#/Payment/types';
import { stripe } from '#/Platform/Payment/stripe';
import type { PaymentSheetOptions } from '#/Platform/Payment/types';
import { findPayment, isAtBank, isPaid, outcomeUnknown } from './findPayment';
import { getSheetOptions } from './getSheetOptions';
import { sheetFailure } from './stripeFailure';

const bankSilent = {
  code: 'RequiresAction',
  message: 'Your bank has not confirmed the payment yet. Please wait, or try again: you will not be charged twice.',
};

/**
 * Lets the customer pay in Stripe's own sheet, whose look `appearance` changes. What Stripe knows of the payment counts, and
 * not how the sheet ends: the answer to "Pay" can get lost, and a bank can agree while the customer comes back from it.
 */
export async function payBySheet(
  setup: PaymentSetup,
  appearance?: PaymentSheetOptions['appearance'],
): Promise<ProviderResult> {
  // Before the sheet nothing more can have happened than before this press: a failure keeps nobody from paying.
  const earlier = await findPayment(setup).catch(() => undefined);
  if (earlier) return earlier;

  const options = getSheetOptions(setup.payload);
  const prepared = await stripe.initSheet({ ...options, appearance });
  const ended = prepared.error ? prepared : await stripe.presentSheet();
  const intent = await stripe.retrieveIntent(options.paymentIntentClientSecret);
  if (intent.error && !prepared.error) throw outcomeUnknown(intent.error);
  if (ended.error && isAtBank(intent)) throw outcomeUnknown(bankSilent);
  if (ended.error && !isPaid(intent)) throw sheetFailure(ended.error);
  return { type: setup.type, token: intent.id ?? '' };
}
