import type { Id, MenuOption, TemplateSection } from '#/App/Data/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

/** Each screen has an instance of its own: what it has found goes with it. */
export interface ISearchMenuContentUseCase {
  execute(id: Id, phrase: string): Promise<Observable<TemplateSection[]>>;
}

export const ISearchMenuContentUseCaseType: Token<ISearchMenuContentUseCase> = {
  description: 'ISearchMenuContentUseCase',
};

/** The menus as a whole, for the start and for what makes them out of date. */
export interface IMenuService {
  /** Loads the menus and their first page. Never fails: what is missing is told where it is shown. */
  preloadApp(): Promise<void>;
  /** Opens the menus on their first page, and nothing else is open. */
  navigateToApp(): Promise<string>;
  /** The entries whose pages are loaded. */
  getLoadedOptions(): MenuOption[];
  /** Asks again for the menus, and in one batch for the contents that were loaded before, or for the given ones. */
  reloadMenuOptions(reload?: boolean, loaded?: readonly MenuOption[]): Promise<Observable<MenuOption[]>>;
}

export const IMenuServiceType: Token<IMenuService> = { description: 'IMenuService' };

export interface IReloadFavouritesMenuUseCase {
  /** Resolves with whether there was something to reload and it came. */
  execute(): Promise<boolean>;
}

export const IReloadFavouritesMenuUseCaseType: Token<IReloadFavouritesMenuUseCase> = {
  description: 'IReloadFavouritesMenuUseCase',
};
