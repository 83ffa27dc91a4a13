import type { Token } from '#/Core/Frame/Container/types';
import type { ImageReference } from '#/Core/Frame/Contracts/configuration';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { MediaCollection, MediaId, MediaItem, PlayedMedia } from '../types';
import type { DownloadState } from './Downloads/types';

export interface MediaPlayerConfiguration {
  /** In milliseconds: how long the controls stay when nothing is pressed. */
  visibility_duration: number;
  /** Plays with the second engine. */
  legacy_player: boolean;
}

/** Texts of a dialog with two buttons. */
export interface ConfirmationTexts {
  title: string;
  description: string;
  ok: string;
  cancel: string;
}

export interface DownloadErrorTexts {
  close: string;
  delete: string;
  try_again: string;
  /** The recording's title comes between the two halves. */
  not_enough_storage: { title: string; description_start: string; description_end: string };
  /** The recording's title follows. */
  unknown_error: { description: string };
  /** The recording's id follows. */
  unknown_media: { description: string };
}

/** The one home of recordings and collections. */
export interface IMediaRepository {
  getMedia(id: MediaId, force?: boolean): Promise<MediaItem>;
  getMediaDetails(id: MediaId, force?: boolean): Promise<Observable<MediaItem | null>>;
  /** What is held already, or null. A text never names a number here. */
  getMediaDetailsSync(id: MediaId): MediaItem | null;
  /** For the page of a recording that has just been loaded. */
  setMediaDetails(media: MediaItem): void;
  /** Without those that the server does not have any more. */
  getMediaItems(ids: readonly MediaId[], force?: boolean): Promise<Observable<MediaItem[]>>;
  getCollection(id: MediaId, force?: boolean): Promise<Observable<MediaCollection>>;
  getCollectionSync(id: MediaId): MediaCollection | null;
  getMediaWithMimeType(media: MediaItem): Promise<MediaItem>;

  /** Makes the recording the one that is played. */
  setMedia(media: PlayedMedia): Promise<Observable<PlayedMedia | null>>;
  getPlayedMedia(): Observable<PlayedMedia | null>;
  /** Does nothing while none is played. */
  updatePlayedMedia(change: Partial<PlayedMedia>): Observable<PlayedMedia | null>;
  clearPlayedMedia(): Observable<PlayedMedia | null>;
  /** What is left out is cleared. */
  updateMediaDownloadState(
    id: MediaId,
    downloadState: DownloadState,
    downloadedUrl?: string,
    progress?: number,
  ): Observable<PlayedMedia | null>;
  /** Changes every copy that is held, and the one on the device. */
  updateMedia(id: MediaId, change: Partial<PlayedMedia>): void;

  /** Completes with the new state: true. */
  addFavouriteMedia(id: MediaId): Promise<boolean>;
  removeFavouriteMedia(id: MediaId): Promise<boolean>;

  getMediaPlayerConfiguration(): MediaPlayerConfiguration;
  /** In milliseconds. */
  getPreloadTimeout(): number;
  /** Where customers find recordings to download, if the business names a collection. */
  getCollectionForDownloads(): MediaId | undefined;
  getMediaAssets(): ImageReference[];
  getCollectionAssets(): ImageReference[];
  getLocalization(componentName: string): LocalizationTexts;
  getDownloadsLocalization(): LocalizationTexts;
  getDownloadErrorLocalization(): DownloadErrorTexts;
  getDownloadItemLocalization(): ConfirmationTexts;
  getRemoveDownloadedItemLocalization(): ConfirmationTexts;
  getCancelDownloadItemLocalization(): ConfirmationTexts;
}

export const IMediaRepositoryType: Token<IMediaRepository> = { description: 'IMediaRepository' };

/** The events that the server and the analytics hear of a recording. */
export type MediaEventName =
  | 'media_completed'
  | 'media_progress'
  | 'media_skipped'
  | 'media_stopped'
  | 'media_seek'
  | 'media_dismissed'
  | 'media_maximized'
  | 'media_minimized'
  | 'media_start'
  | 'media_pause'
  | 'media_like'
  | 'media_dislike'
  | 'media_share'
  | 'media_downloaded'
  | 'media_delete_download';

export interface IMediaLibraryEventsRepository {
  sendMediaEvent(name: MediaEventName, params: { media: MediaItem }): Promise<unknown>;
  sendMediaScreenEvent(media: MediaItem): Promise<unknown>;
  sendMediaException(error: Error & { code?: unknown }, id?: MediaId): unknown;
}

export const IMediaLibraryEventsRepositoryType: Token<IMediaLibraryEventsRepository> = {
  description: 'IMediaLibraryEventsRepository',
};
