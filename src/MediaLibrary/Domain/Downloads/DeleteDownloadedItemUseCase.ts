import { injectable } from '#/Core/Frame/Container/injectable';
import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaId } from '#/MediaLibrary/types';
import {
  ICoordinatorServiceType,
  IDownloadServiceType,
  type ICoordinatorService,
  type IDeleteDownloadedItemUseCase,
  type IDownloadService,
} from '../types';

@injectable({ dependencies: [IDownloadServiceType, ICoordinatorServiceType] })
export class DeleteDownloadedItemUseCase implements IDeleteDownloadedItemUseCase {
  constructor(
    private readonly downloads: IDownloadService,
    private readonly coordinator: ICoordinatorService,
  ) {}

  async execute(id: MediaId): Promise<void> {
    const { value: item } = await this.downloads.getDownloadedItem(id);
    if (!item) return;
    const isConfirmed =
      item.status === DownloadStates.downloading
        ? await this.coordinator.requestToCancelDownloadItem()
        : await this.coordinator.requestToRemoveDownloadedItem();
    if (isConfirmed) await this.downloads.remove(id);
  }
}
