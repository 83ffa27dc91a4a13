import type { IAppConfigurationRepository } from '#/App/Data/types';
import type { AuthHandler, IAuthCoordinatorService } from '#/Auth/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import type { IMenuService } from '../Menu/types';
import type { ICoordinator } from '../types';
import { nowhere } from './nowhere';
import { OpenFirstScreenUseCase } from './OpenFirstScreenUseCase';
import type { IncomingAddress, IOnboardingService } from './types';

interface Situation {
  isSignLink?: boolean;
  isPublicPage?: boolean;
  isLoginRequired?: boolean;
  /** The film or a question comes before the menus. */
  hasFirstSteps?: boolean;
  isLinkSlow?: boolean;
  /** What the business asks of its customers. It opens its own screen with `leave`. */
  instruction?: (leave: () => void) => Promise<unknown>;
  /** The answer of customers who are asked. */
  accepts?: boolean;
  failure?: string;
}

function setUp(situation: Situation = {}) {
  const { isSignLink = false, isPublicPage = false, isLoginRequired = false, failure } = situation;
  /** In the order in which they were called. */
  const calls: string[] = [];
  const step = (name: string) => async () => {
    calls.push(name);
    if (name === failure) throw new Error(name);
    return name;
  };
  let handlers: Array<AuthHandler | undefined> = [];
  let isAppShowed = false;
  const followers = new Set<() => void>();
  const leave = () => followers.forEach((follower) => follower());
  let openMenus = () => {};
  const menus = new Promise<void>((resolve) => {
    openMenus = () => {
      isAppShowed = true;
      resolve();
    };
  });
  const useCase = new OpenFirstScreenUseCase(
    {
      canNavigateToDynamicLink: async () => isSignLink,
      getRecoverPasswordLink: (link: string) => (link === 'new password' ? { route: '', token: '' } : undefined),
      setAuthHandlers: (...given: AuthHandler[]) => (handlers = given),
      navigateToDynamicLink: step('sign link'),
      navigateToSplash: step('splash'),
      navigateToSignUp: async (...[, , params]: [AuthHandler, AuthHandler, object]) =>
        step(`sign-up ${JSON.stringify(params)}`)(),
      // The screen is seen at once, and the caller has gone on by then.
      executeWhenSplashIsShowed: async (run: () => unknown) => run(),
    } as unknown as IAuthCoordinatorService,
    {
      canNavigateToPublicPage: () => isPublicPage,
      navigateToPublicPage: step('public page'),
      hideNativeSplashscreen: step('no native splash'),
      getIsShowedApp: () => isAppShowed,
      whenAppIsShowed: () => menus,
      onLeave(callback: () => void) {
        followers.add(callback);
        return () => followers.delete(callback);
      },
    } as unknown as ICoordinator,
    { navigateToApp: step('app') } as unknown as IMenuService,
    {
      async followInstructions() {
        await step('instructions')();
        await situation.instruction?.(leave);
      },
      async introduceApp(force?: boolean) {
        isAppShowed = !situation.hasFirstSteps;
        return step(force ? 'onboarding of a new session' : 'onboarding')();
      },
      navigateToWelcome: step('welcome of a link'),
      signHandlers: [step('onboarding'), step('onboarding')],
    } as unknown as IOnboardingService,
    { getIsLoginRequired: () => new Observable(isLoginRequired) } as IAppConfigurationRepository,
    {
      async execute({ shared, screen }) {
        if (situation.hasFirstSteps || situation.isLinkSlow) await new Promise(() => {});
        calls.push(`linked ${JSON.stringify(shared ?? screen)}`);
      },
    },
    {
      execute: async (question) => {
        calls.push(`${question}?`);
        return !!situation.accepts;
      },
    },
  );
  return { useCase, calls, openMenus, followers, leave: (way: 0 | 1) => handlers[way]!() };
}

const usual = ['splash', 'instructions', 'onboarding'];
const media = { mediaId: '12' };

test.each<[string, boolean, Partial<IncomingAddress>, Situation, string[]]>([
  ['no link', false, {}, {}, [...usual, 'linked undefined', 'no native splash']],
  ['the link of a class', true, { screen: 'event' }, {}, [...usual, 'linked "event"', 'no native splash']],
  ['a slow link', true, { screen: 'event' }, { isLinkSlow: true }, [...usual, 'no native splash']],
  ['a link behind the film', true, { screen: 'event' }, { hasFirstSteps: true }, [...usual, 'no native splash']],
  ['a public page', true, {}, { isPublicPage: true }, ['app', 'public page', 'no native splash']],
  ['a public page', false, {}, { isPublicPage: true }, ['welcome of a link', 'public page', 'no native splash']],
  [
    'an invitation',
    false,
    { shared: { referralCode: 'anna' } },
    {},
    ['splash', 'no native splash', 'sign-up {"referral_code":"anna"}'],
  ],
  [
    'an invitation that has come too late',
    true,
    { shared: { referralCode: 'anna' } },
    {},
    ['invitation?', ...usual, 'linked undefined', 'no native splash'],
  ],
  ['a recording', true, { shared: media }, {}, ['splash', 'no native splash', 'app', 'linked {"mediaId":"12"}']],
  ['a recording', false, { shared: media }, {}, ['splash', 'no native splash', 'app', 'linked {"mediaId":"12"}']],
  [
    'a recording for customers alone',
    false,
    { shared: media },
    { isLoginRequired: true },
    [...usual, 'linked {"mediaId":"12"}', 'no native splash'],
  ],
])('a start with %s, signed in: %s', async (_, isSignedIn, address, situation, expected) => {
  jest.useFakeTimers();
  const { useCase, calls } = setUp(situation);
  const start = useCase.execute({ ...nowhere, ...address }, isSignedIn, 0);
  await jest.advanceTimersByTimeAsync(1000);
  jest.useRealTimers();
  await start;
  expect(calls).toEqual(expected);
});

test('the native splash screen goes with the first screen of an instruction, which a link may take away', async () => {
  jest.useFakeTimers();
  const instruction = (leave: () => void) => {
    leave();
    return new Promise(() => {});
  };
  const { useCase, calls, openMenus, followers } = setUp({ instruction });
  const start = useCase.execute(nowhere, true, 0);
  await jest.advanceTimersByTimeAsync(1000);
  jest.useRealTimers();
  const seen = ['splash', 'instructions', 'no native splash'];
  expect(calls).toEqual(seen);
  openMenus();
  await start;
  expect(calls).toEqual(seen);
  expect(followers.size).toBe(0);
});

test.each<[link: string, isSignedIn: boolean, accepts: boolean, expected: string[]]>([
  ['invitation', true, false, ['invitation?', ...usual, 'linked undefined', 'no native splash']],
  ['invitation', true, true, ['invitation?', 'sign link']],
  ['invitation', false, false, ['sign link']],
  ['new password', true, false, ['sign link']],
])('a link for a(n) %s, signed in: %s, accepted: %s', async (link, isSignedIn, accepts, expected) => {
  const { useCase, calls } = setUp({ isSignLink: true, accepts });
  void useCase.execute({ ...nowhere, link }, isSignedIn, 0);
  await waitTimeout(0);
  expect(calls).toEqual(expected);
});

test.each([
  ['leaves', 0, 'onboarding'],
  ['finishes', 1, 'onboarding of a new session'],
] as const)('the start is under way until the customer %s what a sign link has opened', async (_, way, next) => {
  const { useCase, calls, leave } = setUp({ isSignLink: true });
  let isOver = false;
  const start = useCase.execute(nowhere, false, 0).then(() => (isOver = true));
  await waitTimeout(0);
  expect([calls, isOver]).toEqual([['sign link'], false]);
  await leave(way);
  await start;
  expect(calls).toEqual(['sign link', next]);
});

test.each(['sign link', 'onboarding'])('the start fails with the %s of a sign link', async (failure) => {
  const { useCase, leave } = setUp({ isSignLink: true, failure });
  const start = useCase.execute(nowhere, false, 0);
  const outcome = start.catch((error: Error) => error.message);
  await waitTimeout(0);
  await leave(0);
  expect(await outcome).toBe(failure);
});
