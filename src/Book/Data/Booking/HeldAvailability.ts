import type { AvailabilityConfig, ChoiceItem } from '#/Book/types';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AnswerOrder } from '../Questions/AnswerOrder';
import type { AvailabilityAnswer, AvailabilityQuery } from '../types';

const DAY = 'YYYY-MM-DD';

/** The free times that were loaded last, as they have been prepared since. */
export class HeldAvailability {
  readonly availability = new Observable<AvailabilityConfig>({});
  private readonly order = new AnswerOrder();
  /** The booking and the query that `availability` answers. */
  private asked = { id: '', key: '' };

  constructor(private readonly api: IAPIHTTPDataSource) {}

  /** `findTimeslot` gives the question for the time where the query names none. */
  async load(
    { booking_transaction_id, choice_item_id, from, to }: AvailabilityQuery,
    force: boolean,
    findTimeslot: () => Promise<ChoiceItem | undefined>,
  ): Promise<AvailabilityAnswer> {
    const { availability: value } = this;
    const start = from ?? new Date();
    const days = { from_date: start.format(DAY), to_date: (to ?? start.clone().addMonths(1)).format(DAY) };
    const id = String(booking_transaction_id);
    const key = JSON.stringify([choice_item_id, days]);
    const isHeld = id === this.asked.id && (!from || key === this.asked.key);
    if (!force && isHeld) return { value, type: 'cached' };
    // Something has changed: the times that are held must not pass for the present ones, even if none come now.
    if (force) this.outdate();

    const isLatest = this.order.expect();
    const timeslotId = choice_item_id ?? (await findTimeslot())?.id;
    if (timeslotId === undefined) throw new Error('Timeslot choice item is missing!');
    const query = { transaction_id: booking_transaction_id, choice_item_id: timeslotId, ...days };
    const { data } = await this.api.get<AvailabilityConfig>({ path: 'availability', params: { query } });
    if (!data) throw new Error('Unable to load availability!');
    // "new" would have the caller prepare the times of the later query again, without what is marked there by now.
    if (!isLatest()) return { value, type: 'cached' };
    this.asked = { id, key };
    return { value: value.next(data), type: 'new' };
  }

  /** They stay on screen, and the same query asks the server again. */
  outdate(): void {
    this.asked = { id: '', key: '' };
  }

  forget(): void {
    this.outdate();
    this.availability.next({});
  }
}
