import { Platform } from 'react-native';
import { PlaybackNotificationManager as notification } from 'react-native-audio-api';
import { CommandHandlers } from './commandHandlers';
import type { MusicCommand, MusicControls, MusicEntry, Subscription } from './types';

const EVENTS = {
  play: 'playbackNotificationPlay',
  pause: 'playbackNotificationPause',
  nextTrack: 'playbackNotificationNextTrack',
  previousTrack: 'playbackNotificationPreviousTrack',
  skipForward: 'playbackNotificationSkipForward',
  skipBackward: 'playbackNotificationSkipBackward',
  seekTo: 'playbackNotificationSeekTo',
} as const satisfies Record<MusicCommand, string>;

const COMMANDS = Object.keys(EVENTS) as MusicCommand[];

/** iPhones look for a stored cover by its plain path. */
const toCover = (address: string): string =>
  Platform.OS === 'ios' && address.startsWith('file:') ? decodeURIComponent(address.replace('file://', '')) : address;

/** The entry and the buttons on the lock screen. They know no player: the class that plays keeps them up to date. */
class PhoneMusicControls implements MusicControls {
  private readonly handlers = new CommandHandlers();
  private readonly enabled = new Set<MusicCommand>();
  private events: (Subscription | undefined)[] = [];
  private shown = false;
  private cover?: string;
  private last: Promise<void> = Promise.resolve();

  enable(command: MusicCommand): void {
    this.enabled.add(command);
    if (this.shown) this.next(() => notification.enableControl(command, true));
  }

  on(command: MusicCommand, handler: (seconds?: number) => void): Subscription {
    return this.handlers.set(command, handler);
  }

  show({ title, artist = '', artwork, duration = 0, position = 0, playing }: MusicEntry): void {
    // An entry keeps its cover for as long as it is there.
    if (!artwork && this.cover) this.hide();
    const isNewCover = artwork !== this.cover;
    this.cover = artwork;
    this.next(() =>
      notification.show({
        title,
        artist,
        duration,
        elapsedTime: position,
        speed: playing ? 1 : 0,
        state: playing ? 'playing' : 'paused',
        // Android fails on a key that is there without a value, and loads the cover each time that it is given.
        ...(artwork && isNewCover && { artwork: toCover(artwork) }),
      }),
    );
    if (this.shown) return;
    this.shown = true;
    this.events = COMMANDS.map((command) =>
      notification.addEventListener(EVENTS[command], (event) =>
        this.handlers.call(command, 'value' in event ? event.value : undefined),
      ),
    );
    // iOS begins with every command on, Android with none.
    for (const command of COMMANDS) this.next(() => notification.enableControl(command, this.enabled.has(command)));
  }

  reset(): void {
    this.enabled.clear();
    if (this.shown) this.hide();
  }

  private hide(): void {
    this.shown = false;
    this.cover = undefined;
    for (const event of this.events) event?.remove();
    this.events = [];
    this.next(() => notification.hide());
  }

  /** In order: enabling a command after the entry was hidden would bring it back. */
  private next(step: () => Promise<void>): void {
    this.last = this.last.then(step).catch((error: unknown) => console.warn('The lock screen refused:', error));
  }
}

export const musicControls: MusicControls = new PhoneMusicControls();
