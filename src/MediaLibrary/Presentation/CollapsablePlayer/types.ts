import type { Token } from '#/Core/Frame/Container/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import type { MediaId, MediaInteraction, PlayedMedia } from '#/MediaLibrary/types';
import type { MediaPlayback, PlaybackFailure, PlayerFocus } from '../Player/types';

export interface CollapsableMediaPlayerViewData {
  /** Nothing is drawn without it. */
  media?: PlayedMedia;
  interactions: MediaInteraction[];
  /** The actions in the header. */
  secondaryInteractions: MediaInteraction[];
  /** Expanded, and no bar. */
  isOpen: boolean;
  isPlayed: boolean;
  playbackLoading: boolean;
  /** Of another recording, a share or a heart: not of the sound. */
  loading: boolean;
  /** What went wrong; empty when nothing did. */
  error: string;
}

export interface ICollapsableMediaPlayerViewModel {
  readonly viewData: CollapsableMediaPlayerViewData;
  readonly init: (id?: MediaId) => Promise<void>;
  readonly setRef: (playback: MediaPlayback) => void;
  readonly setComponentRef: (focus: PlayerFocus) => void;
  /** The play control of the bar. */
  readonly onPlayPause: () => Promise<unknown>;
  /** After the position was moved, in seconds. */
  readonly onSeek: (seconds: number) => void;
  readonly onError: (error: PlaybackFailure, texts?: LocalizationTexts) => void;
  readonly onToggle: () => void;
  readonly open: () => void;
  /** Another page has opened, or the customer goes back: either may come twice before the player is drawn anew. */
  readonly close: () => void;
  readonly onDismiss: () => Promise<unknown>;
  readonly closeErrorPopUp: () => void;
}

export const ICollapsableMediaPlayerViewModelType: Token<ICollapsableMediaPlayerViewModel> = {
  description: 'ICollapsableMediaPlayerViewModel',
};

/** What the shell tells the player of the room around it, in points. */
export interface CollapsableMediaPlayerProps {
  /** Of the tab bar, above which the bar of the player stands. */
  bottomOffset?: number;
  /** Of the expanded player; the window's until it is known. */
  maxHeight?: number;
  /** Called with the height of the player's bar, which pages leave free; 0 when there is none. */
  onCollapseHeight?: (height: number) => void;
  /** Called with true when it covers the pages, and with false when it no longer does. */
  onExpand?: (isExpanded: boolean) => void;
}
