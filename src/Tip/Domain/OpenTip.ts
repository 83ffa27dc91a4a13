import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Id, TipChoiceItem, TipOpening } from '../types';

/** One tip that is open. A host may have placed one while another lies over the application. */
export class OpenTip {
  /** Empty until it is loaded. */
  readonly tip = new Observable<TipChoiceItem | undefined>();
  /** Whether the last opening has found a tip. */
  isInitialized = false;
  /** Whether its status is on screen, and not its options. */
  isAtStatus = false;
  private visit = {};

  constructor(
    /** The payload may name another booking since. */
    public opening: TipOpening,
    /** Over the application's screens. Otherwise a host has placed it somewhere by itself. */
    readonly isModal: boolean,
  ) {}

  /** Of the booking whose tip the server has, and is paid. Without one the booking under way has handed the tip over. */
  get bookingId(): Id | undefined {
    return this.opening.booking_id || undefined;
  }

  /** For what waits for the server: the answer tells whether the same customer is still at this tip. */
  createCheck(): () => boolean {
    const { visit } = this;
    return () => visit === this.visit;
  }

  /** Whatever is still awaited for it shows nothing any more. */
  leave(): void {
    this.visit = {};
  }

  /** The session has changed, and what was open belonged to the former one. `hasEnded`: that had a customer. */
  forget(hasEnded: boolean): void {
    this.leave();
    this.tip.next(undefined);
    if (hasEnded) this.opening = { ...this.opening, choice: undefined };
  }
}
