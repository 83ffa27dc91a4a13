import type { ReactElement } from 'react';
import type { Token } from '../../Core/Frame/Container/types';
import type { StyleRecord } from '../../Core/Frame/Contracts/configuration';
import type { IBaseCoordinator } from '../../Core/Frame/Contracts/navigation';
import type { Observable } from '../../Core/Frame/Observables/Observable';
import type { DatetimeFormatting, Id, MenuOption, TemplateItem, TemplateSection } from '../Data/types';

/** Leads through the whole application: the shell's own screens and those of all modules. */
export interface ICoordinatorService {
  /** The start with a connection. Resolves with the menus, once the first screen is open. */
  init(): Promise<Observable<MenuOption[]>>;
  /** The start without one, from what the device remembers. */
  initOffline(): Promise<Observable<MenuOption[]>>;
  /** Publishes the menus that the device remembers, and tells whether there are any. */
  hasCachedMenus(): boolean;
  getMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>>;
  getMenuOptionsSync(): Observable<MenuOption[]>;
  getSecondaryMenuOptions(): Promise<Observable<MenuOption[]>>;
  /** Asks again for the menus, and in one batch for the contents that were loaded before. */
  reloadMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>>;
  /** Opens the menus on their first page, and nothing else is open. */
  navigateToApp(): Promise<string>;
  navigateToMenuOption(id: Id, reset?: boolean): Promise<string>;
  /** What items carry: "screen=menu&element_id=12", or an address outside. */
  navigateToDeepLink(link: string): Promise<string>;
  dismiss(): string;
}

/** Other modules have a coordinator service of their own under this name. */
export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'ICoordinatorService' };

/** Turns what the shell wants to show into routes. */
export interface ICoordinator extends IBaseCoordinator {
  navigateToApp(): Promise<string>;
  navigateTo(route: string, reset?: boolean): Promise<string>;
  navigateToMenuOption(route: string, id: Id, reset?: boolean): Promise<string>;
  /** For pages that are in no menu. */
  navigateToHiddenMenuOption(id: Id, reset?: boolean): Promise<string>;
  /** To the sign-in, which is the only way on when it is `required`. */
  navigateToAuth(required: boolean): Promise<string>;
  getIsCurrentScreenModal(): boolean;
  getIsShowedMenuOption(route: string): boolean;
  canGoBack(): boolean;
  /** Once; later calls answer at once. */
  hideNativeSplashscreen(): Promise<string>;
  waitToHideSplash(): Promise<void>;
  getRootState(): object | undefined;
  resetState(state: object): Promise<unknown>;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'ICoordinator' };

/** An item, or any record with a link: "See all", a button of a section. */
export type Pressed = Pick<TemplateItem, 'deep_link'> & Record<string, unknown>;

/** What a page gives its sections. Each takes what it needs. */
export interface TemplateSectionProps<V = TemplateSection> {
  value?: V;
  onPress?: (pressed: Pressed) => void;
  /** Settles when the search has ended. */
  onSearch?: (phrase: string) => Promise<unknown> | void;
  refreshControl?: ReactElement;
  /** Places the section. */
  containerStyle?: StyleRecord;
  defaultDatetimeFormatting?: DatetimeFormatting | null;
}

/** An entry of the tab bar or the side menu. */
export interface MenuEntry extends Omit<MenuOption, 'id' | 'resource_name'> {
  /** Of the studio's page; the application's own entries have none. */
  id?: Id;
  hidden?: boolean;
  onPress(): void;
}
