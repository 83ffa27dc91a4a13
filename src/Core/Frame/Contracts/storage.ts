import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

/** Small values that stay on the device until removed. Texts come back as they were, records as records. */
export interface IStorageDataSource {
  /** Null for a missing key. Numbers and flags come back as their text. */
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

/** One line of the cache's index file. */
export interface CacheIndexEntry {
  key: string;
  date: number;
  /** A packaged font or picture is what `require` gives for it, which is a number on phones. */
  filename: string | number;
  /** The address that a download came from. */
  data?: string;
}

export interface DownloadOptions {
  /** Content types that the server names wrongly, and what they stand for. */
  overwrite?: Array<{ key: string; value: string }>;
}

/** Observable values by key, mirrored into files that outlive the process. */
export interface ICacheDataSource {
  getCache<T>(key: string, defaultValue: T): CacheEntry<T>;
  getCache<T>(key: string): CacheEntry<T | undefined>;
  /** `lifetime` in milliseconds, 30 days when not given. */
  updateCache<T>(key: string, value: T, lifetime?: number): Observable<T>;
  updateMany(values: Record<string, unknown>, lifetime?: number): Map<string, CacheEntry>;
  removeCache(key: string): Promise<void>;
  preloadCache(): Promise<Map<string, CacheEntry>>;
  clear(): true;
  download(key: string, source: string | number | undefined, options?: DownloadOptions): Promise<CacheIndexEntry>;
  downloadMany(
    items: Array<{ key: string; url: string | number | undefined }>,
    options?: DownloadOptions,
  ): Promise<Array<CacheIndexEntry | null>>;
}

export const ICacheDataSourceType: Token<ICacheDataSource> = { description: 'ICache' };
