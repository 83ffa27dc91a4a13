import type { PaymentSetupPayload } from '#/Payment/types';
import { device } from '#/Platform/Device/device';
import type { PaymentSheetOptions } from '#/Platform/Payment/types';

/** What Stripe's payment sheet is opened with. */
export function getSheetOptions(payload: PaymentSetupPayload): PaymentSheetOptions {
  const country = payload.country_code?.toUpperCase();
  const merchant = country ? { merchantCountryCode: country } : undefined;
  return {
    style: 'alwaysLight',
    merchantDisplayName: device.applicationName,
    paymentIntentClientSecret: payload.client_secret ?? '',
    allowsDelayedPaymentMethods: true,
    returnURL: payload.return_url,
    defaultBillingDetails: { address: { country } },
    googlePay: merchant && payload.google_pay ? { ...merchant, testEnv: !!payload.test_env } : undefined,
    applePay: merchant && payload.merchant_id && payload.apple_pay ? merchant : undefined,
  };
}
