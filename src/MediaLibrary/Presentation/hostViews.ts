import { createElement } from 'react';
import type { CollapsableMediaPlayerProps } from './CollapsablePlayer/types';
import { latePlayer } from './latePlayer';
import { lateScreens } from './lateScreens';
import type { MediaPlayerProps } from './Player/types';
import { RootScreenComponent } from './RootScreenComponent';

/** For hosts that place the views themselves. Each is loaded when it is taken. */
export const mediaViews = {
  get Root() {
    return RootScreenComponent;
  },
  get Downloads() {
    return lateScreens('DownloadsScreenComponent');
  },
  get Collection() {
    return lateScreens('CollectionScreenComponent');
  },
  get MediaPlayer() {
    return latePlayer('MediaPlayerComponent');
  },
};

/** For the shell, which draws it while a recording is held. */
export const CollapsableMediaPlayer = (props: CollapsableMediaPlayerProps) =>
  createElement(latePlayer('CollapsableMediaPlayerComponent'), props);

/** For films and sounds outside of the media library. */
export const MediaPlayer = (props: MediaPlayerProps) => createElement(latePlayer('MediaPlayerComponent'), props);
