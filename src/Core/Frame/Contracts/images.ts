import type { Token } from '../Container/types';

import type { ImageReference } from './configuration';

export interface IImagesRepository {
  /** Resolves once all are on the device; fails when one fails. `preload` also holds them in memory. */
  downloadImages(images: ImageReference[], options?: { preload?: boolean }): Promise<unknown>;
}

export const IImagesRepositoryType: Token<IImagesRepository> = { description: 'IImagesRepository' };
