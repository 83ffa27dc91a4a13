/*
 * Holds what one player shows and passes presses on to its engine. `init` takes a record, `setRef`
 * then connects the engine, whose reports of time and state are written into `viewData`. A press
 * works the other way round: it changes `viewData` at once, then asks the engine, and later
 * reports put the view right. Presses go through `ask`, which turns a failure into a message and
 * ignores an engine that is no longer the current one.
 */
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { onceLoadingLasts } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IGetMediaPlayerConfigurationUseCaseType,
  MediaInteractionActionsDTO,
  type IGetMediaPlayerConfigurationUseCase,
} from '#/MediaLibrary/Domain/types';
import type { MediaInteraction } from '#/MediaLibrary/types';
import type { Subscription } from '#/Platform/types';
import { getStart, isSameMedia } from './playerValue';
import {
  MediaPlaybackState,
  ResizeMode,
  type IMediaPlayerViewModel,
  type MediaPlayback,
  type MediaPlayerViewData,
  type PlayerValue,
} from './types';

const { play, pause, backward, forward, changePlaybackPosition } = MediaInteractionActionsDTO;

/** In seconds. */
const SKIP = 15;

/** In milliseconds: a shorter seek is not worth a spinner. */
const SEEK_PATIENCE = 100;

/** What one mounted player shows, and what its controls do. */
@injectable({ dependencies: [IGetMediaPlayerConfigurationUseCaseType] })
export class MediaPlayerViewModel extends ViewModel<MediaPlayerViewData> implements IMediaPlayerViewModel {
  /**
   * The record of the last `init`, kept to tell whether the next one is the same recording.
   */
  private params?: PlayerValue;
  /**
   * Undefined until `setRef`. A press before that changes what is shown and reaches no engine.
   */
  private mediaPlayback?: MediaPlayback;
  /**
   * They belong to the current engine and are removed before another one is listened to.
   */
  private listeners: Subscription[] = [];

  /**
   * The configuration is needed here already, because the component chooses its engine from it
   * before `init` has run.
   */
  constructor(private readonly getConfiguration: IGetMediaPlayerConfigurationUseCase) {
    super({
      message: '',
      configuration: getConfiguration.execute(),
      isPlayerLoaded: false,
      loading: false,
      resizeMode: ResizeMode.CONTAIN,
      isVisibleControls: true,
      isPlayed: false,
      endTime: 0,
      currentTime: 0,
    });
  }

  /**
   * For the same recording the time, the play state, the controls and the message stay, and only
   * the configuration and the length are renewed. The length then comes from the engine if it
   * knows one: with 90 there and 80 in the record, 90 is shown. For another recording the engine
   * may still be that of the last one, so its length is not asked for.
   */
  readonly init = (value: PlayerValue): void => {
    // Compared before `params` is overwritten; afterwards every record would look the same.
    const isSame = !!this.params && isSameMedia(this.params, value);
    this.params = value;
    const { position, isPlaying } = getStart(value);
    this.updateViewData({
      configuration: this.getConfiguration.execute(),
      isPlayerLoaded: true,
      endTime: (isSame && this.mediaPlayback?.getDuration()) || value.duration || 0,
      ...(!isSame && { isVisibleControls: true, currentTime: position, isPlayed: isPlaying, message: '' }),
    });
  };

  readonly setRef = (playback: MediaPlayback): void => {
    // Removes the old subscriptions first, or the replaced engine would go on writing its time
    // into the view.
    this.onDestroy();
    this.mediaPlayback = playback;
    // A length of 0 means that the engine does not know it yet, so the one from the record stays.
    this.listeners = [
      playback.onPositionUpdate((currentTime) =>
        this.updateViewData({ currentTime, endTime: playback.getDuration() || this.viewData.endTime }),
      ),
      playback.onStateUpdate((state) => {
        // States other than loading and playing count as not played.
        const loading = state === MediaPlaybackState.loading;
        // What loads is about to play, unless the customer pauses it before.
        this.updateViewData({ loading, isPlayed: loading || state === MediaPlaybackState.play });
      }),
    ];
  };

  /**
   * No list means the standard controls, while an empty list means none.
   */
  readonly getInteractions = (interactions?: readonly MediaInteraction[]): MediaInteraction[] => {
    const { loading, isPlayed } = this.viewData;
    // Offers what a press would do next: pause while it plays, play otherwise.
    const toggle = { action: isPlayed ? pause : play, loading };
    if (!interactions) {
      const options = { interval: SKIP };
      return [
        { type: 'secondary', action: backward, onPress: this.onSkipBack, options },
        { type: 'primary', onPress: this.onPlayPause, ...toggle },
        { type: 'secondary', action: forward, onPress: this.onSkipUp, options },
        { type: 'secondary', action: changePlaybackPosition },
      ];
    }
    // Only entries with the action `play` become the toggle. The others are passed on as the same
    // objects, a `pause` from the host included.
    return interactions.map((interaction) => {
      if (interaction.action !== play) return interaction;
      // The host's part is awaited, so playback changes after it. If it rejects, playback stays as
      // it is and the rejection goes to the caller.
      const onPress = async () => {
        await interaction.onPress?.();
        await this.onPlayPause();
      };
      // The order matters: the toggle's action and the combined press replace those of the host,
      // and the type and the rest stay.
      return { ...interaction, ...toggle, onPress };
    });
  };

  readonly onPlayPause = async (): Promise<void> => {
    // Read before the flip, as it decides what the engine is asked: true means pause.
    const { isPlayed } = this.viewData;
    this.updateViewData({ isPlayed: !isPlayed });
    await this.ask((playback) => (isPlayed ? playback.pause() : playback.play()));
  };

  /**
   * Fits the position to the recording: with a length of 90, 100 becomes 90 and -5 becomes 0. With
   * a length of 0 there is no upper limit, so 100 stays 100.
   */
  readonly onSeekTo = async (seconds: number): Promise<void> => {
    const { loading, endTime } = this.viewData;
    // Nothing is queued: a seek during loading is dropped.
    if (loading) return;
    // The length of a stream may never be known.
    const target = Math.max(0, endTime > 0 ? Math.min(seconds, endTime) : seconds);
    // Shown before the engine answers, so the slider does not jump back in the meantime.
    this.updateViewData({ currentTime: target });
    await onceLoadingLasts(this, SEEK_PATIENCE, () => this.ask((playback) => playback.seekTo(target)));
  };

  /**
   * Both count from the time that is shown, which a seek changes at once. Two quick presses at 40
   * thus go to 25 and then to 10, unless a report or a spinner comes between them.
   */
  readonly onSkipBack = (): Promise<void> => this.onSeekTo(this.viewData.currentTime - SKIP);
  readonly onSkipUp = (): Promise<void> => this.onSeekTo(this.viewData.currentTime + SKIP);

  readonly showControls = (): void => this.updateViewData({ isVisibleControls: true });
  readonly hideControls = (): void => this.updateViewData({ isVisibleControls: false });
  readonly onToggleControls = (): void => this.updateViewData({ isVisibleControls: !this.viewData.isVisibleControls });

  readonly onToggleResizeMode = (): void => {
    const { COVER, CONTAIN } = ResizeMode;
    // With just two modes, whatever is not COVER turns into COVER.
    this.updateViewData({ resizeMode: this.viewData.resizeMode === COVER ? CONTAIN : COVER });
  };

  readonly onError = ({ message }: Error): void => this.updateViewData({ message });

  /**
   * Called by `setRef` as well, so it must leave the view model fit for use. It stops the reports
   * and keeps the engine.
   */
  onDestroy(): void {
    for (const listener of this.listeners) listener.remove();
    this.listeners = [];
  }

  /** What an engine answers that has been replaced meanwhile is of no interest. */
  private async ask(press: (playback: MediaPlayback) => Promise<unknown>): Promise<void> {
    // Kept in a local variable, because `setRef` may put another engine in the field during the
    // wait. The comparisons below depend on it.
    const playback = this.mediaPlayback;
    if (!playback) return;
    try {
      await press(playback);
      // Success clears an older message. Asking for one first spares an update when there is
      // nothing to clear.
      if (playback === this.mediaPlayback && this.viewData.message) this.updateViewData({ message: '' });
    } catch (error) {
      // The failure ends here as a message, so the promise of a press resolves all the same.
      // Loading is switched off because no report may follow that would do it.
      if (playback === this.mediaPlayback) this.updateViewData({ loading: false, message: (error as Error).message });
    }
  }
}
