import type { Token } from '#/Core/Frame/Container/types';
import type { ConfigurationTree, ImageReference, StyleRecord } from '#/Core/Frame/Contracts/configuration';
import type { DatetimeFormatting, Placeholders } from '#/Core/Frame/Helpers/serverTexts';
import type { EventBus } from '#/Core/Frame/Observables/EventBus';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { PlayedMedia } from '#/MediaLibrary/types';

export type { DatetimeFormatting, Placeholders };

export type Id = number | string;

/** A page of the business: a tab, an entry of the "More" list, or one that only links lead to. */
export interface MenuOption {
  id: Id;
  title?: string;
  /** "dynamic" shows its content as sections; others open a screen of their own. */
  type?: string;
  position?: 'primary' | 'secondary' | 'hidden' | (string & {});
  /** The name of its route. */
  screen_name: string;
  /** The path on the server that answers with its content. */
  resource_name: string;
  icon_url?: string;
  /** A glyph of the icon font. */
  icon?: string;
}

export interface TemplateTextLine {
  text?: string;
  placeholders?: Placeholders;
  /** The entry of the item's style: "title", "description", "caption", "note". */
  style_class?: string;
  number_of_lines?: number;
}

export interface TemplateItem {
  id?: Id;
  title?: string;
  image_url?: string;
  /** The same picture in several proportions. */
  image_urls?: Record<string, string>;
  deep_link?: string;
  placeholders?: Placeholders;
  datetime_formatting?: DatetimeFormatting;
  content?: {
    before?: TemplateTextLine[];
    inner?: TemplateTextLine[];
    after?: TemplateTextLine[];
    /** Of a tab. */
    items?: TemplateSection[];
  };
}

export interface TemplateContent {
  title?: string;
  items?: TemplateItem[];
  type?: string;
  rows?: number;
  overflow?: string;
  see_all_deep_link?: string;
  see_all_title?: string;
  style?: Record<string, StyleRecord>;
  item_style?: Record<string, StyleRecord>;
  datetime_formatting?: DatetimeFormatting;
  text?: string;
  placeholder?: string;
  page_url?: string;
  image_url?: string;
  subtitle?: string;
  button?: { title?: string; deep_link?: string };
  /** In seconds. */
  next_session_start?: number;
  [field: string]: unknown;
}

/** A piece of a page; `template` tells how it is drawn. */
export interface TemplateSection {
  /** Some businesses name their sections. */
  id?: Id;
  template: string;
  content?: TemplateContent;
}

/** The business's pages and what they show, in memory and on the device. */
export interface IMenuRepository {
  readonly menuOptions: Observable<MenuOption[]>;
  readonly secondaryMenuOptions: Observable<MenuOption[]>;
  /** By `resource_name`. */
  readonly contents: EventBus<TemplateSection[]>;
  /** Whether the server has told the menus since the start. There may be none. */
  readonly hasLoadedMenus: boolean;
  /** Asks the server when there are none yet. Never fails: the old list stays. */
  getMenuOptions(reload?: boolean): Promise<Observable<MenuOption[]>>;
  getMenuOptionsSync(): Observable<MenuOption[]>;
  /** Publishes what the device remembers. */
  getCachedMenuOptions(): Observable<MenuOption[]>;
  getSecondaryMenuOptions(): Promise<Observable<MenuOption[]>>;
  getMenuOption(id: Id, reload?: boolean): Promise<MenuOption>;
  getMenuOptionByScreen(route: string, reload?: boolean): Promise<MenuOption>;
  /** By the very same `id` when there is one, else by route. */
  getMenuOptionSync(route: string, id?: Id): MenuOption | undefined;
  /** Asks again for the pages that links have opened, all at once: the server's list of menus leaves them out. */
  reloadLinkedOptions(): Promise<void>;
  upsertMenuOption(option: MenuOption): Observable<MenuOption[]>;
  getContent(option: MenuOption, reload?: boolean): Promise<Observable<TemplateSection[]>>;
  getContentSync(option: MenuOption): TemplateSection[];
  /** Asks for all of them at once. */
  getMultipleContents(options: MenuOption[]): Promise<MenuOption[]>;
  /** Those whose content is in memory. */
  checkLoadedOptions(options: MenuOption[]): MenuOption[];
  /** The page shows what was found, until the phrase is empty or the search ended. */
  search(id: Id, phrase: string): Promise<Observable<TemplateSection[]>>;
  endSearch(id: Id): void;
  getFavouritesContent(): Promise<Observable<TemplateSection[]>>;
  getHasFavouritesMenuOption(): Promise<boolean>;
  hasLogin(): boolean;
  hasLogout(): boolean;
  /** Three pages that the application has in any case. */
  getLoginMenuOption(): MenuOption;
  getLogoutMenuOption(): MenuOption;
  getBuildInformationOption(): MenuOption;
  /** Gives items without an id one, in place. */
  transformTemplates(sections: TemplateSection[]): TemplateSection[];
  getLocalization(componentName: string): Record<string, string>;
}

export const IMenuRepositoryType: Token<IMenuRepository> = { description: 'IMenuRepository' };

/** What customers are asked before a link changes who is signed in. `[$email]` stands for the address. */
export interface LinkTexts {
  sign_in_title: string;
  sign_in_description: string;
  sign_out_title: string;
  sign_out_description: string;
  invitation_title: string;
  invitation_description: string;
  deny: string;
  accept: string;
  /** Told afterwards. */
  signed_in: string;
}

export interface IntroVideo {
  url?: string;
  duration?: number;
}

export interface ImagePreloadParams {
  /** In seconds: how long to wait for pictures. */
  timeout: number;
  /** Sections and items of each whose pictures are waited for. */
  sections: number;
  itemsPerSection: number;
  /** Further items of each section, whose pictures are loaded in the background. */
  itemsOnBackground: number;
}

export interface AppAssets {
  images?: Record<string, ImageReference>;
  /** "get_started" is the intro. */
  videos?: Record<string, IntroVideo>;
}

/** Who made the application. */
export interface AutomatedInfo {
  copyright: string;
  link: string;
  logo: ImageReference;
  text: string;
  brand: string;
}

/** The shell's own settings, and what it counts on this device. */
export interface IAppConfigurationRepository {
  readonly configuration: Observable<ConfigurationTree>;
  readonly assets: Observable<AppAssets>;
  /** How many starts show the intro, and the membership offer. */
  readonly maxIntroOpenTimes: number;
  readonly maxMembershipOpenTimes: number;
  getConfiguration(): Promise<Observable<ConfigurationTree>>;
  getIsLoginRequired(): Observable<boolean>;
  getImagePreloadParams(): ImagePreloadParams;
  preloadDefaultImages(): Promise<unknown[]>;
  getLinkLocalization(): LinkTexts;
  getOfflineAlertLocalization(): { title: string; description: string };
  getAutomatedInfo(): AutomatedInfo;
  /** The addresses of the legal pages. Fail without one, and offline. */
  getPrivacyPolicy(): Promise<string>;
  getLicenseAgreement(): Promise<string>;
  getOnboardingServiceId(): Id | undefined;
  getDefaultDatetimeFormatting(): Observable<DatetimeFormatting | null>;
  getLanguageTitle(): string;
  getSuccessText(): string;
  getFavicon(): string | undefined;
  hasMembershipConfiguration(): boolean;
  hasIntro(): boolean;
  getIntroVideoURL(): IntroVideo | undefined;
  downloadIntroVideo(): Promise<IntroVideo>;
  getIsPlayedIntro(): Promise<boolean>;
  /** These two count one more and resolve with the new count. */
  setIsPlayedIntro(): Promise<number>;
  setIsShowedMembership(): Promise<number>;
  getIsShowedMembership(): Promise<boolean>;
  getIsCheckedPermissions(): Promise<boolean>;
  setIsCheckedPermissions(): Promise<boolean>;
  clearIsCheckedPermissions(): Promise<boolean>;
  /** Resolves with whether this is the first start on this device. */
  increaseAppOpenCount(): Promise<boolean>;
  getIsFirstTimeLoad(): Promise<boolean>;
  getPlayedMedia(): Promise<PlayedMedia | null>;
  setPlayedMedia(media: PlayedMedia): Promise<void>;
  clearPlayedMedia(): Promise<void>;
}

export const IAppConfigurationRepositoryType: Token<IAppConfigurationRepository> = {
  description: 'IAppConfigurationRepository',
};

/** What analytics tells of a class. */
export interface ClassEventRecord {
  id: Id;
  title?: string;
  author?: string;
  status?: string;
  /** Unix seconds. */
  starts_at?: number | string;
  /** In seconds. */
  duration?: number;
}

/** What customers do in the shell, for analytics. */
export interface IAppEventsRepository {
  sendEnrollEvent(event: ClassEventRecord): Promise<void>;
  sendUnenrollEvent(event: ClassEventRecord): Promise<void>;
  sendJoinEvent(event: ClassEventRecord): Promise<void>;
  /** The screen event tells enough: this one sends nothing. */
  sendOpenMenuEvent(option: MenuOption): Promise<void>;
}

export const IAppEventsRepositoryType: Token<IAppEventsRepository> = { description: 'IAppEventsRepository' };
