import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

/** What a notification asks for when it is opened. */
export enum PushNotificationAction {
  navigate_to_notification = 2,
  navigate_to_deep_link = 22,
}

export interface PushNotification {
  /** Compared by value: a device hands over texts where the server has numbers. */
  id: string | number;
  /** One of `CoreConstants.push_notification_status`. */
  status?: number;
  /** A `PushNotificationAction`, or one that other applications know. */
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

/** How far the user came: `date` is the notification's `created_at`. */
export interface LastOpenNotification {
  id: string | number;
  date?: number;
}

export interface IPushNotificationsRepository {
  /** Opened notifications that wait to be shown, oldest first. */
  getPushNotifications(): Promise<Observable<PushNotification[]>>;
  /**
   * Makes it the notification on show and marks it as seen. Resolves with the one on show; fails when the business has
   * taken it back.
   */
  getPushNotification(id: string | number): Promise<Observable<PushNotification | null>>;
  /** Takes it off the opened ones that wait to be shown. Resolves with those left. */
  deletePushNotification(id: string | number): Promise<Observable<PushNotification[]>>;
  /** The newest that the user has not seen joins those that wait to be shown. */
  getLastPushNotification(): Promise<PushNotification | null>;
  getLastOpenNotification(): Promise<LastOpenNotification | null>;
  /** Unless a later one is known. */
  setLastOpenNotification(id: string | number, date?: number): Promise<void>;
  setNotificationStatusToSeen(id: string | number): Promise<unknown>;
  requestPermissions(): Promise<boolean>;
  getHasPermissions(): Promise<boolean>;
  /** While the application is open, notifications are shown only once this is done. Never fails. */
  setupChannels(): Promise<void>;
  setNotificationChannel(): Promise<null>;
  /** Waits for the device's token, however long that takes. */
  createPushToken(): Promise<string>;
  disablePushNotifications(): Promise<void>;
  getIsSupportedPushNotifications(): boolean;
}

export const IPushNotificationsRepositoryType: Token<IPushNotificationsRepository> = {
  description: 'IPushNotificationsRepository',
};

export interface IPushNotificationsService {
  /** Asks for the permission where it is missing, then starts. Fails when the user does not grant it. */
  allowPushNotifications(): Promise<void>;
  denyPushNotifications(): Promise<void>;
  disabledPushNotifications(): Promise<void>;
  /**
   * For the signed-in user. Resolves with whether they are started: never without a session. Fails without the
   * permission.
   */
  startPushNotifications(): Promise<Observable<boolean>>;
  stopPushNotifications(): Promise<Observable<boolean>>;
  /** While the session is still in force, right before it is given up. Does not wait for the server, and never fails. */
  endWithSession(): void;
  /** Looks for one that the user has missed, and does not wait for it. */
  reloadNotifications(): Promise<Observable<PushNotification[]>>;
  getHasNotificationPermissions(): Promise<boolean>;
}

export const IPushNotificationsServiceType: Token<IPushNotificationsService> = {
  description: 'IPushNotificationsService',
};
