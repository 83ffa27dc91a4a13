import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

/** What a notification asks for when it is opened. */
export const PushNotificationAction = { navigate_to_notification: 2, navigate_to_deep_link: 22 } as const;

export interface PushNotification {
  id: string | number;
  status?: number;
  action?: number;
  title?: string;
  description?: string;
  image_url?: string;
  cta_title?: string;
  deep_link?: string;
  /** Unix seconds. */
  valid_to?: number;
  created_at?: number;
}

export interface IPushNotificationsRepository {
  /** Makes it the notification on show and marks it as seen. Resolves with the one on show. */
  getPushNotification(id: string | number): Promise<Observable<PushNotification | null>>;
  /** Takes it off the opened ones that wait to be shown. Resolves with those left. */
  deletePushNotification(id: string | number): Promise<Observable<PushNotification[]>>;
}

export const IPushNotificationsRepositoryType: Token<IPushNotificationsRepository> = {
  description: 'IPushNotificationsRepository',
};
