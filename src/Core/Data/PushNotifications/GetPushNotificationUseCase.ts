import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import {
  IPushNotificationsRepositoryType,
  type IPushNotificationsRepository,
  type PushNotification,
} from '#/Core/Frame/Contracts/pushNotifications';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import type { IGetPushNotificationUseCase, ShownPushNotification } from './types';

/** Until the card has closed. */
const CLOSING_TIME = 300;

@injectable({ dependencies: [IPushNotificationsRepositoryType, ICoordinatorServiceType] })
export class GetPushNotificationUseCase implements IGetPushNotificationUseCase {
  private readonly pushNotification = new Observable<ShownPushNotification | null>(null);
  private following: Handle | undefined;

  constructor(
    private readonly pushNotifications: IPushNotificationsRepository,
    private readonly coordinator: ICoordinatorService,
  ) {}

  async execute(id: string | number): Promise<Observable<ShownPushNotification | null>> {
    const onShow = await this.pushNotifications.getPushNotification(id);
    // The card asks again when it has to show another one.
    this.following?.unsubscribe();
    this.following = onShow.observe(this, (notification) => {
      this.pushNotification.next(notification && this.withButton(notification));
    });
    return this.pushNotification;
  }

  private withButton(notification: PushNotification): ShownPushNotification {
    const onPress = () => this.leave(notification);
    const text = notification.cta_title || 'Ok';
    return { ...notification, interactions: [{ type: 'primary', action: 'notification_cta', text, onPress }] };
  }

  private async leave({ id, deep_link }: PushNotification): Promise<void> {
    if (!deep_link) {
      await this.coordinator.dismissPushNotifications(id);
      return;
    }
    try {
      await this.coordinator.dismissPushNotifications(id);
      await waitTimeout(CLOSING_TIME);
      await this.coordinator.navigateToDeepLink(deep_link);
    } catch (error) {
      await this.coordinator.showError({ description: (error as Error).message });
    }
  }
}
