import type { IImagesRepository, ImageSource } from '#/Core/Frame/Contracts/images';
import { noLongerThan } from '#/Core/Frame/Helpers/noLongerThan';
import type { IMediaRepository } from '../Data/types';

/** Loads pictures before the screen that shows them, but waits only so long: they hold nothing up for good. */
export async function preloadImages(
  sources: ImageSource[],
  images: IImagesRepository,
  repository: IMediaRepository,
): Promise<void> {
  try {
    await noLongerThan(repository.getPreloadTimeout() / 1000, images.downloadImages(sources, { preload: true }));
  } catch (error) {
    console.warn('The screen opens without some of its pictures', error);
  }
}
