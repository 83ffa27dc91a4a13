/*
 * Checks that `ReloadFavouritesMenuUseCase` answers true only when the menu has favourites and
 * their content loads, and turns a rejected load into false.
 */
import type { IMenuRepository } from '#/App/Data/types';
import { ReloadFavouritesMenuUseCase } from './ReloadFavouritesMenuUseCase';

test.each([
  [true, async () => [], true],
  [true, () => Promise.reject(new Error('Connection error')), false],
  [false, () => Promise.reject(new Error('Favourites is not found!')), false],
])('with favourites in the menu (%j) it tells whether they came, and never fails', async (has, load, came) => {
  const menu = { getHasFavouritesMenuOption: async () => has, getFavouritesContent: load };
  expect(await new ReloadFavouritesMenuUseCase(menu as unknown as IMenuRepository).execute()).toBe(came);
});
