import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { askToSignIn } from '#/Core/Frame/Navigation/askToSignIn';
import { IMediaRepositoryType, type IMediaRepository } from '#/MediaLibrary/Data/types';
import {
  IAuthorizeUseCaseType,
  IGetUserUseCaseType,
  IUpdateFavouritesUseCaseType,
  type IAuthorizeUseCase,
  type IGetUserUseCase,
  type IUpdateFavouritesUseCase,
  type MediaItem,
} from '#/MediaLibrary/types';
import {
  ICoordinatorType,
  IMediaLibraryEventsServiceType,
  type ICoordinator,
  type IMediaLibraryEventsService,
  type IToggleFavouriteMediaUseCase,
} from '../types';

@injectable({
  dependencies: [
    ICoordinatorType,
    IMediaRepositoryType,
    IMediaLibraryEventsServiceType,
    IUpdateFavouritesUseCaseType,
    IGetUserUseCaseType,
    IAuthorizeUseCaseType,
  ],
})
export class ToggleFavouriteMediaUseCase implements IToggleFavouriteMediaUseCase {
  /** The recordings whose change is on its way to the server. */
  private readonly changes = new Map<string, Promise<unknown>>();

  constructor(
    private readonly coordinator: ICoordinator,
    private readonly repository: IMediaRepository,
    private readonly events: IMediaLibraryEventsService,
    /** These three are absent where the host gives none. */
    private readonly updateFavourites?: IUpdateFavouritesUseCase,
    private readonly getUser?: IGetUserUseCase,
    private readonly authorize?: IAuthorizeUseCase,
  ) {}

  async execute<M extends MediaItem>(media: M): Promise<M> {
    if (await this.requireUser()) await this.toggle(media);
    return media;
  }

  private async requireUser(): Promise<boolean> {
    if (!this.getUser) throw new Error('Unable to load user!');
    const { value: user } = await this.getUser.execute();
    if (user && !user.isAnonymous) return true;
    const { authorize, coordinator } = this;
    if (!authorize) throw new Error('Unable to authorize user!');
    // A second press before the sign-in has covered the heart.
    if (authorize.getIsShowedAuthorized()) return false;
    const hasSignedIn = await askToSignIn(authorize, coordinator);
    if (hasSignedIn) await this.getUser.execute(true);
    return hasSignedIn;
  }

  private async toggle(media: MediaItem): Promise<void> {
    const { id, favourite } = media;
    const key = String(id);
    // A second press before the heart has changed means the same change.
    const running = this.changes.get(key);
    if (running) {
      await running;
      return;
    }
    const change = favourite ? this.repository.removeFavouriteMedia(id) : this.repository.addFavouriteMedia(id);
    this.changes.set(key, change);
    try {
      await change;
    } finally {
      this.changes.delete(key);
    }
    await this.updateFavourites?.execute(id, !favourite);
    const event = favourite ? this.events.sendDislikeMediaEvent(media) : this.events.sendLikeMediaEvent(media);
    // The heart has changed: a report that fails is no failure of the press.
    await event.catch(reportError);
  }
}
