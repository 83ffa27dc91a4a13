import { AccountConfig } from '#/Account/AccountConfig';
import { IGetUserUseCaseType } from '#/Account/types';
import { AppConfig } from '#/App/AppConfig';
import { IReloadFavouritesMenuUseCaseType } from '#/App/Domain/types';
import { AuthConfig } from '#/Auth/AuthConfig';
import { IAuthorizeUseCaseType } from '#/Auth/types';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import { MediaLibraryModuleComponentFactory } from '#/MediaLibrary/MediaLibraryModuleComponentFactory';
import { ICoordinatorServiceType, IGetPlayedMediaUseCaseType, type MediaLibraryPayload } from '#/MediaLibrary/types';
import { contract } from './contract';
import type { FeatureModule } from './types';

export const MediaLibrary: FeatureModule<MediaLibraryPayload> = {
  config: MediaLibraryConfig,
  contracts: [ICoordinatorServiceType, IGetPlayedMediaUseCaseType],
  payload: {
    getUser: contract(AccountConfig, IGetUserUseCaseType),
    updateFavourites: contract(AppConfig, IReloadFavouritesMenuUseCaseType),
    authorize: contract(AuthConfig, IAuthorizeUseCaseType),
  },
  create: (options) => MediaLibraryModuleComponentFactory.create(options),
};
