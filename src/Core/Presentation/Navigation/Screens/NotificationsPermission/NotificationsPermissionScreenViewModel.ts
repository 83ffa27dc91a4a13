import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading, type LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IPushNotificationsServiceType,
  type IPushNotificationsService,
} from '#/Core/Frame/Contracts/pushNotifications';
import type { INotificationsPermissionScreenViewModel } from './types';

@injectable({ dependencies: [IPushNotificationsServiceType] })
export class NotificationsPermissionScreenViewModel
  extends ViewModel<LoadingViewData>
  implements INotificationsPermissionScreenViewModel
{
  constructor(private readonly pushNotifications: IPushNotificationsService) {
    super({ loading: false, error: '' });
  }

  readonly ok = (): Promise<void> => whileLoading(this, () => this.pushNotifications.allowPushNotifications());

  readonly close = (): Promise<void> => whileLoading(this, () => this.pushNotifications.denyPushNotifications());

  readonly cancel = this.close;

  readonly dismissError = (): void => this.updateViewData({ error: '' });
}
