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

/** For one view. All but `updateViewData` can be handed on as plain functions. */
export interface ICachedImageViewModel {
  /** What can be drawn at once. Sources that are on the device anyway, such as packaged files, come back as given. */
  getImage(source: ImageSource): ImageSource;
  getIsDownloading(source: ImageSource): boolean;
  /** Under the strategy "lazy_load" it waits until the view has reported that it is on screen. */
  download(source: ImageSource): Promise<ImageSource>;
  setIsElementVisible(isVisible: boolean): void;
  updateViewData(patch: Record<string, unknown>): void;
}

export const ICachedImageViewModelType: Token<ICachedImageViewModel> = { description: 'ICachedImageViewModel' };
