import type { MenuOption } from '#/App/Data/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { MenuEntry, OpeningHost } from '../types';

export interface MenuStackViewData extends LoadingViewData {
  /** The entries of the tab bar and the side menu. */
  options: MenuEntry[];
  /** The pages that have a route of their own, in the menus or not. */
  screens: MenuOption[];
}

export interface IMenuStackScreenViewModel {
  readonly viewData: MenuStackViewData;
  /** For what stands beside the pages and opens others. */
  readonly host: OpeningHost;
  /** Resolves once the page, or whatever else it opened, is done with: that may be a whole booking. */
  readonly navigateTo: (option: MenuOption) => Promise<void>;
  readonly navigateToApp: () => Promise<void>;
  readonly onMore: () => void;
  readonly onDismissError: () => void;
}

export const IMenuStackScreenViewModelType: Token<IMenuStackScreenViewModel> = {
  description: 'IMenuStackScreenViewModel',
};
