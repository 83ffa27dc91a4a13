import type { ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import { shortHash } from '#/Core/Frame/Helpers/shortHash';

interface Index {
  /**
   * Whose copies these are: the host may start the application with the session of another customer. Only a short hash of
   * the session id, which must not lie in the device's files and cannot be found again from it.
   */
  session: string;
  keys: string[];
}

/** Copies in the device's cache that only the session can read in which they were made. */
export class SessionCopies {
  static readonly indexKey = 'session_copies';

  private hasWritten = false;

  constructor(private readonly cache: ICacheDataSource) {}

  keep(sid: string, key: string, value: unknown): void {
    const keys = this.getKeys(sid);
    if (!keys) this.clear();
    if (!keys?.includes(key)) this.write(sid, [...(keys ?? []), key]);
    this.cache.updateCache(key, value);
  }

  get<T>(sid: string, key: string): T | undefined {
    return this.getKeys(sid)?.includes(key) ? (this.cache.getCache<T>(key).data.value ?? undefined) : undefined;
  }

  /** What this run has kept before there was a session goes on in the first one. */
  handOver(from: string, to: string): void {
    // The index that an earlier run has left must not be asked for before the cache has read it.
    const keys = this.hasWritten ? this.getKeys(from) : undefined;
    if (keys) this.write(to, keys);
  }

  clear(): void {
    for (const key of this.index?.keys ?? []) this.cache.updateCache(key, null);
    this.cache.updateCache(SessionCopies.indexKey, null);
  }

  private get index(): Index | null | undefined {
    return this.cache.getCache<Index | null>(SessionCopies.indexKey).data.value;
  }

  private getKeys(sid: string): string[] | undefined {
    return this.index?.session === shortHash(sid) ? this.index.keys : undefined;
  }

  private write(sid: string, keys: string[]): void {
    this.hasWritten = true;
    this.cache.updateCache<Index>(SessionCopies.indexKey, { session: shortHash(sid), keys });
  }
}
