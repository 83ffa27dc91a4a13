import type { ShownPushNotification } from '#/Core/Data/PushNotifications/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { PushNotificationScreenViewModel } from './PushNotificationScreenViewModel';

const notification = (id: number, onPress: () => Promise<void> = async () => {}): ShownPushNotification => ({
  id,
  interactions: [{ type: 'primary', action: 'notification_cta', text: 'Ok', onPress }],
});

const setUp = (shown = notification(801)) => {
  const onShow = new Observable<ShownPushNotification | null>(shown);
  const execute = jest.fn(async (_id: unknown) => onShow);
  const dismissPushNotifications = jest.fn(async () => 'home');
  const viewModel = new PushNotificationScreenViewModel({ execute }, { dismissPushNotifications } as never);
  return { viewModel, onShow, execute, dismissPushNotifications };
};

const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

test('the card shows the notification, and the next one that takes its place', async () => {
  const { viewModel, onShow } = setUp();
  viewModel.init(801);
  expect(viewModel.viewData).toMatchObject({ pushNotification: null, loading: true });
  await settle();
  expect(viewModel.viewData).toMatchObject({ pushNotification: { id: 801 }, loading: false });
  onShow.next(notification(803));
  expect(viewModel.viewData.pushNotification?.id).toBe(803);
});

test('a notification that cannot be loaded says why, until another one is asked for', async () => {
  const { viewModel, execute } = setUp();
  execute.mockRejectedValueOnce(new Error('It does not exist any more!'));
  viewModel.init(9);
  await settle();
  expect(viewModel.viewData).toEqual({ pushNotification: null, loading: false, error: 'It does not exist any more!' });
  viewModel.init(801);
  await settle();
  expect(viewModel.viewData).toMatchObject({ pushNotification: { id: 801 }, error: '' });
});

// Each dismissal is one step back: the second would take away the screen below the card.
test('the card is left once, however often it is pressed while it closes', async () => {
  const press = jest.fn(async () => {});
  const { viewModel, dismissPushNotifications } = setUp(notification(801, press));
  viewModel.init(801);
  await settle();
  const [button] = viewModel.viewData.pushNotification!.interactions;
  await button!.onPress();
  await button!.onPress();
  viewModel.dismiss(801);
  expect(press).toHaveBeenCalledTimes(1);
  expect(dismissPushNotifications).not.toHaveBeenCalled();
});

test('a press that failed can be tried again', async () => {
  const press = jest.fn().mockRejectedValueOnce(new Error('offline'));
  const { viewModel } = setUp(notification(801, press));
  viewModel.init(801);
  await settle();
  const [button] = viewModel.viewData.pushNotification!.interactions;
  await button!.onPress();
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'offline' });
  await button!.onPress();
  expect(press).toHaveBeenCalledTimes(2);
});
