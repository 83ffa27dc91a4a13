import type { IAccountRepository, User } from '#/Account/types';
import type { AuthHandler, IAuthCoordinatorService } from '#/Auth/types';
import { CHECKOUT_NOTES } from '#/Book/types';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IPushNotificationsService } from '#/Core/Frame/Contracts/pushNotifications';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { liveCount, release } from '#/Core/Frame/Observables/ownership';
import { appState } from '#/Platform/Device/fakes/appState';
import { network } from '#/Platform/Device/fakes/network';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import type { IMenuService } from '../Menu/types';
import { ReactionsService } from './ReactionsService';
import type { IOnboardingService } from './types';

const MINUTE = 60_000;

const leave = () => undefined;
const finish = () => undefined;

function setUp(settings: Record<string, unknown> = {}) {
  const user = new Observable<User | null>(null);
  const sid = new Observable<string | undefined>('');
  const refusal = new Observable<{ message: string; code: number } | null>(null);
  const load = jest.fn(async () => undefined);
  const push = {
    startPushNotifications: jest.fn(async () => undefined),
    stopPushNotifications: jest.fn(async () => undefined),
  };
  const auth = {
    isShowed: false,
    getIsShowedSign: () => auth.isShowed,
    navigateToSignUp: jest.fn(async (_onDismiss: AuthHandler, _onFinish: AuthHandler) => {
      auth.isShowed = true;
    }),
  };
  const debug = { send: jest.fn() };
  const resumeCheckouts = jest.fn(async () => undefined);
  const watchUpdates = jest.fn(async () => undefined);
  const service = new ReactionsService(
    { user, getUser: load } as unknown as IAccountRepository,
    push as unknown as IPushNotificationsService,
    { execute: () => refusal },
    auth as unknown as IAuthCoordinatorService,
    { signHandlers: [leave, finish] } as unknown as IOnboardingService,
    { getSetting: (key: string) => settings[key], loadConfiguration: load } as unknown as IConfigurationRepository,
    { reloadMenuOptions: load } as unknown as IMenuService,
    { getSID: () => sid } as IAuthRepository,
    debug as unknown as IDebugRepository,
    new StorageDataSource(),
    { execute: resumeCheckouts },
    { init: watchUpdates } as unknown as ICoreCoordinatorService,
  );
  return { service, user, sid, refusal, load, push, auth, debug, resumeCheckouts, watchUpdates };
}

beforeEach(() => {
  jest.useFakeTimers({ now: 1_700_000_000_000 });
  appState.reset();
  network.reset();
});
afterEach(() => jest.useRealTimers());

test('only a device that has noted a checkout asks what became of it', async () => {
  const { service, resumeCheckouts } = setUp();
  const start = async () => {
    service.resumeCheckouts();
    await jest.advanceTimersByTimeAsync(0);
  };
  await start();
  expect(resumeCheckouts).not.toHaveBeenCalled();
  keyValueStorage.entries.set(CHECKOUT_NOTES, '[{"id":7}]');
  await start();
  expect(resumeCheckouts).toHaveBeenCalledTimes(1);
  keyValueStorage.reset();
});

test('push follows the customer and what they allow, and nothing else of their record', async () => {
  const { service, user, push, debug } = setUp();
  const told: string[] = [];
  push.startPushNotifications.mockImplementation(async () => void told.push('start'));
  push.stopPushNotifications.mockImplementation(async () => void told.push('stop'));
  service.initPushNotifications();
  const customer = (allow_mk_push_notification?: boolean | number): User => ({
    id: 5,
    preferences: { allow_mk_push_notification, allow_mk_sms: Math.random() },
  });
  const steps: Array<[User | null, string[]]> = [
    [null, []],
    [{ id: 4, isAnonymous: true }, ['start']],
    [customer(true), ['start']],
    // The preferences card writes it so.
    [customer(1), []],
    [customer(0), ['stop']],
    [customer(false), []],
    [{ id: 6, preferences: {} }, ['stop']],
  ];
  for (const [record, expected] of steps) {
    user.next(record);
    expect(told.splice(0)).toEqual(expected);
  }
  // A guest who signs up keeps the id.
  user.next({ id: 7, isAnonymous: true });
  user.next({ id: 7, isAnonymous: false });
  expect(told.splice(0)).toEqual(['start', 'stop']);

  const error = new Error('No push notifications permission!');
  push.startPushNotifications.mockRejectedValueOnce(error);
  user.next({ id: 8, isAnonymous: true });
  await jest.advanceTimersByTimeAsync(0);
  expect(debug.send).toHaveBeenCalledWith({ type: 'start_push_notifications_error', data: { error } });
});

test('the server hears of push once when a session follows another, also with the same customer', () => {
  const { service, user, sid, push } = setUp();
  const anna: User = { id: 5, preferences: { allow_mk_push_notification: true } };
  user.next(anna);
  service.initPushNotifications();
  sid.next('next');
  user.next(null);
  user.next({ ...anna });
  expect([push.startPushNotifications, push.stopPushNotifications].map(({ mock }) => mock.calls.length)).toEqual([
    2, 0,
  ]);
  sid.next('');
  user.next(null);
  expect(push.stopPushNotifications).toHaveBeenCalledTimes(1);
});

test('a further start takes the place of the former one', () => {
  const { service, user, push, watchUpdates } = setUp();
  const attach = () => {
    service.attach();
    return liveCount();
  };
  expect(attach()).toBe(attach());
  expect(appState.listenerCount).toBe(1);
  expect(watchUpdates).toHaveBeenCalledTimes(2);
  user.next({ id: 4, isAnonymous: true });
  expect(push.startPushNotifications).toHaveBeenCalledTimes(1);
  release(service);
});

describe('a session that the server refuses', () => {
  const refused = { message: 'Please sign in again.', code: 5142 };

  test('opens the sign-up once, however many requests are refused, and again when it has been left', async () => {
    const { service, refusal, auth } = setUp();
    service.attachInvalidAuthorizationListener();
    refusal.next(refused);
    refusal.next(refused);
    await jest.advanceTimersByTimeAsync(199);
    expect(auth.navigateToSignUp).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    refusal.next(refused);
    await jest.advanceTimersByTimeAsync(MINUTE);
    expect(auth.navigateToSignUp.mock.calls).toEqual([[leave, finish]]);

    auth.isShowed = false;
    refusal.next(refused);
    await jest.advanceTimersByTimeAsync(MINUTE);
    expect(auth.navigateToSignUp).toHaveBeenCalledTimes(2);
  });

  test('opens nothing when the former session is back by then', async () => {
    const { service, refusal, auth } = setUp();
    service.attachInvalidAuthorizationListener();
    refusal.next(refused);
    await jest.advanceTimersByTimeAsync(100);
    refusal.next(null);
    await jest.advanceTimersByTimeAsync(MINUTE);
    expect(auth.navigateToSignUp).not.toHaveBeenCalled();
  });
});

describe('a customer who comes back', () => {
  const awayFor = async (seconds: number) => {
    appState.set('background');
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    appState.set('active');
    await jest.advanceTimersByTimeAsync(0);
  };

  test.each([
    ['after the time that the business sets', { refresh_time: 60 }, 60, true],
    ['a second earlier', { refresh_time: 60 }, 59, false],
    ['at once, where it sets 0', { refresh_time: 0 }, 0, true],
    ['after a quarter of an hour, where it sets nothing sound', { refresh_time: '60' }, 900, true],
    ['a second before that', { refresh_time: '60' }, 899, false],
  ])('%s', async (_case, settings, seconds, isReloaded) => {
    const { service, load } = setUp(settings);
    service.autoReloadOnAppModeChange();
    await awayFor(seconds);
    expect(load).toHaveBeenCalledTimes(isReloaded ? 3 : 0);
  });

  test('loads once, also when they leave while it loads', async () => {
    const { service, load } = setUp();
    service.autoReloadOnAppModeChange();
    load.mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 5000)));
    await awayFor(900);
    await awayFor(10);
    appState.set('active');
    await jest.advanceTimersByTimeAsync(0);
    expect(load).toHaveBeenCalledTimes(3);
    await awayFor(900);
    expect(load).toHaveBeenCalledTimes(6);
    release(service);
    expect(appState.listenerCount).toBe(0);
  });

  test('finds what is new with the next return, when there was no connection or the server failed', async () => {
    const { service, load, debug } = setUp();
    service.autoReloadOnAppModeChange();
    network.set(false);
    await awayFor(900);
    expect(load).not.toHaveBeenCalled();
    network.set(true);
    const error = new Error('The studio is closed.');
    load.mockRejectedValueOnce(error);
    await awayFor(900);
    expect(debug.send).toHaveBeenCalledWith({ type: 'reload_menu_options_error', data: { error } });
    await awayFor(900);
    expect(load).toHaveBeenCalledTimes(6);
  });
});
