import { injectable } from '#/Core/Frame/Container/injectable';
import type {
  IPushNotificationsRepository,
  LastOpenNotification,
  PushNotification,
} from '#/Core/Frame/Contracts/pushNotifications';
import { IAPIHTTPDataSourceType, type APIResponse, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { IStorageDataSourceType, type IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { CoreConstants } from '#/Core/Frame/State/CoreConstants';
import { device } from '#/Platform/Device/device';
import { push } from '#/Platform/Device/push';
import type { ReceivedNotification } from '#/Platform/Device/types';
import { randomUUID } from '#/Platform/Device/uuid';
import { fromDevice, fromServer, isForCard, withCustom } from './notificationRecords';
import type { PushNotificationRecord } from './types';

/** `app.json` names it as well, for what arrives while the application is closed. */
const CHANNEL = 'push_notifications';
const TOKEN_KEY = 'push_token';
const { seen } = CoreConstants.push_notification_status;

/**
 * Listens to the device's push service from its construction on. The device keeps the notification that started the
 * application until then, so none is lost.
 */
@injectable({ type: 'singleton', dependencies: [IAPIHTTPDataSourceType, IStorageDataSourceType, IAuthRepositoryType] })
export class PushNotificationsRepository implements IPushNotificationsRepository {
  static readonly notification_key = 'last_notification_id';

  private readonly pushNotifications = new Observable<PushNotification[]>([]);
  private readonly pushNotification = new Observable<PushNotification | null>(null);
  private readonly deviceToken = new Observable('');
  /** The one that the server has told of: for the customer of the session alone. Those that were tapped are for all. */
  private missed: PushNotification | undefined;
  private isChannelReady = false;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    private readonly storage: IStorageDataSource,
    session: IAuthRepository,
  ) {
    session.onSessionChange(this, () => this.forgetMissed());
    push.configure({
      onToken: (token) => this.deviceToken.next(token),
      onNotification: (notification) => this.receive(notification),
      onError: (error) => console.warn('The device could not be registered for push notifications', error),
    });
  }

  async getPushNotifications(): Promise<Observable<PushNotification[]>> {
    return this.pushNotifications;
  }

  async deletePushNotification(id: string | number): Promise<Observable<PushNotification[]>> {
    return this.pushNotifications.next(this.pushNotifications.value.filter((waiting) => !isSameId(waiting.id, id)));
  }

  async getPushNotification(id: string | number): Promise<Observable<PushNotification | null>> {
    const waiting = this.pushNotifications.value.find((notification) => isSameId(notification.id, id));
    const current = this.pushNotification.value;
    if (waiting) {
      this.remember(waiting);
      this.pushNotification.next(waiting);
    } else if (current && isSameId(current.id, id)) {
      this.remember(current);
    } else {
      const { data } = await this.api.get<PushNotificationRecord[]>({ path: serverPath`push_notifications/${id}` });
      const record = data?.[0];
      if (!record) throw new Error('This notification does not exist any more!');
      const notification = fromServer(record);
      this.remember(notification);
      this.pushNotification.next(notification);
    }
    return this.pushNotification;
  }

  async getLastPushNotification(): Promise<PushNotification | null> {
    if (this.pushNotifications.value.length) return null;
    const last = await this.getLastOpenNotification();
    const created_at_gt = last?.date ?? startOfToday();
    const { data } = await this.api.get<PushNotificationRecord[]>({
      path: 'push_notifications',
      params: { created_at_gt },
    });
    // The user may have opened one meanwhile, perhaps the very same.
    if (!Array.isArray(data) || this.pushNotifications.value.length) return null;

    const newest = data
      .map(fromServer)
      .filter((notification) => notification.status !== seen && isForCard(notification))
      .filter(({ id }) => !last || !isSameId(id, last.id))
      .sort((one, other) => (one.created_at ?? 0) - (other.created_at ?? 0))
      .at(-1);
    if (!newest) return null;
    this.missed = newest;
    this.pushNotifications.next([newest]);
    return newest;
  }

  getLastOpenNotification(): Promise<LastOpenNotification | null> {
    return this.storage.get<LastOpenNotification>(PushNotificationsRepository.notification_key);
  }

  async setLastOpenNotification(id: string | number, date?: number): Promise<void> {
    const last = await this.getLastOpenNotification();
    if (last?.date && date && last.date > date) return;
    await this.storage.set(PushNotificationsRepository.notification_key, { id, date });
  }

  async setNotificationStatusToSeen(id: string | number): Promise<APIResponse> {
    return this.api.post({ path: serverPath`push_notifications/${id}`, data: { status: seen } });
  }

  async requestPermissions(): Promise<boolean> {
    const isGranted = await push.requestPermission();
    if (isGranted) void this.setupChannels();
    return isGranted;
  }

  getHasPermissions(): Promise<boolean> {
    return push.getPermission();
  }

  async setupChannels(): Promise<void> {
    try {
      this.isChannelReady = await push.createChannel(CHANNEL, CHANNEL);
    } catch (error) {
      console.warn('Notifications cannot be shown while the application is open', error);
    }
  }

  /** There is only the one channel. */
  async setNotificationChannel(): Promise<null> {
    return null;
  }

  async createPushToken(): Promise<string> {
    // Asked first, since the stored token may have been replaced after the last start.
    if (!this.deviceToken.value) await push.register();
    if (!this.deviceToken.value) {
      const stored = await this.storage.get(TOKEN_KEY);
      if (stored && !this.deviceToken.value) this.deviceToken.next(stored);
    }
    const token = await this.deviceToken.when(Boolean);
    this.storage.set(TOKEN_KEY, token).catch((error: unknown) => {
      console.warn('The next start will not know this push token', error);
    });
    return token;
  }

  /** The token is void from then on. */
  async disablePushNotifications(): Promise<void> {
    await push.unregister();
    this.deviceToken.next('');
    await this.storage.remove(TOKEN_KEY);
  }

  getIsSupportedPushNotifications(): boolean {
    return device.isDevice;
  }

  private forgetMissed(): void {
    const { missed } = this;
    this.missed = undefined;
    const { value: waiting } = this.pushNotifications;
    if (missed && waiting.includes(missed)) this.pushNotifications.next(waiting.filter((one) => one !== missed));
  }

  private receive({ id, data: sent, opened }: ReceivedNotification): void {
    const data = withCustom(sent);
    const notification = fromDevice(id || randomUUID(), data);
    if (opened) {
      this.pushNotifications.next([...this.pushNotifications.value, notification]);
    } else if (this.isChannelReady) {
      const { title = '', description: message = '' } = notification;
      push
        .showLocal({ id: String(notification.id), channel: CHANNEL, title, message, data })
        .catch((error: unknown) => console.warn('A notification could not be shown', error));
    }
  }

  /** Runs in the background: the notification is shown without waiting for storage and server. */
  private remember({ id, created_at, status }: PushNotification): void {
    const warn = (error: unknown) => console.warn(`The notification ${id} will be offered again`, error);
    if (created_at) this.setLastOpenNotification(id, created_at).catch(warn);
    if (status !== seen) this.setNotificationStatusToSeen(id).catch(warn);
  }
}

function startOfToday(): number {
  const today = new Date();
  today.setHours(0, 0, 0, 0);
  return today.getUnix();
}
