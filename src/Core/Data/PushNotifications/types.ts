import type { Token } from '#/Core/Frame/Container/types';
import type { PushNotification } from '#/Core/Frame/Contracts/pushNotifications';
import type { Observable } from '#/Core/Frame/Observables/Observable';

/** A notification as the server keeps it. */
export interface PushNotificationRecord {
  id: number | string;
  /** One of `CoreConstants.push_notification_status`. */
  status: number;
  action?: number;
  /** Unix seconds. */
  created_at?: number;
  payload?: {
    /** Unix seconds. */
    valid_to?: number;
    popup?: {
      title?: string;
      description?: string;
      image_url?: string;
      cta_button?: { title?: string; deep_link?: string };
    };
  };
}

interface NotificationButton {
  type: 'primary';
  action: string;
  text: string;
  /** Completes once the card has closed and its link was followed. */
  onPress(): Promise<void>;
}

/** What the card draws. */
export interface ShownPushNotification extends PushNotification {
  interactions: NotificationButton[];
}

export interface IGetPushNotificationUseCase {
  /** Puts the notification on show. The answer follows whatever is on show from then on. */
  execute(id: string | number): Promise<Observable<ShownPushNotification | null>>;
}

export const IGetPushNotificationUseCaseType: Token<IGetPushNotificationUseCase> = {
  description: 'IGetPushNotificationUseCase',
};
