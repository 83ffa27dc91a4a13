import {
  ICoordinatorServiceType,
  IRecoverPasswordUseCaseType,
  type ICoordinatorService,
  type IRecoverPasswordUseCase,
} from '#/Auth/Domain/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IRecoverPasswordScreenViewModel, RecoverPasswordViewData } from './types';

@injectable({ dependencies: [IRecoverPasswordUseCaseType, ICoordinatorServiceType] })
export class RecoverPasswordScreenViewModel
  extends ViewModel<RecoverPasswordViewData>
  implements IRecoverPasswordScreenViewModel
{
  constructor(
    private readonly recoverPassword: IRecoverPasswordUseCase,
    private readonly coordinatorService: ICoordinatorService,
  ) {
    super({
      email: '',
      password: '',
      confirm_password: '',
      loading: false,
      error: '',
      isChanged: false,
      isRefused: false,
    });
  }

  readonly onPassword = (password: string): void => this.updateViewData({ password });

  readonly onConfirmPassword = (confirm_password: string): void => this.updateViewData({ confirm_password });

  /** What is wrong with the passwords, the server says. */
  readonly onSubmit = async (token: string): Promise<void> => {
    const { password, confirm_password, loading, isChanged } = this.viewData;
    if (loading || isChanged) return;
    await whileLoading(this, async () => {
      const { email } = await this.recoverPassword.execute(token, password, confirm_password);
      this.updateViewData({ email, isChanged: true });
    });
    this.updateViewData({ isRefused: !this.viewData.isChanged });
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  /** What was to follow a sign-in still does. */
  readonly onSignIn = (): Promise<string> => this.coordinatorService.navigateToSignIn(undefined, undefined, true);
}
