import { injectable } from '#/Core/Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository, type ImageSource } from '#/Core/Frame/Contracts/images';
import type { IGetCachedImageUseCase } from './types';

@injectable({ dependencies: [IImagesRepositoryType] })
export class GetCachedImageUseCase implements IGetCachedImageUseCase {
  constructor(private readonly images: IImagesRepository) {}

  execute(source: ImageSource): ImageSource {
    return this.images.getImageBlob(source) ?? this.images.getImageFile(source);
  }
}
