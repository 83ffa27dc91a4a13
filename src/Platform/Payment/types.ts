import type { PaymentIntent, PaymentSheet } from '@stripe/stripe-react-native';

export interface StripeError {
  code: string;
  message: string;
}

export interface StripeOptions {
  publishableKey: string;
  urlScheme?: string;
  merchantId?: string;
}

/** Of a sheet that pays; others would save a card. */
export type PaymentSheetOptions = PaymentSheet.SetupParams & { paymentIntentClientSecret: string };

/** A payment, or a card that is being saved. */
export interface StripeIntent {
  id?: string;
  status?: `${PaymentIntent.Status}`;
  /** Of the card. */
  paymentMethodId?: string;
  error?: StripeError;
}

/** Errors are answers, never thrown. */
export interface Stripe {
  init(options: StripeOptions): Promise<void>;
  confirmCardSetup(clientSecret: string): Promise<{ paymentMethodId?: string; error?: StripeError }>;
  initSheet(options: PaymentSheetOptions): Promise<{ error?: StripeError }>;
  presentSheet(): Promise<{ error?: StripeError }>;
  retrieveIntent(clientSecret: string): Promise<StripeIntent>;
  handleUrl(url: string): Promise<boolean>;
}
