import type { ComponentType } from 'react';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What other modules may ask of the account.

export interface User {
  id: number | string;
  /** A guest: a customer with a session who has not signed up. */
  isAnonymous?: boolean;
  /** The e-mail address. */
  username?: string;
  first_name?: string;
  last_name?: string;
  phones?: Array<{ id: number | string; value: string; default?: boolean }>;
  avatar?: { url?: string };
  /** Members alone have one. */
  membership?: Record<string, unknown>;
  preferences?: { allow_mk_push_notification?: boolean; [field: string]: unknown };
  [field: string]: unknown;
}

export interface IAccountRepository {
  /** Null without a session, a guest's included. */
  readonly user: Observable<User | null>;
  /** Publishes what the device remembers. */
  getCachedUser(): Observable<User | null>;
  /** With `force` the server is asked in any case. */
  getUser(force?: boolean): Promise<Observable<User | null>>;
  /** Changes the record here alone, for what the server knows already. */
  updateLocalUser(changes: Partial<User>): Observable<User | null>;
}

export const IAccountRepositoryType: Token<IAccountRepository> = { description: 'IAccountRepository' };

export interface IGetUserUseCase {
  execute(force?: boolean): Promise<Observable<User | null>>;
}

export const IGetUserUseCaseType: Token<IGetUserUseCase> = { description: 'IGetUserUseCase' };

export interface ISaveUserLanguageUseCase {
  execute(code: string): Promise<Observable<string>>;
}

export const ISaveUserLanguageUseCaseType: Token<ISaveUserLanguageUseCase> = {
  description: 'ISaveUserLanguageUseCase',
};

export interface IAccountCoordinatorService {
  navigateToAccountSettings(title?: string): Promise<string>;
}

export const IAccountCoordinatorServiceType: Token<IAccountCoordinatorService> = {
  description: 'IAccountCoordinatorService',
};

// What the account asks of others.

export interface AccountPayload {
  /** Offers the membership; completes when the customer has subscribed or closed the offer. */
  requireMembership: ProxyReference<{ execute(): Promise<unknown> }>;
  /** The card of the account settings that the preferences draw, once there are any. */
  PreferencesComponent?: ComponentType<any>;
  /** The card with saved payment methods, and whether it is shown: of the payments, once there are any. */
  PaymentComponent?: ComponentType<any>;
  canShowPayments?: ProxyReference;
}
