import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { files } from '../Files/files';
import { PlaybackError, PlayerEvents } from './playerEvents';
import type { Player, PlayerSource, PlayerStatus, PlayerViewProps } from './types';

const CHANGES = [
  'loadedmetadata',
  'durationchange',
  'play',
  'playing',
  'pause',
  'waiting',
  'timeupdate',
  'seeked',
  'ended',
];

/** One element for sound and pictures, which plays without being in the page as well. */
class BrowserPlayer extends PlayerEvents implements Player {
  readonly video = document.createElement('video');
  /**
   * The listeners have heard of the failure. The element itself has its error a moment before it tells, and would look
   * as if on pause.
   */
  private hasFailed = false;

  constructor() {
    super();
    const { video } = this;
    video.playsInline = true;
    video.style.cssText = 'width:100%;height:100%';
    for (const change of CHANGES) video.addEventListener(change, () => this.report());
    video.addEventListener('error', () => {
      const { code, message } = video.error ?? { code: 0, message: '' };
      // "Format error", too, is what Chromium says of a file that it did not get.
      this.hasFailed = true;
      const unplayable = code === MediaError.MEDIA_ERR_DECODE || message.includes('DEMUXER');
      this.fail(unplayable ? 'E_VIDEO_TAGINCORRECT' : 'E_LOAD_ERROR', message || 'The media cannot be loaded');
    });
  }

  load({ uri, position = 0, muted = false, loop = false }: PlayerSource): void {
    const { video } = this;
    this.hasFailed = false;
    video.muted = muted;
    video.loop = loop;
    video.src = files.displayUri(uri);
    video.currentTime = position;
    this.report();
  }

  async play(): Promise<void> {
    if (!this.video.src) throw new PlaybackError('E_AUDIO_NOPLAYER', 'There is nothing to play');
    try {
      await this.video.play();
    } catch (error) {
      // Other errors say that the player was paused meanwhile, or that the media failed, which the listeners of "error"
      // hear.
      if (error instanceof Error && error.name === 'NotAllowedError') throw error;
    }
  }

  pause(): void {
    this.video.pause();
  }

  seek(seconds: number): void {
    this.video.currentTime = Math.max(0, seconds);
  }

  release(): void {
    const { video } = this;
    this.forgetListeners();
    video.remove();
    // Without this the browser goes on loading.
    video.removeAttribute('src');
    video.load();
  }

  status(): PlayerStatus {
    const { paused, ended, readyState, currentTime, duration } = this.video;
    const playing = !paused && !ended && !this.hasFailed;
    return {
      playing,
      loaded: readyState >= HTMLMediaElement.HAVE_METADATA,
      buffering: playing && readyState < HTMLMediaElement.HAVE_FUTURE_DATA,
      finished: ended,
      position: currentTime,
      duration: Number.isFinite(duration) ? duration : 0,
    };
  }

  /** Returns what takes the picture out again. */
  showIn(place: Element): () => void {
    const { video } = this;
    video.style.display = 'block';
    place.append(video);
    return () => {
      if (video.parentElement !== place) return;
      // Taken out of the page it would stop, while phones play on without their view.
      if (video.paused) video.remove();
      else document.body.append(video);
      video.style.display = 'none';
    };
  }

  fit(fit: string): void {
    this.video.style.objectFit = fit;
  }
}

/** Plays sound and pictures, with or without a view. The class that creates it has to release it. */
export const createPlayer = (): Player => new BrowserPlayer();

/** The picture of a player. */
export function PlayerView({ player, fit = 'contain', style }: PlayerViewProps) {
  const shown = player as BrowserPlayer;
  const box = useRef<View>(null);
  useLayoutEffect(() => shown.showIn(box.current as unknown as Element), [shown]);
  useLayoutEffect(() => shown.fit(fit), [shown, fit]);
  return <View ref={box} style={style} />;
}
