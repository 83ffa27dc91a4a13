import type { AutomatedInfo, MenuOption } from '#/App/Data/types';
import type { ApplicationVersion, LanguageOption } from '#/App/Domain/Options/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { OpeningHost } from '../types';

export interface RoutesListViewData {
  /** The studio's pages that stand in no menu. */
  items: MenuOption[];
  login_option?: MenuOption;
  /** Null where there is nothing to choose. */
  language_option: LanguageOption | null;
}

export interface RoutesListHost extends OpeningHost {
  /** What a row stands for is done. */
  onPress?: () => void;
}

export interface IRoutesListViewModel {
  readonly viewData: RoutesListViewData;
  /** Loads the pages where that has failed before. */
  readonly onInit: (host: RoutesListHost) => Promise<void>;
  /** While one row opens something no other can. */
  readonly navigateToMenuOption: (option: MenuOption, host: RoutesListHost) => Promise<void>;
  readonly navigateToLanguageOption: (host: RoutesListHost) => Promise<void>;
}

export const IRoutesListViewModelType: Token<IRoutesListViewModel> = { description: 'IRoutesListViewModel' };

/** The customer, as they are shown to themselves. Both fields are empty for guests. */
export interface Portrait {
  name: string;
  /** The address of their picture. */
  image: string;
}

export interface MoreViewData extends Portrait, LoadingViewData, ApplicationVersion {
  automated_info: AutomatedInfo;
  hasUser: boolean;
  /** Shown for a customer whom the business knows without a name. */
  email: string;
}

export interface IMoreScreenViewModel {
  readonly viewData: MoreViewData;
  readonly host: OpeningHost;
  readonly onPressLink: () => void;
  /** Pressed twice the logo tells which application this is: for those who help customers. */
  readonly onPressLogo: () => void;
  readonly navigateToBuildInformation: () => void;
  readonly onErrorDismiss: () => void;
}

export const IMoreScreenViewModelType: Token<IMoreScreenViewModel> = { description: 'IMoreScreenViewModel' };

export interface SettingsFabViewData extends Portrait {
  isOpen: boolean;
}

export interface ISettingsFabViewModel {
  readonly viewData: SettingsFabViewData;
  readonly open: () => void;
  /** Closes the card, shortly after what was pressed in it has taken effect. */
  readonly close: () => Promise<void>;
  readonly hide: () => void;
}

export const ISettingsFabViewModelType: Token<ISettingsFabViewModel> = { description: 'ISettingsFabViewModel' };
