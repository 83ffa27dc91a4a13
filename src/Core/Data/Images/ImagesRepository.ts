import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type {
  CachedImageRecord,
  DownloadImageOptions,
  IImagesRepository,
  ImageSource,
} from '#/Core/Frame/Contracts/images';
import { IStorageDataSourceType, type IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { isOnline } from '#/Core/Frame/Helpers/isOnline';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { files } from '#/Platform/Files/files';
import { inCacheDirectory } from '../Storage/inCacheDirectory';
import { ImageCacheStrategyDTO, isImageCacheStrategy } from './ImageCacheStrategyDTO';
import { getFileURI, isRemote, isUsable } from './imageFiles';

/** 12 hours in seconds. */
const DEFAULT_LIFETIME = 43200;

/** In milliseconds. */
const STORE_DELAY = 50;

const warn = (error: unknown): undefined => {
  console.warn(error);
};

/** Downloads each remote picture once and keeps it as a file, also for later starts. */
@injectable({ type: 'singleton', dependencies: [IStorageDataSourceType, IConfigurationRepositoryType] })
export class ImagesRepository implements IImagesRepository {
  static readonly imagesStorageKey = 'cached_images_animated_image';
  static readonly lifetimeStorageKey = 'cached_images_lifetime';

  /** The addresses under way, in the order in which they began. */
  readonly processingImages = new Observable<string[]>([]);
  /** When each of them began, in milliseconds. */
  private readonly beginnings = new Map<ImageSource, number>();
  /** By address. */
  private readonly images = new Map<string, CachedImageRecord>();
  private readonly cacheStrategy = new Observable<string>(ImageCacheStrategyDTO.lazyLoad);
  private startUpPass?: Promise<CachedImageRecord[]>;
  private storing?: Promise<void>;

  constructor(
    private readonly storageDataSource: IStorageDataSource,
    private readonly configurationRepository: IConfigurationRepository,
  ) {
    configurationRepository.configuration.observe(this, ({ application }) => {
      const strategy = application?.settings?.image_cache_strategy || ImageCacheStrategyDTO.lazyLoad;
      if (isImageCacheStrategy(strategy)) this.cacheStrategy.next(strategy);
    });
    configurationRepository.isLoadedConfiguration.observe(this, (isLoaded) => {
      if (isLoaded) this.storageDataSource.set(ImagesRepository.lifetimeStorageKey, this.getExpireTime()).catch(warn);
    });
  }

  getCachedImages(): Promise<CachedImageRecord[]> {
    return (this.startUpPass = this.readStoredImages());
  }

  async downloadImage(source: ImageSource, { preload = false }: DownloadImageOptions = {}): Promise<ImageSource> {
    if (!isRemote(source)) return source;
    const record = this.images.get(source);
    if (record) return this.reuse(record, preload);
    if (this.getIsDownloading(source)) return this.join(source);

    this.addProcessingImage(source);
    try {
      // A view may ask before the stored list has been read, which perhaps names the picture.
      await (this.startUpPass ?? this.getCachedImages()).catch(() => undefined);
      const stored = this.images.get(source);
      return await this.reuse(stored ?? (await this.load(source)), preload);
    } finally {
      this.removeProcessingImage(source);
    }
  }

  downloadImages(sources: ImageSource[], options?: DownloadImageOptions): Promise<ImageSource[]> {
    return Promise.all(sources.map((source) => this.downloadImage(source, options)));
  }

  getImageFile(source: ImageSource): ImageSource {
    return isRemote(source) ? this.images.get(source)?.uri : source;
  }

  getImageBlob(source: ImageSource): string | undefined {
    return isRemote(source) ? this.images.get(source)?.blob : undefined;
  }

  getIsDownloading(source: ImageSource): boolean {
    return isRemote(source) && this.processingImages.value.includes(source);
  }

  getDownloadTime(source: ImageSource): number {
    const now = Date.now();
    return (now - (this.beginnings.get(source) ?? now)) / 1000;
  }

  getCacheStrategy(): Observable<string> {
    return this.cacheStrategy;
  }

  getExpireTime(): number {
    const seconds = this.configurationRepository.getSetting<unknown>('expire_images_time');
    return typeof seconds === 'number' ? seconds : DEFAULT_LIFETIME;
  }

  /**
   * Only the configuration's defaults are in force when a start reads the list: what the business last said of the
   * lifetime is stored beside it. Without a network nothing is too old, since nothing newer can be had.
   */
  private async readStoredImages(): Promise<CachedImageRecord[]> {
    const stored = (await this.storageDataSource.get<CachedImageRecord[]>(ImagesRepository.imagesStorageKey)) ?? [];
    const lifetime = await this.storageDataSource.get(ImagesRepository.lifetimeStorageKey);
    const seconds = lifetime === null ? this.getExpireTime() : Number(lifetime);
    const oldest = (await isOnline()) ? Date.now() / 1000 - seconds : 0;
    const records = stored.map(({ url, uri }) => ({ url, uri: inCacheDirectory(uri) }));
    const areUsable = await Promise.all(records.map(({ uri }) => isUsable(uri, oldest)));
    // What was downloaded since the reading began stays.
    records.forEach((record, i) => {
      const present = this.images.get(record.url);
      if (areUsable[i] && !present) this.images.set(record.url, record);
      else if (!areUsable[i] && present?.uri === record.uri) this.images.delete(record.url);
    });
    if (areUsable.includes(false)) void this.storeImages();
    return [...this.images.values()];
  }

  private async reuse(record: CachedImageRecord, preload: boolean): Promise<string> {
    if (record.uri.endsWith('.html')) {
      await this.deleteImageFromStorage(record.url);
      throw new Error('Invalid mime type!');
    }
    if (preload && !record.blob) record.blob = await files.toMemory(record.uri).catch(warn);
    return record.uri;
  }

  private async join(url: string): Promise<string> {
    await this.processingImages.when((urls) => !urls.includes(url));
    const record = this.images.get(url);
    if (!record) throw new Error('Unsuccessful downloading. Unkown reason!');
    return record.uri;
  }

  private async load(url: string): Promise<CachedImageRecord> {
    try {
      return this.addImageToStorage(url, await files.download(url, getFileURI));
    } catch (error) {
      const isRefused = (error as { status?: number }).status !== undefined;
      if (isRefused) throw new Error('Unable to save file!', { cause: error });
      const address = await files.loadDrawable(url);
      if (!address) throw error;
      // There is no file that could be read into memory.
      const record = { url, uri: address, blob: address };
      this.images.set(url, record);
      return record;
    }
  }

  /** The picture need not wait until it is remembered. */
  private addImageToStorage(url: string, uri: string): CachedImageRecord {
    const record = { url, uri };
    this.images.set(url, record);
    void this.storeImages();
    return record;
  }

  private async deleteImageFromStorage(url: string): Promise<void> {
    this.images.delete(url);
    await this.storeImages();
  }

  /**
   * Once for all pictures that come close together. Never fails: they can be shown, even if the next start will not know
   * of them.
   */
  private storeImages(): Promise<void> {
    return (this.storing ??= waitTimeout(STORE_DELAY).then(async () => {
      this.storing = undefined;
      const records = [...this.images.values()]
        // The next start may download what this one draws from its host.
        .filter(({ uri }) => !isRemote(uri))
        .map(({ url, uri }) => ({ url, uri }));
      await this.storageDataSource.set(ImagesRepository.imagesStorageKey, records).catch(warn);
    }));
  }

  private addProcessingImage(url: string): void {
    this.beginnings.set(url, Date.now());
    this.processingImages.next([...this.processingImages.value, url]);
  }

  private removeProcessingImage(url: string): void {
    this.beginnings.delete(url);
    this.processingImages.next(this.processingImages.value.filter((entry) => entry !== url));
  }
}
