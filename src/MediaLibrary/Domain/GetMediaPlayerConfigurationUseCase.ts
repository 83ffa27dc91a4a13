/*
 * Passes on the player configuration from the repository synchronously and unchanged, keeping no
 * copy, so each call gives what the repository answers at that moment.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { IMediaRepositoryType, type IMediaRepository, type MediaPlayerConfiguration } from '#/MediaLibrary/Data/types';
import type { IGetMediaPlayerConfigurationUseCase } from './types';

@injectable({ dependencies: [IMediaRepositoryType] })
export class GetMediaPlayerConfigurationUseCase implements IGetMediaPlayerConfigurationUseCase {
  constructor(private readonly repository: IMediaRepository) {}

  execute(): MediaPlayerConfiguration {
    return this.repository.getMediaPlayerConfiguration();
  }
}
