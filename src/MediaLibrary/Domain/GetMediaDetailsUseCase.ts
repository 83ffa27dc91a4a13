/*
 * Shows one recording as an observable load state. `execute` gives `ShownRecord` the repository's
 * immediate answer, a loader for the details and a step that fetches the two pictures, and returns
 * what `load` gives back. The public `state` belongs to the same `ShownRecord`, so it can be
 * observed before anything is loaded.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository } from '#/Core/Frame/Contracts/images';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { waitForImages } from '#/Core/Frame/Timing/waitForImages';
import { IMediaRepositoryType, type IMediaRepository } from '../Data/types';
import type { MediaId, MediaItem } from '../types';
import { ShownRecord } from './ShownRecord';
import type { IGetMediaDetailsUseCase, LoadState } from './types';

@injectable({ dependencies: [IMediaRepositoryType, IImagesRepositoryType] })
export class GetMediaDetailsUseCase implements IGetMediaDetailsUseCase {
  private readonly shown = new ShownRecord<MediaItem>(this);
  readonly state = this.shown.state;

  constructor(
    private readonly repository: IMediaRepository,
    private readonly images: IImagesRepository,
  ) {}

  execute(id: MediaId, force?: boolean): Observable<LoadState<MediaItem>> {
    return this.shown.load(
      id,
      this.repository.getMediaDetailsSync(id),
      () => this.repository.getMediaDetails(id, force),
      ({ background_image_url, list_image_url }) => {
        const downloads = this.images.downloadImages([background_image_url, list_image_url], { preload: true });
        // The promise goes back to `ShownRecord`, and the wait is given a thousandth of the
        // timeout: 5000 becomes 5.
        return waitForImages(downloads, this.repository.getPreloadTimeout() / 1000);
      },
    );
  }
}
