import { injectable } from '#/Core/Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository, type ImageSource } from '#/Core/Frame/Contracts/images';
import type { IGetIsDownloadingImageUseCase } from './types';

@injectable({ dependencies: [IImagesRepositoryType] })
export class GetIsDownloadingImageUseCase implements IGetIsDownloadingImageUseCase {
  constructor(private readonly images: IImagesRepository) {}

  execute(source: ImageSource): boolean {
    return this.images.getIsDownloading(source);
  }
}
