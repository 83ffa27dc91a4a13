/*
 * Keeps a player's state in memory and tells its listeners of changes, without sound or timers.
 * `load`, `play`, `pause` and `seek` go through `set`, which merges the change and emits the whole
 * state. `createPlayer` notes each player in `players`, where a test finds those that the code
 * under test has made.
 */
import { Listeners } from '#/Platform/listeners';
import type { Subscription } from '#/Platform/types';
import type { Player, PlayerError, PlayerSource, PlayerStatus } from '../types';

const idle: PlayerStatus = {
  loaded: false,
  playing: false,
  buffering: false,
  finished: false,
  position: 0,
  duration: 0,
};

/** Plays nothing: a test moves it on with `set` and lets it fail with `fail`. */
export class FakePlayer implements Player {
  private readonly statusListeners = new Listeners<PlayerStatus>();
  private readonly errorListeners = new Listeners<PlayerError>();
  /**
   * Players share this first object; it stays unchanged because each change makes a new one.
   */
  private state = idle;
  source?: PlayerSource;
  released = false;
  /** What `play` rejects with, as a browser does until the page was touched. */
  refusal?: Error;

  set(change: Partial<PlayerStatus>): void {
    this.state = { ...this.state, ...change };
    this.statusListeners.emit(this.state);
  }

  fail(error: PlayerError): void {
    // The state changes before the error goes out, so an error listener that asks for the status
    // already sees `playing: false`. Status listeners hear of it afterwards, through the empty
    // change.
    this.state = { ...this.state, playing: false };
    this.errorListeners.emit(error);
    this.set({});
  }

  load(source: PlayerSource): void {
    this.source = source;
    // Starting from `idle` drops everything of the former medium, `playing` included; only the
    // wanted position is kept.
    this.set({ ...idle, position: source.position ?? 0 });
  }

  async play(): Promise<void> {
    if (this.refusal) throw this.refusal;
    this.set({ playing: true, finished: false });
  }

  pause(): void {
    this.set({ playing: false });
  }

  seek(seconds: number): void {
    this.set({ position: seconds, finished: false });
  }

  release(): void {
    this.released = true;
    this.statusListeners.clear();
    this.errorListeners.clear();
  }

  status(): PlayerStatus {
    return this.state;
  }

  on(event: 'status', listener: (status: PlayerStatus) => void): Subscription;
  on(event: 'error', listener: (error: PlayerError) => void): Subscription;
  on(event: 'status' | 'error', listener: (value: never) => void): Subscription {
    return event === 'status'
      ? this.statusListeners.add(listener as (status: PlayerStatus) => void)
      : this.errorListeners.add(listener as (error: PlayerError) => void);
  }
}

/** Every player that was made, oldest first. */
export const players: FakePlayer[] = [];

export const createPlayer = (): Player => {
  const player = new FakePlayer();
  players.push(player);
  return player;
};

/**
 * Importers hold this very array, so it is emptied in place.
 */
export const reset = (): void => void (players.length = 0);
