import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Token } from '#/Core/Frame/Container/types';
import type { MediaPlayerConfiguration } from '#/MediaLibrary/Data/types';
import type { MediaInteraction, PlayedMedia } from '#/MediaLibrary/types';
import type { PlayerErrorCode } from '#/Platform/Playback/types';
import type { Subscription } from '#/Platform/types';

export const MediaPlaybackState = { play: 'play', pause: 'pause', loading: 'loading' } as const;
export type MediaPlaybackState = (typeof MediaPlaybackState)[keyof typeof MediaPlaybackState];

export const ResizeMode = { CONTAIN: 'contain', COVER: 'cover' } as const;
export type ResizeMode = (typeof ResizeMode)[keyof typeof ResizeMode];

/**
 * What is given to the player. Hosts other than the player of the recordings give as little as an address. `position` and
 * `isPlaying` are those of a recording that was played already: it goes on as it was.
 */
export type PlayerValue = Partial<PlayedMedia>;

/** What an engine plays: `url` is the address that counts now, also that of a download. */
export interface PlaybackSource extends PlayerValue {
  type: 'audio' | 'video';
  interactions: MediaInteraction[];
}

export interface PlaybackFailure extends Error {
  code?: PlayerErrorCode;
}

/**
 * The handle of an engine, by which everybody else plays, pauses, seeks and hears what happens. Both engines keep this
 * contract.
 */
export interface MediaPlayback {
  /** Without a player, or with the one that it has, nothing changes. */
  setPlayback(player: unknown): Promise<MediaPlayback>;
  load(source: PlaybackSource): Promise<MediaPlayback>;
  /** After the end from the beginning. */
  play(): Promise<MediaPlayback>;
  pause(): Promise<MediaPlayback>;
  /** In seconds. */
  seekTo(position?: number): Promise<MediaPlayback>;
  /** Takes the source again, at the current position. */
  reload(): Promise<MediaPlayback>;
  getPosition(): Promise<number>;
  /** In seconds, as the player reports it, else as the record tells; 0 while nobody knows. */
  getDuration(): number;
  getType(): 'audio' | 'video';
  getURL(): string;
  destroy(): Promise<void>;
  /** Called at once with the state of now. */
  onStateUpdate(listener: (state: MediaPlaybackState) => void): Subscription;
  /** Called at once with the position of now. */
  onPositionUpdate(listener: (seconds: number) => void): Subscription;
  onFinish(listener: () => void): Subscription;
  onSeek(listener: () => void): Subscription;
  /** Asked for on the lock screen. */
  onNextTrack(listener: () => void): Subscription;
  onPrevTrack(listener: () => void): Subscription;
}

export interface PlaybackProps {
  value: PlaybackSource;
  resizeMode?: ResizeMode;
  /** Of the picture, when the source does not tell. */
  imageResizeMode?: ResizeMode;
  /** In milliseconds; only the second engine waits. */
  delay?: number;
  onRef?: (playback: MediaPlayback) => void;
  onError?: (error: PlaybackFailure) => void;
}

export type PlaybackEngine = ComponentType<PlaybackProps>;

export interface MediaPlayerViewData {
  /** Why the last press failed. */
  message: string;
  configuration: MediaPlayerConfiguration;
  isPlayerLoaded: boolean;
  loading: boolean;
  resizeMode: ResizeMode;
  isVisibleControls: boolean;
  isPlayed: boolean;
  /** In seconds. */
  endTime: number;
  currentTime: number;
}

export interface IMediaPlayerViewModel {
  readonly viewData: MediaPlayerViewData;
  readonly init: (value: PlayerValue) => void;
  readonly setRef: (playback: MediaPlayback) => void;
  /** Adds what play and pause do. Without a list the player has controls of its own. */
  readonly getInteractions: (interactions?: readonly MediaInteraction[]) => MediaInteraction[];
  readonly onPlayPause: () => Promise<void>;
  readonly onSeekTo: (seconds: number) => Promise<void>;
  readonly onSkipBack: () => Promise<void>;
  readonly onSkipUp: () => Promise<void>;
  readonly showControls: () => void;
  readonly hideControls: () => void;
  readonly onToggleControls: () => void;
  readonly onToggleResizeMode: () => void;
  readonly onError: (error: Error) => void;
}

export const IMediaPlayerViewModelType: Token<IMediaPlayerViewModel> = { description: 'IMediaPlayerViewModel' };

/** How the host shows the player's controls from outside. */
export interface PlayerFocus {
  /** Shows them, and hides them again when nothing is pressed. */
  focus(): void;
  /** Only lets the time until they hide begin anew. */
  blur(): void;
}

export interface MediaPlayerProps {
  value: PlayerValue;
  interactions?: readonly MediaInteraction[];
  header?: ReactNode;
  /** No title and no description. */
  hideContent?: boolean;
  hideControls?: boolean;
  resizeMode?: ResizeMode;
  imageResizeMode?: ResizeMode;
  delay?: number;
  onRef?: (playback: MediaPlayback) => void;
  onComponentRef?: (focus: PlayerFocus) => void;
  onToggleControls?: (isVisible: boolean) => void;
  /** After the slider was moved, with the wanted position. */
  onSeek?: (seconds: number) => void;
  onError?: (error: PlaybackFailure) => void;
  containerStyle?: StyleProp<ViewStyle>;
  footerContainerStyle?: StyleProp<ViewStyle>;
}
