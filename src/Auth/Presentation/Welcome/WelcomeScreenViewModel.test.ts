/*
 * Checks when the view model asks for a region and when it shows loading. `open` builds it on
 * observables that the tests feed by hand, and fake timers make its 50 ms threshold exact. The
 * rows with failures show that a rejected task ends loading just as a finished one does.
 */
import type { SocialProvider, WelcomeInteraction } from '#/Auth/Data/types';
import type { ICoordinatorService } from '#/Auth/Domain/types';
import type { Profile } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { WelcomeScreenViewModel } from './WelcomeScreenViewModel';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * By default a region is already chosen. `profiles` starts without a value, which stands for a
 * list still on its way and differs from an empty one.
 */
function open({ keyword = 'uk', loadRegion = async () => {} } = {}) {
  const profile = new Observable(keyword);
  const profiles = new Observable<Profile[]>();
  const interactions = new Observable<WelcomeInteraction[]>([]);
  const viewModel = new WelcomeScreenViewModel(
    {} as ICoordinatorService,
    { execute: () => new Observable<SocialProvider[]>([]) },
    { profiles, execute: jest.fn() },
    { execute: () => profile },
    { execute: () => interactions },
    { execute: loadRegion },
  );
  return { viewModel, profile, profiles, interactions };
}

test.each([
  ['has come', () => Promise.resolve()],
  ['could not be loaded', () => Promise.reject(new Error('Connection error'))],
])('the buttons come once the configuration of the first region %s', async (_, answer) => {
  let end = () => {};
  // The answer is made only when `end` is called. A promise rejected earlier would have nobody to
  // handle it yet.
  const loadRegion = jest.fn(() => new Promise<void>((resolve) => (end = () => resolve(answer()))));
  const { viewModel, profile } = open({ keyword: '', loadRegion });
  expect(viewModel.viewData.isRequiringToSelectProfile).toBe(true);
  profile.next('aus');
  // 60 ms is past the threshold of 50, so loading shows while the region is still being fetched.
  await jest.advanceTimersByTimeAsync(60);
  expect(viewModel.viewData).toMatchObject({ isRequiringToSelectProfile: true, loading: true });
  end();
  await jest.advanceTimersByTimeAsync(0);
  expect(viewModel.viewData).toMatchObject({ isRequiringToSelectProfile: false, loading: false });
  // Those who change it later are told so elsewhere.
  profile.next('uk');
  // The question is settled by now, so a second keyword takes the other branch and loads nothing.
  await jest.advanceTimersByTimeAsync(60);
  expect(loadRegion).toHaveBeenCalledTimes(1);
});

test('nobody is asked for a region where there is none; until the list is there, there may be some', () => {
  const { viewModel, profiles, profile } = open({ keyword: '' });
  const isAsking = () => viewModel.viewData.isRequiringToSelectProfile;
  expect(isAsking()).toBe(true);
  profiles.next([]);
  expect(isAsking()).toBe(false);
  // An empty keyword doesn't bring the question back while the list is known to be empty.
  profile.next('');
  expect(isAsking()).toBe(false);
  profiles.next([{ keyword: 'uk', title: 'United Kingdom' }]);
  expect(isAsking()).toBe(true);
});

// 40 ms ends below the threshold, so loading never shows; 500 ms passes it, and loading comes and
// goes.
test.each([
  [40, false, [false]],
  [500, false, [false, true, false]],
  [500, true, [false, true, false]],
])('a press that takes %d ms shows so after a moment (failing: %p)', async (length, isFailing, expected) => {
  const { viewModel, interactions } = open();
  const onPress = () =>
    new Promise<void>((resolve, reject) => {
      setTimeout(() => (isFailing ? reject(new Error('No')) : resolve()), length);
    });
  interactions.next([{ action: 'book', text: 'Book', data: { id: 1 }, onPress }]);
  const [button] = viewModel.viewData.interactions;
  expect(button).toMatchObject({ action: 'book', text: 'Book', data: { id: 1 } });
  const seen = [viewModel.viewData.loading];
  // The wrapped handler returns nothing and catches the rejection, so a failing press doesn't fail
  // the test by itself.
  button!.onPress!();
  // Looks every 10 ms and notes only changes. 600 ms leaves room for the longest press to end.
  for (let time = 0; time < 600; time += 10) {
    await jest.advanceTimersByTimeAsync(10);
    if (seen.at(-1) !== viewModel.viewData.loading) seen.push(viewModel.viewData.loading);
  }
  expect(seen).toEqual(expected);
});
