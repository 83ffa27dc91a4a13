import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

/** Small values that stay on the device until removed. Texts come back as they were, records as records. */
export interface IStorageDataSource {
  /**
   * Null for a missing key. Numbers and flags come back as their text. What begins with "{" or "[" is read as JSON and
   * fails when it is none: keep a text that the customer has typed inside a record.
   */
  get<T = string>(key: string): Promise<T | null>;
  /** Nothing as value removes the key. */
  set<T>(key: string, value: T): Promise<T | null>;
  remove(key: string): Promise<null>;
  getIsSupported(): boolean;
}

export const IStorageDataSourceType: Token<IStorageDataSource> = { description: 'IStorageDataSource' };

export interface CacheEntry<T = unknown> {
  data: Observable<T>;
  /** Milliseconds since 1970; 0 when none was set. Nothing removes an entry that has expired. */
  expire: number;
}

/** Where a download or the copy of a value lies: the answer of `download`, and one line of the cache's index file. */
export interface CacheIndexEntry {
  key: string;
  /** Milliseconds since 1970: when a value expires, when a download was last asked for. */
  date: number;
  /**
   * The whole address of a download, the mere name of a value's file. A packaged file, which no index lists, stays what
   * `require` gives for it: a number on phones.
   */
  filename: string | number;
  /** The address that a download came from. */
  data?: string;
}

/** An address or a packaged file. */
export type DownloadSource = string | number | null | undefined;

export interface DownloadOptions {
  /** Content types that the server names wrongly, and what they stand for. */
  overwrite?: Array<{ key: string; value: string }>;
}

/** As `JSON.stringify` takes it: what it answers nothing for is left out. */
export type Replacer = (key: string, value: unknown) => unknown;

/** Observable values by key, mirrored into files that outlive the process. */
export interface ICacheDataSource {
  getCache<T>(key: string, defaultValue: T): CacheEntry<T>;
  getCache<T>(key: string): CacheEntry<T | undefined>;
  /**
   * `lifetime` in milliseconds, 30 days when not given. Nothing as value removes the key, once its observers have heard
   * it; they go on to hear what the key gets later. The `replacer` changes the copy on the device alone, for values with parts that only this process understands.
   */
  updateCache<T>(key: string, value: T, lifetime?: number, replacer?: Replacer): Observable<T>;
  updateMany(values: Record<string, unknown>, lifetime?: number): Map<string, CacheEntry>;
  /** Observers of the key are not told, and hear nothing of it any more. */
  removeCache(key: string): Promise<void>;
  /** Loads what the files hold. A key that was written or read before keeps its value. */
  preloadCache(): Promise<Map<string, CacheEntry>>;
  /** Forgets the values and leaves the files. */
  clear(): true;
  /** The file's local address is the answer's `filename`. Only "https:" sources are loaded, others come back as given. */
  download(key: string, source: DownloadSource, options?: DownloadOptions): Promise<CacheIndexEntry>;
  /** In the order of the items; null for one that failed. */
  downloadMany(
    items: Array<{ key: string; url: DownloadSource }>,
    options?: DownloadOptions,
  ): Promise<Array<CacheIndexEntry | null>>;
}

export const ICacheDataSourceType: Token<ICacheDataSource> = { description: 'ICache' };
