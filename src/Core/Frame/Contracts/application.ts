import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

import type { ExceptionLog, ExceptionsHandler, NewVersion } from './server';
import type { CacheEntry } from './storage';

/**
 * A font family with one file for each style ("light", "regular", "bold_italic" ...): an address, or what
 * `require` gives for a packaged file.
 */
export interface Typeface {
  name: string;
  /** A web stylesheet; never downloaded. */
  stylesheet?: string;
  [style: string]: string | number | undefined;
}

/** A glyph table with the font that draws it. */
export interface IconsConfig {
  config: { glyphs: unknown[]; [field: string]: unknown };
  name: string;
  fileName: string;
  file: string | number;
}

/** What the core start-up is asked for. */
export interface InitParams {
  /** Starts anew although the application has started. */
  force?: boolean;
  analytics?: boolean;
  fonts?: Typeface[];
  icons?: IconsConfig;
}

export interface ShareLinkConfiguration {
  apiKey?: string;
  shareWebsite?: string;
  website?: string;
  packageName?: string;
  googleStoreLink?: string;
  minAppVersion?: string;
  bundleID?: string;
  appStoreLink?: string;
  appStoreID?: string;
}

/** The application-wide state outside the configuration tree. */
export interface IApplicationRepository {
  /** What the latest start was asked for. */
  readonly applicationParams: Observable<InitParams>;
  getModules(): Observable<string[]>;
  /** Adds the name in lower case, once. */
  registerModule(moduleName: string): Observable<string[]>;
  getNewAppVersion(): Observable<NewVersion | null>;
  /** "montserrat_bold" for the bold style of Montserrat. */
  getFontKey(family: string, style: string): string;
  /** The styles of a family whose files are registered, each with its font key. */
  getFontFamily(family: string): Record<string, string>;
  createFont(typeface: Typeface): Record<string, string | number>;
  /** Copies that name the downloaded files. From now on the styles count as registered, loaded or not. */
  preloadFonts(typefaces: Typeface[]): Promise<Typeface[]>;
  getFonts(): readonly string[];
  hasFont(name: string): boolean;
  setInitParams(params?: InitParams): Observable<InitParams>;
  getIcons(): IconsConfig | undefined;
  setApplicationToken(token: string): Observable<string>;
  getApplicationToken(): Observable<string>;
  preloadCache(): Promise<Map<string, CacheEntry>>;
  removeCache(key: string): Promise<void>;
  getExceptions(): Promise<ExceptionLog[]>;
  addExceptions(exceptions: ExceptionLog[]): Promise<ExceptionLog[]>;
  logExceptions(exceptions: ExceptionLog[]): Promise<boolean>;
  logException(exception: ExceptionLog): Promise<unknown>;
  /** Takes these reports, as `getExceptions` gave them, off the stored list; those that came later stay. */
  clearExceptions(sent: ExceptionLog[]): Promise<void>;
  addOnLogExceptionErrorHandler(handler: ExceptionsHandler): () => void;
  setShareLinkConfiguration(configuration: ShareLinkConfiguration): ShareLinkConfiguration;
}

export const IApplicationRepositoryType: Token<IApplicationRepository> = { description: 'IApplicationRepository' };
