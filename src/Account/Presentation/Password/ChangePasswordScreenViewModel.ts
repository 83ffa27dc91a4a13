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
    this.take('oldPassword', oldPassword, !oldPassword && this.validatePassword.execute(''));

  readonly updateNewPassword = (newPassword: string): void =>
    this.take('newPassword', newPassword, this.validatePassword.execute(newPassword));

  readonly updateConfirmPassword = (confirmPassword: string): void =>
    this.take('confirmPassword', confirmPassword, this.validatePassword.execute(confirmPassword));

  readonly savePassword = (): Promise<void> =>
    submitPassword(this, (passwords) => this.changePassword.execute(passwords));

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  /** The fields also tell of a text that they were given: those that a success has emptied are no mistake. */
  private take(field: 'oldPassword' | 'newPassword' | 'confirmPassword', text: string, isWrong: boolean): void {
    if (text !== this.viewData[field]) this.updateViewData({ [field]: text, [`${field}Error`]: isWrong });
  }
}
