import { injectable } from '../../Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository, type ImageSource } from '../../Frame/Contracts/images';

import type { IGetIsDownloadingImageUseCase } from './types';

@injectable({ dependencies: [IImagesRepositoryType] })
export class GetIsDownloadingImageUseCase implements IGetIsDownloadingImageUseCase {
  constructor(private readonly images: IImagesRepository) {}

  execute(source: ImageSource): boolean {
    return this.images.getIsDownloading(source);
  }
}
