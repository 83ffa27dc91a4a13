import type { ComponentType } from 'react';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { APIRequest } from '#/Core/Frame/Contracts/server';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What other modules may ask of the account.

/** The customer or guest whose session it is, as the server has the record. */
export interface User {
  id: number | string;
  /** 1 for a guest. */
  type_id?: number;
  /** A guest: a customer with a session who has not signed up. The device works it out. */
  isAnonymous?: boolean;
  /** The e-mail address. */
  username?: string;
  first_name?: string;
  last_name?: string;
  avatar?: { url?: string };
  phones?: Phone[];
  addresses?: Address[];
  /** Its code. */
  language?: string;
  /** Members alone have one. `valid_to` is a Unix time. */
  membership?: { valid_to?: number; cancellation_requested?: boolean };
  /** What is allowed is true from the server and 1 from the card in the settings; compare it as true or not. */
  preferences?: { allow_mk_push_notification?: boolean | number; [field: string]: unknown };
  delete_account_requested?: boolean;
  [field: string]: unknown;
}

/** Asks for the whole record of the user. */
export const userRequest: APIRequest = {
  path: 'user',
  params: { expand: ['all.all.all.all'], paging: { limit: 9999 } },
};

export interface Address {
  id: number | string;
  /** The street. */
  address_line_one: string;
  /** Flat, unit or number of the building. */
  address_line_two: string;
  postcode: string;
  /** The whole address on one line. */
  address_formatted?: string;
  default: boolean;
}

export interface Phone {
  id: number | string;
  /** With its dial code. */
  value: string;
  default: boolean;
}

/** How the business reaches the customer. */
export interface Contacts {
  /** Empty for a guest. */
  email: string;
  /** Of the business: two letters. */
  countryCode?: string;
  addresses: Address[];
  phones: Phone[];
}

/** A change to the entry of a list that its `id` names. */
export type Change<T extends { id: unknown }> = Partial<T> & Pick<T, 'id'>;

export interface PasswordChange {
  oldPassword: string;
  newPassword: string;
  confirmPassword: string;
}

export interface DeletionRequest {
  password: string;
  /** Without one the chosen reason is sent. */
  comment?: string;
}

/** What the customer reads once the request is made. */
export interface DeletionReply {
  title: string;
  message: string;
}

/**
 * The one holder of the current user. What resolves with an `Observable` gives the repository's own, which goes on to
 * change.
 */
export interface IAccountRepository {
  /** Null without a session, a guest's included. */
  readonly user: Observable<User | null>;
  /** Publishes what the device remembers. */
  getCachedUser(): Observable<User | null>;
  /** With `force` the server is asked in any case. */
  getUser(force?: boolean): Promise<Observable<User | null>>;
  /** The user of another session than the present one, which stays. */
  getUserOf(sid: string): Promise<User | null>;
  saveUser(changes: Partial<User>): Promise<Observable<User | null>>;
  /** Changes the record here alone, for what the server knows already. */
  updateLocalUser(changes: Partial<User>): Observable<User | null>;
  /** Takes the local address of a picture. */
  saveAvatar(uri: string): Promise<Observable<User | null>>;
  changePassword(change: PasswordChange): Promise<Observable<User | null>>;
  getLanguage(force?: boolean): Promise<Observable<string>>;
  saveLanguage(code: string): Promise<Observable<string>>;
  getContacts(): Promise<Observable<Contacts>>;
  getAddresses(): Promise<Observable<Contacts>>;
  /** Adds the address, or changes the one that an `id` names. */
  saveAddress(address: Partial<Address>): Promise<Observable<Contacts>>;
  deleteAddress(id: Address['id']): Promise<Observable<Contacts>>;
  updateAddresses(changes: Array<Change<Address>>): Promise<Observable<Contacts>>;
  getPhones(): Promise<Observable<Contacts>>;
  savePhone(value: string, isDefault: boolean): Promise<Observable<Contacts>>;
  deletePhone(id: Phone['id']): Promise<Observable<Contacts>>;
  updatePhones(changes: Array<Change<Phone>>): Promise<Observable<Contacts>>;
  /** The business's reasons for leaving, chosen as it has chosen them itself. */
  getDeleteChoiceItems(): Promise<Observable<ChoiceItem[]>>;
  /** Chooses this reason and no other. */
  updateDeleteChoiceItems(item: ChoiceItem): Promise<Observable<ChoiceItem[]>>;
  deleteUser(request: DeletionRequest): Promise<DeletionReply>;
}

export const IAccountRepositoryType: Token<IAccountRepository> = { description: 'IAccountRepository' };

export interface IGetUserUseCase {
  execute(force?: boolean): Promise<Observable<User | null>>;
}

export const IGetUserUseCaseType: Token<IGetUserUseCase> = { description: 'IGetUserUseCase' };

/** An empty text when the user has none. */
export interface IGetUserLanguageUseCase {
  execute(force?: boolean): Promise<Observable<string>>;
}

export const IGetUserLanguageUseCaseType: Token<IGetUserLanguageUseCase> = { description: 'IGetUserLanguageUseCase' };

export interface ISaveUserLanguageUseCase {
  execute(code: string): Promise<Observable<string>>;
}

export const ISaveUserLanguageUseCaseType: Token<ISaveUserLanguageUseCase> = {
  description: 'ISaveUserLanguageUseCase',
};

export interface IGetContactsUseCase {
  execute(): Promise<Observable<Contacts>>;
}

export const IGetContactsUseCaseType: Token<IGetContactsUseCase> = { description: 'IGetContactsUseCase' };

export interface ISaveAddressUseCase {
  /**
   * Adds the address, or changes the one that its `id` names. Whatever `default` says: the user's first address becomes
   * the default, no later one does, and one that is changed stays what it was.
   */
  execute(address: Partial<Address>): Promise<Observable<Contacts>>;
}

export const ISaveAddressUseCaseType: Token<ISaveAddressUseCase> = { description: 'ISaveAddressUseCase' };

export interface ISavePhoneUseCase {
  /** The user's first number becomes the default, and no later one does. */
  execute(value: string): Promise<Observable<Contacts>>;
}

export const ISavePhoneUseCaseType: Token<ISavePhoneUseCase> = { description: 'ISavePhoneUseCase' };

export interface IAccountCoordinatorService {
  /** Loads the user first, unless the caller has only just done so. */
  navigateToAccountSettings(title?: string, isLoaded?: boolean): Promise<string>;
}

export const IAccountCoordinatorServiceType: Token<IAccountCoordinatorService> = {
  description: 'IAccountCoordinatorService',
};

// What the account asks of others.

export interface IRequireMembershipUseCase {
  /** Offers the membership; completes when the customer has subscribed or closed the offer. */
  execute(): Promise<unknown>;
}

export const IRequireMembershipUseCaseType: Token<IRequireMembershipUseCase> = {
  description: 'IRequireMembershipUseCase',
};

export interface ICanShowPaymentMethodsUseCase {
  /** Whether the customer can manage stored payment methods. Never fails. */
  execute(): Promise<boolean>;
}

export const ICanShowPaymentMethodsUseCaseType: Token<ICanShowPaymentMethodsUseCase> = {
  description: 'ICanShowPaymentMethodsUseCase',
};

/** What the account settings give the card of the saved payment methods. */
export interface PaymentDetailsProps {
  onStartLoading: () => void;
  onEndLoading: () => void;
}

/** What the account settings give the card of the preferences. */
export interface PreferencesProps {
  /** Gets what has been saved, as it stands in the user's record. */
  onUpdate: (changes: object) => void;
}

export interface AccountPayload {
  requireMembership?: ProxyReference<IRequireMembershipUseCase>;
  PreferencesComponent?: ComponentType<PreferencesProps>;
  /** The card with saved payment methods, and whether it is shown. */
  PaymentComponent?: ComponentType<PaymentDetailsProps>;
  canShowPayments?: ProxyReference<ICanShowPaymentMethodsUseCase>;
  /** The host draws the frame around the account details itself. */
  embedded?: boolean;
}
