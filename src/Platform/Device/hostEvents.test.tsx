import { NativeModules } from 'react-native';
import { sendHostEvent } from './hostEvents';

test('native code reads dates and errors as JSON has them, at any depth; the record itself keeps them', () => {
  const onEvent = jest.fn();
  NativeModules.EventsModule = { onEvent };
  const date = new Date('2025-03-04T09:10:00Z');
  const appointment = { date, until: undefined, days: [date] };
  const error = Object.assign(new Error('Too busy'), { code: 503 });
  const record = { event: 'did_update_appointment', data: { appointment, error: { type: 'API', error } } };
  sendHostEvent(record);
  const text = '2025-03-04T09:10:00.000Z';
  expect(onEvent.mock.calls).toEqual([
    [
      {
        event: 'did_update_appointment',
        data: {
          appointment: { date: text, days: [text] },
          error: { type: 'API', error: { code: 503, message: 'Too busy', stack: expect.any(String) } },
        },
      },
    ],
  ]);
  expect(record.data.appointment.date).toBe(date);
});

test('what JSON refuses keeps no event back', () => {
  const onEvent = jest.fn();
  NativeModules.EventsModule = { onEvent };
  const service = { title: 'Yoga' };
  const error: Error & { request?: object } = new Error('Offline');
  error.request = { error, count: 1n, services: [service, service] };
  sendHostEvent({ event: 'error', data: { error } });
  const request = { count: '1', services: [service, service] };
  expect(onEvent).toHaveBeenCalledWith({
    event: 'error',
    data: { error: { message: 'Offline', stack: expect.any(String), request } },
  });
});
