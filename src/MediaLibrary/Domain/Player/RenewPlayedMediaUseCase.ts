import { injectable } from '#/Core/Frame/Container/injectable';
import { IMediaRepositoryType, type IMediaRepository } from '#/MediaLibrary/Data/types';
import type { IRenewPlayedMediaUseCase } from '../types';

/** Signed addresses run out while the application holds the record, and files move. */
@injectable({ dependencies: [IMediaRepositoryType] })
export class RenewPlayedMediaUseCase implements IRenewPlayedMediaUseCase {
  constructor(private readonly repository: IMediaRepository) {}

  async execute(isPlaying: boolean): Promise<boolean> {
    const { value: played } = this.repository.getPlayedMedia();
    if (!played) return false;
    const { url, download_url, mime_type = played.mime_type } = await this.repository.getMedia(played.id, true);
    if (!url || url === played.url) return false;
    // The customer may have pressed "Play" meanwhile, and plays it from its new address already, or something else.
    if (this.repository.getPlayedMedia().value?.url === played.url)
      this.repository.updateMedia(played.id, { url, download_url, mime_type, isPlaying });
    return true;
  }
}
