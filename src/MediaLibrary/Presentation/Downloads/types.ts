import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { DownloadsSection } from '#/MediaLibrary/Domain/types';
import type { MediaItem, PlayedMedia } from '#/MediaLibrary/types';

export interface DownloadsViewData extends LoadingViewData {
  sections: readonly DownloadsSection[];
  /** What the player holds. */
  media: PlayedMedia | null;
}

export interface IDownloadsScreenViewModel {
  readonly viewData: DownloadsViewData;
  readonly loadSections: () => Promise<void>;
  /** Both stay the same function, so that no card is drawn anew for them. */
  readonly onPress: (media: MediaItem) => Promise<void>;
  /** What follows from the state of the download: it is deleted, cancelled or tried again. */
  readonly onStatePress: (media: MediaItem) => Promise<void>;
  /** Opens recordings to download. Absent where the business names none. */
  readonly onFind?: () => Promise<void>;
  readonly onErrorDismiss: () => void;
}

export const IDownloadsScreenViewModelType: Token<IDownloadsScreenViewModel> = {
  description: 'IDownloadsScreenViewModel',
};
