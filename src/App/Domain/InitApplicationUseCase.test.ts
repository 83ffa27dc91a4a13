/*
 * Runs `InitApplicationUseCase` against hand-made fakes and checks where a start ends: in the
 * answer of `init`, in that of `initOffline`, or at an alert with a button. A `Situation`
 * describes the server and the device, and `setUp` turns it into the seven dependencies. The fakes
 * keep reading the same `situation` object, so a test can change the world between two attempts.
 * `outcomeOf` folds the two kinds of ending into one value that a table can compare. The network
 * and the alerts are shared by the tests and are reset before each.
 */
import type { IAccountRepository, User } from '#/Account/types';
import type { InitParams } from '#/Core/Frame/Contracts/application';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IInitApplicationUseCase as IStartCoreUseCase } from '#/Core/Frame/Contracts/startUp';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { network } from '#/Platform/Device/fakes/network';
import { alerts, pressAlert, reset } from '#/Platform/Display/fakes/alert';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '../Data/types';
import { InitApplicationUseCase } from './InitApplicationUseCase';
import type { ICoordinatorService } from './types';

const home: MenuOption = { id: 1, screen_name: 'home', resource_name: 'menus/1/content' };

interface Situation {
  /** The server did not answer the core. */
  hasCoreFailed?: boolean;
  /** Nor did it send its configuration, and the device remembers none. */
  hasNoLooks?: boolean;
  /** The window was closed while the process lived on: the core has nothing left to do. */
  isAgain?: boolean;
  /**
   * Serves as the remembered user, the current user and the server's answer at once, because the
   * account fake returns one observable for them.
   */
  user?: User;
  isLoginRequired?: boolean;
  /** What the server sends, and what the device remembers. */
  menus?: MenuOption[];
  cachedMenus?: MenuOption[];
  /** The server does not accept the session any more. */
  isRefused?: boolean;
  isLoadedConfiguration?: boolean;
  hasCachedConfiguration?: boolean;
}

function setUp(situation: Situation = {}) {
  const user = new Observable<User | null>(situation.user ?? null);
  // With `isAgain` the core counts as initialed from the outset, so an unforced start takes it as
  // configured although `onConfigured` is never called.
  let isInitialed = !!situation.isAgain;
  const parts = {
    startCore: {
      execute: jest.fn(async ({ force, onConfigured }: InitParams = {}) => {
        // Called before `isInitialed` changes, so loading can begin while the core is still
        // starting. With `hasCoreFailed` the configuration has therefore come, yet
        // `getIsInitialed` stays false and the start turns to the offline checks.
        if (!situation.hasNoLooks && (force || !isInitialed)) onConfigured?.();
        isInitialed = !situation.hasCoreFailed;
        return true;
      }),
      getIsInitialed: () => isInitialed,
    },
    service: {
      listenToLinks: jest.fn(),
      init: jest.fn(async () => 'online'),
      initOffline: jest.fn(async () => 'offline'),
      preloadApp: async () => undefined,
      // An empty list counts as nothing remembered, unlike `hasLoadedMenus` below, where an empty
      // list counts as loaded.
      hasCachedMenus: () => !!situation.cachedMenus?.length,
    },
    account: { user, getCachedUser: () => user, getUser: jest.fn(async (_force?: boolean) => user) },
    appConfiguration: {
      getImagePreloadParams: () => ({ timeout: 0.01 }),
      // Never settles, so a start online can only end because the wait for pictures gives up after
      // the short `timeout` above.
      preloadDefaultImages: () => new Promise(() => {}),
      getIsLoginRequired: () => new Observable(!!situation.isLoginRequired),
    },
    configuration: {
      isLoadedConfiguration: new Observable(!!situation.isLoadedConfiguration),
      getCachedConfiguration: () => (situation.hasCachedConfiguration ? {} : undefined),
    },
    getInvalidAuthorization: {
      execute: () => new Observable(situation.isRefused ? { message: 'Please sign in again.', code: 5142 } : null),
    },
    menuRepository: {
      // A getter, so that menus put into `situation` after `setUp` are seen by the next attempt.
      get hasLoadedMenus() {
        return !!situation.menus;
      },
    },
  };
  const start = new InitApplicationUseCase(
    parts.startCore as unknown as IStartCoreUseCase,
    parts.service as unknown as ICoordinatorService,
    parts.account as unknown as IAccountRepository,
    parts.getInvalidAuthorization,
    parts.appConfiguration as unknown as IAppConfigurationRepository,
    parts.configuration as unknown as IConfigurationRepository,
    parts.menuRepository as IMenuRepository,
  );
  return { start, situation, ...parts };
}

/** What a start comes to: its answer, or the button of the alert that it waits at. */
async function outcomeOf(execution: Promise<unknown>): Promise<unknown> {
  let answer: unknown;
  void execution.then((value) => (answer = value));
  // An attempt that waits for a press never settles, so awaiting it alone would hang. The loop
  // looks at both endings in turn and needs a truthy answer to stop, which 'online' and 'offline'
  // are.
  while (!answer && alerts.length === 0) await waitTimeout(1);
  return answer ?? alerts[0]?.buttons?.[0]?.text;
}

// `outcomeOf` waits on real time, and would stand still if the fake clock of the last test stayed
// in place.
afterEach(() => jest.useRealTimers());

// An alert left over from an earlier test would end the loop in `outcomeOf` at once, with the
// wrong outcome.
beforeEach(() => {
  network.reset();
  reset();
});

/**
 * Both halves are needed for an offline start; rows below leave out one of them to show that the
 * other is not enough.
 */
const remembered = { hasCachedConfiguration: true, cachedMenus: [home] };
const anna: User = { id: 1, isAnonymous: false };
const guest: User = { id: 2, isAnonymous: true };
const ONLINE = { connected: true, type: 'wifi' };
const OFFLINE = { connected: false, type: 'none' };

// Being online is not enough for 'online': the core must be configured and initialed, and the
// menus loaded or the session refused. Otherwise the row goes through the same checks as one
// without a network. The last row, for example, has no menus from the server, then fails
// `canStartOffline` because a sign-in is required and the user is null, and ends at 'Try again'.
test.each<[string, typeof ONLINE, Situation, string]>([
  ['menus from the server', ONLINE, { menus: [home] }, 'online'],
  ['a studio without menus', ONLINE, { menus: [] }, 'online'],
  ['menus that failed to load', ONLINE, { isLoadedConfiguration: true }, 'Try again'],
  ['nothing but menus from the server', ONLINE, { menus: [home], hasCoreFailed: true }, 'Try again'],
  ['menus, but without the looks of the studio', ONLINE, { menus: [home], hasNoLooks: true }, 'Try again'],
  ['a core that runs already', ONLINE, { menus: [home], isAgain: true }, 'online'],
  ['no way to the server, but everything remembered', ONLINE, remembered, 'offline'],
  ['menus that the server keeps from an ended session', ONLINE, { ...remembered, isRefused: true }, 'online'],
  ['everything remembered', OFFLINE, remembered, 'offline'],
  ['a connection of no type', { connected: true, type: 'none' }, remembered, 'offline'],
  ['nothing remembered', OFFLINE, {}, 'Try again'],
  ['menus without a configuration', OFFLINE, { cachedMenus: [home] }, 'Try again'],
  ['a configuration without menus', OFFLINE, { hasCachedConfiguration: true, user: anna }, 'Try again'],
  ['a customer', OFFLINE, { ...remembered, isLoginRequired: true, user: anna }, 'offline'],
  ['a guest', OFFLINE, { ...remembered, user: guest }, 'offline'],
  [
    'a guest where customers alone are let in',
    OFFLINE,
    { ...remembered, isLoginRequired: true, user: guest },
    'Try again',
  ],
  ['nobody where customers alone are let in', ONLINE, { ...remembered, isLoginRequired: true }, 'Try again'],
])('with %s', async (_, state, situation, expected) => {
  // Must come before `execute`, which asks for the connection near its beginning and keeps the
  // answer for that attempt.
  network.set(state);
  const { start } = setUp(situation);
  expect(await outcomeOf(start.execute())).toBe(expected);
});

test('a press starts anew, and the first start ends as the last one does', async () => {
  network.set(false);
  const { start, startCore, situation } = setUp();
  const fonts = [{ name: 'montserrat' }];
  // This one promise is followed through both presses; nothing else in the test holds on to the
  // later attempts.
  const first = start.execute({ fonts });
  await outcomeOf(first);
  pressAlert('Try again');
  await outcomeOf(first);

  network.set(true);
  situation.menus = [home];
  pressAlert('Try again');
  // Each press resolves the promise before it with that of the next `execute`, so the answer of
  // the third attempt travels back to the first caller.
  await expect(first).resolves.toBe('online');
  // The fonts survive both presses, and `force` appears only from the first press on.
  // `toMatchObject` passes over `onConfigured`, which the use case adds to each call.
  expect(startCore.execute.mock.calls).toMatchObject([
    [{ fonts, analytics: true }],
    [{ fonts, analytics: true, force: true }],
    [{ fonts, analytics: true, force: true }],
  ]);
});

test.each([undefined, anna])('the start goes on when the server does not say who %j is', async (user) => {
  const { start, account } = setUp({ menus: [home], user });
  // `loadUser` swallows this failure. Without a user the start waits for that load to finish; with
  // anna and no required sign-in it does not wait for it at all.
  account.getUser.mockRejectedValue(new Error('Too many requests'));
  await expect(start.execute()).resolves.toBe('online');
});

test.each([
  ['at once', false],
  ['after a moment where customers alone are let in', true],
])('a customer whom the device remembers gets past a server that does not answer: %s', async (_, isRequired) => {
  const { start, account } = setUp({ menus: [home], user: anna, isLoginRequired: isRequired });
  // The request stays open for good, so only the rules in `waitForUser` can let the start go on.
  account.getUser.mockReturnValue(new Promise(() => {}));
  // Installed before the start, so that its time limits run on the clock that the test moves.
  jest.useFakeTimers();
  const onEnd = jest.fn();
  void start.execute().then(onEnd);
  await jest.advanceTimersByTimeAsync(500);
  // Half a second is beyond the limit for pictures but within the one second that `USER_LIMIT`
  // allows where a sign-in is required. At 1500 ms that limit has passed too, and both rows have
  // ended exactly once.
  expect(onEnd).toHaveBeenCalledTimes(isRequired ? 0 : 1);
  await jest.advanceTimersByTimeAsync(1000);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
