import { musicControls } from '#/Platform/Playback/musicControls';
import type { MusicCommand, MusicEntry } from '#/Platform/Playback/types';
import type { Subscription } from '#/Platform/types';

/** One recording on the lock screen. Without it Android ends the sound soon after the customer has left the application. */
export class LockScreen {
  /** The one that the entry stands for: several recordings may be loaded at once. */
  private static shown?: LockScreen;
  private handlers: Subscription[] = [];
  private isPlaying = false;

  constructor(private readonly answers: Readonly<Record<MusicCommand, (seconds?: number) => Promise<unknown>>>) {}

  /** The entry goes to the recording that began to play last. Another one leaves it alone. */
  show(entry: MusicEntry, commands: readonly MusicCommand[]): void {
    const hasBegun = entry.playing && !this.isPlaying;
    this.isPlaying = entry.playing;
    if (LockScreen.shown !== this) {
      if (LockScreen.shown && !hasBegun) return;
      LockScreen.shown?.hide();
      this.handlers = commands.map((command) => this.answer(command));
      LockScreen.shown = this;
    }
    musicControls.show(entry);
  }

  hide(): void {
    if (LockScreen.shown !== this) return;
    LockScreen.shown = undefined;
    for (const handler of this.handlers) handler.remove();
    musicControls.reset();
  }

  private answer(command: MusicCommand): Subscription {
    musicControls.enable(command);
    // Nobody sees on the lock screen why a press has failed.
    return musicControls.on(command, (seconds) => void this.answers[command](seconds).catch(console.warn));
  }
}
