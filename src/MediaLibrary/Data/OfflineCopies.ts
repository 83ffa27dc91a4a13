import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import type { ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import type { MediaId, MediaItem } from '../types';

const getKey = (id: MediaId): string => `media_item_${id}`;

/**
 * The recordings' records on the device. With them downloads can be listed and opened without the server. They stay when
 * the customer signs out, as the downloads do. The hearts are kept apart, and go.
 */
export class OfflineCopies {
  private static readonly heartsKey = 'media_favourites';

  constructor(
    private readonly cache: ICacheDataSource,
    private readonly session: IAuthRepository,
  ) {}

  get(id: MediaId): MediaItem | undefined {
    const copy = this.cache.getCache<MediaItem>(getKey(id)).data.value ?? undefined;
    return copy && this.hearts.includes(getKey(id)) ? { ...copy, favourite: true } : copy;
  }

  /** The collection stays out: it holds the recording itself, and all the others. */
  save(media: MediaItem): void {
    const { collection: _, favourite, ...copy } = media;
    const key = getKey(copy.id);
    this.cache.updateCache(key, copy);
    if (!!favourite === this.hearts.includes(key)) return;
    const others = this.hearts.filter((heart) => heart !== key);
    this.session.keepCopy(OfflineCopies.heartsKey, favourite ? [...others, key] : others);
  }

  private get hearts(): string[] {
    return this.session.getCopy<string[]>(OfflineCopies.heartsKey) ?? [];
  }
}
