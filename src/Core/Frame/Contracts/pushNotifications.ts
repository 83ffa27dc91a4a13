import type { Token } from '../Container/types';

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
  /** Marks the notification as seen. */
  getPushNotification(id: string | number): Promise<PushNotification>;
  deletePushNotification(id: string | number): unknown;
}

export const IPushNotificationsRepositoryType: Token<IPushNotificationsRepository> = {
  description: 'IPushNotificationsRepository',
};
