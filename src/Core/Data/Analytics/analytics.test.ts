/*
 * Runs the real data source, repository and use case together, replacing just the edges: the HTTP
 * post, the module channel and the device's analytics. What reaches the server is read from the
 * calls of `post`, what reaches the service from `reported`, and what goes to a module from
 * `sendEvent`. These three outlive a single test, so they are emptied before the next one, while
 * the source and repository are built anew.
 */
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IEventsDataSource } from '#/Core/Frame/Contracts/events';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { reported, reset } from '#/Platform/Device/fakes/analytics';
import { AnalyticsDataSource } from './AnalyticsDataSource';
import { AnalyticsRepository } from './AnalyticsRepository';
import { parseRouteParams } from './parseRouteParams';
import { SendScreenEventUseCase } from './SendScreenEventUseCase';

const post = jest.fn();
const sendEvent = jest.fn();
let source: AnalyticsDataSource;
let configuration: Observable<ConfigurationTree>;
let repository: AnalyticsRepository;

/**
 * The records posted so far, oldest first, without the path and options around them.
 */
const sent = () => post.mock.calls.map(([{ data }]) => data);

beforeEach(() => {
  reset();
  // The reset drops a rejection set by an earlier test as well as the recorded calls; after it
  // `post` needs a resolved value again.
  post.mockReset().mockResolvedValue({});
  sendEvent.mockReset();
  source = new AnalyticsDataSource(
    { sendEvent } as unknown as IEventsDataSource,
    { post } as unknown as IAPIHTTPDataSource,
  );
  // Kept in a variable so that a test can publish another tree after the repository has been
  // built.
  configuration = new Observable<ConfigurationTree>({ brand_name: 'Lumet' });
  repository = new AnalyticsRepository(source, { configuration } as IConfigurationRepository);
});

// Gives `console.warn` back after the test that silences it.
afterEach(() => jest.restoreAllMocks());

// All four combinations of the two switches. The channel follows the first switch alone, while the
// service needs both, so the last row reaches neither.
test.each([
  // enabled, by the user, to the service, as "track"
  [false, true, false, true],
  [false, false, false, true],
  [true, true, true, false],
  [true, false, false, false],
])('enabled: %j, allowed by the user: %j', async (enabled, byUser, toService, asTrack) => {
  source.setIsEnabled(enabled);
  source.setIsEnabledByUser(byUser);
  await source.sendEvent('book', 'booked', { value: 12 });
  await source.sendScreenEvent({ route: 'menu', path: 'menu?id=3' });

  // The server's list is the same in every row, since no switch guards it.
  expect(sent().map(({ event }) => event)).toEqual(['booked', 'screen_view']);
  // The screen has no title, so its name falls back to the route, and the undefined title is
  // filtered out of `data`.
  const service = [
    { kind: 'event', name: 'booked', params: { value: 12, device: 'android' } },
    { kind: 'screen', name: 'menu', params: { data: { route: 'menu', path: 'menu?id=3' } } },
  ];
  expect(reported).toEqual(toService ? service : []);
  // The 12 that was sent as a number arrives on the channel as the text `'12'`.
  const track = { module: 'book', event: 'track', data: { event: 'booked', data: { value: '12' } } };
  expect(sendEvent.mock.calls).toEqual(asTrack ? [['book', track]] : []);
});

test('the server gets every event in one form, whatever a module leaves out', async () => {
  // Sent before any setter has run, so both the screen and the version are expected as null.
  await source.sendInternalEvent('login');
  source.setViewPath('home');
  source.setAppVersion(2074);
  // Each value here tests a replacement: 0 turns into null, the empty type into `default`, and
  // `ios` gives way to `android`, while `method` and `step` pass through.
  const data = { resource_id: 0, resource_type: '', method: 'apple', payload: { os_type: 'ios', step: 1 } };
  await source.sendInternalEvent('login', data);
  // Its own `view_path` wins over the `home` set above.
  await source.sendInternalEvent('login', { resource_id: 5, resource_type: 'tip', view_path: 'tip' });

  const common = { event: 'login', resource_id: null, resource_type: 'default' };
  const payload = { os_type: 'android', app_version: 2074 };
  expect(post.mock.calls[0]![0].path).toBe('resource_events');
  expect(sent()).toEqual([
    { ...common, view_path: null, payload: { os_type: 'android', app_version: null } },
    { ...common, view_path: 'home', method: 'apple', payload: { ...payload, step: 1 } },
    { event: 'login', resource_id: 5, resource_type: 'tip', view_path: 'tip', payload },
  ]);
});

test('an event that the server does not take disturbs nobody', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  post.mockRejectedValue(new Error('offline'));
  // Resolves although the post rejects: the failure ends in the single warning expected below.
  await source.sendEvent('auth', 'login');
  expect(warn).toHaveBeenCalledTimes(1);
});

test('a screen’s parameters stay out of the analytics service', async () => {
  source.setIsEnabled(true);
  const data = { token: 'secret', user: { sid: 'secret' } };
  // The cast lets extra fields past the type. The repository copies them along with the event, so
  // it is the data source, picking three fields by name, that holds them back.
  await repository.sendScreenEvent({ route: 'recover', path: 'recover', data, ...data } as never);
  // Makes sure that something was reported, as the search below would also pass on an empty list.
  expect(reported).toHaveLength(1);
  expect(JSON.stringify([reported, sent()])).not.toContain('secret');
});

// The share title takes precedence over `brand_name`. The routes cover the three ways to split
// words: at a hyphen, at an underscore and before a capital.
test.each([
  [
    { brand_name: 'Lumet', meta_properties: { share: { title: 'Lumet Spa' } } },
    'claim-account-info',
    'Lumet Spa - Claim Account Info',
  ],
  [{ brand_name: 'Lumet' }, 'push_notification', 'Lumet - Push Notification'],
  [{}, 'HomeScreen', ' - Home Screen'],
])('with %j the screen %s is titled "%s"', async (tree, route, title) => {
  configuration.next(tree);
  await repository.sendScreenEvent({ route, path: route });
  expect(repository.getLastSendedScreenEvent()).toEqual({ route, path: route, title });
});

test('a screen that is shown again is sent once, and one that waits counts only when it is sent', async () => {
  const useCase = new SendScreenEventUseCase(repository);
  await useCase.execute({ route: 'menu', path: 'menu' });
  // Another title on the same path, to show that the path alone decides.
  await useCase.execute({ route: 'menu', path: 'menu', title: 'Other' });
  expect(sent()).toHaveLength(1);

  // Not awaited yet, so the next line looks at the repository during the delay, when `menu` is
  // still the last screen.
  const waiting = repository.sendScreenEvent({ route: 'tip', path: 'tip', title: 'Tip' }, { delay: 5 });
  expect(repository.getLastSendedScreenEvent()).toMatchObject({ path: 'menu' });
  await waiting;
  expect(repository.getLastSendedScreenEvent()).toEqual({ route: 'tip', path: 'tip', title: 'Tip' });
  expect(sent()).toHaveLength(2);
});

test('texts, numbers and flags alone are parameters', () => {
  // 0 and false are included because the filter goes by type: a check for truthiness would lose
  // them.
  const plain = { route: 'menu', count: 0, isOpen: false };
  expect(parseRouteParams({ ...plain, data: {}, list: ['a'], none: null, run: () => 1 })).toEqual(plain);
  // Values that are not records give an empty object instead of throwing.
  for (const value of [null, undefined, 'text']) expect(parseRouteParams(value)).toEqual({});
});
