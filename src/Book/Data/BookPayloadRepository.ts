/*
 * Splits the payload of the host into one observable for each value, so that a screen can follow
 * just what it needs. The constructor subscribes once, and each payload then sets all of them,
 * with a default for what it leaves out: it is a replacement, not a patch. The getters hand out
 * the same live observables at each call. Besides the payload only updateType writes, and only to
 * the type.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import { IPayloadRepositoryType, type IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { BookConfig } from '../BookConfig';
import type { BookableService, BookHostPayload, BookingTransaction, BookPayloadType, Id } from '../types';
import type { IBookPayloadRepository } from './types';

@injectable({ type: 'singleton', dependencies: [IPayloadRepositoryType] })
export class BookPayloadRepository implements IBookPayloadRepository {
  /**
   * The initial values equal the fallbacks in the constructor. Both have to change together, or an
   * empty payload would differ from none.
   */
  private readonly type = new Observable<BookPayloadType>('appointment');
  private readonly bookingTransaction = new Observable<Partial<BookingTransaction> | null>(null);
  private readonly bookingTransactionId = new Observable<Id>('');
  private readonly service = new Observable<BookableService | null>(null);
  private readonly searchQuery = new Observable<object>({});
  private readonly hideMostPopularServices = new Observable(false);
  private readonly jobId = new Observable<Id>('');
  private readonly calendarEvent = new Observable<object | null>(null);
  private readonly hidePrice = new Observable(false);
  private readonly hideClient = new Observable(false);
  private readonly hideUnit = new Observable(false);

  constructor(payloads: IPayloadRepository) {
    payloads.getPayload(BookConfig.moduleName).observe(this, (payload: BookHostPayload) => {
      this.type.next(payload.type || 'appointment');
      this.bookingTransaction.next(payload.booking_transaction || null);
      // The id is also offered alone, for those who need no more. With || an id of 0 counts as
      // none and becomes ''.
      this.bookingTransactionId.next(payload.booking_transaction?.id || '');
      this.service.next(payload.service || null);
      this.searchQuery.next(payload.search_query || {});
      // The flags may come as numbers: 1 gives true, 0 or a missing one false. Any text that is
      // not empty would give true.
      this.hideMostPopularServices.next(Boolean(payload.hide_most_popular_services));
      this.jobId.next(payload.job_id || '');
      this.calendarEvent.next(payload.calendar_event || null);
      this.hidePrice.next(Boolean(payload.hide_price));
      this.hideClient.next(Boolean(payload.hide_client));
      this.hideUnit.next(Boolean(payload.hide_unit));
    });
  }

  getType(): Observable<BookPayloadType> {
    return this.type;
  }

  updateType(type: BookPayloadType): Observable<BookPayloadType> {
    // Lasts until the next payload, which sets its own type or 'appointment' if it has none.
    return this.type.next(type);
  }

  getBookingTransactionValue(): Observable<Partial<BookingTransaction> | null> {
    return this.bookingTransaction;
  }

  getBookingTransactionId(): Observable<Id> {
    return this.bookingTransactionId;
  }

  getService(): Observable<BookableService | null> {
    return this.service;
  }

  getSearchQuery(): Observable<object> {
    return this.searchQuery;
  }

  getHideMostPopularServices(): Observable<boolean> {
    return this.hideMostPopularServices;
  }

  getJobId(): Observable<Id> {
    return this.jobId;
  }

  getCalendarEvent(): Observable<object | null> {
    return this.calendarEvent;
  }

  getHidePrice(): Observable<boolean> {
    return this.hidePrice;
  }

  getHideClient(): Observable<boolean> {
    return this.hideClient;
  }

  getHideUnit(): Observable<boolean> {
    return this.hideUnit;
  }
}
