/*
 * Joins two sources into the data of the details screen: the recording from the details use case,
 * and what the player holds. Both observers end in `show`, which works out `isPlayed` and
 * `media_loading` anew on each call, so neither source has to know of the other. `toggleMedia`
 * pauses or resumes when the player already holds this recording, and otherwise opens the player
 * with it.
 */
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import {
  ICoordinatorServiceType,
  IGetMediaDetailsUseCaseType,
  IGetPlayedMediaUseCaseType,
  IUpdatePlayedMediaUseCaseType,
  type ICoordinatorService,
  type IGetMediaDetailsUseCase,
  type IGetPlayedMediaUseCase,
  type IUpdatePlayedMediaUseCase,
} from '#/MediaLibrary/Domain/types';
import type { MediaId, PlayedMedia } from '#/MediaLibrary/types';
import { followRecord, refreshRecord } from '../recordScreen';
import type { IMediaDetailsScreenViewModel, MediaDetailsViewData } from './types';

@injectable({
  dependencies: [
    IGetMediaDetailsUseCaseType,
    IGetPlayedMediaUseCaseType,
    ICoordinatorServiceType,
    IUpdatePlayedMediaUseCaseType,
  ],
})
export class MediaDetailsScreenViewModel
  extends ViewModel<MediaDetailsViewData>
  implements IMediaDetailsScreenViewModel
{
  /**
   * Null until the player's state is first observed. It stays out of the view data, because it may
   * be a different recording from the one on the screen.
   */
  private playedMedia: PlayedMedia | null = null;
  private isOpening = false;

  constructor(
    private readonly details: IGetMediaDetailsUseCase,
    getPlayedMedia: IGetPlayedMediaUseCase,
    private readonly coordinatorService: ICoordinatorService,
    private readonly updatePlayedMedia: IUpdatePlayedMediaUseCase,
  ) {
    super({ media: null, isPlayed: false, media_loading: false, loading: false, error: '', refreshing: false });
    followRecord(this, details.state, (media) => this.show({ media }));
    getPlayedMedia
      .execute({ updateOnLoading: true })
      .then((played) =>
        played.observe(this, (media) => {
          // Stored before `show` is called, since `show` reads this field.
          this.playedMedia = media;
          this.show();
        }),
      )
      .catch(reportError);
  }

  readonly getMedia = (id: MediaId): void => {
    this.details.execute(id);
  };

  readonly toggleMedia = async (): Promise<void> => {
    const { media, media_loading, isPlayed } = this.viewData;
    // Without a recording there is nothing to play; while the player opens or loads, further
    // presses are dropped.
    if (!media || media_loading) return;
    // The player holds this recording already, so only its state is flipped: with `isPlayed` true
    // it is told `isPlaying: false`, and the screen stays where it is.
    if (isSameId(this.playedMedia?.id, media.id)) {
      this.updatePlayedMedia.execute({ isPlaying: !isPlayed });
      return;
    }
    // Set before `show`, which derives `media_loading` from it. From then on the check above turns
    // a second press away until the navigation has ended.
    this.isOpening = true;
    this.show({ error: '' });
    let error = '';
    try {
      await this.coordinatorService.navigateToMediaPlayerViaDetails(media.id);
    } catch (failure) {
      error = (failure as Error).message;
    }
    // Reached after success and failure alike, as the catch keeps the error. The flag has to fall
    // before `show`, or the button would go on loading.
    this.isOpening = false;
    this.show({ error });
  };

  readonly refresh = (id: MediaId): Promise<void> => refreshRecord(this, () => this.details.execute(id, true));

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  readonly onDismiss = (): void => {
    this.coordinatorService.dismiss();
  };

  /** With what the player does with the recording. */
  private show(change: Partial<MediaDetailsViewData> = {}): void {
    // The change is laid over the present data first, so a recording that has just arrived is
    // itself compared with the player's, not the one before it.
    const { media } = { ...this.viewData, ...change };
    // If the player holds recording 3 and plays it, a screen on 3 gets `isPlayed` true; a screen
    // on 5 gets the defaults, and its button loads only while `isOpening` is set.
    const { isPlaying = false, loading = false } = isSameId(this.playedMedia?.id, media?.id) ? this.playedMedia! : {};
    this.updateViewData({ ...change, isPlayed: isPlaying, media_loading: this.isOpening || loading });
  }
}
