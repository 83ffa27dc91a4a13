import type { Provider } from '#/Core/Frame/Container/Provider';
import { DownloadPlayedMediaUseCase } from '../Domain/Downloads/DownloadPlayedMediaUseCase';
import { GetMediaPlayerConfigurationUseCase } from '../Domain/Player/GetMediaPlayerConfigurationUseCase';
import { RenewPlayedMediaUseCase } from '../Domain/Player/RenewPlayedMediaUseCase';
import {
  IDownloadPlayedMediaUseCaseType,
  IGetMediaPlayerConfigurationUseCaseType,
  IRenewPlayedMediaUseCaseType,
} from '../Domain/types';
import { CollapsableMediaPlayerComponent } from './CollapsablePlayer/CollapsableMediaPlayerComponent';
import { CollapsableMediaPlayerViewModel } from './CollapsablePlayer/CollapsableMediaPlayerViewModel';
import { ICollapsableMediaPlayerViewModelType } from './CollapsablePlayer/types';
import { MediaPlayerComponent } from './Player/MediaPlayerComponent';
import { MediaPlayerViewModel } from './Player/MediaPlayerViewModel';
import { IMediaPlayerViewModelType } from './Player/types';

export const views = {
  CollapsableMediaPlayerComponent: () => CollapsableMediaPlayerComponent,
  /** For films and sounds outside of the media library. */
  MediaPlayerComponent: () => MediaPlayerComponent,
};

/** What the player alone needs. */
export function bind(provider: Provider): void {
  provider.bind(IDownloadPlayedMediaUseCaseType).with(() => DownloadPlayedMediaUseCase);
  provider.bind(IRenewPlayedMediaUseCaseType).with(() => RenewPlayedMediaUseCase);
  provider.bind(IGetMediaPlayerConfigurationUseCaseType).with(() => GetMediaPlayerConfigurationUseCase);
  provider.bind(IMediaPlayerViewModelType).with(() => MediaPlayerViewModel);
  provider.bind(ICollapsableMediaPlayerViewModelType).with(() => CollapsableMediaPlayerViewModel);
}
