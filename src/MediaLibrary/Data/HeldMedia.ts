import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { MediaCollection, MediaId, MediaItem, PlayedMedia } from '../types';

/**
 * What the player and the screens show. One recording may be held several times: as the one that is played, as the one
 * whose page is open, and in up to two collections. A change reaches all of them.
 */
export class HeldMedia {
  readonly media = new Observable<PlayedMedia | null>(null);
  readonly collection = new Observable<MediaCollection>();
  readonly mediaDetails = new Observable<MediaItem | null>(null);
  readonly mediaItems = new Observable<MediaItem[]>([]);

  /** The recording as one of the collections has it. */
  findInCollections(id: MediaId): MediaItem | undefined {
    const collections = [this.media.value?.collection, this.collection.value];
    return collections.flatMap((collection) => collection?.media ?? []).find((item) => isSameId(item.id, id));
  }

  /** All but the recording that plays. It loses its heart, and the recordings around it. */
  forget(): void {
    this.collection.next(undefined);
    this.mediaDetails.next(null);
    this.mediaItems.next([]);
    if (this.media.value) this.media.update({ favourite: undefined, collection: undefined });
  }

  /** The collection in which the recording plays. */
  playIn(collection: MediaCollection): void {
    const { favourite } = findIn(collection, this.media.value!.id) ?? {};
    this.media.update({ favourite, collection: link(collection) });
  }

  holdCollection(collection: MediaCollection): void {
    this.collection.next(link({ ...collection, media: collection.media ?? [] }));
  }

  play(media: PlayedMedia): MediaItem | undefined {
    return this.update(media.id, media, media);
  }

  /** Answers with the changed recording, or nothing when none is held. `playing` takes the place of the played one. */
  update(id: MediaId, change: Partial<PlayedMedia>, playing?: PlayedMedia): MediaItem | undefined {
    if (this.mediaDetails.value?.id === id) this.mediaDetails.update(change);

    const before = this.collection.value;
    const after = changeIn(before, id, change);
    if (after !== before) this.collection.next(after);

    const played = playing ?? this.media.value;
    const isPlayed = isSameId(played?.id, id);
    if (played) {
      // Mostly the recording plays in this very collection, which stays one record.
      const collection = played.collection === before ? after : changeIn(played.collection, id, change);
      if (isPlayed || collection !== played.collection)
        this.media.next({ ...played, ...(isPlayed && change), ...(collection && { collection }) });
    }
    return findIn(after, id) ?? (isPlayed ? this.media.value : findIn(this.media.value?.collection, id)) ?? undefined;
  }
}

const findIn = (collection: MediaCollection | undefined, id: MediaId): MediaItem | undefined =>
  collection?.media.find((item) => item.id === id);

/** A new record when the recording is in it, so that observers see the difference. */
function changeIn<Collection extends MediaCollection | undefined>(
  collection: Collection,
  id: MediaId,
  change: Partial<MediaItem>,
): Collection {
  if (!collection || !findIn(collection, id)) return collection;
  const media = collection.media.map((item) => (item.id === id ? { ...item, ...change } : item));
  return link({ ...collection, media });
}

/** The player finds the next recording through the one that it plays, so all of them lead to the newest record. */
function link<Collection extends MediaCollection>(collection: Collection): Collection {
  for (const item of collection.media) item.collection = collection;
  return collection;
}
