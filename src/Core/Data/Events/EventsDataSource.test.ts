import type { ModuleEvent } from '#/Core/Frame/Contracts/events';
import { release } from '#/Core/Frame/Observables/ownership';
import { emitHostEvent, hostEvents, reset } from '#/Platform/Device/fakes/hostEvents';
import { CoreEventsRepository } from './CoreEventsRepository';
import { EventsDataSource } from './EventsDataSource';
import { SendDidDismissEventUseCase } from './SendDidDismissEventUseCase';

let events: EventsDataSource;

beforeEach(() => {
  reset();
  events = new EventsDataSource();
});

afterEach(() => EventsDataSource.setOnEvent(() => {}));

test('a dismissal reaches the application, the handler of its channel and the host', () => {
  const everywhere: ModuleEvent[] = [];
  const onBook = jest.fn();
  const onTip = jest.fn();
  EventsDataSource.setOnEvent((event) => everywhere.push(event));
  events.setOnEvent('book', onBook);
  events.setOnEvent('tip', onTip);
  const repository = new CoreEventsRepository(events);

  new SendDidDismissEventUseCase(repository).execute('book');
  const returned = repository.sendDidDismiss(undefined, { isSuccessful: false });

  const sent = [
    { module: 'book', event: 'did_dismiss', data: { isSuccessful: true } },
    { module: 'application', event: 'did_dismiss', data: { isSuccessful: false } },
  ];
  expect(everywhere).toEqual(sent);
  expect(returned).toEqual(sent[1]);
  expect(hostEvents).toEqual(sent);
  expect(onBook.mock.calls).toEqual([[sent[0]]]);
  expect(onTip).not.toHaveBeenCalled();
});

test("the host's events arrive by module and name, and payload updates at the core", () => {
  const repository = new CoreEventsRepository(events);
  const reload = jest.fn();
  events.getEvent('payment', 'reload_payment').subscribe(reload);
  const update = { module: 'book', event: 'update_payload', data: { a: 1 } };

  emitHostEvent(update);
  emitHostEvent({ module: 'application', event: 'did_update_sid', data: { sid: 'new' } });
  emitHostEvent({ module: 'book', event: 'reload_payment' });
  emitHostEvent({ event: 'update_payload' });

  expect(repository.getUpdatePayloadEvent().value).toEqual(update);
  expect(repository.getDidUpdateSid().value?.data).toEqual({ sid: 'new' });
  expect(reload).not.toHaveBeenCalled();
  expect(hostEvents).toEqual([]);
});

test('nothing is heard of the host once the data source has ended', () => {
  release(events);
  emitHostEvent({ module: 'application', event: 'did_update_sid' });
  expect(events.getExternalEvent().value).toBeUndefined();
});
