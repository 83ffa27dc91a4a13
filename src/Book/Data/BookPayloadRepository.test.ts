/*
 * Puts payloads of the host into one observable and reads five values of the repository after
 * each, to check both the mapping and the defaults.
 */
import type { Payload } from '#/Core/Frame/Application/types';
import type { IPayloadRepository } from '#/Core/Frame/Contracts/payload';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { BookPayloadRepository } from './BookPayloadRepository';

test('what the host takes back has its default again, also the type that was changed meanwhile', () => {
  const payload = new Observable<Payload>({});
  const repository = new BookPayloadRepository({ getPayload: () => payload } as unknown as IPayloadRepository);
  const read = () => [
    repository.getType().value,
    repository.getBookingTransactionId().value,
    repository.getBookingTransactionValue().value,
    repository.getSearchQuery().value,
    repository.getHidePrice().value,
  ];
  const defaults = ['appointment', '', null, {}, false];
  expect(read()).toEqual(defaults);
  // The flag 1 has to arrive as true, while the id stays the number 7.
  payload.next({ type: 'booking_process', booking_transaction: { id: 7 }, search_query: { area: 1 }, hide_price: 1 });
  expect(read()).toEqual(['booking_process', 7, { id: 7 }, { area: 1 }, true]);
  repository.updateType('customer');
  expect(read()[0]).toBe('customer');
  // A payload replaces the former one in full: what it leaves out falls back, even the 'customer'
  // set by updateType.
  payload.next({ hide_price: 0 });
  expect(read()).toEqual(defaults);
});
