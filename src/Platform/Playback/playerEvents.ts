import { Listeners } from '../listeners';
import type { Subscription } from '../types';
import type { PlayerError, PlayerErrorCode, PlayerStatus } from './types';

interface Events {
  status: PlayerStatus;
  error: PlayerError;
}

export class PlaybackError extends Error implements PlayerError {
  constructor(
    readonly code: PlayerErrorCode,
    message: string,
  ) {
    super(message);
  }
}

/** What the players of the phone and of the browser have in common: whom they tell. */
export abstract class PlayerEvents {
  private readonly listeners: { [Name in keyof Events]: Listeners<Events[Name]> } = {
    status: new Listeners(),
    error: new Listeners(),
  };

  abstract status(): PlayerStatus;

  on<Name extends keyof Events>(event: Name, listener: (value: Events[Name]) => void): Subscription {
    return this.listeners[event].add(listener);
  }

  protected report(): void {
    this.listeners.status.emit(this.status());
  }

  protected fail(code: PlayerErrorCode, message: string): void {
    // The failure comes first: a player that no longer plays would look as if on pause.
    this.listeners.error.emit(new PlaybackError(code, message));
    this.report();
  }

  protected forgetListeners(): void {
    this.listeners.status.clear();
    this.listeners.error.clear();
  }
}
