import type { PasswordChange } from '#/Account/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface PasswordViewData extends PasswordChange, LoadingViewData {
  oldPasswordError: boolean;
  newPasswordError: boolean;
  confirmPasswordError: boolean;
}

/** What a form does with which customers change their password. */
export interface IPasswordForm {
  readonly viewData: PasswordViewData;
  readonly updateOldPassword: (oldPassword: string) => void;
  readonly updateNewPassword: (newPassword: string) => void;
  readonly updateConfirmPassword: (confirmPassword: string) => void;
  readonly savePassword: () => Promise<void>;
}

export interface IChangePasswordScreenViewModel extends IPasswordForm {
  readonly onErrorDismiss: () => void;
}

export const IChangePasswordScreenViewModelType: Token<IChangePasswordScreenViewModel> = {
  description: 'IChangePasswordScreenViewModel',
};
