import {
  IDownloadImageUseCaseType,
  IGetCachedImageUseCaseType,
  IGetIsDownloadingImageUseCaseType,
  type IDownloadImageUseCase,
  type IGetCachedImageUseCase,
  type IGetIsDownloadingImageUseCase,
} from '#/Core/Data/Images/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import type { ICachedImageViewModel } from './types';

@injectable({
  dependencies: [IGetCachedImageUseCaseType, IDownloadImageUseCaseType, IGetIsDownloadingImageUseCaseType],
})
export class CachedImageViewModel extends ViewModel<Record<string, unknown>> implements ICachedImageViewModel {
  constructor(
    private readonly getCachedImage: IGetCachedImageUseCase,
    private readonly downloadImage: IDownloadImageUseCase,
    private readonly getIsDownloadingImage: IGetIsDownloadingImageUseCase,
  ) {
    super({});
  }

  // The view hands these on as plain functions.
  getImage = (source: ImageSource): ImageSource => this.getCachedImage.execute(source);
  getIsDownloading = (source: ImageSource): boolean => this.getIsDownloadingImage.execute(source);
  download = (source: ImageSource): Promise<ImageSource> => this.downloadImage.execute(source);
  setIsElementVisible = (isVisible: boolean): void => this.downloadImage.setIsElementVisible(isVisible);
}
