import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import {
  ICoordinatorServiceType,
  IGetCollectionUseCaseType,
  IGetPlayedMediaUseCaseType,
  IToggleFavouriteMediaUseCaseType,
  type ICoordinatorService,
  type IGetCollectionUseCase,
  type IGetPlayedMediaUseCase,
  type IToggleFavouriteMediaUseCase,
} from '#/MediaLibrary/Domain/types';
import type { MediaId, MediaItem } from '#/MediaLibrary/types';
import { followRecord, refreshRecord } from '../recordScreen';
import type { CollectionViewData, ICollectionScreenViewModel } from './types';

@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IToggleFavouriteMediaUseCaseType,
    IGetCollectionUseCaseType,
    IGetPlayedMediaUseCaseType,
  ],
})
export class CollectionScreenViewModel extends ViewModel<CollectionViewData> implements ICollectionScreenViewModel {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly toggleFavourite: IToggleFavouriteMediaUseCase,
    private readonly collection: IGetCollectionUseCase,
    getPlayedMedia: IGetPlayedMediaUseCase,
  ) {
    super({ media: null, collection: null, loading: false, error: '', refreshing: false });
    followRecord(this, collection.state, (data) => this.updateViewData({ collection: data }));
    getPlayedMedia
      .execute({ updateOnLoading: true })
      .then((played) => played.observe(this, (media) => this.updateViewData({ media })))
      .catch(reportError);
  }

  readonly getCollection = (id: MediaId): void => {
    this.collection.execute(id);
  };

  readonly refresh = (id: MediaId): Promise<void> => refreshRecord(this, () => this.collection.execute(id, true));

  readonly onPress = (item: MediaItem): Promise<void> =>
    whileLoading(this, () => this.coordinatorService.navigateToMediaPlayerViaCollection(item.id));

  readonly onAddFavouriteMedia = (item: MediaItem): Promise<void> =>
    whileLoading(this, () => this.toggleFavourite.execute(item));

  readonly onErrorDismiss = (): void => this.updateViewData({ error: '' });

  readonly onDismiss = (): void => {
    this.coordinatorService.dismiss();
  };
}
