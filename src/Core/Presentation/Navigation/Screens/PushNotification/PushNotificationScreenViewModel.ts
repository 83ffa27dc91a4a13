import {
  IGetPushNotificationUseCaseType,
  type IGetPushNotificationUseCase,
  type ShownPushNotification,
} from '#/Core/Data/PushNotifications/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import type { IPushNotificationScreenViewModel, PushNotificationViewData } from './types';

@injectable({ dependencies: [IGetPushNotificationUseCaseType, ICoordinatorServiceType] })
export class PushNotificationScreenViewModel
  extends ViewModel<PushNotificationViewData>
  implements IPushNotificationScreenViewModel
{
  private following: Handle | undefined;
  /** The card can still be pressed while it fades out: a second press would close the screen below. */
  private isLeaving = false;

  constructor(
    private readonly getPushNotification: IGetPushNotificationUseCase,
    private readonly coordinator: ICoordinatorService,
  ) {
    super({ pushNotification: null, loading: false, error: '' });
  }

  readonly init = (id: string | number): void => {
    this.isLeaving = false;
    void whileLoading(this, async () => {
      const onShow = await this.getPushNotification.execute(id);
      this.following?.unsubscribe();
      this.following = onShow.observe(this, (notification) =>
        this.updateViewData({ pushNotification: notification && this.withPresses(notification) }),
      );
    });
  };

  readonly dismiss = (id: string | number): void =>
    void this.leave(() => this.coordinator.dismissPushNotifications(id));

  readonly dismissError = (): void => this.updateViewData({ error: '' });

  private withPresses(notification: ShownPushNotification): ShownPushNotification {
    const interactions = notification.interactions.map((interaction) => ({
      ...interaction,
      onPress: () => this.leave(() => interaction.onPress()),
    }));
    return { ...notification, interactions };
  }

  private async leave(by: () => Promise<unknown>): Promise<void> {
    if (this.isLeaving) return;
    this.isLeaving = true;
    await whileLoading(this, by);
    if (this.viewData.error) this.isLeaving = false;
  }
}
