/*
 * Presses the favourite heart against fakes that write their steps into one list, so the order
 * across the user, the sign-in, the server, the refresh and the events can be compared as a whole.
 * `setUp` builds the fakes around one user and one ending of the sign-in, and `create` leaves out
 * contracts where a test needs them absent. A table covers whole presses first; the later tests
 * cover presses that overlap, fail or lack a contract.
 */
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IMediaRepository } from '#/MediaLibrary/Data/types';
import type { IAuthorizeUseCase, IGetUserUseCase, MediaUser } from '#/MediaLibrary/types';
import type { ICoordinator, IMediaLibraryEventsService } from '../types';
import { ToggleFavouriteMediaUseCase } from './ToggleFavouriteMediaUseCase';

const guest: MediaUser = { id: 1, isAnonymous: true };
const customer: MediaUser = { id: 2 };
const off = { id: 5, favourite: false };
const on = { id: 5, favourite: true };

/** `leaves` says how the sign-in ends, which has taken the place of all screens. */
function setUp(user: MediaUser | null, leaves?: 'dismissed' | 'finished') {
  const steps: string[] = [];
  // Makes a fake that notes its name as soon as it is called, before its promise settles, so
  // `steps` shows the order of calls.
  const step =
    <T>(name: string, result?: T) =>
    async () => {
      steps.push(name);
      return result as T;
    };
  const users = new Observable(user);
  // Compared by identity in `resetState`: only this very object gives 'back', while an equal copy
  // would give 'lost'.
  const screens = {};
  let isSignInOpen = false;
  const coordinator = {
    getRootState: () => screens,
    async resetState(state: object) {
      isSignInOpen = false;
      steps.push(state === screens ? 'back' : 'lost');
    },
  } as Partial<ICoordinator> as ICoordinator;
  const repository = {
    addFavouriteMedia: jest.fn(step('add', true)),
    removeFavouriteMedia: jest.fn(step('remove', false)),
  };
  const sendLikeMediaEvent = jest.fn(step('like'));
  const events = { sendLikeMediaEvent, sendDislikeMediaEvent: step('dislike') };
  const getUser: IGetUserUseCase = {
    async execute(isForced) {
      if (isForced) steps.push('reload user');
      // A forced load gives the user after signing in: the customer replaces the guest in the same
      // observable.
      return isForced ? users.next(customer) : users;
    },
  };
  const authorize: IAuthorizeUseCase = {
    async execute(onDismiss, onFinish) {
      isSignInOpen = true;
      steps.push('sign in');
      // Without `leaves` neither callback runs, so the press stays pending with the sign-in open.
      if (leaves) (leaves === 'finished' ? onFinish : onDismiss)();
    },
    getIsShowedAuthorized: () => isSignInOpen,
  };
  const refresh = { execute: async (...change: unknown[]) => steps.push(['refresh', ...change].join(' ')) };
  const create = (...contracts: [IGetUserUseCase?, IAuthorizeUseCase?]) =>
    new ToggleFavouriteMediaUseCase(
      coordinator,
      repository as Partial<IMediaRepository> as IMediaRepository,
      events as unknown as IMediaLibraryEventsService,
      refresh,
      ...contracts,
    );
  return { steps, repository, sendLikeMediaEvent, getUser, create, toggle: create(getUser, authorize) };
}

test.each([
  ['marks', customer, undefined, off, ['add', 'refresh 5 true', 'like']],
  ['takes back', customer, undefined, on, ['remove', 'refresh 5 false', 'dislike']],
  [
    'marks after signing in',
    guest,
    'finished',
    off,
    ['sign in', 'back', 'reload user', 'add', 'refresh 5 true', 'like'],
  ],
  ['changes nothing by leaving the sign-in', null, 'dismissed', off, ['sign in', 'back']],
] as const)('the customer %s', async (_, user, leaves, media, expected) => {
  const { toggle, steps } = setUp(user, leaves);
  await expect(toggle.execute(media)).resolves.toBe(media);
  expect(steps).toEqual(expected);
});

test('a second press before the heart has changed means the same, and a later one the opposite', async () => {
  const { toggle, repository, steps } = setUp(customer);
  // Both presses carry `off`. The second finds the promise of the first and waits for it, so 'add'
  // and 'like' come once.
  await Promise.all([toggle.execute(off), toggle.execute(off)]);
  await toggle.execute(on);
  expect(steps.filter((step) => !step.startsWith('refresh'))).toEqual(['add', 'like', 'remove', 'dislike']);

  // The failed change must be forgotten for the next press to ask again: one call above, one that
  // fails and one that succeeds make 3.
  repository.addFavouriteMedia.mockRejectedValueOnce(new Error('Connection error'));
  await expect(toggle.execute(off)).rejects.toThrow('Connection error');
  await toggle.execute(off);
  expect(repository.addFavouriteMedia).toHaveBeenCalledTimes(3);
});

test('a second press while the sign-in is open opens no other one', async () => {
  const { toggle, steps } = setUp(guest);
  void toggle.execute(off);
  // Gives the first press its turn to get past the user and open the sign-in, so that the second
  // one meets it open.
  await Promise.resolve();
  await expect(toggle.execute(off)).resolves.toBe(off);
  expect(steps).toEqual(['sign in']);
});

test('the heart has changed, whether that can be reported or not', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const { toggle, sendLikeMediaEvent } = setUp(customer);
  sendLikeMediaEvent.mockRejectedValue(new Error('No analytics'));
  await expect(toggle.execute(off)).resolves.toBe(off);
  errors.mockRestore();
});

test('without the contracts of other modules the press fails with a message', async () => {
  // A guest is needed here: for a signed-in customer the second press would not look for
  // `authorize` at all.
  const { create, getUser } = setUp(guest);
  await expect(create().execute(off)).rejects.toThrow('Unable to load user!');
  await expect(create(getUser).execute(off)).rejects.toThrow('Unable to authorize user!');
});
