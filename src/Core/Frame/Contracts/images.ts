import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';
import type { ImageReference } from './configuration';

/** A remote picture that lies on the device. */
export interface CachedImageRecord {
  url: string;
  uri: string;
  /** An address that holds the picture itself, in memory only. */
  blob?: string;
}

/** `preload` also holds the picture in memory, so that it shows without a read. */
export interface DownloadImageOptions {
  preload?: boolean;
}

export type ImageSource = ImageReference | null | undefined;

export interface IImagesRepository {
  /** What is still on the device and not too old. */
  getCachedImages(): Promise<CachedImageRecord[]>;
  /** Resolves with the copy on the device, or with the source itself when there is nothing to download. */
  downloadImage(source: ImageSource, options?: DownloadImageOptions): Promise<ImageSource>;
  /** Resolves once all are on the device; fails when one fails. */
  downloadImages(sources: ImageSource[], options?: DownloadImageOptions): Promise<ImageSource[]>;
  getImageFile(source: ImageSource): ImageSource;
  getImageBlob(source: ImageSource): string | undefined;
  getIsDownloading(source: ImageSource): boolean;
  /** For how many seconds it has been under way; 0 for a picture that is not. */
  getDownloadTime(source: ImageSource): number;
  getCacheStrategy(): Observable<string>;
  /** In seconds. */
  getExpireTime(): number;
}

export const IImagesRepositoryType: Token<IImagesRepository> = { description: 'IImagesRepository' };
