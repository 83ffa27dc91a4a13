import { injectable } from '#/Core/Frame/Container/injectable';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { IMediaRepositoryType, type IMediaRepository } from '#/MediaLibrary/Data/types';
import type { PlayedMedia } from '#/MediaLibrary/types';
import { IDownloadMediaUseCaseType, type IDownloadMediaUseCase, type IDownloadPlayedMediaUseCase } from '../types';

@injectable({ dependencies: [IMediaRepositoryType, IDownloadMediaUseCaseType] })
export class DownloadPlayedMediaUseCase implements IDownloadPlayedMediaUseCase {
  constructor(
    private readonly repository: IMediaRepository,
    private readonly downloadMedia: IDownloadMediaUseCase,
  ) {}

  async execute(): Promise<Observable<PlayedMedia | null>> {
    const media = this.repository.getPlayedMedia();
    if (media.value) await this.downloadMedia.execute(media.value);
    return media;
  }
}
