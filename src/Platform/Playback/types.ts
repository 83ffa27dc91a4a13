import type { StyleProp, ViewStyle } from 'react-native';
import type { Subscription } from '../types';

export interface PlayerSource {
  /** "file:" addresses too. */
  uri: string;
  /** Of a stream: its address does not always tell what it is. */
  mimeType?: string;
  /** Seconds. */
  position?: number;
  muted?: boolean;
  loop?: boolean;
  /** It has a picture, and its sound is to go on behind the application. */
  isFilm?: boolean;
}

export interface PlayerStatus {
  loaded: boolean;
  /** Stays true while it waits for data. */
  playing: boolean;
  /** Would play, but waits for data. */
  buffering: boolean;
  finished: boolean;
  position: number;
  duration: number;
}

/**
 * "E_LOAD_ERROR": the media could not be fetched; another try may help. "E_VIDEO_TAGINCORRECT": it was fetched and
 * cannot be played here. "E_AUDIO_NOPLAYER": there is nothing to play. The others are known to the screens alone.
 */
export type PlayerErrorCode =
  | 'E_LOAD_ERROR'
  | 'E_VIDEO_TAGINCORRECT'
  | 'E_AUDIO_NOPLAYER'
  | 'E_VIDEO_NOTCREATED'
  | 'E_AV_SEEKING';

export interface PlayerError {
  message: string;
  code: PlayerErrorCode;
}

export interface Player {
  /** Takes the place of what was loaded before and waits for `play`. */
  load(source: PlayerSource): void;
  /**
   * After the end it begins anew. Browsers refuse sound before the user has touched the page: it then rejects with an
   * error named "NotAllowedError". Failures of the media go to the listeners of "error".
   */
  play(): Promise<void>;
  pause(): void;
  seek(seconds: number): void;
  release(): void;
  status(): PlayerStatus;
  on(event: 'status', listener: (status: PlayerStatus) => void): Subscription;
  on(event: 'error', listener: (error: PlayerError) => void): Subscription;
}

export interface PlayerViewProps {
  player: Player;
  /** "contain" unless given. */
  fit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
}

export type MusicCommand = 'play' | 'pause' | 'nextTrack' | 'previousTrack' | 'skipForward' | 'skipBackward' | 'seekTo';

export interface MusicEntry {
  title: string;
  artist?: string;
  /** Of a stored file: from the network it could come when the entry is already that of the next recording. */
  artwork?: string;
  duration?: number;
  position?: number;
  playing: boolean;
}

export interface MusicControls {
  enable(command: MusicCommand): void;
  /** One handler for each command: a new one takes the place of the one before. */
  on(command: MusicCommand, handler: (seconds?: number) => void): Subscription;
  show(entry: MusicEntry): void;
  /** Takes the entry away and disables every command; the handlers stay. */
  reset(): void;
}
