import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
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

/**
 * The element of the last player that was released. Safari lets only an element make sound that a press has once started:
 * the next recording, which follows without a press, has to play on the same one.
 */
let released: HTMLVideoElement | undefined;

const createElement = (): HTMLVideoElement => {
  const video = document.createElement('video');
  video.playsInline = true;
  // Firefox would stop at it with the Tab key. The buttons are the player's own.
  video.tabIndex = -1;
  video.style.cssText = 'width:100%;height:100%';
  return video;
};

/** One element for sound and pictures, which plays without being in the page as well. */
class BrowserPlayer extends PlayerEvents implements Player {
  private video = released ?? createElement();
  private readonly listening = new AbortController();
  /** In seconds: where the medium is to begin, until it is there. Safari may stand still when it is told earlier. */
  private start?: number = 0;
  /**
   * The listeners have heard of the failure. The element itself has its error a moment before it tells, and would look
   * as if on pause.
   */
  private hasFailed = false;

  constructor() {
    super();
    released = undefined;
    const { video } = this;
    const { signal } = this.listening;
    video.addEventListener('loadedmetadata', () => this.begin(), { signal });
    for (const change of CHANGES) video.addEventListener(change, () => this.report(), { signal });
    const handleError = () => {
      const { code, message } = video.error ?? { code: 0, message: '' };
      // "Format error", too, is what Chromium says of a file that it did not get.
      this.hasFailed = true;
      const unplayable = code === MediaError.MEDIA_ERR_DECODE || message.includes('DEMUXER');
      this.fail(unplayable ? 'E_VIDEO_TAGINCORRECT' : 'E_LOAD_ERROR', message || 'The media cannot be loaded');
    };
    video.addEventListener('error', handleError, { signal });
  }

  load({ uri, position = 0, muted = false, loop = false }: PlayerSource): void {
    const { video } = this;
    this.hasFailed = false;
    video.muted = muted;
    video.loop = loop;
    this.start = position;
    video.src = files.displayUri(uri);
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
    const position = Math.max(0, seconds);
    if (this.start === undefined) this.video.currentTime = position;
    else this.start = position;
  }

  release(): void {
    const { video } = this;
    this.forgetListeners();
    this.listening.abort();
    // Without this the browser goes on loading.
    video.removeAttribute('src');
    video.load();
    // What is still asked of this player must not reach the next one.
    this.video = createElement();
    // No press has allowed a silent film to make sound.
    if (video.muted) return video.remove();
    released?.remove();
    released = video;
  }

  status(): PlayerStatus {
    const { start } = this;
    const { paused, ended, readyState, currentTime, duration } = this.video;
    const playing = !paused && !ended && !this.hasFailed;
    return {
      playing,
      loaded: start === undefined,
      buffering: playing && readyState < HTMLMediaElement.HAVE_FUTURE_DATA,
      finished: ended,
      position: start ?? currentTime,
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
      // Taken out of the page it would stop, while phones play on without their view. So would the next recording, which
      // may begin on it in this moment.
      document.body.append(video);
      video.style.display = 'none';
    };
  }

  fit(fit: string): void {
    this.video.style.objectFit = fit;
  }

  private begin(): void {
    // Not without need: a live stream begins where it is by now.
    if (this.start) this.video.currentTime = this.start;
    this.start = undefined;
  }
}

/** Plays sound and pictures, with or without a view. The class that creates it has to release it. */
export const createPlayer = (): Player => new BrowserPlayer();

/** The picture of a player. */
export function PlayerView({ player, fit = 'contain', style }: PlayerViewProps) {
  const shown = player as BrowserPlayer;
  const box = useRef<ViewInstance>(null);
  useLayoutEffect(() => shown.showIn(box.current as unknown as Element), [shown]);
  useLayoutEffect(() => shown.fit(fit), [shown, fit]);
  return <View ref={box} style={style} />;
}
