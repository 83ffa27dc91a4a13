import type { Provider } from '#/Core/Frame/Container/Provider';
import { GetMediaPlayerConfigurationUseCase } from '../Domain/GetMediaPlayerConfigurationUseCase';
import { IGetMediaPlayerConfigurationUseCaseType } from '../Domain/types';
import { CollapsableMediaPlayerComponent } from './MiniPlayer/CollapsableMediaPlayerComponent';
import { MediaPlayerViewModel } from './Player/MediaPlayerViewModel';
import { IMediaPlayerViewModelType } from './Player/types';

export const views = {
  CollapsableMediaPlayerComponent: () => CollapsableMediaPlayerComponent,
};

/** What the player alone needs. */
export function bind(provider: Provider): void {
  provider.bind(IGetMediaPlayerConfigurationUseCaseType).with(() => GetMediaPlayerConfigurationUseCase);
  provider.bind(IMediaPlayerViewModelType).with(() => MediaPlayerViewModel);
}
