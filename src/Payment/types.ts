import type { Token } from '#/Core/Frame/Container/types';
import type { paymentTypes } from './paymentTypes';

// The records of a payment, and what other modules may ask of the payments.

/** A booking's id: a number in its own records, a text in links and payloads. Compare with `isSameId`. */
export type TransactionId = number | string;

/** One way of paying that the server offers. */
export interface PaymentMethod {
  id: string;
  title: string;
  /** Told below the methods while this one is chosen. */
  message?: string;
  icon_image_url?: string;
  style?: string;
  /** "apple_pay" is for a browser inside of another page alone, and never offered here. */
  vendor?: string;
  /** Paying needs a setup, and a saved card or a provider's form. Without, choosing the method is enough. */
  requires_paymethod: boolean;
  /** The customer's saved cards that it takes. */
  paymethods?: Paymethod[];
  /** Of the customer's own methods: the one that new cards are added to. */
  default?: boolean;
}

/** A card that the customer has saved. */
export interface Paymethod {
  id: string;
  payment_method_id: string;
  label: string;
  brand?: string;
  default: boolean;
  icon_image_url?: string;
}

/** How a provider handles a payment. */
export type PaymentProviderType = keyof typeof paymentTypes;

/** What a provider's form needs for one method of one booking, or to save a card. */
export interface PaymentSetup {
  /** A `PaymentProviderType`, or one that this version doesn't know. */
  type: string;
  payload: PaymentSetupPayload;
}

export interface PaymentSetupPayload {
  /** Of Stripe the secret of the intent, of GoCardless the id of the request's flow, of direct debits the signing key. */
  client_secret?: string;
  public_key?: string;
  merchant_id?: string;
  /** Of the region, such as "GB". */
  country_code?: string;
  test_env?: boolean;
  apple_pay?: boolean;
  google_pay?: boolean;
  return_url?: string;
  /** Brands of cards that it can't take. */
  unsupported_brands?: string[];
}

/** A provider's proof of a payment or of a card, as its form completes with it. */
export interface ProviderResult {
  type: string;
  token: string;
}

/** An open form of a provider. */
export interface PaymentProviderHandle {
  /**
   * Pays, or confirms the card. With the present setup, since a promo code can bring one that the form has not drawn yet.
   * Fails with code -2 when the customer leaves it.
   */
  submit(setup: PaymentSetup): Promise<ProviderResult>;
}

/** What a booking is to be paid with. */
export interface PaymentParams {
  transaction: TransactionId;
  paymentMethod?: PaymentMethod;
  paymentSetup?: PaymentSetup;
  provider?: PaymentProviderHandle;
  /** The saved card; absent for a new one. */
  paymethod?: Paymethod;
}

/** What a finished payment leaves for the checkout. */
export interface PaymentResult {
  transaction_id: TransactionId;
  /** Absent when there was nothing to pay. */
  payment_method_id?: string;
  /** The id of the saved card. */
  paymethod?: string;
  type?: string;
  token?: string;
  /** The provider has the money already: the checkout only has to hear of it. */
  isTaken?: boolean;
}

export interface StartPaymentResult {
  transaction: TransactionId;
  /** The customer has to choose or enter something: the host shows the payment methods. */
  requireInteractions: boolean;
  paymentMethod?: PaymentMethod;
  paymentSetup?: PaymentSetup;
}

/** What the payment methods of a booking are drawn from. */
export interface PaymentFormData extends PaymentMethodData {
  transaction_id: TransactionId;
  payment_methods: PaymentMethod[];
}

/** What is drawn of the chosen method. */
export interface PaymentMethodData {
  /** Absent when there is nothing left to pay, for example after a promo code. */
  payment_method?: PaymentMethod;
  /** The saved cards that its setup takes. */
  pay_methods: Paymethod[];
  pay_method?: Paymethod;
  /** Absent for a method that needs none. */
  setup?: PaymentSetup;
}

export const GlobalPaymentErrorsDTO = {
  /** This way of paying can't be used here, whatever the customer does. */
  Unsupported: -3,
  /** The customer has left the payment, or has to look at it once more: no error. */
  Canceled: -2,
  Unknown: -1,
} as const;

export const PaymentErrorCode = {
  not_implemented: 'not_implemented',
  /** The provider could not be asked whether it has taken the money. */
  outcome_unknown: 'outcome_unknown',
} as const;

/** What a payment fails with. The code is ours, the server's or the provider's. */
export interface PaymentFailure {
  message: string;
  code?: number | string;
  details?: unknown;
  data?: unknown;
}

export interface IPaymentsService {
  /** True when the address is the way back from a payment page, which is then taken care of. */
  handlePaymentLink(address?: string): Promise<boolean>;
}

export const IPaymentsServiceType: Token<IPaymentsService> = { description: 'IPaymentsService' };

export interface IGetPaymentUrlParamsUseCase {
  /** Fails when the payment did. */
  execute(address: string): Promise<PaymentResult>;
}

export const IGetPaymentUrlParamsUseCaseType: Token<IGetPaymentUrlParamsUseCase> = {
  description: 'IGetPaymentUrlParamsUseCase',
};

export interface IStartPaymentUseCase {
  /** Finds out whether the customer has to be asked before a booking is paid. */
  execute(transactionId: TransactionId): Promise<StartPaymentResult>;
}

export const IStartPaymentUseCaseType: Token<IStartPaymentUseCase> = { description: 'IStartPaymentUseCase' };

/**
 * Waited for right before a provider takes the money, with what `IFindPaymentUseCase` needs: the application may be closed
 * before it hears of the end.
 */
export type OnTaking = (payment: PaymentResult) => Promise<unknown>;

export interface IFindPaymentUseCase {
  /**
   * Asks the provider whether it has taken the money, where it tells. While the bank has still to answer, the payment comes
   * back as it is.
   */
  execute(payment: PaymentResult): Promise<PaymentResult | undefined>;
}

export const IFindPaymentUseCaseType: Token<IFindPaymentUseCase> = { description: 'IFindPaymentUseCase' };

export interface ICompletePaymentUseCase {
  /** Without params it pays with what is chosen in the open payment methods. */
  execute(transactionId: TransactionId, params?: PaymentParams, onTaking?: OnTaking): Promise<PaymentResult>;
}

export const ICompletePaymentUseCaseType: Token<ICompletePaymentUseCase> = { description: 'ICompletePaymentUseCase' };

/**
 * `transaction_id`: the booking whose payment methods are meant, or to which a host turns the only ones that are open. `sid`:
 * the session changes to this one.
 */
export interface PaymentReload {
  sid?: string;
  transaction_id?: TransactionId;
}

export interface IReloadPaymethodSetupUseCase {
  /** Fills the open payment methods anew, for example after a promo code. */
  execute(reload: PaymentReload): Promise<PaymentFormData>;
}

export const IReloadPaymethodSetupUseCaseType: Token<IReloadPaymethodSetupUseCase> = {
  description: 'IReloadPaymethodSetupUseCase',
};

export interface ICanUsePaymentDetailsUseCase {
  /** Whether the customer can save cards. Never fails. */
  execute(): Promise<boolean>;
}

export const ICanUsePaymentDetailsUseCaseType: Token<ICanUsePaymentDetailsUseCase> = {
  description: 'ICanUsePaymentDetailsUseCase',
};

// What a host gives the module.

export interface PaymentPayload {
  /** Which of its screens the module opens by itself: "payment_details" unless told otherwise. */
  type?: string;
  booking_transaction_id?: TransactionId;
  /** Of that booking, in place of asking the server. */
  payment_methods?: PaymentMethod[];
  /** The payment methods get a button of their own that pays. */
  show_complete_button?: unknown;
  return_url?: string;
}
