import type { ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import type { MediaId, MediaItem } from '../types';

const getKey = (id: MediaId): string => `media_item_${id}`;

/** What the data source fails with when no answer came: no connection, and a time-out. */
const unreachable = new Set<unknown>([100100, -1]);

/** The recordings' records on the device. With them downloads can be listed and opened without the server. */
export class OfflineCopies {
  constructor(private readonly cache: ICacheDataSource) {}

  get(id: MediaId): MediaItem | undefined {
    return this.cache.getCache<MediaItem>(getKey(id)).data.value ?? undefined;
  }

  /** The collection stays out: it holds the recording itself, and all the others. */
  save(media: MediaItem): void {
    const { collection: _, ...copy } = media;
    this.cache.updateCache(getKey(copy.id), copy);
  }
}

/**
 * For a request's `catch`: the copy when the server could not be reached. A phone also counts as connected in the
 * network of a train that leads nowhere.
 */
export const orCopy =
  <Copy>(copy: Copy | undefined) =>
  (error: Error & { code?: unknown }): Copy => {
    if (copy !== undefined && unreachable.has(error.code)) return copy;
    throw error;
  };
