import type { Token } from '#/Core/Frame/Container/types';
import type { MediaId, MediaItem } from '#/MediaLibrary/types';
import type { RecordViewData } from '../recordScreen';

export interface MediaDetailsViewData extends RecordViewData {
  media: MediaItem | null;
  /** The player holds it and plays. */
  isPlayed: boolean;
  /** The player opens with it, or loads it. */
  media_loading: boolean;
}

export interface IMediaDetailsScreenViewModel {
  readonly viewData: MediaDetailsViewData;
  readonly getMedia: (id: MediaId) => void;
  /** Plays it, pauses it, or lets it go on. */
  readonly toggleMedia: () => Promise<void>;
  readonly refresh: (id: MediaId) => Promise<void>;
  readonly onErrorDismiss: () => void;
  readonly onDismiss: () => void;
}

export const IMediaDetailsScreenViewModelType: Token<IMediaDetailsScreenViewModel> = {
  description: 'IMediaDetailsScreenViewModel',
};
