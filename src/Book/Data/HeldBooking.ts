import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { BookingTransaction, Id } from '../types';

/** Takes the answer to a request, and gives the `Observable` that its caller reads. */
export type HoldBooking = (answer: BookingTransaction) => Observable<BookingTransaction>;

/** How recent a record is. Requests are counted, so a later one has the higher number. */
interface Age {
  /** The one that has brought the record. */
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
  private requests = 0;
  private age: Age = { request: 0, save: 0 };

  /** The shared one, whatever it holds. */
  get transaction(): Observable<BookingTransaction> {
    return this.record as Observable<BookingTransaction>;
  }

  has(id: Id): boolean {
    return isSameId(this.record.value?.id, id);
  }

  forget(): void {
    this.record.next(undefined);
  }

  /** Call it as the request is sent. */
  expectLoad(): HoldBooking {
    return this.expect({ request: ++this.requests, save: this.age.save });
  }

  /** Call it as the request is sent. */
  expectSave(): HoldBooking {
    const request = ++this.requests;
    return this.expect({ request, save: request });
  }

  private expect(age: Age): HoldBooking {
    return (answer) => {
      const isHeld = this.has(answer.id);
      const isLate = isHeld && age.save !== this.age.save ? age.save < this.age.save : age.request < this.age.request;
      // The caller gets the booking that it has asked for, even when the customer has gone on to another one.
      if (isLate) return isHeld ? this.transaction : new Observable(answer);
      this.age = age;
      return this.transaction.next(answer);
    };
  }
}
