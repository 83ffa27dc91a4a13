import type { Token } from '#/Core/Frame/Container/types';
import type { IBaseCoordinator } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { DownloadItem, DownloadRequest, DownloadState } from '../Data/Downloads/types';
import type { MediaPlayerConfiguration } from '../Data/types';
import {
  ICoordinatorServiceType as IPublicCoordinatorServiceType,
  IGetPlayedMediaUseCaseType as IPublicGetPlayedMediaUseCaseType,
  type ICoordinatorService as IPublicCoordinatorService,
  type IGetPlayedMediaUseCase as IPublicGetPlayedMediaUseCase,
  type MediaCollection,
  type MediaId,
  type MediaItem,
  type MediaPlayerOptions,
  type PlayedMedia,
} from '../types';

// What the media library's own screens ask. What other modules may ask stands in the module's `types.ts`.

/** The actions of the player's controls. */
export const MediaInteractionActionsDTO = {
  play: 'play',
  pause: 'pause',
  prev: 'prev',
  next: 'next',
  backward: 'backward',
  forward: 'forward',
  /** No button: the recording can be positioned. */
  changePlaybackPosition: 'changePlaybackPosition',
  download: 'download',
  favourite: 'favourite',
  zoom: 'zoom',
  share: 'share',
} as const;

/** The screen that links to recordings name: the last part of their path. */
export const ShareLink = 'media';

/** Opens the media library's screens and shows or hides its player. */
export interface ICoordinator extends IBaseCoordinator {
  navigateToMediaDetails(id: MediaId): Promise<string>;
  navigateToCollection(id: MediaId): Promise<string>;
  navigateToDownloads(removeBackButton?: boolean): Promise<string>;
  /** Completes when the screens can be drawn at once. In the browser they come in a late script, the player in another. */
  loadScreens(): Promise<void>;
  loadMediaPlayer(): Promise<void>;
  navigateToMediaPlayer(id: MediaId): Promise<string>;
  dismissMediaPlayer(): Promise<string>;
  /** How many rows of a collection the window shows at first. */
  getMaxCountOfVisibleMediaRows(): number;
}

export const ICoordinatorType: Token<ICoordinator> = { description: 'IMediaLibraryCoordinator' };

/** Owns whether the player is open and how large it is, and leads to everything of the media library. */
export interface ICoordinatorService extends IPublicCoordinatorService {
  navigateToMediaDetails(id: MediaId): Promise<string>;
  navigateToMediaPlayerViaCollection(id: MediaId, options?: MediaPlayerOptions): Promise<string>;
  navigateToMediaPlayerViaDetails(id: MediaId, options?: MediaPlayerOptions): Promise<string>;
  navigateToPrevMedia(): Promise<string>;
  navigateToNextMedia(): Promise<string>;
  /** What happens when the recording that is played is opened again. */
  setResetMedia(handler: () => unknown): void;

  togglePlayer(): Observable<boolean>;
  expandPlayer(): void;
  collapsePlayer(): void;
  getIsExpandedPlayer(): Observable<boolean>;
  getIsOpenPlayer(): Observable<boolean>;

  updateMediaDownloadState(
    id: MediaId,
    state: DownloadState,
    uri?: string,
    progress?: number,
  ): Observable<PlayedMedia | null>;
  /** Each asks the customer, and completes with the answer. */
  requestToDownloadItem(): Promise<boolean>;
  requestToRemoveDownloadedItem(): Promise<boolean>;
  requestToCancelDownloadItem(): Promise<boolean>;
  /** After a failed download: true to try again, false to delete it, null to leave it. */
  resumeDownloadItem(id: MediaId): Promise<boolean | null>;
  dismiss(): string;
}

/** The same key as other modules use; here with all that the service does. */
export const ICoordinatorServiceType = IPublicCoordinatorServiceType as Token<ICoordinatorService>;

export interface IMediaLibraryEventsService {
  sendMediaException(error: Error & { code?: unknown }, id?: MediaId): unknown;
  sendMediaScreenEvent(media: MediaItem): Promise<unknown>;
  sendCompletedEvent(media: MediaItem): Promise<unknown>;
  /** For every report of the position, which stands in `progress`, in seconds. Few of them are sent. */
  sendProgressEvent(media: MediaItem): Promise<unknown>;
  sendSkippedEvent(media: MediaItem): Promise<unknown>;
  sendStopEvent(media: MediaItem): Promise<unknown>;
  sendSeekEvent(media: MediaItem): Promise<unknown>;
  sendDismissEvent(media: MediaItem): Promise<unknown>;
  sendMaximizedEvent(media: MediaItem): Promise<unknown>;
  sendMinimizedEvent(media: MediaItem): Promise<unknown>;
  sendStartEvent(media: MediaItem): Promise<unknown>;
  sendPauseEvent(media: MediaItem): Promise<unknown>;
  sendLikeMediaEvent(media: MediaItem): Promise<unknown>;
  sendDislikeMediaEvent(media: MediaItem): Promise<unknown>;
  sendShareMediaEvent(media: MediaItem): Promise<unknown>;
  sendDownloadMediaEvent(media: MediaItem): Promise<unknown>;
  sendDeleteDownloadedMediaEvent(media: MediaItem): Promise<unknown>;
}

export const IMediaLibraryEventsServiceType: Token<IMediaLibraryEventsService> = {
  description: 'IMediaLibraryEventsService',
};

export interface IGetPlayedMediaUseCase extends IPublicGetPlayedMediaUseCase {
  /** Loads the recording and its pictures, but waits for these only so long. */
  prepare(id: MediaId): Promise<MediaItem>;
}

/** The same key as other modules use. */
export const IGetPlayedMediaUseCaseType = IPublicGetPlayedMediaUseCaseType as Token<IGetPlayedMediaUseCase>;

export interface IUpdatePlayedMediaUseCase {
  execute(change: Partial<PlayedMedia>): Observable<PlayedMedia | null>;
}

export const IUpdatePlayedMediaUseCaseType: Token<IUpdatePlayedMediaUseCase> = {
  description: 'IUpdatePlayedMediaUseCase',
};

export interface IRenewPlayedMediaUseCase {
  /** Loads the record anew for its address. Answers whether it has another one, from where the recording then goes on. */
  execute(isPlaying: boolean): Promise<boolean>;
}

export const IRenewPlayedMediaUseCaseType: Token<IRenewPlayedMediaUseCase> = {
  description: 'IRenewPlayedMediaUseCase',
};

export interface IToggleFavouriteMediaUseCase {
  /** Guests sign in first. Completes with the recording that it was given. */
  execute<M extends MediaItem>(media: M): Promise<M>;
}

export const IToggleFavouriteMediaUseCaseType: Token<IToggleFavouriteMediaUseCase> = {
  description: 'IToggleFavouriteMediaUseCase',
};

export interface IGetMediaPlayerConfigurationUseCase {
  execute(): MediaPlayerConfiguration;
}

export const IGetMediaPlayerConfigurationUseCaseType: Token<IGetMediaPlayerConfigurationUseCase> = {
  description: 'IGetMediaPlayerConfigurationUseCase',
};

/** What a screen shows of the one record that it loads. */
export interface LoadState<T> {
  loading: boolean;
  data?: T | null;
  /** Of the last load. */
  error?: Error;
}

export interface IGetCollectionUseCase {
  readonly state: Observable<LoadState<MediaCollection>>;
  /** Answers at once, and loads after the current work. */
  execute(id: MediaId, force?: boolean): Observable<LoadState<MediaCollection>>;
  /** Loads the collection and its pictures, but waits for these only so long. */
  prepare(id: MediaId, force?: boolean): Promise<Observable<MediaCollection>>;
}

export const IGetCollectionUseCaseType: Token<IGetCollectionUseCase> = { description: 'IGetCollectionUseCase' };

export interface IGetMediaDetailsUseCase {
  readonly state: Observable<LoadState<MediaItem>>;
  execute(id: MediaId, force?: boolean): Observable<LoadState<MediaItem>>;
}

export const IGetMediaDetailsUseCaseType: Token<IGetMediaDetailsUseCase> = { description: 'IGetMediaDetailsUseCase' };

export interface IDownloadService {
  /** Loads the stored downloads and lets those that wait go on. Never rejects: nobody has asked for it. */
  init(): Promise<Observable<DownloadItem[]>>;
  /** Called with each download that has changed. Answers with what ends that. */
  setOnUpdate(listener: (item: DownloadItem) => void): () => void;
  download(request: DownloadRequest): Promise<DownloadItem>;
  remove(id: MediaId): Promise<Observable<DownloadItem[]>>;
  getDownloadedItem(id: MediaId): Promise<Observable<DownloadItem | null>>;
  /**
   * The "file:" address of a finished download, for the player. The system may have cleared the file: the download is
   * then removed, the listeners are told, and there is no address.
   */
  getFile(id: MediaId): Promise<string | undefined>;
}

export const IDownloadServiceType: Token<IDownloadService> = { description: 'IDownloadService' };

export interface DownloadsSection {
  id: string;
  title: string;
  items: MediaItem[];
}

export interface IGetDownloadsUseCase {
  /** Completes with the first sections, which then follow the downloads until the end of the instance. */
  execute(): Promise<Observable<DownloadsSection[]>>;
  /** Loads the downloaded recordings, so that the next `execute` has them at once. */
  prepare(): Promise<Observable<MediaItem[]>>;
}

export const IGetDownloadsUseCaseType: Token<IGetDownloadsUseCase> = { description: 'IGetDownloadsUseCase' };

export interface IDownloadMediaUseCase {
  /** A press on the download control: what it does follows from the state of the download. */
  execute<M extends MediaItem>(media: M): Promise<M>;
}

export const IDownloadMediaUseCaseType: Token<IDownloadMediaUseCase> = { description: 'IDownloadMediaUseCase' };

export interface IDownloadPlayedMediaUseCase {
  execute(): Promise<Observable<PlayedMedia | null>>;
}

export const IDownloadPlayedMediaUseCaseType: Token<IDownloadPlayedMediaUseCase> = {
  description: 'IDownloadPlayedMediaUseCase',
};

export interface IDeleteDownloadedItemUseCase {
  execute(id: MediaId): Promise<void>;
}

export const IDeleteDownloadedItemUseCaseType: Token<IDeleteDownloadedItemUseCase> = {
  description: 'IDeleteDownloadedItemUseCase',
};
