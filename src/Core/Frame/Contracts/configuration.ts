import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

import type { Typeface } from './application';

/** A picture: an address, or what `require` gives for a packaged one. */
export type ImageReference = string | number | { uri: string; width?: number; height?: number };

export type StyleRecord = Record<string, any>;

/** Overrides for one component: style properties by style entry, and the scheme that a screen asks for. */
export interface ComponentLayout {
  theme?: { scheme?: 'default' | 'light' | 'dark'; color?: string };
  [entry: string]: StyleRecord | string | undefined;
}

export interface ThemeFonts {
  /** A family name; the styles whose files are registered are found by it. */
  primary?: string;
  [style: string]: string | undefined;
}

export interface ModuleTheme {
  fonts?: ThemeFonts;
  /** `rgb(...)` texts once converted; gradients are lists. */
  colors?: Record<string, any>;
  layouts?: Record<string, ComponentLayout>;
  typefaces?: Typeface[];
  color_scheme?: 'default' | 'light' | 'dark';
  transparent_header?: boolean;
}

export interface ModuleAssets {
  images?: Record<string, ImageReference>;
  videos?: Record<string, any>;
}

export interface ModuleSection {
  settings?: Record<string, any>;
  theme?: ModuleTheme;
  assets?: ModuleAssets;
  /** Texts and options by component name. */
  components?: Record<string, Record<string, any>>;
  texts?: Record<string, string>;
}

export interface Language {
  code: string;
  title: string;
  icon_url?: string;
  selected?: boolean;
}

/** A step that the server orders at the start: an action of a module and what it needs. */
export interface Instruction {
  action: string;
  data?: Record<string, unknown>;
}

/** Settings, texts, pictures and looks of all modules by lower-case module name, and the business's own values. */
export interface ConfigurationTree {
  application?: ModuleSection;
  customer?: { settings?: { country_code?: string }; texts?: { general?: Record<string, string> } };
  brand_name?: string;
  website_url?: string;
  phone?: string;
  privacy_policy_url?: string;
  terms_and_conditions_url?: string;
  cancel_policy_url?: string;
  [entry: string]: any;
}

export interface ShareOption {
  /** "unknown" for the system's sheet, "copy", or the name of a share target. */
  key: string;
  params?: Record<string, unknown>;
}

export interface PushNotificationTexts {
  the_notification_has_been_expired: string;
  deep_link_is_missing_in_push_notification: string;
  [key: string]: string;
}

/** Holds the one configuration tree, made of the build's defaults, the cached copy and the server's answer. */
export interface IConfigurationRepository {
  readonly configuration: Observable<ConfigurationTree>;
  readonly isLoadedConfiguration: Observable<boolean>;
  loadConfiguration(): Promise<Observable<ConfigurationTree>>;
  setDefaultConfiguration(): Observable<ConfigurationTree>;
  getDefaultConfiguration(): Observable<ConfigurationTree>;
  getCachedConfiguration(): ConfigurationTree | undefined;
  setConfiguration(tree: ConfigurationTree): Observable<ConfigurationTree>;
  update(patch: Partial<ConfigurationTree>): Observable<ConfigurationTree>;
  getConfiguration(): Promise<Observable<ConfigurationTree>>;
  setServerURL(url: string): Promise<Observable<ConfigurationTree>>;
  convert(tree: ConfigurationTree, checkFonts?: boolean): ConfigurationTree;
  loadConfigurationFonts(tree: ConfigurationTree): ConfigurationTree;
  getFonts(): Promise<Typeface[]>;
  getImages(): ImageReference[];
  getNotificationPermissionsAssets(): ImageReference[];
  getPushNotificationLocalization(): PushNotificationTexts;
  getInstructions(): Instruction[];
  getNamespace(): string | undefined;
  getSettings(): Record<string, any>;
  getSetting<T = any>(key: string): T | undefined;
  setBehavior(behavior: string): Promise<string>;
  getBehaviorFromStorage(): Promise<string | null>;
  getCountryCode(): Observable<string | undefined>;
  getShareOptions(): Observable<ShareOption[]>;
}

export const IConfigurationRepositoryType: Token<IConfigurationRepository> = {
  description: 'IConfigurationRepository',
};

export interface IGetConfigurationUseCase {
  readonly configuration: Observable<ConfigurationTree>;
  execute(): Promise<Observable<ConfigurationTree>>;
}

export const IGetConfigurationUseCaseType: Token<IGetConfigurationUseCase> = {
  description: 'IGetConfigurationUseCase',
};
