import { musicControls } from '#/Platform/musicControls';
import type { MusicCommand, MusicEntry, Subscription } from '#/Platform/types';
import type { MediaPlayback } from '../types';

/** In seconds, as the buttons of the lock screen say. */
const SKIP = 15;

/** The recording on the lock screen. Without it Android ends the sound soon after the customer has left the application. */
export class LockScreen {
  private handlers: Subscription[] = [];

  constructor(private readonly playback: MediaPlayback) {}

  show(entry: MusicEntry, canSeek: boolean): void {
    if (this.handlers.length === 0) this.begin(canSeek);
    musicControls.show(entry);
  }

  hide(): void {
    if (this.handlers.length === 0) return;
    for (const handler of this.handlers) handler.remove();
    this.handlers = [];
    musicControls.reset();
  }

  private begin(canSeek: boolean): void {
    const { playback } = this;
    const skip = async (seconds: number) => playback.seekTo((await playback.getPosition()) + seconds);
    this.answer('play', () => playback.play());
    this.answer('pause', () => playback.pause());
    if (!canSeek) return;
    this.answer('skipBackward', () => skip(-SKIP));
    this.answer('skipForward', () => skip(SKIP));
    this.answer('seekTo', (seconds) => playback.seekTo(seconds));
  }

  private answer(command: MusicCommand, press: (seconds?: number) => Promise<unknown>): void {
    musicControls.enable(command);
    // Nobody sees there why a press has failed.
    this.handlers.push(musicControls.on(command, (seconds) => void press(seconds).catch(console.warn)));
  }
}
