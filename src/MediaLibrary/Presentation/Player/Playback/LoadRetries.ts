import { startSteadyTimer } from '#/Platform/Playback/steadyTimer';
import type { PlayerError } from '#/Platform/Playback/types';
import type { Subscription } from '#/Platform/types';
import { isRefused } from './isRefused';

const MAX_TRIES = 1000;

/** In milliseconds. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/** Decides what happens when a recording could not be loaded: it is tried again until that is pointless. */
export class LoadRetries {
  private tries = 0;
  private timer?: Subscription;

  constructor(
    private readonly tryAgain: () => void,
    private readonly giveUp: (error: PlayerError) => void,
  ) {}

  get isWaiting(): boolean {
    return this.timer !== undefined;
  }

  handle(error: PlayerError, url: string): void {
    this.stop();
    const tries = ++this.tries;
    // What is missing on the device does not come back.
    if (tries > MAX_TRIES || url.startsWith('file:')) return this.giveUp(error);
    this.timer = startSteadyTimer(
      () => {
        this.timer = undefined;
        this.tryAgain();
      },
      Math.min(FIRST_PAUSE * 2 ** (tries - 1), LONGEST_PAUSE),
    );
    // A signed address may refuse the question and yet be good for the file: the first failure proves nothing.
    if (tries > 1) void isRefused(url).then((refused) => refused && tries === this.tries && this.giveUp(error));
  }

  /** Another try is under way, or none is wanted. */
  stop(): void {
    this.timer?.remove();
    this.timer = undefined;
  }

  /** The recording plays: what comes now is a new trouble. */
  forget(): void {
    this.stop();
    this.tries = 0;
  }
}
