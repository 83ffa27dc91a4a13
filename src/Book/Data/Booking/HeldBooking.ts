import type { BookingTransaction, Id } from '#/Book/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';

/** Takes the answer to a request, and gives the `Observable` that its caller reads. */
export type HoldBooking = (answer: BookingTransaction) => Observable<BookingTransaction>;

/** How recent a record is. What is asked for is counted, so the later has the higher number. */
interface Age {
  /** The request that has brought the record. */
  request: number;
  /** The last save that the record is sure to contain. */
  save: number;
}

/**
 * The booking that the customer is working on. Answers of the server may overtake each other: the record gives way neither
 * to a booking that was asked for earlier nor to an answer that lacks what has been saved since.
 */
export class HeldBooking {
  private readonly record = new Observable<BookingTransaction | undefined>();
  private count = 0;
  private age: Age = { request: 0, save: 0 };
  /** When the customer was last at the held booking, as far as requests tell. */
  private lastAsked = 0;
  private isOutdated = false;

  /** The shared one, whatever it holds. */
  get transaction(): Observable<BookingTransaction> {
    return this.record as Observable<BookingTransaction>;
  }

  has(id: Id): boolean {
    return isSameId(this.record.value?.id, id);
  }

  /** For who goes on with the booking: the shared record, if it is that of this booking and holds still. */
  ask(id: Id): Observable<BookingTransaction> | undefined {
    if (!this.has(id) || this.isOutdated) return undefined;
    this.lastAsked = ++this.count;
    return this.transaction;
  }

  /** It stays on screen, and who goes on asks the server. */
  outdate(): void {
    this.isOutdated = true;
  }

  forget(): void {
    this.record.next(undefined);
  }

  /**
   * Call it as the request is sent. `isAside`: the customer may be working on another booking by now, which stays the held
   * one.
   */
  expectLoad(isAside = false): HoldBooking {
    return this.expect({ request: ++this.count, save: this.age.save }, isAside);
  }

  /** The same for a request that changes the booking. */
  expectSave(isAside = false): HoldBooking {
    const request = ++this.count;
    return this.expect({ request, save: request }, isAside);
  }

  private expect(age: Age, isAside = false): HoldBooking {
    return (answer) => {
      const isHeld = this.has(answer.id);
      // The caller gets the booking that it has asked for, even when the customer has gone on to another one.
      if (!isHeld && (isAside || age.request < this.lastAsked)) return new Observable(answer);
      this.lastAsked = Math.max(age.request, this.lastAsked);
      if (isHeld && isOlder(age, this.age)) return this.transaction;
      this.age = age;
      this.isOutdated = false;
      return this.transaction.next(answer);
    };
  }
}

const isOlder = (one: Age, other: Age): boolean =>
  one.save === other.save ? one.request < other.request : one.save < other.save;
