import { Platform } from 'react-native';
import { PlaybackNotificationManager as notification } from 'react-native-audio-api';
import type { Subscription } from '../types';
import { CommandHandlers } from './commandHandlers';
import type { MusicCommand, MusicControls, MusicEntry } from './types';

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
  private entry?: MusicEntry;
  /** What the lock screen shows. */
  private shown?: { cover?: string; readonly commands: Map<MusicCommand, boolean>; readonly events: Subscription[] };
  private isOutdated = false;
  private last: Promise<void> = Promise.resolve();

  enable(command: MusicCommand): void {
    this.enabled.add(command);
    this.update();
  }

  on(command: MusicCommand, handler: (seconds?: number) => void): Subscription {
    return this.handlers.set(command, handler);
  }

  show(entry: MusicEntry): void {
    this.entry = entry;
    this.update();
  }

  reset(): void {
    this.enabled.clear();
    this.entry = undefined;
    this.update();
  }

  /**
   * Only when all is said that belongs together: an entry that follows another one at once takes its place. Behind the
   * application Android refuses to show a new one after the old one was hidden, and the sound would end.
   */
  private update(): void {
    if (this.isOutdated) return;
    this.isOutdated = true;
    this.last = this.last
      .then(() => {
        this.isOutdated = false;
        return this.entry ? this.tell(this.entry) : this.hide();
      })
      .catch((error: unknown) => console.warn('The lock screen refused:', error));
  }

  private async tell({ title, artist = '', artwork, duration = 0, position = 0, playing }: MusicEntry): Promise<void> {
    // iPhones take a cover away with its entry alone.
    if (!artwork && this.shown?.cover && Platform.OS === 'ios') await this.hide();
    this.shown ??= { commands: new Map(), events: this.listen() };
    const { shown } = this;
    const info = {
      title,
      artist,
      duration,
      elapsedTime: position,
      speed: playing ? 1 : 0,
      state: playing ? 'playing' : 'paused',
    } as const;
    await notification.show(info);
    // iOS begins with every command on, Android with none.
    for (const command of COMMANDS) {
      const isEnabled = this.enabled.has(command);
      if (shown.commands.get(command) === isEnabled) continue;
      await notification.enableControl(command, isEnabled);
      shown.commands.set(command, isEnabled);
    }
    // Android draws the entry anew when it has loaded the cover, and fails if the buttons change meanwhile.
    if (artwork === shown.cover) return;
    await notification.show({ ...info, artwork: artwork ? toCover(artwork) : '' });
    shown.cover = artwork;
  }

  private async hide(): Promise<void> {
    if (!this.shown) return;
    for (const event of this.shown.events) event.remove();
    this.shown = undefined;
    await notification.hide();
  }

  private listen(): Subscription[] {
    return COMMANDS.map((command) =>
      notification.addEventListener(EVENTS[command], (event) =>
        this.handlers.call(command, 'value' in event ? event.value : undefined),
      ),
    );
  }
}

export const musicControls: MusicControls = new PhoneMusicControls();
