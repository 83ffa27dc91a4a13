import { AccountConfig } from '#/Account/AccountConfig';
import { IGetUserUseCaseType } from '#/Account/types';
import { AppConfig } from '#/App/AppConfig';
import { IReloadFavouritesMenuUseCaseType } from '#/App/Domain/types';
import { AuthConfig } from '#/Auth/AuthConfig';
import { IAuthorizeUseCaseType } from '#/Auth/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import { MediaLibraryModuleComponentFactory } from '#/MediaLibrary/MediaLibraryModuleComponentFactory';
import {
  ICoordinatorServiceType,
  IGetPlayedMediaUseCaseType,
  type MediaLibraryPayload,
  type PlayedMedia,
} from '#/MediaLibrary/types';
import { contract } from './contract';
import { answer } from './registerStandIn';
import type { Answer, FeatureModule } from './types';

export const MediaLibrary: FeatureModule<MediaLibraryPayload> = {
  config: MediaLibraryConfig,
  contracts: [ICoordinatorServiceType, IGetPlayedMediaUseCaseType],
  payload: {
    getUser: contract(AccountConfig, IGetUserUseCaseType),
    updateFavourites: contract(AppConfig, IReloadFavouritesMenuUseCaseType),
    authorize: contract(AuthConfig, IAuthorizeUseCaseType),
  },
  create: (options) => MediaLibraryModuleComponentFactory.create(options),
  standIn: { name: 'Player', getAnswers: withoutSound },
};

function withoutSound(): Answer[] {
  const media = new Observable<PlayedMedia | null>(null);
  return [
    answer(IGetPlayedMediaUseCaseType, { execute: async () => media }),
    // A customer who signs out has nothing to stop.
    answer(ICoordinatorServiceType, { dismissMediaPlayer: async () => '' }),
  ];
}
