import { getPaymentType } from '#/Payment/paymentTypes';
import type { PaymentSetup } from '#/Payment/types';
import { device } from '#/Platform/Device/device';
import type { StripeOptions } from '#/Platform/Payment/types';

/** Whose payments Stripe handles, and where its pages return to: a card is saved without any. */
export const getStripeOptions = ({ type, payload }: PaymentSetup): StripeOptions => ({
  publishableKey: payload.public_key ?? '',
  urlScheme: getPaymentType(type)?.form === 'card_field' ? undefined : `${device.applicationId}://`,
  merchantId: payload.merchant_id,
});
