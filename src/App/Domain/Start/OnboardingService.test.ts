import type { User } from '#/Account/types';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '#/App/Data/types';
import type { AuthHandler, IAuthCoordinatorService } from '#/Auth/types';
import type { Instruction } from '#/Core/Frame/Contracts/configuration';
import type { IInstructionsService } from '#/Core/Frame/Contracts/instructions';
import type { ICoordinatorService as ICoreCoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import type { IPushNotificationsService } from '#/Core/Frame/Contracts/pushNotifications';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IMembershipCoordinatorService } from '#/Membership/types';
import type { IMenuService } from '../Menu/types';
import type { ICoordinator } from '../types';
import { OnboardingService } from './OnboardingService';
import type { OnboardingStep } from './types';

interface Situation {
  hasIntro?: boolean;
  isPlayedIntro?: boolean;
  isCheckedPermissions?: boolean;
  isShowedMembership?: boolean;
  hasMembership?: boolean;
  isLoginRequired?: boolean;
  /** The session that the instructions have left. */
  sid?: string;
  /** What the customer sees when the offer has ended. */
  isOfferReplaced?: boolean;
  user?: Partial<User> | null;
  failures?: string[];
}

function setUp(situation: Situation = {}) {
  const { hasIntro = true, hasMembership = true, user = { isAnonymous: true }, failures = [] } = situation;
  const calls: string[] = [];
  const step = (name: string) => async () => {
    calls.push(name);
    if (failures.includes(name)) throw new Error(`No ${name}`);
    return name;
  };
  const menus = (hasMembership ? [{ type: 'membership' }] : []) as MenuOption[];
  const followers = new Set<() => void>();
  let offers = 0;
  let afterAnswer: (() => Promise<unknown>) | undefined;
  let handlers: AuthHandler[] = [];
  const service = new OnboardingService(
    {
      showLoading: step('loading'),
      hideLoading: () => void calls.push('no loading'),
      showError: async ({ description }: PopUpParams) => step(`error: ${description}`)(),
    } as unknown as ICoreCoordinatorService,
    {
      showIntro: step('intro'),
      hideNativeSplashscreen: step('no native splash'),
      getCurrentRoute: () => 'here',
      onLeave(callback: () => void) {
        followers.add(callback);
        return () => followers.delete(callback);
      },
    } as unknown as ICoordinator,
    {
      executeWhenSignIsShowed: async () => undefined,
      navigateToWelcome: async (...given: AuthHandler[]) => {
        handlers = given;
        return step('welcome')();
      },
    } as unknown as IAuthCoordinatorService,
    {
      async showMembership() {
        await step('offer')();
        for (const follower of followers) follower();
      },
      getIsShowedMembership: () => !situation.isOfferReplaced,
    } as unknown as IMembershipCoordinatorService,
    { navigateToApp: step('app') } as unknown as IMenuService,
    { getMenuOptions: async () => new Observable(menus) } as unknown as IMenuRepository,
    {
      getIsLoginRequired: () => new Observable(!!situation.isLoginRequired),
      hasIntro: () => hasIntro,
      getIsPlayedIntro: async () => !!situation.isPlayedIntro,
      getIsCheckedPermissions: async () => !!situation.isCheckedPermissions,
      getIsShowedMembership: async () => !!situation.isShowedMembership,
      setIsPlayedIntro: async () => 1,
      downloadIntroVideo: async () => ({ url: 'intro.mp4' }),
      setIsCheckedPermissions: async () => true,
      setIsShowedMembership: async () => ++offers,
    } as unknown as IAppConfigurationRepository,
    { execute: async () => new Observable(user as User | null) },
    {
      execute: async (next) => {
        afterAnswer = next;
        return step('permission')();
      },
    },
    { reloadNotifications: step('notifications') } as unknown as IPushNotificationsService,
    {
      executeApplicationInstructions: async ([{ action, data }]: [Instruction]) =>
        void calls.push(`${action} ${JSON.stringify(data)}`),
      executeInstructions: async ([{ action }]: [Instruction]) => void calls.push(`again ${action}`),
    } as unknown as IInstructionsService,
    { getSID: () => new Observable(situation.sid) } as IAuthRepository,
  );
  return {
    service,
    calls,
    getOffers: () => offers,
    followers,
    answer: () => afterAnswer!(),
    closeWelcome: () => handlers[0]!(),
  };
}

const offer = ['no native splash', 'offer', 'loading', 'app'];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('new customers see the intro, the question and the offer, then the menus, and later what they have missed', async () => {
  const { service, calls, answer } = setUp();
  await service.introduceApp();
  expect(calls).toEqual(['intro']);
  await service.navigateToNextStep('intro');
  expect(calls).toEqual(['intro', 'permission']);
  await answer();
  expect(calls).toEqual(['intro', 'permission', ...offer]);
  await jest.advanceTimersByTimeAsync(1000);
  expect(calls.at(-1)).toBe('notifications');
});

test.each<[string, Situation, OnboardingStep | undefined, string[]]>([
  [
    'everything seen',
    { isPlayedIntro: true, isCheckedPermissions: true, isShowedMembership: true },
    undefined,
    ['app'],
  ],
  ['no film', { hasIntro: false }, undefined, ['permission']],
  ['the intro seen', { isPlayedIntro: true, isCheckedPermissions: true }, undefined, offer],
  ['a member', { user: { membership: {} } }, 'permissions', ['app']],
  ['nobody signed in', { user: null }, 'permissions', offer],
  ['no membership to be had', { hasMembership: false }, 'permissions', ['app']],
  ['an offer that can not be made', { failures: ['offer'] }, 'permissions', offer],
  ['the offer left', {}, 'membership', ['app']],
  [
    'a link that has opened its page in place of the offer',
    { isOfferReplaced: true },
    'permissions',
    offer.slice(0, 2),
  ],
])('with %s', async (_, situation, done, expected) => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const { service, calls } = setUp(situation);
  await service.navigateToNextStep(done);
  expect(calls).toEqual(expected);
  errors.mockRestore();
});

test.each([
  ['counts', [], 1],
  ['that can’t be made does not count', ['offer'], 0],
])('an offer %s', async (_, failures, expected) => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const { service, getOffers, followers } = setUp({ failures });
  await service.navigateToNextStep('permissions');
  expect([getOffers(), followers.size]).toEqual([expected, 0]);
  errors.mockRestore();
});

test('an application that does not open after the offer leaves no loading behind, and says why', async () => {
  const { service, calls } = setUp({ failures: ['app'] });
  const next = service.navigateToNextStep('permissions');
  await jest.advanceTimersByTimeAsync(1000);
  await next;
  expect(calls).toEqual([...offer, 'no loading', 'welcome', 'no native splash', 'error: No app']);
});

test('customers come into the application after a failure', async () => {
  const { service, calls } = setUp({ user: { id: 1 } });
  void service.recover(new Error('No connection'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(calls).toEqual(['app', 'no native splash', 'error: No connection']);
});

test('a welcome that leads nowhere comes again, and the native splash screen goes in any case', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const situation = { isPlayedIntro: true, isCheckedPermissions: true, isShowedMembership: true };
  const { service, calls, closeWelcome } = setUp({ ...situation, failures: ['app', 'welcome'] });
  await service.navigateToWelcome().catch(() => undefined);
  void closeWelcome();
  await jest.advanceTimersByTimeAsync(1000);
  expect(calls).toEqual(['welcome', 'app', 'welcome', 'no native splash', 'error: No app']);
  errors.mockRestore();
});

test.each([
  [false, 'guest', ['welcome {"optional":true}']],
  [false, '', ['welcome {"optional":true}', 'again welcome']],
  [true, 'guest', ['welcome {"optional":false}', 'again welcome']],
])(
  'the welcome closes the gaps of the instructions, required: %s, session: "%s"',
  async (isLoginRequired, sid, steps) => {
    const { service, calls } = setUp({ isLoginRequired, sid });
    await service.followInstructions();
    expect(calls).toEqual(steps);
  },
);
