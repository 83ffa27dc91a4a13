/*
 * Exercises the view models behind the More screen, its list of pages and the settings, with
 * hand-made use cases and real observables. `setUpList` and `setUpScreen` build a fresh view model
 * for each call and hand back the parts a test steers later, such as the observable it changes.
 * Results are read from `viewData`, from the mocks' calls or from a host's `told` log, where the
 * order of entries counts.
 */
import type { User } from '#/Account/types';
import type { AutomatedInfo, MenuOption } from '#/App/Data/types';
import type { LanguageOption } from '#/App/Domain/Options/types';
import type { ICoordinator, ICoordinatorService } from '#/App/Domain/types';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import { MoreScreenViewModel } from './MoreScreenViewModel';
import { RoutesListViewModel } from './RoutesListViewModel';
import { SettingsFabViewModel } from './SettingsFabViewModel';

const page = (id: number, position: string): MenuOption => ({ id, position, screen_name: '', resource_name: '' });
const coordinator = {
  onLeave: () => () => {},
} as Partial<ICoordinator> as ICoordinator;

/**
 * The callbacks share one array, so a single comparison covers both what the host was told and in
 * which order.
 */
const createHost = () => {
  const told: string[] = [];
  const tell = (name: string) => () => void told.push(name);
  return {
    told,
    onPress: tell('press'),
    onLoadingStart: tell('start'),
    onLoadingEnd: tell('end'),
    onError: ({ message }: Error) => void told.push(message),
  };
};

/**
 * The synchronous and the asynchronous getter hand out the same observable, so a later
 * `menus.next` reaches the list whichever way it got the pages.
 */
const setUpList = (pages: MenuOption[]) => {
  const menus = new Observable(pages);
  const navigateToMenuOption = jest.fn<Promise<string>, [unknown]>();
  const getSecondaryMenuOptions = jest.fn(async () => menus);
  const service = { getMenuOptionsSync: () => menus, getSecondaryMenuOptions, navigateToMenuOption };
  const list = new RoutesListViewModel(
    service as Partial<ICoordinatorService> as ICoordinatorService,
    { execute: () => new Observable(page(-20, 'secondary')) },
    { execute: () => new Observable<LanguageOption | null>(null) },
    coordinator,
  );
  return { list, menus, navigateToMenuOption, getSecondaryMenuOptions };
};

test('a row that is pressed twice opens once, and a failure leaves it to be tried again', async () => {
  const { list, navigateToMenuOption } = setUpList([page(1, 'primary'), page(2, 'secondary')]);
  const row = list.viewData.items[0]!;
  navigateToMenuOption.mockRejectedValueOnce(new Error('Offline')).mockResolvedValue('terms');
  const host = createHost();
  // Both presses start before either is awaited, so the second meets the first still under way and
  // leaves no entry. A failure is told after `end`, whereas a success tells `press` before it.
  await Promise.all([list.navigateToMenuOption(row, host), list.navigateToMenuOption(row, host)]);
  expect(host.told).toEqual(['start', 'end', 'Offline']);
  await list.navigateToMenuOption(row, host);
  expect(host.told.slice(3)).toEqual(['start', 'press', 'end']);
  expect(navigateToMenuOption.mock.calls).toEqual([[2], [2]]);
});

test('the list loads the pages only where there are none, and follows them', async () => {
  const { list, menus, getSecondaryMenuOptions } = setUpList([]);
  const host = createHost();
  await list.onInit(host);
  // The second `onInit` below has to find pages, or the count of one load would not show that it
  // skips loading.
  menus.next([page(1, 'primary'), page(2, 'secondary')]);
  expect(list.viewData.items).toEqual([page(2, 'secondary')]);
  await list.onInit(host);
  expect(getSecondaryMenuOptions).toHaveBeenCalledTimes(1);
  expect(host.told).toEqual(['start', 'end']);
});

const setUpScreen = (user: User | null = null) => {
  const navigateToBuildInformation = jest.fn(async () => 'build-information');
  const configuration = new Observable<ConfigurationTree>({});
  // `execute` copies this object on each call, so a text changed later appears only if the view
  // model asks again.
  const credit = { text: 'Made by' } as AutomatedInfo;
  const more = new MoreScreenViewModel(
    { execute: async () => new Observable(user) },
    { execute: () => ({ ...credit }) },
    { navigateToBuildInformation } as Partial<ICoordinatorService> as ICoordinatorService,
    { execute: () => ({ version: '1.0.0', build: '7' }) },
    { configuration } as IConfigurationRepository,
  );
  return { more, navigateToBuildInformation, configuration, credit };
};

test.each<[string, User | null, object]>([
  ['nobody', null, { hasUser: false, name: '', image: '' }],
  ['a guest', { id: 1, isAnonymous: true }, { hasUser: false }],
  [
    'a customer',
    { id: 1, first_name: 'Anna', last_name: 'Whitmore', avatar: { url: 'anna.jpg' } },
    { hasUser: true, name: 'Anna Whitmore', image: 'anna.jpg' },
  ],
  // The letter in their circle would be a blank.
  ['a customer with one name', { id: 1, first_name: '', last_name: 'Whitmore' }, { name: 'Whitmore' }],
])('the screen shows who is signed in: %s', async (_, user, expected) => {
  const { more } = setUpScreen(user);
  // The user comes through a promise, so the view data cannot show them before the pending
  // microtasks have run.
  await Promise.resolve();
  expect(more.viewData).toMatchObject(expected);
});

test('two quick presses on the logo open the build information, and so does each quick one after them', () => {
  jest.useFakeTimers();
  const { more, navigateToBuildInformation } = setUpScreen();
  // A press opens when it follows the last one by less than 400 ms. The pause of 400 opens
  // nothing, 399 opens once, the next 399 opens again without needing a new pair, and the final
  // 400 leaves the count at 2.
  const opened = [1000, 400, 399, 399, 400].map((pause) => {
    jest.advanceTimersByTime(pause);
    more.onPressLogo();
    return navigateToBuildInformation.mock.calls.length;
  });
  // Comes before the assertion, so that a failing one does not leave later tests on fake timers.
  jest.useRealTimers();
  expect(opened).toEqual([0, 0, 1, 2, 2]);
});

test('the credit is in the language that was chosen above it', () => {
  const { more, configuration, credit } = setUpScreen();
  credit.text = 'Gemacht von';
  configuration.next({});
  expect(more.viewData.automated_info.text).toBe('Gemacht von');
});

test('settings that go while they are open, as when a tablet is turned, listen to nothing any more', () => {
  // `onLeave` hands this back as the way to end the listening, so one call proves that `release`
  // ended it.
  const stop = jest.fn();
  const settings = new SettingsFabViewModel(
    { execute: async () => new Observable<User | null>(null) },
    { ...coordinator, onLeave: () => stop },
  );
  settings.open();
  release(settings);
  expect(stop).toHaveBeenCalledTimes(1);
});
