import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IMediaRepositoryType, type IMediaRepository } from '#/MediaLibrary/Data/types';
import type { PlayedMedia } from '#/MediaLibrary/types';
import {
  IDownloadMediaUseCaseType,
  IMediaLibraryEventsServiceType,
  type IDownloadMediaUseCase,
  type IDownloadPlayedMediaUseCase,
  type IMediaLibraryEventsService,
} from '../types';

@injectable({ dependencies: [IMediaRepositoryType, IDownloadMediaUseCaseType, IMediaLibraryEventsServiceType] })
export class DownloadPlayedMediaUseCase implements IDownloadPlayedMediaUseCase {
  constructor(
    private readonly repository: IMediaRepository,
    private readonly downloadMedia: IDownloadMediaUseCase,
    private readonly events: IMediaLibraryEventsService,
  ) {}

  async execute(): Promise<Observable<PlayedMedia | null>> {
    const played = this.repository.getPlayedMedia();
    if (played.value) await this.download(played.value);
    return played;
  }

  /** A download that can't even begin says why to the business. Its customers would not understand that. */
  private async download(media: PlayedMedia): Promise<void> {
    try {
      await this.downloadMedia.execute(media);
    } catch (cause) {
      this.events.sendMediaException(cause as Error, media.id);
      const { description } = this.repository.getDownloadErrorLocalization().unknown_error;
      throw new Error(`${description} ${media.title || media.id}!`, { cause });
    }
  }
}
