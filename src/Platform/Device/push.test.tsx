import * as Notifications from 'expo-notifications';
import { push } from './push';
import type { ReceivedNotification } from './types';

const notification = (identifier: string, trigger: object | null, data?: object) =>
  ({ request: { identifier, trigger, content: { data } } }) as unknown as Notifications.Notification;

const fromApple = notification('apple', { type: 'push', payload: { aps: { alert: 'Hello' }, popupTitle: 'Hello' } });
const fromFirebase = notification('firebase', { type: 'push', remoteMessage: { data: { popupTitle: 'Hello' } } });
const local = notification('local', null, { popupTitle: 'Hello' });

function configure() {
  const heard: ReceivedNotification[] = [];
  const onReceived = jest.spyOn(Notifications, 'addNotificationReceivedListener');
  const onOpened = jest.spyOn(Notifications, 'addNotificationResponseReceivedListener');
  const setHandler = jest.spyOn(Notifications, 'setNotificationHandler');
  push.configure({ onToken: jest.fn(), onError: jest.fn(), onNotification: (received) => heard.push(received) });
  const received = onReceived.mock.lastCall![0];
  const opened = onOpened.mock.lastCall![0];
  const { handleNotification } = setHandler.mock.lastCall![0]!;
  return {
    heard,
    received,
    open: (answered: Notifications.Notification) => opened({ notification: answered, actionIdentifier: '' }),
    isShown: async (arrived: Notifications.Notification) => (await handleNotification(arrived)).shouldShowBanner,
  };
}

test('while the application is open a notification is shown once: by the application itself', async () => {
  const { heard, received, isShown } = configure();
  for (const arrived of [fromApple, fromFirebase, local]) received(arrived);
  expect(heard).toEqual([
    { id: 'apple', data: { popupTitle: 'Hello' }, opened: false },
    { id: 'firebase', data: { popupTitle: 'Hello' }, opened: false },
  ]);
  expect(await Promise.all([fromApple, fromFirebase, local].map(isShown))).toEqual([false, false, true]);
});

test('the notification that started the application counts once', () => {
  const launch = { notification: fromApple, actionIdentifier: '' };
  jest.spyOn(Notifications, 'getLastNotificationResponse').mockReturnValue(launch);
  const { heard, open } = configure();
  open(fromApple);
  open(local);
  expect(heard.map(({ id, opened }) => [id, opened])).toEqual([
    ['apple', true],
    ['local', true],
  ]);
});
