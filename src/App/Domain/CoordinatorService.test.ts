import type { IAuthCoordinatorService, IGetIsRequireDismissUseCase } from '#/Auth/types';
import type { Instruction } from '#/Core/Frame/Contracts/configuration';
import type { IInstructionsService } from '#/Core/Frame/Contracts/instructions';
import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { waitTimeout } from '#/Core/Frame/Helpers/waitTimeout';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IMembershipCoordinatorService } from '#/Membership/types';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '../Data/types';
import { CoordinatorService } from './CoordinatorService';
import type { ILinkService } from './Routing/types';
import type { IOnboardingService } from './Start/types';
import type { ICoordinator, IMenuService } from './types';

const menus: MenuOption[] = [{ id: 1, screen_name: 'home', resource_name: 'menus/1/content' }];

function create({ isLoginRequired = false, welcome = async () => {} } = {}) {
  /** What was opened, in this order. */
  const opened: string[] = [];
  const open = (name: string) => async () => `${opened.push(name)}`;
  let whenSignIsShowed: () => unknown = () => undefined;
  let onDeepLink: (link: string) => unknown = () => undefined;
  const service = new CoordinatorService(
    {
      setOnNavigateToDeepLink: (handler: typeof onDeepLink) => (onDeepLink = handler),
    } as unknown as ICoreCoordinatorService,
    { hideNativeSplashscreen: open('no native splash') } as unknown as ICoordinator,
    { getMenuOptionsSync: () => new Observable(menus) } as unknown as IMenuRepository,
    { navigateToApp: open('app') } as unknown as IMenuService,
    {} as IOnboardingService,
    {} as IAppConfigurationRepository,
    { execute: () => new Observable(isLoginRequired) } as IGetIsRequireDismissUseCase,
    {} as IMembershipCoordinatorService,
    { openDeepLink: async (link: string) => `${opened.push(link)}` } as unknown as ILinkService,
    { execute: open('notifications') },
    {
      navigateToSplash: open('splash'),
      executeWhenSignIsShowed: async (run: () => unknown) => (whenSignIsShowed = run),
    } as unknown as IAuthCoordinatorService,
    {
      executeApplicationInstructions: async ([{ action, data }]: [Instruction]) => {
        opened.push(`${action} ${JSON.stringify(data)}`);
        await welcome();
      },
    } as unknown as IInstructionsService,
  );
  return { service, opened, onDeepLink, showSign: () => whenSignIsShowed() };
}

test('customers see to the first steps, then the application opens', async () => {
  const { service, opened } = create();
  await expect(service.init()).resolves.toMatchObject({ value: menus });
  expect(opened).toEqual(['splash', 'welcome {"optional":true}', 'app', 'no native splash']);
});

test('a sign screen is seen at once, and what comes after it when the customer has left it', async () => {
  let leave = () => {};
  const { service, opened, showSign } = create({ welcome: () => new Promise<void>((resolve) => (leave = resolve)) });
  const start = service.init();
  await waitTimeout(0);
  await showSign();
  expect(opened.slice(2)).toEqual(['no native splash']);
  leave();
  await start;
  expect(opened.slice(3)).toEqual(['app', 'no native splash']);
});

test('where customers alone are let in nobody gets past a sign-in that fails', async () => {
  const welcome = () => Promise.reject(new Error('No sign-in'));
  const { service, opened } = create({ isLoginRequired: true, welcome });
  await expect(service.init()).rejects.toThrow('No sign-in');
  expect(opened).toEqual(['splash', 'welcome {"optional":false}']);
});

test('links of notifications lead here', async () => {
  const { opened, onDeepLink } = create();
  await onDeepLink('screen=media&element_id=12');
  expect(opened).toEqual(['screen=media&element_id=12']);
});
