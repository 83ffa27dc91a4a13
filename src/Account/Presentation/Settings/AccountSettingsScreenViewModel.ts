import {
  ICoordinatorServiceType,
  IGetAccountSettingsUseCaseType,
  IUpdateLocalUserUseCaseType,
  type ICoordinatorService,
  type IGetAccountSettingsUseCase,
  type IUpdateLocalUserUseCase,
} from '#/Account/Domain/types';
import type { User } from '#/Account/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import type { AccountSettingsViewData, IAccountSettingsScreenViewModel } from './types';

@injectable({ dependencies: [IGetAccountSettingsUseCaseType, ICoordinatorServiceType, IUpdateLocalUserUseCaseType] })
export class AccountSettingsScreenViewModel
  extends ViewModel<AccountSettingsViewData>
  implements IAccountSettingsScreenViewModel
{
  private following: Handle | undefined;

  constructor(
    private readonly getAccountSettings: IGetAccountSettingsUseCase,
    private readonly coordinatorService: ICoordinatorService,
    private readonly updateLocalUser: IUpdateLocalUserUseCase,
  ) {
    super({ canShowPaymentMethods: false, showUserDetails: false, loading: true, error: '' });
    void this.load();
  }

  readonly onErrorDismiss = (): void => {
    this.updateViewData({ error: '' });
    this.coordinatorService.dismiss();
  };

  readonly onStartLoading = (): void => this.updateViewData({ loading: true });

  readonly onEndLoading = (): void => this.updateViewData({ loading: false });

  readonly updateUser = (changes: Partial<User>): void => {
    this.updateLocalUser.execute(changes);
  };

  /** Begins anew with each user: who signs out beside the open settings goes on as a guest, who has fewer cards. */
  private load(): Promise<void> {
    return whileLoading(this, async () => {
      const { user, canShowPaymentMethods, showUserDetails } = await this.getAccountSettings.execute();
      const { value: shown } = user;
      this.updateViewData({ canShowPaymentMethods, showUserDetails });
      this.following?.unsubscribe();
      this.following = user.observe(this, (current) => {
        const isShown = current?.id === shown?.id && current?.isAnonymous === shown?.isAnonymous;
        this.updateViewData({ user: isShown ? current : null });
        if (!isShown && current) void this.load();
      });
    });
  }
}
