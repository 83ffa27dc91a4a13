import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaItem } from '#/MediaLibrary/types';
import {
  ICoordinatorServiceType,
  IDownloadServiceType,
  IMediaLibraryEventsServiceType,
  type ICoordinatorService,
  type IDownloadMediaUseCase,
  type IDownloadService,
  type IMediaLibraryEventsService,
} from '../types';

const getLink = ({ download_url }: MediaItem): string => {
  if (!download_url) throw new Error('No link for download!');
  return download_url;
};

@injectable({ dependencies: [IDownloadServiceType, ICoordinatorServiceType, IMediaLibraryEventsServiceType] })
export class DownloadMediaUseCase implements IDownloadMediaUseCase {
  constructor(
    private readonly downloads: IDownloadService,
    private readonly coordinator: ICoordinatorService,
    private readonly events: IMediaLibraryEventsService,
  ) {}

  async execute<M extends MediaItem>(media: M): Promise<M> {
    await this.press(media);
    return media;
  }

  private async press(media: MediaItem): Promise<void> {
    const { id, downloadState = DownloadStates.not_downloaded } = media;
    switch (downloadState) {
      case DownloadStates.not_downloaded:
      case DownloadStates.canceled: {
        const url = getLink(media);
        if (await this.coordinator.requestToDownloadItem()) await this.download(media, url);
        break;
      }
      case DownloadStates.error: {
        const answer = await this.coordinator.resumeDownloadItem(id);
        if (answer) await this.download(media, getLink(media));
        else if (answer === false) await this.remove(media);
        break;
      }
      case DownloadStates.paused:
        await (await this.downloads.getDownloadedItem(id)).value?.resume();
        break;
      case DownloadStates.downloading:
      case DownloadStates.pending:
        if (await this.coordinator.requestToCancelDownloadItem()) await this.remove(media);
        break;
      case DownloadStates.downloaded:
        if (await this.coordinator.requestToRemoveDownloadedItem()) await this.remove(media);
        break;
    }
  }

  private async download(media: MediaItem, url: string): Promise<void> {
    this.events.sendDownloadMediaEvent(media).catch(reportError);
    await this.downloads.download({ id: media.id, url, mime_type: media.mime_type });
  }

  private async remove(media: MediaItem): Promise<void> {
    this.events.sendDeleteDownloadedMediaEvent(media).catch(reportError);
    await this.downloads.remove(media.id);
  }
}
