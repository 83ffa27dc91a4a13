import type { User } from '#/Account/types';
import {
  BookingDismissedError,
  type BookingRequest,
  type BookingTransaction,
  type ICreateBookingTransactionUseCase,
  type Id,
} from '#/Book/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICoordinator } from '../types';
import { OpenBookingUseCase } from './OpenBookingUseCase';

const anna: User = { id: 1, username: 'anna@lumet.test', first_name: 'Anna', last_name: 'Berg', phones: [] };
const home = { routes: ['home'] };

/** A menu, in which bookings open over what is there. */
function setUp() {
  const seen = {
    screens: home,
    requests: [] as unknown[],
    /** What the server waits for before it answers with a new booking, the first one first. */
    answers: [] as Array<Promise<void>>,
    /** Settle the bookings, the first one first. */
    ends: [] as Array<{ finish(): void; fail(error: Error): void }>,
    reload: jest.fn(async () => new Observable<User | null>(anna)),
    open: (route: string) => {
      seen.screens = { routes: [...seen.screens.routes.filter((one) => one !== route), route] };
      seen.leave();
    },
    leave: () => {},
    /** Whether the booking on screen is made. */
    isBooked: false,
  };
  const book = (request?: BookingRequest | Id) => {
    seen.requests.push(request);
    seen.open('booking');
    return new Promise<BookingTransaction>((resolve, reject) =>
      seen.ends.push({ finish: () => resolve({ id: 9 }), fail: reject }),
    );
  };
  const create: ICreateBookingTransactionUseCase['execute'] = async (request, onStart) => {
    await seen.answers.shift();
    onStart!();
    return book(request);
  };
  const coordinator = {
    onLeave: (callback) => {
      seen.leave = callback;
      return () => {};
    },
    getRootState: () => seen.screens,
    resetState: async (screens: typeof home) => void (seen.screens = screens),
    getCurrentRoute: () => seen.screens.routes.at(-1)!,
    getIsBookingShown: () => seen.screens.routes.at(-1) === 'booking',
    closeBooking: () => void (seen.screens = { routes: seen.screens.routes.filter((route) => route !== 'booking') }),
  } as Partial<ICoordinator> as ICoordinator;
  const getUser = { execute: async (force?: boolean) => (force ? seen.reload() : new Observable<User | null>(anna)) };
  const isBooked = { execute: async () => seen.isBooked };
  const openBooking = new OpenBookingUseCase(coordinator, getUser, { process: book }, { execute: create }, isBooked);
  return { seen, openBooking };
}

test('the former page is there as soon as a booking ends, however long the account takes', async () => {
  const { seen, openBooking } = setUp();
  seen.reload.mockReturnValue(new Promise(() => {}));
  const opened = openBooking.execute();
  expect(seen.requests).toEqual([undefined]);
  seen.ends[0]!.finish();
  await expect(opened).resolves.toBe('home');
  expect(seen.screens).toEqual(home);
  expect(seen.reload).toHaveBeenCalled();
});

test('the booking of a service begins with what is known of the customer', async () => {
  const { seen, openBooking } = setUp();
  void openBooking.execute(5);
  await new Promise(setImmediate);
  const { username: email, first_name, last_name, phones } = anna;
  expect(seen.requests).toEqual([
    { email, first_name, last_name, phones, state: { position: 'configurator' }, service: { id: 5 } },
  ]);
});

test('who backs out is back without an error; a failure is told there', async () => {
  const { seen, openBooking } = setUp();
  const left = openBooking.execute();
  seen.ends[0]!.fail(new BookingDismissedError(null));
  await expect(left).resolves.toBe('home');
  const failed = openBooking.execute();
  seen.ends[1]!.fail(new Error('Closed'));
  await expect(failed).rejects.toThrow('Closed');
  expect(seen.screens).toEqual(home);
});

test('a booking that is opened during another one leads back to before both', async () => {
  const { seen, openBooking } = setUp();
  void openBooking.execute();
  const second = openBooking.execute(5);
  await new Promise(setImmediate);
  seen.ends[1]!.finish();
  await second;
  expect(seen.screens).toEqual(home);
});

test('after a booking in place of one that the membership has opened, customers are back at the membership', async () => {
  const { seen, openBooking } = setUp();
  const first = openBooking.execute(5);
  await new Promise(setImmediate);
  seen.ends[0]!.finish();
  await first;
  seen.screens = { routes: ['home', 'membership', 'booking'] };
  const second = openBooking.execute(6);
  await new Promise(setImmediate);
  seen.ends[1]!.finish();
  await expect(second).resolves.toBe('membership');
});

test('who presses "Book" within a booking goes on with it, and begins the next once it is made', async () => {
  const { seen, openBooking } = setUp();
  void openBooking.execute(5);
  await new Promise(setImmediate);
  await expect(openBooking.execute()).resolves.toBe('booking');
  expect(seen.ends).toHaveLength(1);
  seen.isBooked = true;
  const next = openBooking.execute();
  await new Promise(setImmediate);
  expect(seen.requests.slice(1)).toEqual([undefined]);
  seen.ends[1]!.finish();
  await expect(next).resolves.toBe('home');
});

test('customers who have gone elsewhere meanwhile stay there', async () => {
  const { seen, openBooking } = setUp();
  const opened = openBooking.execute();
  seen.screens = { routes: ['home', 'booking', 'search'] };
  seen.ends[0]!.finish();
  await expect(opened).resolves.toBe('search');
  expect(seen.screens.routes).toEqual(['home', 'search']);
});

test('a booking that could not be made leaves the one that is open', async () => {
  const { seen, openBooking } = setUp();
  void openBooking.execute(101);
  await new Promise(setImmediate);
  const { screens } = seen;
  seen.answers.push(Promise.reject(new Error('The studio does not offer this.')));
  await expect(openBooking.execute(199)).rejects.toThrow('The studio does not offer this.');
  expect(seen.screens).toBe(screens);
});

test.each([
  ['another one', 'booking'],
  ['another page', 'search'],
])('a booking that the server was slow to make does not take customers from %s', async (_, shown) => {
  const { seen, openBooking } = setUp();
  let answer = () => {};
  seen.answers.push(new Promise((resolve) => (answer = resolve)));
  const slow = openBooking.execute(101);
  if (shown === 'booking') void openBooking.execute(105);
  else seen.open('search');
  await new Promise(setImmediate);
  answer();
  await expect(slow).resolves.toBe(shown);
  expect(seen.requests).not.toContainEqual(expect.objectContaining({ service: { id: 101 } }));
});
