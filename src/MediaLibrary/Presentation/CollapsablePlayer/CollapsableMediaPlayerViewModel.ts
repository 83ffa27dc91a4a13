import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { onceLoadingLasts, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import {
  ICoordinatorServiceType,
  IDownloadPlayedMediaUseCaseType,
  IGetPlayedMediaUseCaseType,
  IMediaLibraryEventsServiceType,
  IRenewPlayedMediaUseCaseType,
  IUpdatePlayedMediaUseCaseType,
  MediaInteractionActionsDTO as Actions,
  type ICoordinatorService,
  type IDownloadPlayedMediaUseCase,
  type IGetPlayedMediaUseCase,
  type IMediaLibraryEventsService,
  type IRenewPlayedMediaUseCase,
  type IUpdatePlayedMediaUseCase,
} from '#/MediaLibrary/Domain/types';
import type { MediaId, MediaInteraction, MediaItem, PlayedMedia } from '#/MediaLibrary/types';
import type { Subscription } from '#/Platform/types';
import { isSameMedia } from '../Player/playerValue';
import { MediaPlaybackState, type MediaPlayback, type PlaybackFailure, type PlayerFocus } from '../Player/types';
import type { CollapsableMediaPlayerViewData, ICollapsableMediaPlayerViewModel } from './types';

const nothing = {
  media: undefined,
  interactions: [],
  secondaryInteractions: [],
  isPlayed: false,
  playbackLoading: false,
};

/** In milliseconds: a shorter wait for a new address is not worth a sign. */
const RENEWAL_PATIENCE = 200;

/** Joins the recording that is held to the engine that plays it, and tells the server what customers do. */
@injectable({
  dependencies: [
    ICoordinatorServiceType,
    IGetPlayedMediaUseCaseType,
    IUpdatePlayedMediaUseCaseType,
    IDownloadPlayedMediaUseCaseType,
    IMediaLibraryEventsServiceType,
    IRenewPlayedMediaUseCaseType,
  ],
})
export class CollapsableMediaPlayerViewModel
  extends ViewModel<CollapsableMediaPlayerViewData>
  implements ICollapsableMediaPlayerViewModel
{
  private ref?: MediaPlayback;
  private subscriptions: Subscription[] = [];
  private componentRef?: PlayerFocus;
  private following?: Handle;
  /** Whether the engine plays or is about to, as it has last told or was last asked by a screen. */
  private isToPlay = true;
  /** The engine has failed with what it plays, and nobody has asked for another try. */
  private hasFailed = false;
  /** The record was loaded anew after a failure. Another one at the same position has another cause. */
  private hasRenewed = false;
  /** In seconds. */
  private position = 0;
  /** What follows on a press of the player's controls, by their action. */
  private readonly presses: Record<string, (interval?: number) => unknown> = {
    // The player itself plays or pauses after that.
    [Actions.play]: () => this.tellPress(),
    [Actions.pause]: () => this.tellPress(),
    [Actions.prev]: () => this.move(false),
    [Actions.next]: () => this.move(true),
    [Actions.backward]: (interval = 0) => this.skip(-interval),
    [Actions.forward]: (interval = 0) => this.skip(interval),
    [Actions.download]: () => this.download(),
  };

  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly getPlayedMedia: IGetPlayedMediaUseCase,
    private readonly updatePlayedMedia: IUpdatePlayedMediaUseCase,
    private readonly downloadPlayedMedia: IDownloadPlayedMediaUseCase,
    private readonly events: IMediaLibraryEventsService,
    private readonly renewPlayedMedia: IRenewPlayedMediaUseCase,
  ) {
    super({ ...nothing, isOpen: false, loading: false, error: '' });
    coordinatorService.setResetMedia(() => this.reset());
    coordinatorService.getIsExpandedPlayer().observe(this, (isOpen) => {
      if (isOpen === this.viewData.isOpen) return;
      this.updateViewData({ isOpen });
      if (isOpen) this.componentRef?.focus();
    });
  }

  readonly init = async (id?: MediaId): Promise<void> => {
    if (id === undefined || id === '') return this.updateViewData({ media: undefined });
    if (isSameId(id, this.viewData.media?.id)) return;
    await whileLoading(this, async () => {
      const played = await this.getPlayedMedia.execute();
      this.following?.unsubscribe();
      this.following = played.observe(this, (media) => this.show(media));
    });
  };

  readonly setRef = (playback: MediaPlayback): void => {
    this.letGo();
    this.ref = playback;
    // A screen may have asked for a pause before there was anything to pause.
    if (!this.isToPlay) this.ask(playback.pause());
    this.subscriptions = [
      playback.onStateUpdate((state) => this.handleState(state)),
      playback.onPositionUpdate((position) => this.handlePosition(position)),
      playback.onNextTrack(() => void this.move(true)),
      playback.onPrevTrack(() => void this.move(false)),
      playback.onFinish(() => this.handleFinish()),
    ];
  };

  readonly setComponentRef = (focus: PlayerFocus): void => {
    this.componentRef = focus;
  };

  readonly onPlayPause = async (): Promise<unknown> => {
    const { isPlayed } = this.viewData;
    this.tellPress();
    return isPlayed ? this.ref?.pause() : this.ref?.play();
  };

  readonly onSeek = (seconds: number): void => {
    this.tell((media) => this.events.sendSeekEvent({ ...media, playback_progress: seconds }));
  };

  readonly onError = (error: PlaybackFailure, texts: LocalizationTexts = {}): void => {
    if (this.hasFailed) return;
    this.hasFailed = true;
    const giveUp = () => this.tellFailure(error, texts);
    if (error.code === 'E_LOAD_ERROR' && !this.hasRenewed) void this.renew(giveUp);
    else giveUp();
  };

  readonly onToggle = (): void => void this.coordinatorService.togglePlayer();
  readonly open = (): void => this.coordinatorService.expandPlayer();
  readonly close = (): void => {
    if (this.viewData.isOpen) this.onToggle();
  };
  readonly onDismiss = (): Promise<unknown> => this.coordinatorService.dismissMediaPlayer();
  readonly closeErrorPopUp = (): void => this.updateViewData({ error: '' });

  onDestroy(): void {
    this.letGo();
  }

  /** From its new address the recording goes on as it was to: the engine tells only after the failure that it has stopped. */
  private async renew(giveUp: () => void): Promise<void> {
    this.hasRenewed = true;
    const renewing = this.renewPlayedMedia.execute(this.isToPlay).catch(() => false);
    const hasMoved = await onceLoadingLasts(this, RENEWAL_PATIENCE, () => renewing);
    // The customer may have pressed something meanwhile.
    if (!hasMoved && this.hasFailed) giveUp();
  }

  private tellFailure(error: PlaybackFailure, texts: LocalizationTexts): void {
    this.isToPlay = false;
    const message =
      error.code === 'E_VIDEO_TAGINCORRECT'
        ? texts.media_error || 'Something went wrong playing this media, please try again later!'
        : error.message;
    this.updateViewData({
      isPlayed: false,
      playbackLoading: false,
      error: texts.default_error || 'Something went wrong. Please check your internet connection and reopen the media.',
    });
    this.updatePlayedMedia.execute({ isPlaying: false, loading: false });
    this.events.sendMediaException(Object.assign(new Error(message), { code: error.code }), this.viewData.media?.id);
  }

  /** The customer wants another try. */
  private forgetFailure(): void {
    this.hasFailed = this.hasRenewed = false;
  }

  /** The customer has opened the recording that is played already. */
  private async reset(): Promise<void> {
    this.forgetFailure();
    await this.ref?.seekTo(0);
    await this.ref?.play();
  }

  /** What the engine of one recording still reports must not be written into the next. */
  private letGo(): void {
    for (const subscription of this.subscriptions) subscription.remove();
    this.subscriptions = [];
    this.ref = undefined;
    this.hasFailed = false;
  }

  private show(media: PlayedMedia | null): void {
    const { media: last } = this.viewData;
    if (!media || !last || !isSameMedia(last, media)) this.letGo();
    if (!media) return this.updateViewData(nothing);

    const { isPlaying, loading: playbackLoading = false } = media;
    const lists = this.getInteractions(media);
    if (!isSameId(last?.id, media.id)) {
      this.isToPlay = isPlaying ?? true;
      this.hasRenewed = false;
      return this.updateViewData({ media, playbackLoading, isPlayed: this.isToPlay, ...lists });
    }
    this.updateViewData({ media, playbackLoading, ...lists });
    // Absent until the engine first tells. Afterwards it is new only when a screen has written it, or the engine itself.
    if (isPlaying === undefined || isPlaying === last?.isPlaying || isPlaying === this.isToPlay) return;
    this.isToPlay = isPlaying;
    this.hasFailed = false;
    if (this.ref) this.ask(isPlaying ? this.ref.play() : this.ref.pause());
  }

  /** For screens that play or pause by the record: it tells what is true when the engine refuses. */
  private ask(answer: Promise<unknown>): void {
    answer.catch(() => {
      this.isToPlay = this.viewData.isPlayed;
      this.updatePlayedMedia.execute({ isPlaying: this.isToPlay });
    });
  }

  private handleState(state: MediaPlaybackState): void {
    // What loads is about to play.
    this.isToPlay = state !== MediaPlaybackState.pause;
    if (state === MediaPlaybackState.loading) {
      if (this.viewData.playbackLoading) return;
      this.updateViewData({ playbackLoading: true });
      this.updatePlayedMedia.execute({ loading: true });
      return;
    }
    const isPlaying = state === MediaPlaybackState.play;
    if (isPlaying) this.hasFailed = false;
    this.updateViewData({ isPlayed: isPlaying, playbackLoading: false });
    this.updatePlayedMedia.execute({ isPlaying, loading: false });
  }

  private handlePosition(position: number): void {
    if (position > this.position) this.hasRenewed = false;
    this.position = position;
    this.updatePlayedMedia.execute({ position });
    this.tell((media) => this.events.sendProgressEvent({ ...media, progress: position }));
  }

  private handleFinish(): void {
    this.tell((media) => this.events.sendCompletedEvent(media));
    this.tell((media) => this.events.sendStopEvent(media));
    const hasNext = this.viewData.media?.interactions?.some(
      ({ action, disabled }) => action === Actions.next && !disabled,
    );
    if (hasNext) void this.step(true);
  }

  private getInteractions({ interactions = [], secondaryInteractions = [] }: PlayedMedia) {
    return {
      interactions: interactions.map((interaction) => this.addPress(interaction)),
      secondaryInteractions: secondaryInteractions.map((interaction) => this.addPress(interaction)),
    };
  }

  private addPress(interaction: MediaInteraction): MediaInteraction {
    const { action, options } = interaction;
    const press = async () => interaction.onPress?.();
    const isOwn = action === Actions.share || action === Actions.favourite;
    const onPress = isOwn
      ? () => whileLoading(this, press)
      : async () => {
          await press();
          await this.presses[action ?? '']?.(options?.interval);
        };
    return { ...interaction, onPress };
  }

  private tellPress(): void {
    this.forgetFailure();
    const { isPlayed } = this.viewData;
    this.tell((media) => (isPlayed ? this.events.sendPauseEvent(media) : this.events.sendStartEvent(media)));
  }

  private move(isForward: boolean): Promise<void> {
    this.tell((media) => this.events.sendSkippedEvent(media));
    return this.step(isForward);
  }

  private step(isForward: boolean): Promise<void> {
    const { coordinatorService: service } = this;
    return whileLoading(this, () => (isForward ? service.navigateToNextMedia() : service.navigateToPrevMedia()));
  }

  private async skip(seconds: number): Promise<void> {
    const { ref } = this;
    if (!ref) return;
    const target = Math.max(0, (await ref.getPosition()) + seconds);
    await ref.seekTo(target);
    this.onSeek(target);
  }

  /** Shows no sign of loading: the download asks the customer first, and that would lie over the question. */
  private async download(): Promise<void> {
    try {
      await this.downloadPlayedMedia.execute();
    } catch (error) {
      this.updateViewData({ error: (error as Error).message });
    }
  }

  private tell(send: (media: MediaItem) => Promise<unknown>): void {
    const { media } = this.viewData;
    if (media) send(media).catch(reportError);
  }
}
