import { network } from '#/Platform/Device/network';
import { watchSilence } from '#/Platform/Files/watchSilence';
import type { MusicCommand, Player, PlayerError, PlayerStatus } from '#/Platform/Playback/types';
import type { Subscription } from '#/Platform/types';
import type { PlaybackSource } from '../types';
import { BasePlayback } from './BasePlayback';
import { LoadRetries } from './LoadRetries';

/** In milliseconds: a shorter wait for data is not told. */
const SETTLING = 150;

/** In seconds: a seek to the end leaves so much to hear. */
const LAST_MOMENT = 2;

const COMMANDS: readonly MusicCommand[] = ['play', 'pause', 'skipBackward', 'skipForward', 'seekTo'];

/** The handle of the engine `PlaybackView`. It follows what its player reports. */
export class VideoPlayback extends BasePlayback {
  private player?: Player;
  private subscriptions: Subscription[] = [];
  private isBuffering = false;
  /** The player has nothing to play: it failed, and waits for the next try. */
  private isBroken = false;
  private settling?: ReturnType<typeof setTimeout>;
  private silence?: ReturnType<typeof watchSilence>;
  /** The kind of connection that was told last. */
  private connection?: string;
  private readonly retries = new LoadRetries(
    () => this.start(),
    (error) => this.fail(error),
  );

  async setPlayback(player?: Player): Promise<this> {
    if (!player || player === this.player) return this;
    this.release();
    this.player = player;
    this.subscriptions = [
      player.on('status', (status) => this.follow(status)),
      player.on('error', (error) => this.handleError(error)),
      network.onChange(({ connected, type }) => this.handleConnection(connected ? type : 'none')),
    ];
    return this;
  }

  async load(source: PlaybackSource): Promise<this> {
    this.getPlayer();
    if (!this.take(source)) return this.isPlaying ? this : this.play();
    this.retries.forget();
    this.start();
    return this;
  }

  async play(): Promise<this> {
    this.getPlayer();
    if (!this.source) throw new Error('Track is not loaded!');
    if (this.isFinished) this.moveTo(0);
    this.isPlaying = true;
    if (this.isBroken) this.start();
    else {
      this.resume();
      this.updateState();
    }
    return this;
  }

  async pause(): Promise<this> {
    const player = this.getPlayer();
    this.isPlaying = false;
    this.setBuffering(false);
    if (!this.isBroken) player.pause();
    this.updateState();
    return this;
  }

  async seekTo(position = 0): Promise<this> {
    this.getPlayer();
    const duration = this.getDuration();
    this.moveTo(Math.max(0, duration > 0 && position >= duration ? duration - LAST_MOMENT : position));
    return this;
  }

  async reload(): Promise<this> {
    if (this.source && this.player) this.start();
    return this;
  }

  override async destroy(): Promise<void> {
    this.release();
    await super.destroy();
  }

  protected isLoading(): boolean {
    return this.isBuffering;
  }

  protected getEntry({ background_image_url: picture }: PlaybackSource) {
    return { commands: COMMANDS, picture };
  }

  private getPlayer(): Player {
    if (!this.player) throw new Error('Playback is not initialized!');
    return this.player;
  }

  private release(): void {
    for (const subscription of this.subscriptions) subscription.remove();
    this.subscriptions = [];
    clearTimeout(this.settling);
    this.setBuffering(false);
    this.retries.forget();
    this.player?.release();
    this.player = undefined;
  }

  /** Loads the source at the current position, and plays it if it is to play. */
  private start(): void {
    const { isPlaying } = this;
    this.retries.stop();
    // The player begins on pause, which is not what the customer wants: until then it has nothing to tell.
    this.isBroken = true;
    this.player?.load(this.getPlayerSource());
    this.isBroken = false;
    this.setBuffering(isPlaying);
    if (isPlaying) this.resume();
    this.updateState();
  }

  private resume(): void {
    // A browser that refuses sound until the page was touched leaves the recording on pause.
    this.player?.play().catch(() => this.settle());
  }

  private moveTo(seconds: number): void {
    this.isFinished = false;
    this.position = seconds;
    if (!this.isBroken) this.player?.seek(seconds);
    this.updatePosition(seconds);
    this.listeners.seek.emit();
    this.updateMetadata();
  }

  private follow(status: PlayerStatus): void {
    if (this.isBroken) return;
    const { loaded, position, duration, finished, playing, buffering } = status;
    if (loaded) {
      const isNewLength = duration > 0 && duration !== this.duration;
      if (isNewLength) this.duration = duration;
      if (position > this.position) this.retries.forget();
      if (isNewLength || position !== this.position) this.updatePosition(position);
      if (isNewLength) this.updateMetadata();
      if (finished && this.isPlaying) return this.finish();
    }
    // Behind the application Android stops the timers. The lock screen has to tell of a telephone call there, and a player
    // that still seemed to wait for data would be loaded anew with the next change of the connection.
    if (playing !== this.isPlaying || (this.isBuffering && loaded && !buffering)) this.settle();
    else if (buffering !== this.isBuffering) this.settling ??= setTimeout(() => this.settle(), SETTLING);
  }

  /** Takes over what the player does: also a telephone call stops it. */
  private settle(): void {
    clearTimeout(this.settling);
    this.settling = undefined;
    if (!this.player || this.isBroken) return;
    const { playing, buffering } = this.player.status();
    this.isPlaying = playing;
    this.setBuffering(buffering);
    this.updateState();
  }

  private finish(): void {
    this.isFinished = true;
    this.isPlaying = false;
    this.setBuffering(false);
    this.updateState();
    this.listeners.finish.emit();
  }

  private handleError(error: PlayerError): void {
    this.isBroken = true;
    if (error.code !== 'E_LOAD_ERROR') return this.fail(error);
    this.setBuffering(this.isPlaying);
    this.updateState();
    this.retries.handle(error, this.getURL());
  }

  private fail(error: PlayerError): void {
    this.isBroken = true;
    this.tellFailure(error);
    this.isPlaying = false;
    this.setBuffering(false);
    this.retries.forget();
    this.updateState();
  }

  /** A player that waits for data may wait for ever on a connection that is no more. */
  private handleConnection(connection: string): void {
    const isNew = this.connection !== undefined && this.connection !== connection;
    this.connection = connection;
    if (connection === 'none') return;
    if (this.retries.isWaiting || (isNew && this.isBuffering)) this.start();
  }

  private setBuffering(isBuffering: boolean): void {
    this.isBuffering = isBuffering;
    this.silence?.end();
    this.silence = isBuffering && !this.isBroken ? watchSilence(() => this.start()) : undefined;
  }
}
