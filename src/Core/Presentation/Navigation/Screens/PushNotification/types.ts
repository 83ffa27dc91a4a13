import type { ShownPushNotification } from '#/Core/Data/PushNotifications/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface PushNotificationViewData extends LoadingViewData {
  /** Null until it is loaded. */
  pushNotification: ShownPushNotification | null;
}

export interface IPushNotificationScreenViewModel {
  readonly viewData: PushNotificationViewData;
  /** Loads the notification, and follows whichever is on show from then on. */
  readonly init: (id: string | number) => void;
  readonly dismiss: (id: string | number) => void;
  readonly dismissError: () => void;
}

export const IPushNotificationScreenViewModelType: Token<IPushNotificationScreenViewModel> = {
  description: 'IPushNotificationScreenViewModel',
};
