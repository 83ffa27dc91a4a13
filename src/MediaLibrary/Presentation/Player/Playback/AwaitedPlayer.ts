import { Listeners } from '#/Platform/listeners';
import { startSteadyTimer } from '#/Platform/Playback/steadyTimer';
import type { Player, PlayerError, PlayerSource, PlayerStatus } from '#/Platform/Playback/types';

/** In milliseconds: a player that has not come to its new position by then goes on from where it is. */
const SEEK_LIMIT = 5000;

/** In seconds. */
const NEAR = 0.5;

/** Android tells by this text alone that the connection broke off, whatever it takes the failure for. */
const BROKEN_OFF = 'unexpected end of stream';

/** The platform's player, each of whose steps ends when it is done. A failure in between comes with the next step. */
export class AwaitedPlayer {
  private failure?: PlayerError & Error;
  private target?: number;
  private isReleased = false;
  private readonly changes = new Listeners<void>();

  constructor(
    readonly player: Player,
    onChange: () => void,
  ) {
    this.changes.add(onChange);
    player.on('status', () => this.changes.emit());
    player.on('error', ({ message, code }) => {
      const isBrokenOff = message.includes(BROKEN_OFF);
      this.failure = Object.assign(new Error(message), { code: isBrokenOff ? 'E_LOAD_ERROR' : code });
      this.changes.emit();
    });
  }

  /** Whether the player has failed: then it has nothing to play until the next load. */
  get hasFailed(): boolean {
    return !!this.failure;
  }

  async load(source: PlayerSource, isToPlay: boolean): Promise<void> {
    this.failure = undefined;
    const step = () => {
      this.player.load(source);
      // Browsers want to play soon after the press that led here.
      if (isToPlay) void this.play();
    };
    await this.finish(step, ({ loaded }) => loaded);
  }

  /** A browser that refuses sound until the page was touched leaves the player on pause. */
  async play(): Promise<void> {
    this.expectNoFailure();
    await this.player.play().catch((error: Error) => {
      if (error.name !== 'NotAllowedError') throw error;
    });
  }

  pause(): void {
    this.expectNoFailure();
    this.player.pause();
  }

  async seek(seconds: number): Promise<void> {
    this.expectNoFailure();
    this.target = seconds;
    const isThere = ({ loaded, buffering, position }: PlayerStatus) =>
      this.target !== seconds || (loaded && !buffering && Math.abs(position - seconds) <= NEAR);
    const timer = startSteadyTimer(() => {
      this.target = undefined;
      this.changes.emit();
    }, SEEK_LIMIT);
    try {
      await this.finish(() => this.player.seek(seconds), isThere);
    } finally {
      timer.remove();
    }
  }

  status(): PlayerStatus {
    this.expectNoFailure();
    return this.player.status();
  }

  release(): void {
    this.isReleased = true;
    this.player.release();
    this.changes.emit();
  }

  private expectNoFailure(): void {
    if (this.failure) throw this.failure;
  }

  private finish(step: () => void, isOver: (status: PlayerStatus) => boolean): Promise<void> {
    return new Promise((resolve, reject) => {
      const subscription = this.changes.add(() => {
        if (!this.isReleased && !this.failure && !isOver(this.player.status())) return;
        subscription.remove();
        if (this.failure) reject(this.failure);
        else resolve();
      });
      step();
    });
  }
}
