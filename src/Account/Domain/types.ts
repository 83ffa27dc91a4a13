import type { Token } from '#/Core/Frame/Container/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { IBaseCoordinator } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import {
  IAccountCoordinatorServiceType,
  type Address,
  type Contacts,
  type DeletionReply,
  type DeletionRequest,
  type IAccountCoordinatorService,
  type PasswordChange,
  type Phone,
  type User,
} from '../types';

// What the account's own screens ask. What other modules may ask stands in the module's `types.ts`.

export interface ISaveUserUseCase {
  execute(changes: Partial<User>): Promise<Observable<User | null>>;
}

export const ISaveUserUseCaseType: Token<ISaveUserUseCase> = { description: 'ISaveUserUseCase' };

export interface IUpdateLocalUserUseCase {
  /** Changes the record here alone, for what the server knows already. */
  execute(changes: Partial<User>): Observable<User | null>;
}

export const IUpdateLocalUserUseCaseType: Token<IUpdateLocalUserUseCase> = { description: 'IUpdateLocalUserUseCase' };

export interface IImportAvatarUseCase {
  /**
   * Lets the customer take or pick a photo. `onStart` is called when that is done, `onEnd` when the photo is saved; after
   * a failure it is not.
   */
  execute(onStart?: () => void, onEnd?: () => void): Promise<Observable<User | null>>;
}

export const IImportAvatarUseCaseType: Token<IImportAvatarUseCase> = { description: 'IImportAvatarUseCase' };

/** What the account settings show of the user who opens them. */
export interface AccountSettings {
  user: Observable<User | null>;
  canShowPaymentMethods: boolean;
  showUserDetails: boolean;
}

export interface IGetAccountSettingsUseCase {
  execute(force?: boolean): Promise<AccountSettings>;
}

export const IGetAccountSettingsUseCaseType: Token<IGetAccountSettingsUseCase> = {
  description: 'IGetAccountSettingsUseCase',
};

export interface IGetEmbeddedUseCase {
  /** Whether the host draws the frame around the account details itself. */
  execute(): Observable<boolean>;
}

export const IGetEmbeddedUseCaseType: Token<IGetEmbeddedUseCase> = { description: 'IGetEmbeddedUseCase' };

export interface IGetHasMembershipUseCase {
  /** Whether the business sells a membership. */
  execute(): Observable<boolean>;
}

export const IGetHasMembershipUseCaseType: Token<IGetHasMembershipUseCase> = {
  description: 'IGetHasMembershipUseCase',
};

export interface IChangePasswordUseCase {
  execute(change: PasswordChange): Promise<Observable<User | null>>;
}

/** Changes the password from the screen that does nothing else. */
export const IChangePasswordUseCaseType: Token<IChangePasswordUseCase> = { description: 'IChangePasswordUseCase' };

/** Changes the password from the card in the account settings. */
export const ISavePasswordUseCaseType: Token<IChangePasswordUseCase> = { description: 'ISavePasswordUseCase' };

export interface IValidatePasswordUseCase {
  /** True when the business's rules for the sign-up refuse the password. */
  execute(password: string): boolean;
}

export const IValidatePasswordUseCaseType: Token<IValidatePasswordUseCase> = {
  description: 'IValidatePasswordUseCase',
};

export interface IDeleteAddressUseCase {
  execute(address: Address): Promise<Observable<Contacts>>;
}

export const IDeleteAddressUseCaseType: Token<IDeleteAddressUseCase> = { description: 'IDeleteAddressUseCase' };

export interface IDeletePhoneUseCase {
  execute(phone: Phone): Promise<Observable<Contacts>>;
}

export const IDeletePhoneUseCaseType: Token<IDeletePhoneUseCase> = { description: 'IDeletePhoneUseCase' };

export interface ISetDefaultContactUseCase {
  /** Fails for an id that the user's list does not have. */
  execute(id: number | string): Promise<Observable<Contacts>>;
}

export const ISetDefaultAddressUseCaseType: Token<ISetDefaultContactUseCase> = {
  description: 'ISetDefaultAddressUseCase',
};

export const ISetDefaultPhoneUseCaseType: Token<ISetDefaultContactUseCase> = { description: 'ISetDefaultPhoneUseCase' };

export interface IDeleteUserUseCase {
  /** Asks the business to delete the account. */
  execute(request: DeletionRequest): Promise<DeletionReply>;
}

export const IDeleteUserUseCaseType: Token<IDeleteUserUseCase> = { description: 'IDeleteUserUseCase' };

export interface IGetDeleteChoiceItems {
  execute(): Promise<Observable<ChoiceItem[]>>;
}

export const IGetDeleteChoiceItemsType: Token<IGetDeleteChoiceItems> = { description: 'IGetDeleteChoiceItems' };

export interface IUpdateDeleteChoiceItems {
  /** Takes the reason as its view reports it: with a new value, or with the comment that was typed. */
  execute(reason: ChoiceItem): Promise<Observable<ChoiceItem[]>>;
}

export const IUpdateDeleteChoiceItemsType: Token<IUpdateDeleteChoiceItems> = {
  description: 'IUpdateDeleteChoiceItems',
};

export interface ICoordinator extends IBaseCoordinator {
  navigateToAccountSettings(title?: string): Promise<string>;
  showDeleteAccount(): Promise<string>;
  hideDeleteAccount(): string;
  /** Completes when the settings can be drawn at once. In the browser they come in a late script. */
  loadScreens(): Promise<void>;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'ICoordinator' };

export interface ICoordinatorService extends IAccountCoordinatorService {
  /** Resolves when the customer has subscribed or closed the offer. */
  navigateToMembership(): Promise<string>;
  showDeleteAccount(): Promise<string>;
  hideDeleteAccount(): string;
  dismiss(): string;
}

export const ICoordinatorServiceType = IAccountCoordinatorServiceType as Token<ICoordinatorService>;
