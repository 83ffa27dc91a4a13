import type { Token } from '#/Core/Frame/Container/types';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface IDownloadImageUseCase {
  /**
   * Like `downloadImage` of the repository, as soon as the cache strategy allows it. A new request takes the place of
   * one that still waits, which then never completes.
   */
  execute(source: ImageSource): Promise<ImageSource>;
  setIsElementVisible(isVisible: boolean): void;
}

export const IDownloadImageUseCaseType: Token<IDownloadImageUseCase> = { description: 'IDownloadImageUseCase' };

export interface IGetImageCacheStrategyUseCase {
  execute(): Observable<string>;
}

export const IGetImageCacheStrategyUseCaseType: Token<IGetImageCacheStrategyUseCase> = {
  description: 'IGetImageCacheStrategyUseCase',
};

export interface IGetIsDownloadingImageUseCase {
  execute(source: ImageSource): boolean;
}

export const IGetIsDownloadingImageUseCaseType: Token<IGetIsDownloadingImageUseCase> = {
  description: 'IGetIsDownloadingImageUseCase',
};

export interface IGetCachedImageUseCase {
  /** The data URI of a preloaded picture, else its file; nothing for one that is not on the device. */
  execute(source: ImageSource): ImageSource;
}

export const IGetCachedImageUseCaseType: Token<IGetCachedImageUseCase> = { description: 'IGetCachedImageUseCase' };
