import { IAccountRepositoryType, type IAccountRepository } from '#/Account/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import {
  IDisablePushNotificationsUseCaseType,
  IEnablePushNotificationsUseCaseType,
  type IDisablePushNotificationsUseCase,
  type IEnablePushNotificationsUseCase,
} from '#/Preferences/types';
import type { IRequireNotificationPermissionsUseCase } from './types';

/** Asks whether the studio may send notifications, and keeps the answer with the customer. */
@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IEnablePushNotificationsUseCaseType,
    IDisablePushNotificationsUseCaseType,
    IAccountRepositoryType,
  ],
})
export class RequireNotificationPermissionsUseCase implements IRequireNotificationPermissionsUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly enable: IEnablePushNotificationsUseCase,
    private readonly disable: IDisablePushNotificationsUseCase,
    private readonly account: IAccountRepository,
  ) {}

  execute(): Promise<string> {
    return this.coordinatorService.showNotificationsPermissions(
      () => this.closeAndSave(this.enable),
      () => this.closeAndSave(this.disable),
    );
  }

  private async closeAndSave(preference: IEnablePushNotificationsUseCase): Promise<void> {
    // The system has questions of its own: the customer may have gone back meanwhile.
    if (this.coordinatorService.getIsShowedNotificationsPermissions()) this.coordinatorService.dismiss();
    // The server would refuse, and its refusal opens the sign-up.
    if (!this.account.user.value) return;
    try {
      const allow_mk_push_notification = await preference.execute();
      const preferences = { ...this.account.user.value?.preferences, allow_mk_push_notification };
      this.account.updateLocalUser({ preferences });
    } catch (error) {
      // The screen that asked is closed and can't tell.
      await this.coordinatorService.showError({ description: (error as Error).message });
    }
  }
}
