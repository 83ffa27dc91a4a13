import { MediaInteractionActionsDTO as Actions } from '#/MediaLibrary/Domain/types';
import { appState } from '#/Platform/Device/appState';
import { createPlayer } from '#/Platform/Playback/player';
import { startSteadyTimer } from '#/Platform/Playback/steadyTimer';
import type { MusicCommand, Player, PlayerError, PlayerErrorCode, PlayerStatus } from '#/Platform/Playback/types';
import type { PlaybackSource } from '../types';
import { AwaitedPlayer } from './AwaitedPlayer';
import { BasePlayback } from './BasePlayback';
import { isRefused } from './isRefused';

/** In milliseconds, before another try. */
const RELOAD_PAUSE = 1000;
const SEEK_PAUSE = 200;
const FILM_PAUSE = 20;

const FILM_TRIES = 4;

/** The player has lost the recording, and plays it again once it is loaded anew. */
const RECOVERABLE: readonly PlayerErrorCode[] = ['E_AUDIO_NOPLAYER', 'E_VIDEO_NOTCREATED', 'E_LOAD_ERROR'];

/** What the lock screen offers for each of the player's controls. */
const COMMANDS: Readonly<Record<string, readonly MusicCommand[]>> = {
  [Actions.play]: ['play', 'pause'],
  [Actions.pause]: ['play', 'pause'],
  [Actions.prev]: ['previousTrack'],
  [Actions.next]: ['nextTrack'],
  [Actions.backward]: ['skipBackward'],
  [Actions.forward]: ['skipForward'],
  [Actions.changePlaybackPosition]: ['seekTo'],
};

const wait = (time: number) => new Promise<void>((resolve) => void startSteadyTimer(resolve, time));

const toTenths = (seconds: number, round: (tenths: number) => number): number =>
  round(Math.round(seconds * 1000) / 100) / 10;

/**
 * The handle of the engine `PlaybackView_Deprecated`. It waits for the end of each step of its player, and between the
 * steps it follows what the player reports.
 */
export class AwaitedPlayback extends BasePlayback {
  private player?: AwaitedPlayer;
  /** Of the steps under way. */
  private loadingCount = 0;
  private isFollowing = false;
  private isStalled = false;
  private isRecovering = false;
  private readonly appStateSubscription = appState.onChange(() => this.updateMetadata());

  async setPlayback(player?: Player): Promise<this> {
    if (!player || player === this.player?.player) return this;
    this.unload();
    this.player = this.follow(player);
    return this;
  }

  async load(source: PlaybackSource): Promise<this> {
    if (!this.take(source)) return this.isPlaying ? this : this.play();
    this.player ??= this.follow(createPlayer());
    try {
      await this.start();
    } catch (error) {
      this.fail(error as PlayerError);
      throw error;
    }
    return this;
  }

  async play(): Promise<this> {
    const player = this.getPlayer();
    if (!this.source) throw new Error('Track is not loaded!');
    this.isPlaying = true;
    if (player.hasFailed) {
      this.recover();
      return this;
    }
    return this.act(async () => {
      if (this.isFinished || this.position >= this.getEnd()) await this.moveTo(0);
      await player.play();
      if (this.isPlaying) this.startFollowing();
    });
  }

  async pause(): Promise<this> {
    const player = this.getPlayer();
    this.isPlaying = false;
    this.stopFollowing();
    return this.act(async () => player.pause());
  }

  async seekTo(position = 0): Promise<this> {
    this.getPlayer();
    const target = Math.max(0, Math.min(position, this.getDuration() || Infinity));
    this.stopFollowing();
    try {
      await this.act(() => this.moveTo(target));
    } finally {
      if (this.isPlaying) this.startFollowing();
    }
    this.listeners.seek.emit();
    return this;
  }

  /** Tries again until the recording is loaded, fails in another way, or is gone. */
  async reload(): Promise<this> {
    const { source } = this;
    try {
      if (source) await this.start();
    } catch (error) {
      if (!RECOVERABLE.includes((error as PlayerError).code)) throw error;
      // An answer that takes longer counts after the next try.
      const isGone = Promise.race([this.isGone(), wait(RELOAD_PAUSE)]);
      await wait(RELOAD_PAUSE);
      if (await isGone) throw error;
      // The stored file may have taken the recording over meanwhile.
      if (source === this.source) return this.reload();
    }
    return this;
  }

  override async destroy(): Promise<void> {
    this.appStateSubscription.remove();
    this.unload();
    await super.destroy();
  }

  /** What loads is about to play. On pause nobody waits for it. */
  protected isLoading(): boolean {
    return this.isPlaying && this.loadingCount > 0;
  }

  protected getEntry({ interactions, list_image_url: picture }: PlaybackSource) {
    const commands = new Set(interactions.flatMap(({ action = '' }) => COMMANDS[action] ?? []));
    return { commands: [...commands], picture };
  }

  /** Whether the file is gone for good: the customer would wait for ever while it is tried again. */
  private async isGone(): Promise<boolean> {
    const url = this.getURL();
    return url.startsWith('file:') || isRefused(url);
  }

  private getPlayer(): AwaitedPlayer {
    if (!this.player) throw new Error('Playback is not initialized!');
    return this.player;
  }

  private unload(): void {
    this.stopFollowing();
    this.player?.release();
    this.player = undefined;
  }

  /** Loads the source at the current position, and plays it if it is to play. */
  private async start(): Promise<void> {
    this.stopFollowing();
    await this.whileLoading(async () => {
      await this.loadSource();
      this.duration = this.player?.status().duration ?? 0;
    });
    if (this.isPlaying) this.startFollowing();
  }

  /** Phones refuse a film at times that they play a moment later. */
  private async loadSource(tries = 1): Promise<void> {
    try {
      await this.player?.load(this.getPlayerSource(), this.isPlaying);
    } catch (error) {
      const isPassing = this.getType() === 'video' && (error as PlayerError).code === 'E_VIDEO_TAGINCORRECT';
      if (!isPassing || tries === FILM_TRIES) throw error;
      await wait(FILM_PAUSE);
      await this.loadSource(tries + 1);
    }
  }

  private async moveTo(seconds: number): Promise<void> {
    this.isFinished = false;
    this.updatePosition(seconds);
    try {
      await this.player?.seek(seconds);
    } catch (error) {
      if ((error as PlayerError).code !== 'E_AV_SEEKING') throw error;
      await wait(SEEK_PAUSE);
      await this.player?.seek(seconds);
    }
  }

  private async act(step: () => Promise<unknown>): Promise<this> {
    await this.whileLoading(step).catch((error: PlayerError) => {
      if (!this.handleError(error)) throw error;
    });
    return this;
  }

  private async whileLoading(step: () => Promise<unknown>): Promise<void> {
    this.startLoading();
    try {
      await step();
    } finally {
      this.stopLoading();
    }
  }

  private startLoading(): void {
    this.loadingCount++;
    this.updateState();
  }

  private stopLoading(): void {
    this.loadingCount--;
    this.updateState();
  }

  /** In seconds. Of a live stream the player alone knows when it is over. */
  private getEnd(): number {
    if (this.source?.live_playback) return Infinity;
    return toTenths(this.source?.duration || this.duration, Math.floor) || Infinity;
  }

  private follow(player: Player): AwaitedPlayer {
    return new AwaitedPlayer(player, () => this.isFollowing && this.update());
  }

  /** The player may have changed during the step that ends here. */
  private startFollowing(): void {
    if (!this.player) return;
    this.isFollowing = true;
    this.update();
  }

  private stopFollowing(): void {
    this.isFollowing = false;
    this.setStalled(false);
  }

  private update(): void {
    let status: PlayerStatus;
    try {
      status = this.getPlayer().status();
    } catch (error) {
      this.stopFollowing();
      if (!this.handleError(error as PlayerError)) this.fail(error as PlayerError);
      return;
    }
    const { loaded, playing, buffering, finished, position, duration } = status;
    if (!loaded) return;
    this.duration = duration;
    this.setStalled(buffering);
    this.updatePosition(toTenths(Math.max(0, position), Math.ceil));
    if (finished || this.position >= this.getEnd()) return this.finish();
    if (playing === this.isPlaying) return;
    // A telephone call stops the player as well, and a browser that refuses sound.
    this.isPlaying = playing;
    this.updateState();
  }

  private setStalled(isStalled: boolean): void {
    if (isStalled === this.isStalled) return;
    this.isStalled = isStalled;
    if (isStalled) this.startLoading();
    else this.stopLoading();
  }

  private finish(): void {
    this.isFinished = true;
    this.stop();
    this.player?.pause();
    this.listeners.finish.emit();
  }

  private stop(): void {
    this.isPlaying = false;
    this.stopFollowing();
    this.updateState();
  }

  /** Answers whether the recording can be had back. One on pause is loaded again when it is to play. */
  private handleError({ code }: PlayerError): boolean {
    if (!RECOVERABLE.includes(code)) return false;
    if (this.isPlaying) this.recover();
    return true;
  }

  private recover(): void {
    if (this.isRecovering) return;
    this.isRecovering = true;
    void this.whileLoading(() => this.reload())
      .catch((error: PlayerError) => this.fail(error))
      .finally(() => (this.isRecovering = false));
  }

  private fail(error: PlayerError): void {
    if (!this.player) return;
    this.tellFailure(error);
    this.stop();
  }
}
