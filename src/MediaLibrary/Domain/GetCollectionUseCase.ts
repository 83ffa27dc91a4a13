/*
 * Shows a collection as an observable load state and loads it again when the data of the same user
 * changes. `execute` hands `ShownRecord` what the repository can give at once, plus a loader that
 * first follows the user and then asks for the collection. The user is followed once per instance,
 * and a change there leads back into `execute` with force. `prepare` stands apart: it fetches a
 * collection and its first pictures without touching that state.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { IImagesRepositoryType, type IImagesRepository } from '#/Core/Frame/Contracts/images';
import { hasDiff } from '#/Core/Frame/Observables/hasDiff';
import type { Observable } from '#/Core/Frame/Observables/Observable';
import { waitForImages } from '#/Core/Frame/Timing/waitForImages';
import { IMediaRepositoryType, type IMediaRepository } from '../Data/types';
import { getCover } from '../getCover';
import { IGetUserUseCaseType, type IGetUserUseCase, type MediaCollection, type MediaId } from '../types';
import { ShownRecord } from './ShownRecord';
import { ICoordinatorType, type ICoordinator, type IGetCollectionUseCase, type LoadState } from './types';

@injectable({ dependencies: [IMediaRepositoryType, IImagesRepositoryType, ICoordinatorType, IGetUserUseCaseType] })
export class GetCollectionUseCase implements IGetCollectionUseCase {
  private readonly shown = new ShownRecord<MediaCollection>(this);
  readonly state = this.shown.state;
  /** The user is followed. */
  private isInitialized = false;

  constructor(
    private readonly repository: IMediaRepository,
    private readonly images: IImagesRepository,
    private readonly coordinator: ICoordinator,
    private readonly getUser?: IGetUserUseCase,
  ) {}

  execute(id: MediaId, force?: boolean): Observable<LoadState<MediaCollection>> {
    const { getUser, repository } = this;
    if (!getUser) return this.state.next({ loading: false, error: new Error('Unable to load user!') });
    return this.shown.load(id, repository.getCollectionSync(id), async () => {
      await this.followUser(getUser);
      return repository.getCollection(id, force);
    });
  }

  async prepare(id: MediaId, force?: boolean): Promise<Observable<MediaCollection>> {
    const collection = await this.repository.getCollection(id, force);
    const { author_image_url, background_image_url, media } = collection.value;
    const firstRows = media.slice(0, this.coordinator.getMaxCountOfVisibleMediaRows());
    const pictures = [
      author_image_url,
      background_image_url,
      ...this.repository.getCollectionAssets(),
      ...firstRows.map(getCover),
    ];
    const downloads = this.images.downloadImages(pictures, { preload: true });
    // A failed download is only logged on this branch; the wait below gets the original promise,
    // not the one `catch` returns.
    downloads.catch((error: unknown) => console.warn('A collection opens without all of its pictures', error));
    // The wait is given a thousandth of the timeout, so 5000 becomes 5.
    await waitForImages(downloads, this.repository.getPreloadTimeout() / 1000);
    return collection;
  }

  /** Members may play other recordings. */
  private async followUser(getUser: IGetUserUseCase): Promise<void> {
    if (this.isInitialized) return;
    const users = await getUser.execute();
    // Two loads may have waited for the user.
    if (this.isInitialized) return;
    // Set only after the user has come, with no await since the check: a rejected `getUser` leaves
    // it false, and the next load tries again.
    this.isInitialized = true;
    let known = users.value;
    users.observe(this, (user) => {
      // Between two customers there is none for a moment, and the next one's collection loads by itself.
      if (!user || !hasDiff(known, user)) return;
      // With customer 2 known, new data for 2 reloads the shown collection, while customer 3 only
      // becomes the known one. With nobody known the ids differ, so the first user to come causes
      // no reload either.
      const isSameCustomer = known?.id === user.id;
      known = user;
      if (isSameCustomer) this.execute(this.shown.id, true);
    });
  }
}
