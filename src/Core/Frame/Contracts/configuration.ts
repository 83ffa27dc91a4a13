import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';
import type { SchemeName } from '../Theme/types';
import type { Typeface } from './application';

/** A picture: an address, or what `require` gives for a packaged one. */
export type ImageReference = string | number | { uri: string; width?: number; height?: number };

export type StyleRecord = Record<string, any>;

/** Overrides for one component: style properties by style entry, and the scheme that a screen asks for. */
export interface ComponentLayout {
  theme?: { scheme?: SchemeName; color?: string };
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
  color_scheme?: SchemeName;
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
  /** Written while a list is walked: marks the step that runs, and at the end the last one. */
  active?: boolean;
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
  /** True from the first answer of the server on. */
  readonly isLoadedConfiguration: Observable<boolean>;
  /** Lays the server's answer over the defaults. Offline it changes nothing and completes all the same. */
  loadConfiguration(): Promise<Observable<ConfigurationTree>>;
  /** Publishes a converted copy of the defaults, whatever was there. */
  setDefaultConfiguration(): Observable<ConfigurationTree>;
  /** The defaults as they were written. Convert copies alone: each answer is laid over them. */
  getDefaultConfiguration(): Observable<ConfigurationTree>;
  /** What the last successful load led to, in an earlier run too. */
  getCachedConfiguration(): ConfigurationTree | undefined;
  setConfiguration(tree: ConfigurationTree): Observable<ConfigurationTree>;
  /** Replaces the top-level entries that the patch names. */
  update(patch: Partial<ConfigurationTree>): Observable<ConfigurationTree>;
  getConfiguration(): Promise<Observable<ConfigurationTree>>;
  setServerURL(url: string): Promise<Observable<ConfigurationTree>>;
  /**
   * Brings fonts and colours into the form that views read, within the given tree. With `checkFonts` layouts lose the
   * fonts that are neither registered nor declared in the tree or the start-up parameters.
   */
  convert(tree: ConfigurationTree, checkFonts?: boolean): ConfigurationTree;
  /** Adds the styles that are registered by now to the fonts of the given tree, without publishing it. */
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
