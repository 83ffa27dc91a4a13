import { createElement } from 'react';
import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { MediaLibraryConfig } from '../MediaLibraryConfig';
import type { CollapsableMediaPlayerProps } from './CollapsablePlayer/types';
import { loadPlayer } from './loadPlayer';
import type { MediaPlayerProps } from './Player/types';

/** The player's views, which are not needed before the first recording opens. */
export const mediaPlayer = lateViews(MediaLibraryConfig, loadPlayer);

/** For the shell, which draws it while a recording is held. */
export const CollapsableMediaPlayer = (props: CollapsableMediaPlayerProps) =>
  createElement(mediaPlayer('CollapsableMediaPlayerComponent'), props);

/** For films and sounds outside of the media library. */
export const MediaPlayer = (props: MediaPlayerProps) => createElement(mediaPlayer('MediaPlayerComponent'), props);
