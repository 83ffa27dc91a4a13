import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Image } from 'react-native';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { IApplicationRepositoryType } from '#/Core/Frame/Contracts/application';
import { IConfigurationRepositoryType, type ModuleSection } from '#/Core/Frame/Contracts/configuration';
import { ICoordinatorServiceType, ICoordinatorType } from '#/Core/Frame/Contracts/navigation';
import { IPushNotificationsRepositoryType, type PushNotification } from '#/Core/Frame/Contracts/pushNotifications';
import { IAPIHTTPDataSourceType, type NewVersion } from '#/Core/Frame/Contracts/server';
import { IUserApplicationRepositoryType } from '#/Core/Frame/Contracts/userApplication';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { links } from '#/Platform/Links/links';
import * as sheet from '#/Platform/Links/share';
import { NavigationWrapperView } from '../Navigator/NavigationWrapperView';
import { NavigatorView } from '../Navigator/NavigatorView';

// Only Android has a back button.
jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('react-native/Libraries/Utilities/BackHandler.android'),
);

const coordinator = fromCore(ICoordinatorType);
const service = fromCore(ICoordinatorServiceType);
const configuration = fromCore(IConfigurationRepositoryType);

const insets = { top: 0, bottom: 0, left: 0, right: 0 };
const safeAreaProps = { initialMetrics: { frame: { x: 0, y: 0, width: 390, height: 844 }, insets } };
const Home = () => null;
const screens = ['home', 'page'].map((name) => ({ name, component: Home }));

/** Lets screens open and close, and whatever waits for that. */
const pass = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));
const pressBack = async () => {
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await pass();
};
const press = async (name: string) => {
  // Below it lies the navigator's header, which is hidden on phones.
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await pass();
};

beforeEach(async () => {
  // Each screen is reported.
  jest.spyOn(fromCore(IAPIHTTPDataSourceType), 'post').mockResolvedValue({});
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>,
  );
  await pass();
});
afterEach(() => jest.restoreAllMocks());

describe('the question for notifications', () => {
  const open = async (components: Record<string, string> = {}, others: ModuleSection = {}) => {
    const application = { ...others, components: { notifications_permission: components } };
    act(() => void configuration.setConfiguration({ application }));
    const [onSuccess, onDismiss] = [jest.fn(), jest.fn()];
    void service.showNotificationsPermissions(onSuccess, onDismiss);
    await pass();
    return { onSuccess, onDismiss };
  };

  test.each<[string, () => Promise<void>]>([
    ['the way back', pressBack],
    ['the close button', () => press('Close')],
    ['a no', () => press('No, Thanks')],
  ])('%s tells the opener once that the customer wants none', async (_, leave) => {
    const { onSuccess, onDismiss } = await open();
    await leave();
    expect([onSuccess, onDismiss].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
  });

  test('the screen that follows has its way back for itself', async () => {
    const { onDismiss } = await open();
    await act(() => coordinator.navigate('empty'));
    await pressBack();
    expect(onDismiss).not.toHaveBeenCalled();
    expect(coordinator.getCurrentRoute()).toBe('notifications-permissions');
  });

  test.each([{ scheme: 'dark' } as const, { color: 'light' }])(
    'its buttons are light on a picture for %j, as long as there is one',
    async (theme) => {
      const images = { notifications_permission_background_url: 1 };
      await open({}, { assets: { images }, theme: { layouts: { notifications_permission: { theme } } } });
      const button = () => JSON.stringify(screen.getByRole('button', { name: 'Yes, Please' }).props.style);
      expect(button()).toContain('rgb(255, 255, 255)');
      // Without its picture the ground is white, too.
      fireEvent(screen.UNSAFE_getByType(Image), 'error', { nativeEvent: {} });
      await pass();
      expect(button()).not.toContain('rgb(255, 255, 255)');
    },
  );

  test("the screen's own texts come before those that older configurations have", async () => {
    await open({ title: 'A nudge', never_miss_a_deal: 'Deals!', yes_please: 'Yes' });
    const texts = screen.getAllByText(/./).map(({ props }) => props.children);
    expect(texts).toEqual(['A nudge', 'Be notified for new content and offers', 'Yes', 'No, Thanks']);
  });
});

test('a forced update has no way out until the server lets the customer go', async () => {
  const version: NewVersion = { build: 9999, force_update: true, description: 'Much is new' };
  const newest = fromCore(IApplicationRepositoryType).getNewAppVersion();
  jest.spyOn(fromCore(IUserApplicationRepositoryType), 'getApplicationBuild').mockReturnValue(1);
  await service.init();
  act(() => void newest.next(version));
  await pass();
  await pressBack();
  screen.getByText('Much is new');
  expect(screen.queryByRole('button')).toBeNull();

  // The link of a notification, and a session that ends.
  for (const leave of [() => coordinator.navigate('page'), () => coordinator.reset(0, 'home')]) {
    await act(leave);
    await pass();
    expect(coordinator.getCurrentRoute()).toBe('app_update');
  }

  await act(async () => void newest.next({ ...version, force_update: false }));
  await pass();
  await pressBack();
  expect(coordinator.getCurrentRoute()).toBe('home');
  await act(() => coordinator.navigate('page'));
  await pass();
  expect(coordinator.getCurrentRoute()).toBe('page');
  act(() => void newest.next(null));
});

// Elsewhere than on iOS cards lie above all screens, those that open later included.
test.each<[string, () => Promise<unknown>]>([
  ['share', async () => service.dismissShare()],
  ['push_notification', () => service.dismissPushNotifications(801)],
])('the card "%s" closes alone when another screen has opened above it', async (card, close) => {
  await act(() => coordinator.navigate(card, { id: 801 }));
  await act(() => coordinator.navigate('page'));
  await act(close);
  expect(coordinator.getCurrentRoute()).toBe('page');
  await pressBack();
  expect(coordinator.getCurrentRoute()).toBe('home');
});

describe('the share card', () => {
  test.each<[string, () => Promise<void>, unknown]>([
    ['a choice', () => press('Share'), { key: 'unknown' }],
    ['the close button', () => press('Close'), undefined],
    ['the way back', pressBack, undefined],
    ['a new start of the navigation', () => act(async () => void coordinator.reset(0, 'home')), undefined],
  ])('answers whoever opened it after %s', async (_, leave, expected) => {
    jest.spyOn(sheet, 'share').mockResolvedValue(false);
    const answer = jest.fn();
    act(() => void service.showShareOptions({ text: 'ANNA25' }).then(answer));
    await pass();
    await leave();
    await pass();
    expect(answer.mock.calls).toEqual([[expected]]);
    expect(coordinator.getCurrentRoute()).toBe('home');
  });

  test('has a button for each place that it knows, with what the business has set for it', async () => {
    const open = jest.spyOn(links, 'open').mockResolvedValue();
    const options = ['email', 'copy', 'pigeon'].map((key) => ({ key, params: { title: 'Hi', subject: 'Join me' } }));
    configuration.getShareOptions().next(options);
    const answer = jest.fn();
    act(() => void service.showShareOptions({ text: 'ANNA25', title: 'Yoga' }).then(answer));
    await pass();
    const buttons = screen.getAllByTestId(/^button-/).map(({ props }) => props.testID);
    expect(buttons).toEqual(['button-Share', 'button-email']);
    await press('Email');
    expect(open).toHaveBeenCalledWith('mailto:?subject=Join%20me&body=ANNA25');
    const params = { title: 'Yoga', subject: 'Join me' };
    expect(answer).toHaveBeenCalledWith({ key: 'email', id: 'email', text: 'ANNA25', params });
    act(() => void configuration.getShareOptions().next([]));
  });
});

describe('the notification card', () => {
  const open = async (notification: Partial<PushNotification>) => {
    const shown = new Observable<PushNotification | null>({ id: 801, ...notification });
    jest.spyOn(fromCore(IPushNotificationsRepositoryType), 'getPushNotification').mockResolvedValue(shown);
    void service.navigateToPushNotification(801);
    await pass();
  };

  test('closes before it leads on, and an alert tells when that fails', async () => {
    const followed: string[] = [];
    service.setOnNavigateToDeepLink((link) => {
      followed.push(`${link} from ${coordinator.getCurrentRoute()}`);
      throw new Error('The circle is over.');
    });
    const showError = jest.spyOn(service, 'showError').mockResolvedValue('');
    await open({ title: 'Full moon', cta_title: 'See', deep_link: 'screen=event' });
    await press('See');
    expect(followed).toEqual(['screen=event from home']);
    expect(showError).toHaveBeenCalledWith({ description: 'The circle is over.' });
  });

  test('goes by the way back, and leaves the screen below it alone', async () => {
    await act(() => coordinator.navigate('empty'));
    await open({ description: 'Bring a blanket' });
    expect(screen.getByText('Bring a blanket')).toBeOnTheScreen();
    await pressBack();
    expect(coordinator.getCurrentRoute()).toBe('empty');
  });
});
