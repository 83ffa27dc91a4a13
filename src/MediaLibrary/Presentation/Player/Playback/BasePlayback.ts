import { Listeners } from '#/Platform/listeners';
import type { Subscription } from '#/Platform/types';
import type { MediaPlayback, MediaPlaybackState, PlaybackSource } from '../types';

/** What the handles of both engines have in common: whom they tell, and what the source says. */
export abstract class BasePlayback implements MediaPlayback {
  protected source?: PlaybackSource;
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

  abstract setPlayback(player: unknown): Promise<MediaPlayback>;
  abstract load(source: PlaybackSource): Promise<MediaPlayback>;
  abstract play(): Promise<MediaPlayback>;
  abstract pause(): Promise<MediaPlayback>;
  abstract seekTo(position?: number): Promise<MediaPlayback>;
  abstract reload(): Promise<MediaPlayback>;
  protected abstract getState(): MediaPlaybackState;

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

  protected updatePosition(seconds: number): void {
    this.position = seconds;
    this.listeners.position.emit(seconds);
  }
}
