/*
 * Connects the music controls to the browser's Media Session. `enable` installs a browser handler
 * that looks up the command in `handlers` only when it is pressed, so `on` may come before or
 * after it and a newer handler takes over by itself. `reset` clears the entry and the buttons but
 * leaves the registered handlers.
 */
import { files } from '../Files/files';
import { CommandHandlers } from './commandHandlers';
import type { MusicCommand, MusicControls } from './types';

const ACTIONS: Record<MusicCommand, MediaSessionAction> = {
  play: 'play',
  pause: 'pause',
  nextTrack: 'nexttrack',
  previousTrack: 'previoustrack',
  skipForward: 'seekforward',
  skipBackward: 'seekbackward',
  seekTo: 'seekto',
};

const handlers = new CommandHandlers();

/** The entry and the buttons that the browser hands on to the system's media keys. */
export const musicControls: MusicControls = {
  enable(command) {
    // A jump brings `seekTime` and a skip may bring `seekOffset`; `??` lets a jump to 0 count.
    navigator.mediaSession.setActionHandler(ACTIONS[command], ({ seekTime, seekOffset }) =>
      handlers.call(command, seekTime ?? seekOffset),
    );
  },

  on: (command, handler) => handlers.set(command, handler),

  show({ title, artist, artwork, duration = 0, position = 0, playing }) {
    const session = navigator.mediaSession;
    session.metadata = new MediaMetadata({
      title,
      artist,
      artwork: artwork ? [{ src: files.displayUri(artwork) }] : [],
    });
    session.playbackState = playing ? 'playing' : 'paused';
    // A position beyond the end is an error.
    session.setPositionState(duration > 0 ? { duration, position: Math.min(position, duration) } : undefined);
  },

  reset() {
    const session = navigator.mediaSession;
    // Goes through all actions, so nobody has to remember which were enabled.
    for (const action of Object.values(ACTIONS)) session.setActionHandler(action, null);
    session.metadata = null;
    session.playbackState = 'none';
    session.setPositionState();
  },
};
