import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import type { Subscription } from '../types';
import type { Push, PushHandlers, ReceivedNotification } from './types';

let handlers: PushHandlers | undefined;
let subscriptions: Subscription[] = [];

const isRemote = ({ trigger }: Notifications.NotificationRequest): boolean =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

/** The fields that the server sent. Each system keeps them elsewhere. */
function dataOf({ trigger, content }: Notifications.NotificationRequest): Record<string, unknown> {
  const { payload, remoteMessage } = (trigger ?? {}) as Partial<Notifications.PushNotificationTrigger>;
  const { aps: _ofTheSystem, ...sent } = payload ?? {};
  return { ...sent, ...remoteMessage?.data, ...content.data };
}

const received = ({ request }: Notifications.Notification, opened: boolean): ReceivedNotification => ({
  id: request.identifier,
  data: dataOf(request),
  opened,
});

export const push: Push = {
  configure(newHandlers) {
    handlers = newHandlers;
    for (const subscription of subscriptions) subscription.remove();
    Notifications.setNotificationHandler({
      // While the application is open it answers a remote notification with a local one, and only that is shown.
      async handleNotification({ request }) {
        const shown = !isRemote(request);
        return { shouldShowBanner: shown, shouldShowList: shown, shouldPlaySound: shown, shouldSetBadge: false };
      },
    });
    const launch = Notifications.getLastNotificationResponse()?.notification;
    subscriptions = [
      Notifications.addPushTokenListener(({ data }) => newHandlers.onToken(String(data))),
      Notifications.addNotificationReceivedListener((notification) => {
        if (isRemote(notification.request)) newHandlers.onNotification(received(notification, false));
      }),
      Notifications.addNotificationResponseReceivedListener(({ notification }) => {
        // The notification that started the application comes a second time.
        if (notification.request.identifier === launch?.request.identifier) return;
        newHandlers.onNotification(received(notification, true));
      }),
    ];
    if (launch) newHandlers.onNotification(received(launch, true));
  },

  getPermission: async () => (await Notifications.getPermissionsAsync()).granted,

  async requestPermission() {
    const ios = { allowAlert: true, allowBadge: true, allowSound: true };
    return (await Notifications.requestPermissionsAsync({ ios })).granted;
  },

  async createChannel(id, name) {
    const importance = Notifications.AndroidImportance.DEFAULT;
    const channel = await Notifications.setNotificationChannelAsync(id, { name, importance, enableVibrate: true });
    return channel !== null || Platform.OS === 'ios';
  },

  async register() {
    try {
      const { data } = await Notifications.getDevicePushTokenAsync();
      handlers?.onToken(String(data));
    } catch (error) {
      handlers?.onError(error);
    }
  },

  unregister: () => Notifications.unregisterForNotificationsAsync(),

  async showLocal({ id, channel, title, message, data }) {
    const content = { title, body: message, data };
    await Notifications.scheduleNotificationAsync({ identifier: id, content, trigger: { channelId: channel } });
  },
};
