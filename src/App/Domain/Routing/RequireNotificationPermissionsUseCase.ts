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

  execute(next?: () => Promise<unknown>, reset?: boolean): Promise<string> {
    // The answer is kept at once: what follows may take the customer any time, or until the application is closed.
    const answer = (preference: IEnablePushNotificationsUseCase) => async () => {
      await Promise.all([next ? next() : this.close(), this.save(preference)]);
    };
    return this.coordinatorService.showNotificationsPermissions(answer(this.enable), answer(this.disable), reset);
  }

  private close(): void {
    // The system has questions of its own: the customer may have gone back meanwhile.
    if (this.coordinatorService.getIsShowedNotificationsPermissions()) this.coordinatorService.dismiss();
  }

  private async save(preference: IEnablePushNotificationsUseCase): Promise<void> {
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
