import { IMenuRepositoryType, type IMenuRepository } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { IReloadFavouritesMenuUseCase } from './types';

/** Runs when the customer has marked something: the page of favourites may have been loaded before. */
@injectable({ dependencies: [IMenuRepositoryType] })
export class ReloadFavouritesMenuUseCase implements IReloadFavouritesMenuUseCase {
  constructor(private readonly menu: IMenuRepository) {}

  async execute(): Promise<boolean> {
    if (!(await this.menu.getHasFavouritesMenuOption())) return false;
    return this.menu.getFavouritesContent().then(
      () => true,
      () => false,
    );
  }
}
