import { AccountConfig, IGetUserUseCaseType } from '#/Account';
import { AppConfig } from '#/App/AppConfig';
import { IReloadFavouritesMenuUseCaseType } from '#/App/Domain/Menu/types';
import { AuthConfig, IAuthorizeUseCaseType } from '#/Auth';
import {
  ICoordinatorServiceType,
  IGetPlayedMediaUseCaseType,
  MediaLibraryConfig,
  MediaLibraryModuleComponentFactory,
  type MediaLibraryPayload,
} from '#/MediaLibrary';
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
