import { ServerError } from '#/Core/Data/Server/failures';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { ICacheDataSourceType, type ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { orCopy } from '#/Core/Frame/Helpers/orCopy';
import { serverPath } from '#/Core/Frame/Helpers/serverPath';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { MediaCollection, MediaId, MediaItem, PlayedMedia } from '../types';
import type { DownloadState } from './Downloads/types';
import { HeldMedia } from './HeldMedia';
import { MediaConfiguration } from './MediaConfiguration';
import { OfflineCopies } from './OfflineCopies';
import { settleMimeType } from './settleMimeType';
import type { IMediaRepository } from './types';

@injectable({
  type: 'singleton',
  dependencies: [IAPIHTTPDataSourceType, ICacheDataSourceType, IConfigurationRepositoryType, IAuthRepositoryType],
})
export class MediaRepository extends MediaConfiguration implements IMediaRepository {
  private readonly held = new HeldMedia();
  private readonly copies: OfflineCopies;
  /** What `mediaItems` was asked for. */
  private mediaItemsKey = '';
  /** How many the server has taken. */
  private savedHearts = 0;

  constructor(
    private readonly api: IAPIHTTPDataSource,
    cache: ICacheDataSource,
    configuration: IConfigurationRepository,
    session: IAuthRepository,
  ) {
    super(configuration);
    this.copies = new OfflineCopies(cache, session);
    session.onSessionChange(this, () => this.forget());
  }

  async getMedia(id: MediaId, force = false): Promise<MediaItem> {
    const played = this.held.media.value;
    if (!force && played && isSameId(played.id, id)) return played;
    return (!force && this.held.findInCollections(id)) || this.loadMedia(id);
  }

  async getMediaDetails(id: MediaId, force = false): Promise<Observable<MediaItem | null>> {
    const { mediaDetails } = this.held;
    if (!force && isSameId(mediaDetails.value?.id, id)) return mediaDetails;
    return mediaDetails.next((!force && this.held.findInCollections(id)) || (await this.loadMedia(id)));
  }

  getMediaDetailsSync(id: MediaId): MediaItem | null {
    const { value } = this.held.mediaDetails;
    return value?.id === id ? value : null;
  }

  setMediaDetails(media: MediaItem): void {
    this.held.mediaDetails.next(media);
  }

  async getMediaItems(ids: readonly MediaId[], force = false): Promise<Observable<MediaItem[]>> {
    const key = String(ids);
    if (!force && key === this.mediaItemsKey) return this.held.mediaItems;
    const copies = ids.flatMap((id) => this.copies.get(id) ?? []);
    const isAsked = ids.length > 0 && (await isOnline());
    const items = isAsked
      ? await this.loadMediaItems(ids).catch(orCopy(copies.length > 0 ? copies : undefined))
      : copies;
    this.mediaItemsKey = key;
    return this.held.mediaItems.next(items);
  }

  async getCollection(id: MediaId, force = false): Promise<Observable<MediaCollection>> {
    const collection = this.held.collection as Observable<MediaCollection>;
    if (!force && isSameId(this.held.collection.value?.id, id)) return collection;
    const played = this.held.media.value?.collection;
    if (!force && played && isSameId(played.id, id)) return collection.next(played);
    const loaded = await this.ask<MediaCollection>('collections', id);
    if (!loaded) throw new Error('Collection is not found!');
    this.held.holdCollection(loaded);
    return collection;
  }

  getCollectionSync(id: MediaId): MediaCollection | null {
    const { value } = this.held.collection;
    return value?.id === id ? value : null;
  }

  async getMediaWithMimeType(media: MediaItem): Promise<MediaItem> {
    return settleMimeType(media).catch(async (error: unknown) => {
      // Its address may have run out since the record was loaded.
      const { url, download_url } = await this.loadMedia(media.id).catch(() => media);
      if (url === media.url) throw error;
      return settleMimeType({ ...media, url, download_url });
    });
  }

  async setMedia(media: PlayedMedia): Promise<Observable<PlayedMedia | null>> {
    const settled = media.isCached ? media : { ...(await settleMimeType(media)), isCached: true };
    this.save(this.held.play(settled));
    return this.held.media;
  }

  getPlayedMedia(): Observable<PlayedMedia | null> {
    return this.held.media;
  }

  updatePlayedMedia(change: Partial<PlayedMedia>): Observable<PlayedMedia | null> {
    const { media } = this.held;
    return media.value ? media.update(change) : media;
  }

  clearPlayedMedia(): Observable<PlayedMedia | null> {
    return this.held.media.next(null);
  }

  updateMediaDownloadState(
    id: MediaId,
    downloadState: DownloadState,
    downloadedUrl?: string,
    progress?: number,
  ): Observable<PlayedMedia | null> {
    this.updateMedia(id, { downloadState, downloadedUrl, progress });
    return this.held.media;
  }

  updateMedia(id: MediaId, change: Partial<PlayedMedia>): void {
    this.save(this.held.update(id, change));
  }

  addFavouriteMedia(id: MediaId): Promise<boolean> {
    return this.saveFavourite(id, true);
  }

  removeFavouriteMedia(id: MediaId): Promise<boolean> {
    return this.saveFavourite(id, false);
  }

  private async saveFavourite(id: MediaId, favourite: boolean): Promise<boolean> {
    await this.api.post({ path: serverPath`media/${id}`, data: { favourite } });
    this.savedHearts++;
    this.updateMedia(id, { favourite });
    return favourite;
  }

  /** The next customer has other hearts, and may play other recordings. */
  private forget(): void {
    const played = this.held.media.value;
    this.mediaItemsKey = '';
    this.held.forget();
    if (played) this.playOn(played).catch((error: unknown) => console.warn('No recording follows this one', error));
  }

  /** A guest who signs in goes on listening. */
  private async playOn({ id, collection: former }: PlayedMedia): Promise<void> {
    const collection = former && (await this.ask<MediaCollection>('collections', former.id));
    const media = collection ? undefined : await this.ask<MediaItem>('media', id);
    if (this.held.media.value?.id !== id) return;
    if (collection) this.held.playIn(collection);
    else this.updateMedia(id, { favourite: media?.favourite });
  }

  private save(media: MediaItem | undefined): void {
    if (media) this.copies.save(media);
  }

  private async loadMedia(id: MediaId): Promise<MediaItem> {
    const copy = this.copies.get(id);
    if (copy && !(await isOnline())) return copy;
    const media = await this.ask<MediaItem>('media', id).catch(orCopy(copy));
    if (!media) throw new Error('Media is not found!');
    return media;
  }

  private async ask<T>(kind: 'media' | 'collections', id: MediaId): Promise<T | null | undefined> {
    // Nothing keeps a host from opening a screen without an id.
    if (id === '') return null;
    const { savedHearts } = this;
    const { data } = await this.api.get<T>({ path: serverPath`${kind}/${id}` });
    // The answer may be older than a heart that was saved meanwhile, and would take it back.
    return savedHearts === this.savedHearts ? data : this.ask(kind, id);
  }

  private async loadMediaItems(ids: readonly MediaId[]): Promise<MediaItem[]> {
    const { responses } = await this.api.batchGet(ids.map((id) => ({ path: serverPath`media/${id}` })));
    const [first] = responses;
    if (first && 'error' in first && responses.every((response) => 'error' in response)) throw new ServerError(first);
    return responses.flatMap((response) => ('data' in response && (response.data as MediaItem | null)) || []);
  }
}
