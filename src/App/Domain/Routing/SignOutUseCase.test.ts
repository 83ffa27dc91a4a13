import type { User } from '#/Account/types';
import type { IAppConfigurationRepository } from '#/App/Data/types';
import type { IPushNotificationsService } from '#/Core/Frame/Contracts/pushNotifications';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICoordinatorService as IMediaLibraryCoordinatorService } from '#/MediaLibrary/types';
import type { ICoordinator } from '../types';
import { SignOutUseCase } from './SignOutUseCase';

interface Situation {
  user: User | null;
  isPermitted?: boolean;
  isLoginRequired?: boolean;
  failure?: string;
}

/** The steps that were begun, in their order. */
async function signOut({ user, isPermitted = false, isLoginRequired = false, failure }: Situation): Promise<string[]> {
  const steps: string[] = [];
  const step =
    <T>(name: string, result?: T) =>
    async () => {
      steps.push(name);
      if (name === failure) throw new Error(name);
      return result as T;
    };
  const useCase = new SignOutUseCase(
    {
      clearIsCheckedPermissions: step('forget that permissions were checked'),
      setIsCheckedPermissions: step('permissions are checked'),
      getIsLoginRequired: () => new Observable(isLoginRequired),
    } as unknown as IAppConfigurationRepository,
    { execute: step('log out') },
    { dismissMediaPlayer: step('close player') } as unknown as IMediaLibraryCoordinatorService,
    { execute: (force) => step(force ? 'reload user' : 'get user', new Observable(user))() },
    { getHasNotificationPermissions: async () => isPermitted } as IPushNotificationsService,
    { execute: step('ask for notifications', 'notifications-permissions') },
    { getCurrentRoute: () => 'home' } as ICoordinator,
  );
  await expect(useCase.execute().catch((error: Error) => error.message)).resolves.toBe(failure ?? 'home');
  await new Promise(setImmediate);
  return steps;
}

const always = [
  'forget that permissions were checked',
  'log out',
  'close player',
  'reload user',
  'permissions are checked',
];
const willing: User = { id: 3, preferences: { allow_mk_push_notification: true } };

test.each<[string, Situation, boolean]>([
  ['a guest', { user: { id: 2, isAnonymous: true } }, false],
  ['nobody', { user: null }, true],
  ['a customer without notifications', { user: { id: 3 }, isPermitted: true }, true],
  ['a customer who wants notifications that the device permits', { user: willing, isPermitted: true }, false],
  ['a customer who wants notifications that the device refuses', { user: willing }, true],
])('with %s after the sign-out', async (_, situation, isAsked) => {
  expect(await signOut(situation)).toEqual(isAsked ? [...always, 'ask for notifications'] : always);
});

test('the recording that a link has opened for the next customer plays on', async () => {
  expect(await signOut({ user: willing, isPermitted: true, isLoginRequired: true })).not.toContain('close player');
});

test('a session that cannot be ended leaves everything else as it was', async () => {
  expect(await signOut({ user: willing, failure: 'log out' })).toEqual(always.slice(0, 2));
});
