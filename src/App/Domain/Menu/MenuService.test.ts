/*
 * Checks that `MenuService.navigateToApp` still hands over to the coordinator when preloading the
 * first page is rejected.
 */
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '#/App/Data/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IGetTemplateUseCase } from '../Templates/types';
import type { ICoordinator } from '../types';
import { MenuService } from './MenuService';

test('the application opens also when its first page could not be loaded ahead', async () => {
  const menus: MenuOption[] = [{ id: 1, screen_name: 'home', resource_name: 'menus/1/content' }];
  const preload = jest.fn(() => Promise.reject(new Error('No connection')));
  // The last dependency can stay empty: `navigateToApp` does not ask whether a sign-in is
  // required, as `preloadApp` does.
  const service = new MenuService(
    { navigateToApp: async () => 'app' } as ICoordinator,
    { getMenuOptions: async () => new Observable(menus) } as unknown as IMenuRepository,
    { preload } as unknown as IGetTemplateUseCase,
    {} as IAppConfigurationRepository,
  );
  await expect(service.navigateToApp()).resolves.toBe('app');
  // Shows that the page was really tried, by the id of the first menu.
  expect(preload).toHaveBeenCalledWith(1);
});
