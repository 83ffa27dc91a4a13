/*
 * Loads a class and its pictures together, and completes once the class is there and the pictures
 * have had their time. The icons and the background are two separate downloads, each given the
 * configured timeout. A failure to load the class rejects the whole call.
 */
import { IClassEventsRepositoryType, type ClassEvent, type IClassEventsRepository } from '#/App/Data/ClassEvents/types';
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository, type Id } from '#/App/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository, type ImageSource } from '#/Core/Frame/Contracts/images';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { waitForImages } from '#/Core/Frame/Timing/waitForImages';
import type { IPrepareClassEventUseCase } from './types';

@injectable({ dependencies: [IClassEventsRepositoryType, IImagesRepositoryType, IAppConfigurationRepositoryType] })
export class PrepareClassEventUseCase implements IPrepareClassEventUseCase {
  constructor(
    private readonly repository: IClassEventsRepository,
    private readonly images: IImagesRepository,
    private readonly appConfiguration: IAppConfigurationRepository,
  ) {}

  async execute(id: Id, force?: boolean): Promise<Observable<ClassEvent | undefined>> {
    const { timeout } = this.appConfiguration.getImagePreloadParams();
    const download = (pictures: ImageSource[]) =>
      waitForImages(this.images.downloadImages(pictures, { preload: true }), timeout);
    // Not awaited yet, so that the icons download while the request runs.
    const loading = this.repository.getClassEvent(id, force);
    // The icons are known before the class.
    const icons = download(this.repository.getClassEventAssets());
    const classEvent = await loading;
    // The background's address comes with the class, so its time starts only now. With a timeout
    // of 5 seconds and a class that takes 3, the icons have until second 5 and the background
    // until second 8.
    await Promise.all([icons, download([classEvent.value?.background_image_url])]);
    return classEvent;
  }
}
