import type { IGetIsRequireDismissUseCase } from '#/Auth/types';
import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IMembershipCoordinatorService } from '#/Membership/types';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '../Data/types';
import { CoordinatorService } from './CoordinatorService';
import type { ILinkService } from './Routing/types';
import type { ICoordinator, IGetTemplateUseCase } from './types';

const menus: MenuOption[] = [{ id: 1, screen_name: 'home', resource_name: 'menus/1/content' }];

function create({ isLoginRequired = false } = {}) {
  /** What was opened, in this order. */
  const opened: string[] = [];
  const open = (name: string) => async () => `${opened.push(name)}`;
  let onDeepLink: (link: string) => unknown = () => undefined;
  const service = new CoordinatorService(
    {
      setOnNavigateToDeepLink: (handler: typeof onDeepLink) => (onDeepLink = handler),
    } as unknown as ICoreCoordinatorService,
    {
      navigateToApp: open('app'),
      hideNativeSplashscreen: open('no splash'),
      navigateToAuth: () => Promise.reject(new Error('Sign-in is not available yet')),
    } as unknown as ICoordinator,
    {
      getMenuOptions: async () => new Observable(menus),
      getMenuOptionsSync: () => new Observable(menus),
    } as unknown as IMenuRepository,
    { preload: () => Promise.reject(new Error('No connection')) } as unknown as IGetTemplateUseCase,
    {} as IAppConfigurationRepository,
    { execute: () => new Observable(isLoginRequired) } as IGetIsRequireDismissUseCase,
    {} as IMembershipCoordinatorService,
    { openDeepLink: async (link: string) => `${opened.push(link)}` } as unknown as ILinkService,
    { execute: open('notifications') },
  );
  return { service, opened, onDeepLink };
}

test('the application opens also when its first page could not be loaded ahead', async () => {
  const { service, opened } = create();
  await expect(service.init()).resolves.toMatchObject({ value: menus });
  expect(opened).toEqual(['app', 'no splash']);
});

test('where customers alone are let in the start ends at the sign-in', async () => {
  const { service, opened } = create({ isLoginRequired: true });
  await expect(service.init()).rejects.toThrow('Sign-in is not available yet');
  expect(opened).toEqual([]);
});

test('links of notifications lead here', async () => {
  const { opened, onDeepLink } = create();
  await onDeepLink('screen=media&element_id=12');
  expect(opened).toEqual(['screen=media&element_id=12']);
});
