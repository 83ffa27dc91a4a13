import type { Token } from '#/Core/Frame/Container/types';
import type { IBaseCoordinator } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { NewPaymethod } from '../Data/types';
import {
  IPaymentsServiceType as IPublicPaymentsServiceType,
  type IPaymentsService as IPublicPaymentsService,
  type OnTaking,
  type PaymentFormData,
  type PaymentMethod,
  type PaymentMethodData,
  type PaymentParams,
  type PaymentReload,
  type PaymentResult,
  type PaymentSetup,
  type Paymethod,
  type TransactionId,
} from '../types';

// What the payments' own views ask. What other modules may ask stands in the module's `types.ts`.

/** Draws the open payment methods anew. */
export type ShowPaymentForm = (data: PaymentFormData) => void;

/**
 * Payments, and the payment methods that are open for them, which are told apart by what draws them: `initPaymentForm` opens
 * them, `setPaymentParams` follows each change of the customer, `submitForm` pays by their own button and `completePayment`
 * by that of a checkout, `clearPaymentForm` closes them.
 */
export interface IPaymentsService extends IPublicPaymentsService {
  /** Those of them that can be offered on this device. */
  processPaymentMethods(methods: PaymentMethod[]): PaymentMethod[];
  getPaymentMethods(transactionId: TransactionId, force?: boolean): Promise<PaymentMethod[]>;
  /** Answers when the host has given all that is needed. */
  initPaymentFormSync(transactionId: TransactionId, show?: ShowPaymentForm): PaymentFormData | undefined;
  /** `expect` hears what there is to choose from while the first of the methods is still being prepared. */
  initPaymentForm(
    transactionId: TransactionId,
    show?: ShowPaymentForm,
    expect?: (methods: PaymentMethod[]) => void,
  ): Promise<PaymentFormData>;
  /** With `silent` the host is not told of a failure. */
  getPaymentMethodData(
    transactionId: TransactionId,
    method: PaymentMethod,
    silent?: boolean,
  ): Promise<PaymentMethodData>;
  /** Completes when the open payment methods are filled by it, or by a reload that has begun since. */
  reloadPaymentForm(reload: PaymentReload): Promise<PaymentFormData>;
  clearPaymentForm(show: ShowPaymentForm): void;
  /** Without `show` for a payment that has no payment methods on the screen. */
  setPaymentParams(params: PaymentParams, show?: ShowPaymentForm): void;
  pay(params: PaymentParams, onTaking?: OnTaking): Promise<PaymentResult>;
  /** Charges what the customer has seen: when that is no longer true, it only shows what is. */
  completePayment(transactionId?: TransactionId, onTaking?: OnTaking): Promise<PaymentResult>;
  /** As `completePayment`, with what is chosen there. */
  submitForm(show: ShowPaymentForm): Promise<PaymentResult>;
  getIsSupportedProvider(type: string): boolean;
  getIsCardProvider(type: string): boolean;
}

export const IPaymentsServiceType = IPublicPaymentsServiceType as Token<IPaymentsService>;

/** Knows what a booking can be paid with. */
export interface IPaymentMethodsService {
  /** Those of them that can be offered on this device. */
  processPaymentMethods(methods: PaymentMethod[]): PaymentMethod[];
  /** Those that the host has given for this booking. */
  getGivenMethods(transactionId: TransactionId): PaymentMethod[] | undefined;
  /** With `force` those of the server, whatever the host has given. */
  getPaymentMethods(transactionId: TransactionId, force?: boolean): Promise<PaymentMethod[]>;
  /** Answers for a method that needs no setup. */
  getPaymentMethodDataSync(method: PaymentMethod): PaymentMethodData | undefined;
  getPaymentMethodData(transactionId: TransactionId, method: PaymentMethod): Promise<PaymentMethodData>;
}

export const IPaymentMethodsServiceType: Token<IPaymentMethodsService> = { description: 'IPaymentMethodsService' };

export interface IPayUseCase {
  execute(params: PaymentParams, onTaking?: OnTaking): Promise<PaymentResult>;
}

export const IPayUseCaseType: Token<IPayUseCase> = { description: 'IPayUseCase' };

export interface IGetPaymentMethodsUseCase {
  execute(transactionId: TransactionId): Promise<Observable<PaymentMethod[]>>;
}

export const IGetPaymentMethodsUseCaseType: Token<IGetPaymentMethodsUseCase> = {
  description: 'IGetPaymentMethodsUseCase',
};

export interface IGetPaymentSetupUseCase {
  /** With the address to which the provider's page returns. */
  execute(transactionId: TransactionId, paymentMethodId: string): Promise<PaymentSetup>;
}

export const IGetPaymentSetupUseCaseType: Token<IGetPaymentSetupUseCase> = { description: 'IGetPaymentSetupUseCase' };

export interface ICreateUserPaymethodUseCase {
  execute(card: NewPaymethod): Promise<Observable<Paymethod[]>>;
}

export const ICreateUserPaymethodUseCaseType: Token<ICreateUserPaymethodUseCase> = {
  description: 'ICreateUserPaymethodUseCase',
};

export interface IChangePaymethodUseCase {
  execute(paymethodId: string): Promise<Observable<Paymethod[]>>;
}

export const IDeleteUserPaymethodUseCaseType: Token<IChangePaymethodUseCase> = {
  description: 'IDeleteUserPaymethodUseCase',
};

export const ISetDefaultUserPaymethodUseCaseType: Token<IChangePaymethodUseCase> = {
  description: 'ISetDefaultUserPaymethodUseCase',
};

export interface IGetUserPaymentMethodsUseCase {
  execute(): Promise<Observable<PaymentMethod[]>>;
}

export const IGetUserPaymentMethodsUseCaseType: Token<IGetUserPaymentMethodsUseCase> = {
  description: 'IGetUserPaymentMethodsUseCase',
};

export interface IGetUserPaymethodsUseCase {
  /** The repository's own list, which goes on to change. */
  execute(): Promise<Observable<Paymethod[]>>;
}

export const IGetUserPaymethodsUseCaseType: Token<IGetUserPaymethodsUseCase> = {
  description: 'IGetUserPaymethodsUseCase',
};

/** What is needed to save a card. */
export interface UserPaymethodSetup {
  setup: PaymentSetup;
  method: PaymentMethod;
}

export interface IGetDefaultUserPaymethodSetupUseCase {
  /** Fails when the customer's method takes no cards. */
  execute(): Promise<UserPaymethodSetup>;
}

export const IGetDefaultUserPaymethodSetupUseCaseType: Token<IGetDefaultUserPaymethodSetupUseCase> = {
  description: 'IGetDefaultUserPaymethodSetupUseCase',
};

export interface IGetPayloadBookingTransactionIdUseCase {
  /** Fails when the host has named no booking. */
  execute(): Promise<Observable<string>>;
}

export const IGetPayloadBookingTransactionIdUseCaseType: Token<IGetPayloadBookingTransactionIdUseCase> = {
  description: 'IGetPayloadBookingTransactionIdUseCase',
};

export interface IGetShowCompleteButtonUseCase {
  execute(): Observable<boolean>;
}

export const IGetShowCompleteButtonUseCaseType: Token<IGetShowCompleteButtonUseCase> = {
  description: 'IGetShowCompleteButtonUseCase',
};

export interface IGetReturnUrlUseCase {
  execute(transactionId: TransactionId, paymentMethodId: string, type: string): string;
}

export const IGetReturnUrlUseCaseType: Token<IGetReturnUrlUseCase> = { description: 'IGetReturnUrlUseCase' };

/** What a provider's page has written into the address that it returns to; empty texts for what is missing. */
export interface PaymentLinkParams {
  transaction_id: string;
  payment_method_id: string;
  type: string;
  token: string;
  success: boolean;
}

export interface ICoordinator extends IBaseCoordinator {
  getIsSafari(): boolean;
  /** Whether the application is shown inside of another page. */
  getIsIframe(): boolean;
  navigateToPaymentDetails(): Promise<string>;
  navigateToPaymentForm(): Promise<string>;
  /** The given address, or without one the application's own. */
  getReturnUrl(returnUrl: string, transactionId: TransactionId, paymentMethodId: string, type: string): string;
  getPaymentParams(link: string): PaymentLinkParams;
  /** Completes when the cards and forms that hosts place can be drawn at once. */
  loadScreens(): Promise<void>;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'IPaymentCoordinator' };

/** Runs the module when a host shows it as a screen of its own. */
export interface ICoordinatorService {
  /** Answers whether the customer has something to do. */
  init(): Promise<{ require_interactions: boolean }>;
  initPaymentForm(): Promise<{ require_interactions: boolean }>;
  navigateToPaymentForm(): Promise<string>;
  navigateToPaymentDetails(): Promise<string>;
  dismiss(): string;
}

export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'IPaymentCoordinatorService' };
