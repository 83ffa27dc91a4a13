import type { IAccountCoordinatorService, User } from '#/Account/types';
import type { ClassEvent } from '#/App/Data/ClassEvents/types';
import type { Id, IMenuRepository, MenuOption } from '#/App/Data/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import type { ICoordinatorService as IMediaLibraryCoordinatorService } from '#/MediaLibrary/types';
import type { IMembershipCoordinatorService } from '#/Membership/types';
import { links } from '#/Platform/Links/fakes/links';
import type { IGetTemplateUseCase } from '../Templates/types';
import type { IAppEventsService, ICoordinator } from '../types';
import { Destinations } from './Destinations';
import { LinkService } from './LinkService';
import { OpenAccountUseCase } from './OpenAccountUseCase';

const page = (id: number, screen_name: string, more?: Partial<MenuOption>): MenuOption => ({
  id,
  screen_name,
  title: screen_name,
  resource_name: `menus/${id}/content`,
  type: 'dynamic',
  position: 'primary',
  ...more,
});
const menus = [
  page(1, 'home'),
  page(2, 'sessions'),
  page(4, 'offline', { type: 'downloads' }),
  page(5, 'profile', { type: 'account_details', position: 'secondary' }),
];
const hidden = page(20, 'breathing', { position: 'hidden' });

/** What was opened, in this order. */
let opened: unknown[];
let isLoadable: boolean;
let slowPage: number | undefined;
let user: User | null;
let leave: () => void;

const open =
  (name: string) =>
  async (...args: unknown[]) => {
    opened.push([name, ...args.filter((arg) => arg !== undefined)]);
    return name;
  };

const coordinator = {
  navigateToMenuOption: open('option'),
  navigateToHiddenMenuOption: open('hidden'),
  navigateToRegions: open('regions'),
  navigateToClassEventDetails: open('event'),
  navigateToBuildInformation: open('build information'),
  loadScreens: async () => {},
  getCurrentRoute: () => 'home',
  onLeave: (callback: () => void) => {
    leave = callback;
    return () => {};
  },
} as unknown as ICoordinator;

const menuRepository = {
  getMenuOptions: async () => new Observable(menus),
  getMenuOption: async (id: Id) => {
    const option = [...menus, hidden].find((one) => isSameId(one.id, id));
    if (!option) throw new Error('Menu option is not found!');
    return option;
  },
} as unknown as IMenuRepository;

const getTemplate = {
  preload: async (id: number) => {
    if (id === slowPage) await waitTimeout(10);
    if (!isLoadable) throw new Error('No connection');
  },
} as unknown as IGetTemplateUseCase;

const openBooking = { execute: jest.fn(open('booking')) };
const openSignIn = { execute: jest.fn(open('sign-in')) };

const destinations = new Destinations(
  coordinator,
  { execute: open('licence') },
  { execute: () => Promise.reject(new Error('No privacy policy url!')) },
  {
    navigateToMediaPlayer: open('player'),
    navigateToCollection: open('collection'),
    navigateToDownloads: open('downloads'),
  } as unknown as IMediaLibraryCoordinatorService,
  {
    navigateToMembership: open('membership'),
    navigateToCredits: open('credits'),
    navigateToInviteAndEarn: open('invite'),
  } as unknown as IMembershipCoordinatorService,
  new OpenAccountUseCase(
    { execute: async () => new Observable(user) },
    { navigateToAccountSettings: open('account') } as IAccountCoordinatorService,
    openSignIn,
  ),
  openBooking,
  openSignIn,
  { execute: open('sign-out') },
  {
    execute: async (id) => {
      if (id === '704') await waitTimeout(10);
      if (id === '799') throw new Error('Class event is not found!');
      return new Observable<ClassEvent | undefined>({ id });
    },
  },
);

const service = new LinkService(
  coordinator,
  menuRepository,
  getTemplate,
  { sendOpenMenuEvent: async () => undefined } as unknown as IAppEventsService,
  destinations,
);

beforeEach(() => {
  opened = [];
  isLoadable = true;
  slowPage = undefined;
  user = { id: 1, isAnonymous: false };
  links.reset();
  jest.clearAllMocks();
});

test.each([
  ['screen=credits', ['credits']],
  ['screen=invite_and_earn', ['invite']],
  ['screen=regions', ['regions']],
  ['screen=build_information', ['build information']],
  ['screen=terms_and_conditions', ['licence']],
  ['screen=downloads', ['downloads', false]],
  ['screen=account_details', ['account']],
  ['screen=book', ['booking']],
  ['screen=membership', ['membership']],
  ['screen=login', ['sign-in']],
  ['screen=logout', ['sign-out']],
  ['screen=sessions', ['option', 'sessions', 2]],
  ['screen=sessions&element_id=', ['option', 'sessions', 2]],
  ['screen=media&element_id=12', ['player', '12']],
  ['screen=collection&element_id=12', ['collection', '12']],
  ['screen=book&element_id=12', ['booking', '12']],
  ['screen=event&element_id=701', ['event', '701']],
  ['screen=menu&element_id=2', ['option', 'sessions', 2]],
  ['?screen=menu&element_id=20', ['hidden', 20]],
  ['screen=menu&element_id=4', ['downloads', true]],
  ['screen=menu&element_id=5', ['account', 'profile']],
  ['screen=downloads&element_id=2', ['option', 'sessions', 2]],
  ['screen=constructor&element_id=2', ['option', 'sessions', 2]],
  ['https://lumet.test/?from=mail&screen=home', ['option', 'home', 1]],
])('the link %s opens %j', async (link, expected) => {
  await service.openDeepLink(link);
  expect(opened).toEqual([expected]);
});

test.each([
  ['book', '12', ['booking', '12']],
  ['book', undefined, ['booking']],
  ['downloads', '2', ['downloads', false]],
  ['media', '12', ['player', '12']],
  ['menu', '2', ['option', 'sessions', 2]],
  ['sessions', undefined, ['option', 'sessions', 2]],
])('an address that names %s and the element %s opens %j', async (screen, elementId, expected) => {
  await service.openNamed({ screen, elementId });
  expect(opened).toEqual([expected]);
});

test.each([
  ['screen=nowhere', 'Screen nowhere is not found!'],
  ['screen=constructor', 'Screen constructor is not found!'],
  ['element_id=99', 'Menu option is not found!'],
  ['screen=event&element_id=799', 'Class event is not found!'],
  ['screen=privacy_policy', 'No privacy policy url!'],
])('the link %s opens nothing: %s', async (link, message) => {
  await expect(service.openDeepLink(link)).rejects.toThrow(message);
  expect([...opened, ...links.opened]).toEqual([]);
});

test('an address that names none of the screens opens outside', async () => {
  await service.openDeepLink('https://example.com/?a=1');
  expect(links.opened).toEqual(['https://example.com/?a=1']);
});

test('an address whose screen was found and left does not open outside', async () => {
  const left = Object.assign(new Error('Booking transaction is dismissed!'), { code: -1 });
  openBooking.execute.mockRejectedValueOnce(left);
  await expect(service.openDeepLink('https://lumet.test/?from=mail&screen=book')).rejects.toBe(left);
  expect(links.opened).toEqual([]);
});

test('a page that cannot be loaded stays closed', async () => {
  isLoadable = false;
  await expect(service.openMenuOption(1)).rejects.toThrow('No connection');
  expect(opened).toEqual([]);
});

test.each([
  ['screen=menu&element_id=2', 'screen=home', ['option', 'home', 1]],
  ['screen=event&element_id=704', 'screen=home', ['option', 'home', 1]],
  ['screen=event&element_id=704', 'screen=media&element_id=12', ['player', '12']],
])(
  'what %s leads to is slow, and does not open over %s that the customer has chosen since',
  async (link, next, shown) => {
    slowPage = 2;
    await Promise.all([service.openDeepLink(link), service.openDeepLink(next)]);
    expect(opened).toEqual([shown]);
  },
);

test('a slow page that the customer has left behind stays closed, and its failure is not told', async () => {
  slowPage = 2;
  for (isLoadable of [true, false]) {
    const opening = service.openMenuOption(2);
    leave();
    await expect(opening).resolves.toBe('home');
    await waitTimeout(20);
  }
  expect(opened).toEqual([]);
});

test('guests sign in before they see their account', async () => {
  user = { id: 2, isAnonymous: true };
  await service.openMenuOption(5);
  const [[signedIn]] = openSignIn.execute.mock.calls as [[() => Promise<unknown>]];
  expect(opened).toEqual([['sign-in', signedIn]]);
  await signedIn();
  // True, since the sign-in has loaded the user.
  expect(opened.at(-1)).toEqual(['account', 'profile', true]);
});
