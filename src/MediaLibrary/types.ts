import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

// What other modules may ask of the media library.

/** What the player holds. */
export interface PlayedMedia {
  id: number | string;
  loading?: boolean;
  isPlaying?: boolean;
  [field: string]: unknown;
}

export interface ICoordinatorService {
  navigateToMediaPlayer(id: number | string, options?: object): Promise<string>;
  navigateToCollection(id: number | string): Promise<string>;
  /** `isPrimary`: opened from the main menu, so that no way back is offered. */
  navigateToDownloads(isPrimary?: boolean): Promise<string>;
  dismissMediaPlayer(): Promise<unknown>;
  /** The last part of the path of links to media. */
  getShareLink(): string;
}

export const ICoordinatorServiceType: Token<ICoordinatorService> = { description: 'IMediaLibraryCoordinatorService' };

export interface IGetPlayedMediaUseCase {
  /** `updateOnLoading`: tell also when only its loading begins or ends. */
  execute(options?: { updateOnLoading?: boolean }): Promise<Observable<PlayedMedia | null | undefined>>;
}

export const IGetPlayedMediaUseCaseType: Token<IGetPlayedMediaUseCase> = { description: 'IGetPlayedMediaUseCase' };

// What the media library asks of others.

export interface MediaLibraryPayload {
  /** Loads the page of favourites anew. */
  updateFavourites: ProxyReference<{ execute(): Promise<unknown> }>;
  getUser: ProxyReference;
  /** Of the sign-in, once there is one. */
  authorize?: ProxyReference;
}
