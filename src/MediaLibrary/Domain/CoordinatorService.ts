import { ISendDidDismissEventUseCaseType, type ISendDidDismissEventUseCase } from '#/Core/Data/Events/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  ICoordinatorServiceType as ICoreCoordinatorServiceType,
  type ICoordinatorService as ICoreCoordinatorService,
} from '#/Core/Frame/Contracts/navigation';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { whileWanted } from '#/Core/Frame/Navigation/whileWanted';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { whenIdle } from '#/Core/Frame/Timing/whenIdle';
import { DownloadStates, type DownloadItem, type DownloadState } from '../Data/Downloads/types';
import { IMediaRepositoryType, type IMediaRepository } from '../Data/types';
import { MediaLibraryConfig } from '../MediaLibraryConfig';
import type { MediaId, MediaItem, MediaPlayerOptions, PlayedMedia } from '../types';
import { DownloadQuestions } from './Downloads/DownloadQuestions';
import {
  ICoordinatorType,
  IDownloadServiceType,
  IGetCollectionUseCaseType,
  IGetDownloadsUseCaseType,
  IGetMediaDetailsUseCaseType,
  IGetPlayedMediaUseCaseType,
  IMediaLibraryEventsServiceType,
  ShareLink,
  type ICoordinator,
  type ICoordinatorService,
  type IDownloadService,
  type IGetCollectionUseCase,
  type IGetDownloadsUseCase,
  type IGetMediaDetailsUseCase,
  type IGetPlayedMediaUseCase,
  type IMediaLibraryEventsService,
} from './types';

/** What the player needs to begin. */
interface Source {
  media: MediaItem;
  download?: DownloadItem | null;
  /** The recording's page is to be seen first. */
  hasPage?: boolean;
}

@injectable({
  type: 'singleton',
  dependencies: [
    ICoreCoordinatorServiceType,
    ICoordinatorType,
    IGetDownloadsUseCaseType,
    IMediaRepositoryType,
    IDownloadServiceType,
    IMediaLibraryEventsServiceType,
    IGetPlayedMediaUseCaseType,
    IGetCollectionUseCaseType,
    IGetMediaDetailsUseCaseType,
    ISendDidDismissEventUseCaseType,
  ],
})
export class CoordinatorService implements ICoordinatorService {
  private readonly isOpenPlayer = new Observable(false);
  private readonly isExpandedPlayer = new Observable(false);
  private readonly questions: DownloadQuestions;
  private resetMedia: (() => unknown) | undefined;
  /** The recording that was asked for last. Whatever loads longer than the next one is no longer wanted. */
  private latestMedia: object | undefined;

  constructor(
    coreCoordinatorService: ICoreCoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly getDownloads: IGetDownloadsUseCase,
    private readonly repository: IMediaRepository,
    private readonly downloads: IDownloadService,
    private readonly events: IMediaLibraryEventsService,
    private readonly getPlayedMedia: IGetPlayedMediaUseCase,
    private readonly getCollection: IGetCollectionUseCase,
    private readonly getMediaDetails: IGetMediaDetailsUseCase,
    private readonly sendDidDismiss: ISendDidDismissEventUseCase,
  ) {
    this.questions = new DownloadQuestions(coreCoordinatorService);
    this.isExpandedPlayer.observe(this, (isExpanded) => repository.updatePlayedMedia({ isExpanded }));
    downloads.setOnUpdate((item) => this.onDownloadUpdate(item));
    // The shell makes this service at its start, and the first menu comes first.
    whenIdle(() => void downloads.init());
  }

  getShareLink(): string {
    return ShareLink;
  }

  async navigateToCollection(id: MediaId, force?: boolean): Promise<string> {
    const isWanted = await this.whileWanted(this.getCollection.prepare(id, force));
    return isWanted ? this.coordinator.navigateToCollection(id) : this.coordinator.getCurrentRoute();
  }

  /** The page opens also when the recording can't be loaded: it tells why. */
  async navigateToMediaDetails(id: MediaId): Promise<string> {
    const loading = this.getMediaDetails.execute(id).when((state) => !state.loading);
    const isWanted = await this.whileWanted(loading);
    return isWanted ? this.coordinator.navigateToMediaDetails(id) : this.coordinator.getCurrentRoute();
  }

  async navigateToDownloads(removeBackButton?: boolean): Promise<string> {
    const downloads = await whileWanted(this.coordinator, this.getDownloads.prepare());
    return downloads ? this.coordinator.navigateToDownloads(removeBackButton) : this.coordinator.getCurrentRoute();
  }

  navigateToMediaPlayerViaCollection(id: MediaId, options?: MediaPlayerOptions): Promise<string> {
    return this.navigateToMediaPlayer(id, options);
  }

  navigateToMediaPlayerViaDetails(id: MediaId, options?: MediaPlayerOptions): Promise<string> {
    return this.navigateToMediaPlayer(id, { ...options, ignore_show_details: true });
  }

  async navigateToMediaPlayer(id: MediaId, options: MediaPlayerOptions = {}): Promise<string> {
    if (this.played?.id === id) {
      if (this.resetMedia) {
        this.latestMedia = undefined;
        await this.resetMedia();
        return this.coordinator.getCurrentRoute();
      }
      this.dismissMediaPlayer().catch(reportError);
    }
    const opening = (this.latestMedia = {});
    const wasExpanded = this.isExpandedPlayer.value;
    let hasLeft = false;
    const stop = this.coordinator.onLeave(() => (hasLeft = true));
    const source = await this.load(id, !options.ignore_show_details).finally(stop);
    if (opening !== this.latestMedia || (hasLeft && source.hasPage)) return this.coordinator.getCurrentRoute();
    if (source.hasPage) {
      this.repository.setMediaDetails(source.media);
      return this.navigateToMediaDetails(id);
    }

    this.events.sendMediaScreenEvent(source.media).catch(reportError);
    const isExpanded = this.isExpandedPlayer.value;
    // The player covers no page that the customer has turned to meanwhile.
    const hasTurned = hasLeft || isExpanded !== wasExpanded;
    await this.play(source, hasTurned ? { ...options, isExpanded } : options);
    return this.coordinator.navigateToMediaPlayer(id);
  }

  async navigateToPrevMedia(): Promise<string> {
    const { items, place } = this.getPlace();
    return this.step(items[place - 1], 'No previous track!');
  }

  /** After the last one the first. */
  async navigateToNextMedia(): Promise<string> {
    const { items, place } = this.getPlace();
    return this.step(items[place + 1] ?? items[0], 'No next track!');
  }

  async dismissMediaPlayer(): Promise<string> {
    this.latestMedia = undefined;
    if (this.played) this.events.sendDismissEvent(this.played).catch(reportError);
    this.repository.clearPlayedMedia();
    if (this.isOpenPlayer.value) this.isOpenPlayer.next(false);
    this.collapsePlayer();
    return this.coordinator.dismissMediaPlayer();
  }

  setResetMedia(handler: () => unknown): void {
    this.resetMedia = handler;
  }

  togglePlayer(): Observable<boolean> {
    const isExpanded = !this.isExpandedPlayer.value;
    this.isExpandedPlayer.next(isExpanded);
    const { played, events } = this;
    if (played) {
      const event = isExpanded ? events.sendMaximizedEvent(played) : events.sendMinimizedEvent(played);
      event.catch(reportError);
    }
    return this.isExpandedPlayer;
  }

  expandPlayer(): void {
    this.isExpandedPlayer.next(true);
  }

  collapsePlayer(): void {
    this.isExpandedPlayer.next(false);
  }

  getIsExpandedPlayer(): Observable<boolean> {
    return this.isExpandedPlayer;
  }

  getIsOpenPlayer(): Observable<boolean> {
    return this.isOpenPlayer;
  }

  updateMediaDownloadState(
    id: MediaId,
    state: DownloadState,
    uri?: string,
    progress?: number,
  ): Observable<PlayedMedia | null> {
    if (state === DownloadStates.error) return this.repository.updateMediaDownloadState(id, state);
    return this.repository.updateMediaDownloadState(id, state, uri, progress);
  }

  requestToDownloadItem(): Promise<boolean> {
    return this.questions.confirm(this.repository.getDownloadItemLocalization());
  }

  requestToRemoveDownloadedItem(): Promise<boolean> {
    return this.questions.confirm(this.repository.getRemoveDownloadedItemLocalization());
  }

  requestToCancelDownloadItem(): Promise<boolean> {
    return this.questions.confirm(this.repository.getCancelDownloadItemLocalization());
  }

  async resumeDownloadItem(id: MediaId): Promise<boolean | null> {
    const loading = Promise.all([this.repository.getMedia(id), this.downloads.getDownloadedItem(id)]);
    const [media, download] = await loading.catch(() => []);
    return this.questions.retry(this.repository.getDownloadErrorLocalization(), id, media, download?.value);
  }

  dismiss(): string {
    if (this.coordinator.canGoBack()) return this.coordinator.dismiss();
    // It stands alone: only the host that has placed it can take it away.
    this.sendDidDismiss.execute(MediaLibraryConfig.moduleName);
    return this.coordinator.getCurrentRoute();
  }

  private async whileWanted(loading: Promise<unknown>): Promise<boolean> {
    return !!(await whileWanted(this.coordinator, Promise.all([loading, this.coordinator.loadScreens()])));
  }

  private get played(): PlayedMedia | null {
    return this.repository.getPlayedMedia().value;
  }

  private getPlace(): { items: MediaItem[]; place: number } {
    const { played } = this;
    if (!played) throw new Error('No loaded media!');
    if (!played.collection) throw new Error('No loaded collection!');
    const items = played.collection.media;
    return { items, place: items.findIndex(({ id }) => isSameId(id, played.id)) };
  }

  private async step(item: MediaItem | undefined, message: string): Promise<string> {
    if (!item) throw new Error(message);
    const isExpanded = this.isExpandedPlayer.value;
    return this.navigateToMediaPlayer(item.id, { isExpanded, ignore_show_details: true });
  }

  /**
   * All that takes time, so that nothing comes between two recordings that were pressed one after the other.
   */
  private async load(id: MediaId, canShowPage: boolean): Promise<Source> {
    const player = this.coordinator.loadMediaPlayer();
    // The page needs no player.
    player.catch(() => undefined);
    const media = await this.getPlayedMedia.prepare(id);
    if (media.show_details && canShowPage) return { media, hasPage: true };
    await player;
    const settled = await this.repository.getMediaWithMimeType(media);
    // Links give ids as texts: what is stored goes by the record's own. The first call also takes away a lost file.
    await this.downloads.getFile(media.id);
    return { media: settled, download: (await this.downloads.getDownloadedItem(media.id)).value };
  }

  /** The player opens once the recording is held: one that can't be played leaves everything as it was. */
  private async play({ media, download }: Source, options: MediaPlayerOptions): Promise<void> {
    const { position, isExpanded = !media.start_minimized } = options;
    const { played } = this;
    // What plays already goes on. Another one may be remembered by the device as it was when it was played last.
    const state = isSameId(played?.id, media.id)
      ? played
      : { loading: true, isPlaying: undefined, position: undefined };
    await this.repository.setMedia({
      ...media,
      ...state,
      ...(position && { playback_progress: position }),
      isExpanded,
      downloadState: download?.status,
      downloadedUrl: download?.uri,
      progress: download?.progress,
    });
    this.isExpandedPlayer.next(isExpanded);
    if (!this.isOpenPlayer.value) this.isOpenPlayer.next(true);
  }

  private onDownloadUpdate({ id, status, uri, progress, error }: DownloadItem): void {
    this.updateMediaDownloadState(id, status, uri, progress);
    if (status === DownloadStates.error) this.events.sendMediaException(new Error(error || 'Unknown error!'), id);
  }
}
