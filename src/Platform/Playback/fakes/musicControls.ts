/*
 * Stands in for the lock screen in tests: the code under test enables commands, adds handlers and
 * shows an entry, while the test presses and reads. One list carries the presses of all commands,
 * and each handler picks out its own.
 */
import { Listeners } from '#/Platform/listeners';
import type { Subscription } from '#/Platform/types';
import type { MusicCommand, MusicControls, MusicEntry } from '../types';

/** The lock screen: `press` sends a command, `entry` is what it shows. */
class FakeMusicControls implements MusicControls {
  private readonly presses = new Listeners<{ command: MusicCommand; seconds?: number }>();
  readonly enabled = new Set<MusicCommand>();
  entry: MusicEntry | null = null;

  press(command: MusicCommand, seconds?: number): void {
    // A command that was not enabled reaches no handler, like a button that is not there.
    if (this.enabled.has(command)) this.presses.emit({ command, seconds });
  }

  enable(command: MusicCommand): void {
    this.enabled.add(command);
  }

  on(command: MusicCommand, handler: (seconds?: number) => void): Subscription {
    return this.presses.add((press) => press.command === command && handler(press.seconds));
  }

  show(entry: MusicEntry): void {
    this.entry = entry;
  }

  get listenerCount(): number {
    return this.presses.size;
  }

  /**
   * Handlers stay, so `listenerCount` still reveals a subscription that was not removed.
   */
  reset(): void {
    this.enabled.clear();
    this.entry = null;
  }
}

export const musicControls = new FakeMusicControls();
