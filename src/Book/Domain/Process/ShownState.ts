import { Observable } from '#/Core/Frame/Observables/Observable';
import type { BookingProcessState } from '../types';

/** What the booking's screen shows. Only a change with `refresh` is news to it: all others answer what it has asked. */
export class ShownState {
  readonly observable = new Observable<BookingProcessState>({
    settings: {},
    can_go_back: false,
    choice_items: [],
    transaction: null,
    process_step: 'init',
    user: null,
    phones: [],
    addresses: [],
    tip: null,
    refresh: false,
  });

  get value(): BookingProcessState {
    return this.observable.value;
  }

  update(patch: Partial<BookingProcessState>, refresh = false): void {
    this.observable.update({ ...patch, refresh });
  }

  /** The id of the booking stays: it can go on after a sign-in. */
  forgetCustomer(): void {
    const { transaction } = this.value;
    this.update({
      user: null,
      phones: [],
      addresses: [],
      choice_items: [],
      tip: null,
      transaction: transaction && { id: transaction.id },
    });
  }
}
