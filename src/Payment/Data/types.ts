import type { Token } from '#/Core/Frame/Container/types';
import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type {
  PaymentFailure,
  PaymentMethod,
  PaymentResult,
  PaymentSetup,
  Paymethod,
  ProviderResult,
  TransactionId,
} from '../types';

/** A new card, by the method that it is saved for. */
export interface NewPaymethod extends ProviderResult {
  id: string;
  /** The setup of the customer whose card it is. */
  confirmedWith: PaymentSetup;
}

/** Asks the server about payments, and remembers what is asked again. Its `Observable`s go on to change. */
export interface IPaymentsRepository {
  /** With `force` the server is asked in any case. */
  getPaymentMethods(transactionId: TransactionId, force?: boolean): Promise<Observable<PaymentMethod[]>>;
  getPaymentSetup(transactionId: TransactionId, paymentMethodId: string, paymethodId?: string): Promise<PaymentSetup>;
  /** Forgets what was loaded for a booking. */
  clearPaymentData(): void;
  getUserPaymentMethods(force?: boolean): Promise<Observable<PaymentMethod[]>>;
  /** What a form needs to save a card. */
  getUserPaymethodSetup(paymentMethodId: string): Promise<PaymentSetup | undefined>;
  /** A setup serves for one card. */
  clearCachedUserPaymentSetup(): void;
  /** Fails when another customer has signed in since the card was confirmed. */
  createUserPaymethod(card: NewPaymethod): Promise<Observable<Paymethod[]>>;
  setDefaultUserPaymethod(id: string): Promise<Observable<Paymethod[]>>;
  deleteUserPaymethod(id: string): Promise<Observable<Paymethod[]>>;
  /** Always asks the server. */
  getUserPaymethods(): Promise<Observable<Paymethod[]>>;
  getUnsuccessfulPaymentText(): string;
  getIsEnabledGooglePayTestEnv(): boolean;
}

export const IPaymentsRepositoryType: Token<IPaymentsRepository> = { description: 'IPaymentsRepository' };

/** What the host has given the module, and changes while it runs. */
export interface IPaymentsPayloadRepository {
  getType(): Observable<string>;
  /** Empty without one. */
  getBookingTransactionId(): Observable<string>;
  getPaymentMethods(): Observable<PaymentMethod[]>;
  getShowCompleteButton(): Observable<boolean>;
  /** Empty without one. */
  getReturnUrl(): Observable<string>;
}

export const IPaymentsPayloadRepositoryType: Token<IPaymentsPayloadRepository> = {
  description: 'IPaymentsPayloadRepository',
};

/** Talks with the host on the payments' channel. */
export interface IPaymentsEventsRepository {
  /** The host's last request to fill the open payment methods anew; its data is a `PaymentReload`. */
  getOnReloadPayment(): Observable<ModuleEvent | undefined>;
  sendModuleLoaded(require_interactions: boolean): void;
  sendReloadPaymentFinishEvent(): void;
  sendReloadPaymentErrorEvent(error: PaymentFailure): void;
  sendPaymentErrorEvent(error: PaymentFailure): void;
  sendDidPaymentEvent(result: PaymentResult): void;
}

export const IPaymentsEventsRepositoryType: Token<IPaymentsEventsRepository> = {
  description: 'IPaymentsEventsRepository',
};
