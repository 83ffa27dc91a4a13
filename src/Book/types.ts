import type { ComponentType } from 'react';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What other modules may ask of the booking.

export interface BookingTransaction {
  id: number | string;
  state?: { title?: string; position?: string };
  [field: string]: unknown;
}

/** A booking with what is known before it begins. */
export interface BookingRequest {
  email?: string;
  first_name?: string;
  last_name?: string;
  phones?: unknown[];
  state: { position: string };
  service: { id: number | string };
}

export interface ICreateBookingTransactionUseCase {
  /** Opens the booking; resolves when it is over, also when the customer goes on later. */
  execute(request: BookingRequest): Promise<BookingTransaction>;
}

export const ICreateBookingTransactionUseCaseType: Token<ICreateBookingTransactionUseCase> = {
  description: 'ICreateBookingTransactionUseCase',
};

export interface IBookingTransactionService {
  /** Opens the booking, a new one without `id`; resolves when it is over and fails when the customer leaves it. */
  process(id?: number | string): Promise<BookingTransaction>;
}

export const IBookingTransactionServiceType: Token<IBookingTransactionService> = {
  description: 'IBookingTransactionService',
};

export interface ICheckoutUseCase {
  execute(transactionId: number | string, payment: object): Promise<Observable<BookingTransaction>>;
}

export const ICheckoutUseCaseType: Token<ICheckoutUseCase> = { description: 'ICheckoutUseCase' };

export interface IBookActionUseCase {
  execute(data?: { service_id?: number | string }): Promise<unknown>;
}

export const IBookActionUseCaseType: Token<IBookActionUseCase> = { description: 'IBookActionUseCase' };

// What the booking asks of others.

export interface BookPayload {
  navigateToLicenseAgreements: ProxyReference<{ execute(): Promise<unknown> }>;
  navigateToPrivacyPolicy: ProxyReference<{ execute(): Promise<unknown> }>;
  getUser: ProxyReference;
  getContactsUseCase: ProxyReference;
  saveAddressUseCase: ProxyReference;
  savePhoneUseCase: ProxyReference;
  /** Of the sign-in, once there is one. */
  authorize?: ProxyReference;
  /** Of the media library, once there is one. */
  MediaPlayer?: ComponentType<any>;
  /** Of the payments, once there are any. */
  PaymentMethodsComponent?: ComponentType<any>;
  startPayment?: ProxyReference;
  completePayment?: ProxyReference;
  reloadPaymentUseCase?: ProxyReference;
  updateOnBookingTransactionChange?: ProxyReference;
  /** Of the tips, once there are any. */
  navigateToTipUseCase?: ProxyReference;
  screens?: readonly ScreenDefinition[];
}
