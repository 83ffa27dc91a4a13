import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import type { IImagesRepository } from '#/Core/Frame/Contracts/images';
import type { CurrentRouteParams } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IMembershipRepository, MembershipDetails } from '../Data/types';
import { CoordinatorService } from './CoordinatorService';
import { PrepareOfferUseCase } from './Opening/PrepareOfferUseCase';
import type { ICoordinator } from './types';

/** Screens upon each other, the account first. */
function setUp(downloadImages: () => Promise<unknown> = async () => []) {
  let screens = ['account'];
  const followers = new Set<() => void>();
  const follow = (callback: () => void) => {
    followers.add(callback);
    return () => void followers.delete(callback);
  };
  const onRouteChange = (callback: (current: CurrentRouteParams) => void) =>
    follow(() => callback({ route: current(), params: {}, path: '' }));
  const show = (...names: string[]) => {
    screens = names;
    for (const tell of followers) tell();
  };
  const current = () => screens.at(-1)!;
  const coordinator = {
    showMembership: jest.fn(async (reset?: boolean) => {
      show(...(reset ? [] : screens), 'offer');
      return 'offer';
    }),
    getIsShowedMembership: () => screens.includes('offer'),
    getCurrentRoute: current,
    isOfferPlaced: (isAwaited: boolean) => !isAwaited && screens.join() === 'offer',
    onRouteChange,
    onLeave: follow,
    navigateToMembership: jest.fn(async () => 'membership'),
  } satisfies Partial<ICoordinator>;
  const repository = { getMembershipAssets: () => ['offer.jpg'] } as Partial<IMembershipRepository>;
  const images = { downloadImages } as Partial<IImagesRepository>;
  const details = { execute: jest.fn(async () => new Observable<MembershipDetails>({ benefits: [] })) };
  const events = { sendDidDismissMembership: jest.fn() };
  const payload = new Observable<object>({});
  const service = new CoordinatorService(
    coordinator as Partial<ICoordinator> as ICoordinator,
    new PrepareOfferUseCase(repository as IMembershipRepository, images as IImagesRepository),
    details,
    { execute: async () => {} },
    { execute: async () => new Observable<ChoiceItem[]>([]) },
    events,
    { getPayload: () => payload },
    { execute: async () => {}, getIsShowedAuthorized: () => screens.includes('sign') },
  );
  return { service, payload, coordinator, details, events, show, followers };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const settle = () => jest.advanceTimersByTimeAsync(0);

test.each([
  ['answers 404', () => Promise.reject(new Error('Unable to save file!')), 0],
  ['never comes', () => new Promise(() => {}), 5000],
])('an offer whose picture %s opens, and can be finished', async (_, downloadImages, wait) => {
  const { service, coordinator } = setUp(downloadImages);
  const offer = service.showMembership(true);
  if (wait) await jest.advanceTimersByTimeAsync(wait - 1);
  expect(coordinator.showMembership).toHaveBeenCalledTimes(0);
  await jest.advanceTimersByTimeAsync(1);
  expect(coordinator.showMembership).toHaveBeenCalledWith(true);
  await service.finishMembership();
  await expect(offer).resolves.toBe('offer');
});

test('all who wait for the offer go on with its answer, and not while screens lie above it', async () => {
  const { service, events, show, followers } = setUp();
  const ends: string[] = [];
  for (const name of ['start', 'account']) void service.showMembership(true).then(() => ends.push(name));
  await settle();
  show('offer', 'booking', 'privacy-policy');
  // Where customers must sign in, the offer is gone meanwhile.
  show('sign');
  show('offer');
  await settle();
  expect(ends).toEqual([]);
  await service.finishMembership();
  await settle();
  expect(ends).toEqual(['start', 'account']);
  // A second press, while the application is still opening. No host has placed this offer.
  await service.finishMembership();
  expect(events.sendDidDismissMembership).not.toHaveBeenCalled();
  show('app');
  expect(followers.size).toBe(0);
});

test('the host that has placed an offer hears of its end', async () => {
  const { service, events, show } = setUp();
  show('offer');
  await service.finishMembership();
  expect(events.sendDidDismissMembership).toHaveBeenCalledTimes(1);
});

test('an offer that a link has replaced has ended', async () => {
  const { service, show } = setUp();
  const offer = service.showMembership(true);
  await settle();
  show('app');
  await expect(offer).resolves.toBe('app');
});

test('an offer that can not open fails', async () => {
  const { service, coordinator } = setUp();
  coordinator.showMembership.mockRejectedValue(new Error('Route membership-modal is not loaded!'));
  await expect(service.showMembership()).rejects.toThrow('not loaded');
});

test('the page opens with its details, and not for those who have gone elsewhere meanwhile', async () => {
  const { service, coordinator, details, show } = setUp();
  await expect(service.navigateToMembership()).resolves.toBe('membership');
  details.execute.mockRejectedValueOnce(new Error('Membership service is not available!'));
  await expect(service.navigateToMembership()).rejects.toThrow('Membership service is not available!');
  const opening = service.navigateToMembership();
  show('home');
  await expect(opening).resolves.toBe('home');
  expect(coordinator.navigateToMembership).toHaveBeenCalledTimes(1);
});

test('the screens of the host are those of the latest payload', () => {
  const { service, payload } = setUp();
  const { value: none } = service.getExternalScreens();
  payload.next({ screens: [{ name: 'booking-process' }] });
  expect([none, service.getExternalScreens().value]).toEqual([[], [{ name: 'booking-process' }]]);
});
