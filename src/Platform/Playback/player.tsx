import { createVideoPlayer, type VideoPlayer, type VideoPlayerStatus, VideoView } from 'expo-video';
import { Platform } from 'react-native';
import { files } from '../Files/files';
import { PlaybackError, PlayerEvents } from './playerEvents';
import { endDueTimers } from './steadyTimer';
import type { Player, PlayerSource, PlayerStatus, PlayerViewProps } from './types';

/** The system tells failures apart by their text alone, and in the customer's language on iOS. */
const UNPLAYABLE = /renderer error|decod|extractor|unrecognized|not supported|damaged/i;

/** The content types of HLS streams, which servers write in upper or lower case. */
const HLS = /mpegurl/i;

/**
 * In milliseconds. iPhones also tell of a pause while they reckon, after a seek, whether there is enough to go on, and
 * just before the end.
 */
const DOUBT = 150;

let holder: VideoPlayer | undefined;

/**
 * As long as no player wants the library's own entry on the lock screen, iPhones lose ours: with each pause, since other
 * applications may then sound beside this one, and with each player that is released. This one wants it, and has nothing
 * to show there.
 */
function holdLockScreen(): void {
  if (Platform.OS !== 'ios' || holder) return;
  holder = createVideoPlayer(null);
  holder.showNowPlayingNotification = true;
}

class PhonePlayer extends PlayerEvents implements Player {
  readonly video = createVideoPlayer(null);
  private source?: PlayerSource;
  private phase: VideoPlayerStatus = 'idle';
  private loaded = false;
  private playing = false;
  private finished = false;
  private position = 0;
  /** Where the system was told to begin. */
  private start = 0;
  private doubt?: ReturnType<typeof setTimeout>;
  private isSilent = false;

  constructor() {
    super();
    const { video } = this;
    video.timeUpdateEventInterval = 0.5;
    video.addListener('sourceLoad', () => {
      this.loaded = true;
      this.begin();
      this.report();
    });
    video.addListener('statusChange', ({ status, error }) => {
      this.phase = status;
      if (status === 'error') this.stop(error?.message);
      else this.report();
    });
    video.addListener('playingChange', ({ isPlaying }) => {
      clearTimeout(this.doubt);
      // The medium before tells late that it stopped.
      if (!this.loaded) return;
      // Android has no timers behind the application, and no doubts.
      if (isPlaying || Platform.OS !== 'ios') this.take(isPlaying);
      else this.doubt = setTimeout(() => this.take(isPlaying), DOUBT);
    });
    video.addListener('timeUpdate', ({ currentTime }) => {
      endDueTimers();
      if (!this.loaded) return;
      this.position = currentTime;
      this.noticeSilence();
      this.report();
    });
    video.addListener('playToEnd', () => {
      if (this.source?.loop) return;
      this.playing = false;
      this.finished = true;
      // Android would play on by itself as soon as the user drags back.
      video.pause();
      this.report();
    });
  }

  load(source: PlayerSource): void {
    const { video } = this;
    const { uri, mimeType = '', position = 0, muted = false, loop = false, isFilm = false } = source;
    if (!muted) holdLockScreen();
    clearTimeout(this.doubt);
    video.pause();
    this.source = source;
    this.position = position;
    this.start = 0;
    this.loaded = this.playing = this.finished = false;
    video.muted = muted;
    video.loop = loop;
    // A silent film behind a screen would otherwise pause the customer's own music.
    video.audioMixingMode = muted ? 'mixWithOthers' : 'doNotMix';
    // It would also keep the phone lit and unlocked until the battery is empty. Never true: each time Android would add a
    // listener.
    if (muted) video.keepScreenOnWhilePlaying = false;
    // Android stops films alone. There the library starts a service for it, next to that of the lock screen.
    video.staysActiveInBackground = !muted && (isFilm || Platform.OS === 'ios');
    // By itself Android knows them by the ending ".m3u8" alone. A download keeps the type of its stream, and is none.
    const contentType = HLS.test(mimeType) && !uri.startsWith('file:') ? 'hls' : 'auto';
    video
      .replaceAsync({ uri: files.displayUri(uri), contentType })
      .then(() => {
        // Android keeps the phone awake for a player that is to play, and for no other: behind the lock screen the phone
        // might fall asleep before the next recording is there.
        if (this.source === source && Platform.OS === 'android') this.begin();
      })
      .catch((error: unknown) => {
        if (this.source === source) this.stop(String(error));
      });
    this.report();
  }

  async play(): Promise<void> {
    if (!this.source) throw new PlaybackError('E_AUDIO_NOPLAYER', 'There is nothing to play');
    if (this.finished) this.seek(0);
    this.playing = true;
    // An earlier call would play the medium before, or the first moment of this one in place of the wanted position.
    if (this.loaded) this.video.play();
    this.report();
  }

  pause(): void {
    if (!this.source) return;
    this.playing = false;
    this.video.pause();
    this.report();
  }

  seek(seconds: number): void {
    if (!this.source) return;
    this.position = Math.max(0, seconds);
    this.finished = false;
    if (this.loaded) this.video.currentTime = this.position;
    this.report();
  }

  release(): void {
    this.forgetListeners();
    clearTimeout(this.doubt);
    this.source = undefined;
    this.loaded = this.playing = false;
    this.video.release();
  }

  status(): PlayerStatus {
    const { loaded, playing, finished, position } = this;
    // Of a medium without a known length Android says a negative number.
    const duration = loaded ? Math.max(0, this.video.duration) : 0;
    return {
      loaded,
      playing,
      finished,
      position,
      duration,
      buffering: playing && (!loaded || this.phase === 'loading'),
    };
  }

  private begin(): void {
    // Not without need: a live stream would begin with the oldest moment that its server still has.
    if (this.position !== this.start) this.video.currentTime = this.start = this.position;
    if (this.playing) this.video.play();
  }

  /** Android does not tell of a telephone call that comes while the player waits for data: it stays silent afterwards. */
  private noticeSilence(): void {
    const wasSilent = this.isSilent;
    this.isSilent = this.playing && this.phase === 'readyToPlay' && !this.video.playing;
    // A player that has just been asked to play needs a moment.
    if (this.isSilent && wasSilent && Platform.OS === 'android') this.playing = false;
  }

  private take(isPlaying: boolean): void {
    // A player that waits for data is not playing either, as the system sees it. What is left is a telephone call,
    // headphones that were pulled out, and the like.
    if (isPlaying || this.phase !== 'loading') this.playing = isPlaying;
    this.report();
  }

  private stop(message = 'The media cannot be played'): void {
    this.playing = false;
    this.fail(UNPLAYABLE.test(message) ? 'E_VIDEO_TAGINCORRECT' : 'E_LOAD_ERROR', message);
  }
}

/** Plays sound and pictures, with or without a view. The class that creates it has to release it. */
export const createPlayer = (): Player => new PhonePlayer();

/** The picture of a player. */
export function PlayerView({ player, fit = 'contain', style }: PlayerViewProps) {
  return (
    <VideoView
      player={(player as PhonePlayer).video}
      contentFit={fit}
      style={style}
      nativeControls={false}
      // Android's other surface ignores opacity and rounded corners.
      surfaceType="textureView"
    />
  );
}
