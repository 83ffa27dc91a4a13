import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import type { DownloadState } from './Data/Downloads/types';

/** A text when it comes from a link or a route, and a number in the server's records: compare with `isSameId`. */
export type MediaId = number | string;

/** A recording, as the server has it, with what the application knows of it. */
export interface MediaItem {
  id: MediaId;
  title?: string;
  description?: string;
  author?: string;
  /** In seconds. */
  duration?: number;
  /** What is played: a stream or a file. */
  url?: string;
  /** The content type behind `url`. Without one it is asked for before the recording plays. */
  mime_type?: string;
  type?: 'audio' | 'video';
  /** The file to keep for offline play. Without one no download is offered. */
  download_url?: string;
  favourite?: boolean;
  /** A live stream can't be positioned or downloaded. */
  live_playback?: boolean;
  start_minimized?: boolean;
  /** Its page opens before the player does. */
  show_details?: boolean;
  /** In seconds: where it begins. */
  playback_progress?: number;
  background_image_url?: string;
  background_image_resize_mode?: 'contain' | 'cover';
  list_image_url?: string;
  /** The same picture in several shapes, by "width:height". */
  image_urls?: Readonly<Record<string, string>>;
  /** HTML. */
  details?: string;
  tags?: string[];
  /** A notice that the player shows. */
  message?: string;

  /** The one that it was loaded with. Never in the copy on the device. */
  collection?: MediaCollection;
  /** Its content type is settled. */
  isCached?: boolean;
  /** Absent when there is no download. */
  downloadState?: DownloadState;
  /** The finished download, as a "file:" address. */
  downloadedUrl?: string;
  /** Of the download, in percent. */
  progress?: number;
}

export interface MediaCollection {
  id: MediaId;
  title?: string;
  author?: string;
  author_image_url?: string;
  /** HTML. */
  description?: string;
  background_image_url?: string;
  image_urls?: Readonly<Record<string, string>>;
  /** In the order in which they are played. */
  media: MediaItem[];
}

/** The recording that the player holds. */
export interface PlayedMedia extends MediaItem {
  isExpanded?: boolean;
  loading?: boolean;
  /** Screens write it to let the recording go on or pause. Absent until the player has first told. */
  isPlaying?: boolean;
  /** In seconds. */
  position?: number;
  /** The player's controls, which `IGetPlayedMediaUseCase` adds: those around the play control ... */
  interactions?: MediaInteraction[];
  /** ... and those in the player's header. */
  secondaryInteractions?: MediaInteraction[];
}

/** One control of the player. */
export interface MediaInteraction extends Interaction {
  /** How it looks: the play control, those around it, and the small actions. "empty" only keeps a place. */
  type?: 'primary' | 'secondary' | 'tertiary' | 'empty';
  disabled?: boolean;
  /** Drawn transparent, so that its place is kept. */
  invisible?: boolean;
  loading?: boolean;
  /** Of a control that is on or off: the heart. */
  value?: boolean;
  /** Of its picture, in place of the player's own. */
  color?: string;
  /** `interval` in seconds; `progress` in percent and `state` of the download. */
  options?: { interval?: number; progress?: number; state?: DownloadState };
  onPress?(): Promise<unknown>;
}

// What other modules may ask of the media library.

export interface MediaPlayerOptions {
  /** In seconds; 0 leaves the recording's own. */
  position?: number;
  /** Without it the recording's `start_minimized` decides. */
  isExpanded?: boolean;
  /** Opens the player although the recording wants its page to be seen first. */
  ignore_show_details?: boolean;
}

/** What the shell asks of the media library's own coordinator service (`Domain/types.ts`). */
export interface ICoordinatorService {
  navigateToMediaPlayer(id: MediaId, options?: MediaPlayerOptions): Promise<string>;
  navigateToCollection(id: MediaId, force?: boolean): Promise<string>;
  /** `removeBackButton`: opened from the main menu, so that no way back is offered. */
  navigateToDownloads(removeBackButton?: boolean): Promise<string>;
  dismissMediaPlayer(): Promise<string>;
  /** The last part of the path of links to media. */
  getShareLink(): string;
}

export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'IMediaLibraryCoordinatorService' };

export interface PlayedMediaOptions {
  /** Tells also when only the loading begins or ends. */
  updateOnLoading?: boolean;
  /** Tells also when only the position moves. */
  updateOnProgress?: boolean;
}

export interface IGetPlayedMediaUseCase {
  /** Tells of each change that matters to the caller. */
  execute(options?: PlayedMediaOptions): Promise<Observable<PlayedMedia | null>>;
}

export const IGetPlayedMediaUseCaseType: Token<IGetPlayedMediaUseCase> = { description: 'IGetPlayedMediaUseCase' };

// What the media library asks of others.

/** The customer's record, as far as the media library reads it. */
export interface MediaUser {
  id?: number | string;
  /** A guest. */
  isAnonymous?: boolean;
}

export interface IGetUserUseCase {
  execute(force?: boolean): Promise<Observable<MediaUser | null>>;
}

export const IGetUserUseCaseType: Token<IGetUserUseCase> = { description: 'IGetUserUseCase' };

export interface IUpdateFavouritesUseCase {
  /** Loads the page of favourites anew. */
  execute(id: MediaId, isFavourite: boolean): Promise<unknown>;
}

export const IUpdateFavouritesUseCaseType: Token<IUpdateFavouritesUseCase> = {
  description: 'IIUpdateFavouritesUseCase',
};

export interface IAuthorizeUseCase {
  /** One of the two runs in the end. */
  execute(onDismiss: () => unknown, onFinish: () => unknown): Promise<unknown>;
  /** Whether a sign screen is still open. */
  getIsShowedAuthorized(): boolean;
}

export const IAuthorizeUseCaseType: Token<IAuthorizeUseCase> = { description: 'IAuthorizeUseCase' };

/** What is left out has no binding: the media library's classes test for that. */
export interface MediaLibraryPayload {
  getUser?: ProxyReference<IGetUserUseCase>;
  updateFavourites?: ProxyReference<IUpdateFavouritesUseCase>;
  authorize?: ProxyReference<IAuthorizeUseCase>;
}
