import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import { IImagesRepositoryType, type IImagesRepository, type ImageSource } from '#/Core/Frame/Contracts/images';
import { Observable, type Wait } from '#/Core/Frame/Observables/Observable';
import { ImageCacheStrategyDTO, isImageCacheStrategy } from './ImageCacheStrategyDTO';
import type { IDownloadImageUseCase } from './types';

@injectable({ dependencies: [IImagesRepositoryType, IDebugRepositoryType] })
export class DownloadImageUseCase implements IDownloadImageUseCase {
  private readonly isElementVisible = new Observable(false);
  /** The wait for the view to come on screen. */
  private promise?: Wait<boolean>;

  constructor(
    private readonly images: IImagesRepository,
    private readonly debug: IDebugRepository,
  ) {}

  async execute(source: ImageSource): Promise<ImageSource> {
    if (!this.images.getIsDownloading(source)) {
      this.promise?.cancel();
      if (this.getMustBeVisible() && !this.isElementVisible.value) {
        this.promise = this.isElementVisible.when(Boolean);
        await this.promise;
      }
    }
    return this.images.downloadImage(source);
  }

  setIsElementVisible(isVisible: boolean): void {
    this.isElementVisible.next(isVisible);
  }

  onDestroy(): void {
    this.promise?.cancel();
  }

  private getMustBeVisible(): boolean {
    const strategy = this.images.getCacheStrategy().value;
    switch (strategy) {
      case ImageCacheStrategyDTO.lazyLoad:
        return true;
      case ImageCacheStrategyDTO.perloadAll:
        return false;
      default: {
        const fault = isImageCacheStrategy(strategy) ? 'is registered but not implemented!' : 'not exist!';
        const error = `Image cache strategy ${strategy} ${fault}`;
        this.debug.send({ type: 'invalid_image_cache_strategy', data: { error } });
        return false;
      }
    }
  }
}
