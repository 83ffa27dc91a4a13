import type { IAccountRepository, User } from '#/Account/types';
import type { IAuthCoordinatorService } from '#/Auth/types';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import type { ICoordinatorService as IMediaLibraryCoordinatorService } from '#/MediaLibrary/types';
import { restarts } from '#/Platform/Storage/fakes/otherTabs';
import type { IMenuService } from '../Menu/types';
import { FollowSessionUseCase } from './FollowSessionUseCase';

function setUp({ hasFailed = false, isSignOpen = false } = {}) {
  const sid = new Observable<string | undefined>('guest');
  const region = new Observable('gb');
  const user = new Observable<User | null>({ id: 1, isAnonymous: true });
  const calls: string[] = [];
  const loaded: string[] = [];
  const step = (name: string) => async () => {
    calls.push(name);
    if (hasFailed) throw new Error(name);
  };
  let follow = (_goOn: () => void) => {};
  const session = { getSID: () => sid, followOtherTabs: (next: typeof follow) => void (follow = next) };
  const useCase = new FollowSessionUseCase(
    session as IAuthRepository,
    { execute: () => region },
    { user, getUser: async () => user } as unknown as IAccountRepository,
    {
      getIsShowedSign: () => isSignOpen,
      navigateToFinish: async () => void calls.push('sign-in finished'),
    } as unknown as IAuthCoordinatorService,
    { dismissMediaPlayer: async () => void calls.push('no player') } as unknown as IMediaLibraryCoordinatorService,
    { loadConfiguration: step('configuration') } as unknown as IConfigurationRepository,
    {
      getLoadedOptions: () => loaded.map((id) => ({ id })),
      reloadMenuOptions: async (force: boolean, pages?: Array<{ id: string }>) =>
        step([`menus ${force}`, ...(pages ?? []).map(({ id }) => id)].join(' '))(),
    } as unknown as IMenuService,
    { send: ({ type }: { type: string }) => void calls.push(type) } as unknown as IDebugRepository,
  );
  /** What the change has led to. */
  const after = async (change: () => unknown) => {
    calls.length = 0;
    change();
    await waitTimeout(0);
    return [...calls];
  };
  /** The customer has become another one in another tab. */
  const changeElsewhere = (next: string, customer: User | null) =>
    follow(() => {
      user.next(customer);
      sid.next(next);
    });
  restarts.clear();
  restarts.add(() => calls.push('restart'));
  return { useCase, sid, region, user, loaded, after, changeElsewhere };
}

test('once the application has started, menus load again with the session and with the region', async () => {
  const { useCase, sid, region, after } = setUp();
  const complete = useCase.execute();
  expect(await after(() => sid.next('another guest'))).toEqual([]);
  expect(await after(complete)).toEqual([]);
  expect(await after(() => sid.next('anna'))).toEqual(['menus true']);
  expect(await after(() => sid.next('anna'))).toEqual([]);
  expect(await after(() => region.next('au'))).toEqual(['configuration', 'menus true']);
  expect(await after(() => sid.next(''))).toEqual(['no player', 'menus true']);
});

test('a region chosen on the welcome screen has its own menus; that screen loads the configuration', async () => {
  const { useCase, region, after } = setUp();
  useCase.execute();
  expect(await after(() => region.next('au'))).toEqual(['menus true']);
});

test('customers who sign in during the start get their own menus, and anew the pages that a guest has loaded', async () => {
  const { useCase, sid, user, loaded, after } = setUp();
  const complete = useCase.execute();
  loaded.push('of the guest');
  sid.next('anna');
  user.next({ id: 3, isAnonymous: false });
  loaded.push('of anna');
  expect(await after(complete)).toEqual(['menus true of the guest']);
});

test('a further start takes the place of the former one', async () => {
  const { useCase, sid, after } = setUp();
  useCase.execute()();
  useCase.execute()();
  expect(await after(() => sid.next('anna'))).toEqual(['menus true']);
});

test('what can not be loaded again stays, and is recorded', async () => {
  const { useCase, sid, after } = setUp({ hasFailed: true });
  useCase.execute()();
  expect(await after(() => sid.next('anna'))).toEqual(['menus true', 'reload_menu_options_error']);
});

const guest = { id: 1, isAnonymous: true };
const anna = { id: 3 };

test.each([
  ['a customer signs out', anna, guest, false, 'restart'],
  ['somebody is there of whom nothing is known yet', null, guest, false, 'restart'],
  ['a guest signs in, whose booking is open here', guest, anna, false, undefined],
  ['a guest signs in, and is asked to here as well', guest, anna, true, 'sign-in finished'],
  ['another guest comes, who is asked to sign in', guest, { ...guest, id: 2 }, true, undefined],
])('in another tab %s', async (_, former, next, isSignOpen, expected) => {
  const { useCase, sid, user, after, changeElsewhere } = setUp({ isSignOpen });
  useCase.execute()();
  user.next(former);
  const calls = await after(() => changeElsewhere('next', next));
  expect(sid.value).toBe('next');
  expect(calls.filter((call) => call !== 'menus true')).toEqual(expected ? [expected] : []);
});
