import type { User } from '#/Account/types';
import type { BookingRequest, BookingTransaction } from '#/Book/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICoordinator } from '../types';
import { OpenBookingUseCase } from './OpenBookingUseCase';

const anna: User = { id: 1, username: 'anna@lumet.test', first_name: 'Anna', last_name: 'Berg', phones: [] };
const booked: BookingTransaction = { id: 9 };

/** What happened, in this order. */
let steps: unknown[];
/** What is open: the booking changes it, and its caller has to change it back. */
let screens: object;
let finish: () => Promise<BookingTransaction>;

const book = (request?: BookingRequest | number | string) => {
  steps.push(['book', request]);
  screens = { routes: ['home', 'booking-process'] };
  return finish();
};

const openBooking = new OpenBookingUseCase(
  {
    getRootState: () => screens,
    resetState: async (state: object) => {
      steps.push('back');
      screens = state;
    },
    getCurrentRoute: () => 'home',
  } as unknown as ICoordinator,
  {
    execute: async (force) => {
      steps.push(force ? 'reload user' : 'get user');
      return new Observable<User | null>(anna);
    },
  },
  { process: book },
  { execute: book },
);

const home = { routes: ['home'] };

beforeEach(() => {
  steps = [];
  screens = home;
  finish = async () => booked;
});

test('a booking ends where it began, and the customer is known anew', async () => {
  await expect(openBooking.execute()).resolves.toBe('home');
  expect(steps).toEqual([['book', undefined], 'reload user', 'back']);
  expect(screens).toBe(home);
});

test('the booking of a service begins with what is known of the customer', async () => {
  await openBooking.execute(5);
  const { username: email, first_name, last_name, phones } = anna;
  const request = { email, first_name, last_name, phones, state: { position: 'configurator' }, service: { id: 5 } };
  expect(steps).toEqual(['get user', ['book', request], 'reload user', 'back']);
});

test('whoever leaves a booking is not stuck in it', async () => {
  finish = () => Promise.reject(new Error('You can continue later.'));
  await expect(openBooking.execute()).rejects.toThrow('You can continue later.');
  expect(screens).toBe(home);
});
