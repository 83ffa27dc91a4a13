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

/** The drawings of an icon font, in the form of the generator Fontello. */
export interface GlyphTable {
  /** `css` is the name by which views ask for the glyph, `code` its character in the font. */
  glyphs: Array<{ css: string; code: number; [field: string]: unknown }>;
  [field: string]: unknown;
}

/** A glyph table with the font that draws it. */
export interface IconsConfig {
  config: GlyphTable;
  /** The name under which the font is loaded. */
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
  /** The configuration and the language are settled; pictures and fonts are still on their way. */
  onConfigured?: () => void;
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

export interface ShareLinkRequest {
  /** The last part of the link's path: "media", "referral". */
  screen: string;
  query?: Record<string, string | number | undefined>;
  /** What a preview of the link shows; `image` is an address. */
  params?: { title?: string; description?: string; image?: string };
}

export interface ShareLinkResult {
  shortLink: string;
  previewLink: string;
}

export interface ResolvedShareLink {
  /** Where the link led in the end. */
  url: string;
  /** May be empty. */
  screen: string;
  params: Record<string, string>;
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
  /** A link to one piece of content. Fails only before the business's website is known. */
  createShareLink(request: ShareLinkRequest): Promise<ShareLinkResult>;
  /** Follows a link from outside to the screen that it names. Fails when the address cannot be reached. */
  resolveShareLink(url: string): Promise<ResolvedShareLink>;
  debugShareLinkError(params: object, error: unknown): void;
}

export const IApplicationRepositoryType: Token<IApplicationRepository> = { description: 'IApplicationRepository' };
