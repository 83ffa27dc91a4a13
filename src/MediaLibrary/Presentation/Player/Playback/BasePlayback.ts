import type { IImagesRepository } from '#/Core/Frame/Contracts/images';
import { Listeners } from '#/Platform/listeners';
import type { MusicCommand, PlayerError, PlayerSource } from '#/Platform/Playback/types';
import type { Subscription } from '#/Platform/types';
import { getStart } from '../playerValue';
import { MediaPlaybackState, type MediaPlayback, type PlaybackFailure, type PlaybackSource } from '../types';
import { LockScreen } from './LockScreen';

/** In seconds, as the buttons of the lock screen say. */
const SKIP = 15;

const POSITIONING: readonly MusicCommand[] = ['skipBackward', 'skipForward', 'seekTo'];

/**
 * What the handles of both engines have in common: whom they tell, what the source says, and the lock screen. What the
 * customer wants counts: whether the recording plays and where it is stay as they are while the player loads, loses the
 * connection or changes to the stored file.
 */
export abstract class BasePlayback implements MediaPlayback {
  protected source?: PlaybackSource;
  protected isPlaying = false;
  protected isFinished = false;
  /** In seconds, like the length. */
  protected position = 0;
  /** As the player reports it; 0 until then. */
  protected duration = 0;
  protected readonly listeners = {
    state: new Listeners<MediaPlaybackState>(),
    position: new Listeners<number>(),
    finish: new Listeners<void>(),
    seek: new Listeners<void>(),
    nextTrack: new Listeners<void>(),
    prevTrack: new Listeners<void>(),
  };
  private readonly lockScreen = new LockScreen({
    play: () => this.play(),
    pause: () => this.pause(),
    skipBackward: () => this.seekTo(this.position - SKIP),
    skipForward: () => this.seekTo(this.position + SKIP),
    seekTo: (seconds) => this.seekTo(seconds),
    previousTrack: async () => this.listeners.prevTrack.emit(),
    nextTrack: async () => this.listeners.nextTrack.emit(),
  });

  constructor(
    private readonly images: Pick<IImagesRepository, 'getImageFile'>,
    private readonly onError: (error: PlaybackFailure) => void,
  ) {}

  abstract setPlayback(player: unknown): Promise<MediaPlayback>;
  abstract load(source: PlaybackSource): Promise<MediaPlayback>;
  abstract play(): Promise<MediaPlayback>;
  abstract pause(): Promise<MediaPlayback>;
  abstract seekTo(position?: number): Promise<MediaPlayback>;
  abstract reload(): Promise<MediaPlayback>;
  protected abstract isLoading(): boolean;
  /** What the lock screen offers, and the picture that it shows. */
  protected abstract getEntry(source: PlaybackSource): { commands: readonly MusicCommand[]; picture?: string };

  async getPosition(): Promise<number> {
    return this.position;
  }

  getDuration(): number {
    return this.duration || this.source?.duration || 0;
  }

  getType(): 'audio' | 'video' {
    return this.source?.type ?? 'audio';
  }

  getURL(): string {
    return this.source?.url ?? '';
  }

  async destroy(): Promise<void> {
    this.source = undefined;
    this.lockScreen.hide();
    for (const listeners of Object.values(this.listeners)) listeners.clear();
  }

  onStateUpdate(listener: (state: MediaPlaybackState) => void): Subscription {
    const subscription = this.listeners.state.add(listener);
    listener(this.getState());
    return subscription;
  }

  onPositionUpdate(listener: (seconds: number) => void): Subscription {
    const subscription = this.listeners.position.add(listener);
    listener(this.position);
    return subscription;
  }

  onFinish(listener: () => void): Subscription {
    return this.listeners.finish.add(listener);
  }

  onSeek(listener: () => void): Subscription {
    return this.listeners.seek.add(listener);
  }

  onNextTrack(listener: () => void): Subscription {
    return this.listeners.nextTrack.add(listener);
  }

  onPrevTrack(listener: () => void): Subscription {
    return this.listeners.prevTrack.add(listener);
  }

  /**
   * Answers whether there is something new to load. That may be the stored file of the same recording, which takes over
   * where the stream is.
   */
  protected take(source: PlaybackSource): boolean {
    const before = this.source;
    this.source = { ...source };
    if (before?.url === source.url) return false;
    if (!before) {
      const { position, isPlaying } = getStart(source);
      this.position = position;
      this.isPlaying = isPlaying;
    } else if (this.isFinished) this.position = 0;
    this.isFinished = false;
    this.duration = 0;
    return true;
  }

  /** What the player loads, at the current position. */
  protected getPlayerSource(): PlayerSource {
    const { source, position } = this;
    return { uri: this.getURL(), mimeType: source?.mime_type, position, isFilm: this.getType() === 'video' };
  }

  protected updatePosition(seconds: number): void {
    this.position = seconds;
    this.listeners.position.emit(seconds);
  }

  protected updateState(): void {
    this.listeners.state.emit(this.getState());
    this.updateMetadata();
  }

  /** Of the lock screen. Hosts that only show a film give it no id. */
  protected updateMetadata(): void {
    const { source, position, isPlaying: playing } = this;
    if (!source?.id || !source.title) return;
    const { title, author: artist, live_playback: isLive } = source;
    const { commands, picture } = this.getEntry(source);
    const cover = this.images.getImageFile(picture);
    const artwork = typeof cover === 'string' ? cover : undefined;
    this.lockScreen.show(
      { title, artist, artwork, duration: this.getDuration(), position, playing },
      isLive ? commands.filter((command) => !POSITIONING.includes(command)) : commands,
    );
  }

  /** Comes before the state that follows: the host is to know whether the recording was playing. */
  protected tellFailure({ message, code }: PlayerError): void {
    this.onError(Object.assign(new Error(message), { code }));
  }

  private getState(): MediaPlaybackState {
    if (this.isLoading()) return MediaPlaybackState.loading;
    return this.isPlaying ? MediaPlaybackState.play : MediaPlaybackState.pause;
  }
}
