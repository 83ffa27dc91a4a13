import { Application } from '#/Core/Frame/Application/Application';
import type { Provider } from '#/Core/Frame/Container/Provider';
import { DownloadRepository } from './Data/Downloads/DownloadRepository';
import { IDownloadRepositoryType } from './Data/Downloads/types';
import { MediaLibraryEventsRepository } from './Data/MediaLibraryEventsRepository';
import { MediaRepository } from './Data/MediaRepository';
import { IMediaLibraryEventsRepositoryType, IMediaRepositoryType } from './Data/types';
import { CoordinatorService } from './Domain/CoordinatorService';
import { DownloadMediaUseCase } from './Domain/Downloads/DownloadMediaUseCase';
import { DownloadService } from './Domain/Downloads/DownloadService';
import { GetDownloadsUseCase } from './Domain/Downloads/GetDownloadsUseCase';
import { ToggleFavouriteMediaUseCase } from './Domain/Favourites/ToggleFavouriteMediaUseCase';
import { GetCollectionUseCase } from './Domain/GetCollectionUseCase';
import { GetMediaDetailsUseCase } from './Domain/GetMediaDetailsUseCase';
import { MediaLibraryEventsService } from './Domain/MediaLibraryEventsService';
import { GetPlayedMediaUseCase } from './Domain/Player/GetPlayedMediaUseCase';
import { UpdatePlayedMediaUseCase } from './Domain/Player/UpdatePlayedMediaUseCase';
import {
  ICoordinatorServiceType,
  ICoordinatorType,
  IDownloadMediaUseCaseType,
  IDownloadServiceType,
  IGetCollectionUseCaseType,
  IGetDownloadsUseCaseType,
  IGetMediaDetailsUseCaseType,
  IGetPlayedMediaUseCaseType,
  IMediaLibraryEventsServiceType,
  IToggleFavouriteMediaUseCaseType,
  IUpdatePlayedMediaUseCaseType,
} from './Domain/types';
import { MediaLibraryConfig } from './MediaLibraryConfig';
import { Coordinator } from './Presentation/Coordinator';
import { IRootScreenViewModelType, RootScreenViewModel } from './Presentation/RootScreenViewModel';
import {
  IAuthorizeUseCaseType,
  IGetUserUseCaseType,
  IUpdateFavouritesUseCaseType,
  type MediaLibraryPayload,
} from './types';

/**
 * Fills the media library's provider. What the payload leaves out stays without a binding, and what the screens and the
 * player alone need comes with them.
 */
export const MediaLibraryProviderFactory = {
  create({ getUser, updateFavourites, authorize }: MediaLibraryPayload = {}): Provider {
    const provider = Application.createProvider(MediaLibraryConfig.provider);
    provider.bind(IMediaRepositoryType).with(() => MediaRepository);
    provider.bind(IMediaLibraryEventsRepositoryType).with(() => MediaLibraryEventsRepository);
    provider.bind(IMediaLibraryEventsServiceType).with(() => MediaLibraryEventsService);
    provider.bind(ICoordinatorType).with(() => Coordinator);
    provider.bind(ICoordinatorServiceType).with(() => CoordinatorService);
    provider.bind(IToggleFavouriteMediaUseCaseType).with(() => ToggleFavouriteMediaUseCase);
    provider.bind(IUpdatePlayedMediaUseCaseType).with(() => UpdatePlayedMediaUseCase);
    provider.bind(IGetPlayedMediaUseCaseType).with(() => GetPlayedMediaUseCase);
    provider.bind(IGetCollectionUseCaseType).with(() => GetCollectionUseCase);
    provider.bind(IGetMediaDetailsUseCaseType).with(() => GetMediaDetailsUseCase);
    provider.bind(IDownloadRepositoryType).with(() => DownloadRepository);
    provider.bind(IDownloadServiceType).with(() => DownloadService);
    provider.bind(IGetDownloadsUseCaseType).with(() => GetDownloadsUseCase);
    provider.bind(IDownloadMediaUseCaseType).with(() => DownloadMediaUseCase);
    provider.bind(IRootScreenViewModelType).with(() => RootScreenViewModel);
    provider.bind(IGetUserUseCaseType).withProxy(getUser);
    provider.bind(IUpdateFavouritesUseCaseType).withProxy(updateFavourites);
    provider.bind(IAuthorizeUseCaseType).withProxy(authorize);
    provider.forceUseSyncResolve();
    return provider;
  },
};
