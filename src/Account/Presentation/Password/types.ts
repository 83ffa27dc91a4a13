import type { PasswordChange } from '#/Account/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { LoadingViewData } from '#/Core/Presentation/Navigation/Screens/whileLoading';

export interface PasswordViewData extends PasswordChange, LoadingViewData {
  oldPasswordError: boolean;
  newPasswordError: boolean;
  confirmPasswordError: boolean;
}

/** Of a form with which customers change their password. */
export interface IPasswordForm {
  readonly viewData: PasswordViewData;
  updateOldPassword(oldPassword: string): void;
  updateNewPassword(newPassword: string): void;
  updateConfirmPassword(confirmPassword: string): void;
  savePassword(): Promise<void>;
}

export interface IChangePasswordScreenViewModel extends IPasswordForm {
  onErrorDismiss(): void;
}

export const IChangePasswordScreenViewModelType: Token<IChangePasswordScreenViewModel> = {
  description: 'IChangePasswordScreenViewModel',
};
