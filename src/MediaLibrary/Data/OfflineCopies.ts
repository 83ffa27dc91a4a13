import type { ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import type { MediaId, MediaItem } from '../types';

const getKey = (id: MediaId): string => `media_item_${id}`;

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
