import { BookingDismissedError } from '#/Book/BookingDismissedError';
import type { BookingTransaction, BookPayloadType, Id } from '#/Book/types';
import { createTestSession } from '#/Core/Data/Session/testSession';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { RootScreenViewModel } from './RootScreenViewModel';

/** What a host has asked for. The booking ends when the test says so. */
async function open(type: BookPayloadType, id: Id = 7, job: Id = '') {
  const opened: string[] = [];
  const session = createTestSession();
  let end: (result: BookingTransaction | Promise<never>) => void = () => undefined;
  const viewModel = new RootScreenViewModel(
    { init: async () => undefined, closeEmptyJob: () => undefined },
    {
      process: (asked) => {
        opened.push(`booking ${asked}`);
        return new Promise((resolve) => (end = resolve));
      },
    },
    {
      getType: () => new Observable(type),
      getBookingTransactionId: () => new Observable(id),
      getJobId: () => new Observable(job),
    },
    { execute: () => undefined },
    session,
  );
  await viewModel.open();
  return { viewModel, session, opened, end: (...args: Parameters<typeof end>) => end(...args) };
}

test('a booking is opened where the host asks for it, also a new one', async () => {
  const opened = [await open('booking_process'), await open('booking_process', ''), await open('booking_transaction')];
  expect(opened.map((one) => one.opened)).toEqual([['booking 7'], ['booking undefined'], []]);
});

test.each([
  ['is made', undefined, { hasEnded: true, error: '' }],
  ['is left at its first question', new BookingDismissedError(null), { hasEnded: true, error: '' }],
  ['can not be opened', new Error('Offline'), { hasEnded: false, error: 'Offline' }],
])('nothing covers the booking, until it %s', async (_, failure, expected) => {
  const { viewModel, end } = await open('booking_process');
  expect(viewModel.viewData).toEqual({ loading: false, error: '', hasEnded: false });
  end(failure ? Promise.reject(failure) : { id: 7 });
  await waitTimeout(0);
  expect(viewModel.viewData).toEqual({ loading: false, ...expected });
});

test.each([
  ['closes the appointment of a job', 101, true],
  ['leaves the form of a new one to the next', '', false],
])('who signs out %s', async (_, job, hasEnded) => {
  const { viewModel, session } = await open('appointment', '', job);
  session.setSID('ben');
  expect(viewModel.viewData.hasEnded).toBe(hasEnded);
});
