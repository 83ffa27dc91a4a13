/*
 * Keeps the data of the downloads screen. The constructor starts two independent observations, the
 * sections and the player's recording, and each writes only its own part of the view data. Loading
 * and navigation run inside `whileLoading`, while a press on a download's control catches its own
 * failure and leaves `loading` alone.
 */
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { IMediaRepositoryType, type IMediaRepository } from '#/MediaLibrary/Data/types';
import {
  ICoordinatorServiceType,
  IDownloadMediaUseCaseType,
  IGetDownloadsUseCaseType,
  IGetPlayedMediaUseCaseType,
  type ICoordinatorService,
  type IDownloadMediaUseCase,
  type IGetDownloadsUseCase,
  type IGetPlayedMediaUseCase,
} from '#/MediaLibrary/Domain/types';
import type { MediaItem } from '#/MediaLibrary/types';
import type { DownloadsViewData, IDownloadsScreenViewModel } from './types';

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IGetDownloadsUseCaseType,
    IDownloadMediaUseCaseType,
    IGetPlayedMediaUseCaseType,
    IMediaRepositoryType,
  ],
})
export class DownloadsScreenViewModel extends ViewModel<DownloadsViewData> implements IDownloadsScreenViewModel {
  /**
   * Assigned only if the repository names a collection. The screen tests for its presence to
   * decide whether to draw the button.
   */
  readonly onFind?: () => Promise<void>;

  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly getDownloads: IGetDownloadsUseCase,
    private readonly downloadMedia: IDownloadMediaUseCase,
    getPlayedMedia: IGetPlayedMediaUseCase,
    repository: IMediaRepository,
  ) {
    // Loading from the start, so the first drawing does not claim that there are no downloads
    // before anything was asked.
    super({ loading: true, sections: [], error: '', media: null });
    const collection = repository.getCollectionForDownloads();
    if (collection) {
      this.onFind = () => whileLoading(this, () => this.coordinatorService.navigateToCollection(collection));
    }
    // Possible here because arrow function fields are set as soon as `super` returns. It is not
    // awaited; a failure ends up as `error` in the view data.
    void this.loadSections();
    // A failure here is only reported. `media` then stays null: the list works, but no card is
    // marked.
    getPlayedMedia
      .execute()
      .then((played) => played.observe(this, (media) => this.updateViewData({ media })))
      .catch(reportError);
  }

  readonly loadSections = (): Promise<void> =>
    whileLoading(this, async () => {
      // The answer is an observable rather than a fixed list, so later changes reach the sections
      // without another load.
      const downloads = await this.getDownloads.execute();
      downloads.observe(this, (sections) => this.updateViewData({ sections }));
    });

  readonly onPress = ({ id }: MediaItem): Promise<void> =>
    whileLoading(this, () => this.coordinatorService.navigateToMediaPlayer(id));

  /** Nothing covers the screen meanwhile: the answer of the customer, or the rest of a transfer, takes its time. */
  readonly onStatePress = async (media: MediaItem): Promise<void> => {
    // Caught here because the card ignores the promise it gets back; otherwise the rejection would
    // go unhandled and the customer would learn nothing.
    try {
      await this.downloadMedia.execute(media);
    } catch (error) {
      this.updateViewData({ error: (error as Error).message });
    }
  };

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });
}
