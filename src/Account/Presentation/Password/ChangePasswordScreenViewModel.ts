import {
  IChangePasswordUseCaseType,
  IValidatePasswordUseCaseType,
  type IChangePasswordUseCase,
  type IValidatePasswordUseCase,
} from '#/Account/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { emptyPasswords, submitPassword } from './submitPassword';
import type { IChangePasswordScreenViewModel, PasswordViewData } from './types';

@injectable({ dependencies: [IChangePasswordUseCaseType, IValidatePasswordUseCaseType] })
export class ChangePasswordScreenViewModel
  extends ViewModel<PasswordViewData>
  implements IChangePasswordScreenViewModel
{
  constructor(
    private readonly changePassword: IChangePasswordUseCase,
    private readonly validatePassword: IValidatePasswordUseCase,
  ) {
    super({ ...emptyPasswords, loading: false, error: '' });
  }

  /** The old password may be older than the rules, so only a missing one is marked. */
  readonly updateOldPassword = (oldPassword: string): void =>
    this.updateViewData({ oldPassword, oldPasswordError: !oldPassword && this.validatePassword.execute('') });

  readonly updateNewPassword = (newPassword: string): void =>
    this.updateViewData({ newPassword, newPasswordError: this.validatePassword.execute(newPassword) });

  readonly updateConfirmPassword = (confirmPassword: string): void =>
    this.updateViewData({ confirmPassword, confirmPasswordError: this.validatePassword.execute(confirmPassword) });

  readonly savePassword = (): Promise<void> =>
    submitPassword(this, (passwords) => this.changePassword.execute(passwords));

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
