import type { Token } from '#/Core/Frame/Container/types';
import type { MediaCollection, MediaId, MediaItem, PlayedMedia } from '#/MediaLibrary/types';
import type { RecordViewData } from '../recordScreen';

export interface CollectionViewData extends RecordViewData {
  /** What the player holds. */
  media: PlayedMedia | null;
  collection: MediaCollection | null;
}

export interface ICollectionScreenViewModel {
  readonly viewData: CollectionViewData;
  readonly getCollection: (id: MediaId) => void;
  readonly refresh: (id: MediaId) => Promise<void>;
  /** Both stay the same function, so that no row is drawn anew for them. */
  readonly onPress: (item: MediaItem) => Promise<void>;
  readonly onAddFavouriteMedia: (item: MediaItem) => Promise<void>;
  readonly onErrorDismiss: () => void;
  readonly onDismiss: () => void;
}

export const ICollectionScreenViewModelType: Token<ICollectionScreenViewModel> = {
  description: 'ICollectionScreenViewModel',
};
