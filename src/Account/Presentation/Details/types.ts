import type { User } from '#/Account/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { IPasswordForm, PasswordViewData } from '../Password/types';

export interface AccountDetailsViewData extends PasswordViewData {
  user?: User | null;
  /** As typed. */
  firstName: string;
  lastName: string;
  isOpenName: boolean;
  isOpenPassword: boolean;
  /** A photo is on its way to the server. */
  avatarLoading: boolean;
  /** The business sells one, whether this customer has it or not. */
  hasMembership: boolean;
}

export interface IAccountDetailsViewModel extends IPasswordForm {
  readonly viewData: AccountDetailsViewData;
  readonly updateFirstName: (firstName: string) => void;
  readonly updateLastName: (lastName: string) => void;
  /** Guests have neither form. */
  readonly toggleName: () => void;
  readonly togglePassword: () => void;
  readonly saveName: () => Promise<void>;
  /** Asks for a photo first. */
  readonly savePhoto: () => Promise<void>;
  readonly navigateToMembership: () => Promise<void>;
  readonly onErrorDismiss: () => void;
}

export const IAccountDetailsViewModelType: Token<IAccountDetailsViewModel> = {
  description: 'IAccountDetailsViewModel',
};

export interface IAccountDetailsScreenViewModel {
  /** `embedded` when the host draws the frame around the card itself. */
  readonly viewData: { embedded: boolean };
}

export const IAccountDetailsScreenViewModelType: Token<IAccountDetailsScreenViewModel> = {
  description: 'IAccountDetailsScreenViewModel',
};
