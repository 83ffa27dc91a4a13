/** What the application has to know of a way in which a provider handles payments. */
export interface PaymentType {
  /** What takes the payment. Without one it is enough to choose this way. `PaymentProviderView` holds the view of each. */
  form?: PaymentFormName;
  /** The form can do nothing without the secret of the payment. */
  needsSecret?: boolean;
  /** Stripe's sheet comes up by itself: customers without another choice need not see the payment methods first. */
  opensItself?: boolean;
  /** Its setup serves for one attempt to pay. */
  servesOnce?: boolean;
  /** Its form takes the money. All others leave that to the checkout. */
  takesMoney?: boolean;
  /** Its provider tells the studio alone whether it has: the secret of the setup names the payment. */
  tellsStudio?: boolean;
}

export type PaymentFormName = 'card_field' | 'payment_sheet' | 'gocardless' | 'bank_account';

/** Every way of paying that the application knows, by the `type` of its setup. */
export const paymentTypes = {
  cash: {},
  gocardless_payment_create: { form: 'gocardless', servesOnce: true, takesMoney: true, tellsStudio: true },
  accesspaysuite_payment_create: { form: 'bank_account', needsSecret: true },
  accesspaysuite_setup_create: { form: 'bank_account', needsSecret: true },
  stripe_payment_create: {
    form: 'payment_sheet',
    needsSecret: true,
    opensItself: true,
    servesOnce: true,
    takesMoney: true,
  },
  stripe_setup_create: { form: 'card_field', needsSecret: true },
  stripe_payment_validate: { form: 'payment_sheet', takesMoney: true },
} satisfies Record<string, PaymentType>;

export const supportedProviders: readonly string[] = Object.keys(paymentTypes);

const types = new Map<string, PaymentType>(Object.entries(paymentTypes));

/** Nothing for one that the server knows and this version of the application does not. */
export const getPaymentType = (type: string): PaymentType | undefined => types.get(type);

export const isCardProvider = (type: string): boolean => {
  const form = getPaymentType(type)?.form;
  return form === 'card_field' || form === 'payment_sheet';
};
