import type { IAccountCoordinatorService, User } from '#/Account/types';
import type { IGetIsRequireDismissUseCase } from '#/Auth/types';
import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { waitTimeout } from '#/Core/Frame/Helpers/waitTimeout';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICoordinatorService as IMediaLibraryCoordinatorService } from '#/MediaLibrary/types';
import type { IMembershipCoordinatorService } from '#/Membership/types';
import { links } from '#/Platform/fakes/links';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '../Data/types';
import { CoordinatorService } from './CoordinatorService';
import type { IAppEventsService, ICoordinator, IGetTemplateUseCase } from './types';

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
let isLoginRequired: boolean;
let user: User | null;
let onDeepLink: (link: string) => unknown;

const open =
  (name: string) =>
  async (...args: unknown[]) => {
    opened.push([name, ...args.filter((arg) => arg !== undefined)]);
    return name;
  };

const coordinator = {
  navigateToApp: open('app'),
  navigateToMenuOption: open('option'),
  navigateToHiddenMenuOption: open('hidden'),
  navigateToRegions: open('regions'),
  navigateToBuildInformation: open('build information'),
  navigateToLicenseAgreement: open('licence'),
  navigateToPrivacyPolicy: open('privacy'),
  hideNativeSplashscreen: open('no splash'),
  navigateToAuth: async () => {
    throw new Error('Sign-in is not available yet');
  },
  getCurrentRoute: () => 'home',
} as unknown as ICoordinator;

const menuRepository = {
  getMenuOptions: async () => new Observable(menus),
  getMenuOptionsSync: () => new Observable(menus),
  getMenuOption: async (id: unknown) => {
    const option = [...menus, hidden].find((one) => String(one.id) === String(id));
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

const repository = {
  getLicenseAgreement: async () => 'https://lumet.test/terms',
  getPrivacyPolicy: async () => {
    throw new Error('No privacy policy url!');
  },
} as unknown as IAppConfigurationRepository;

const openBooking = { execute: jest.fn(open('booking')) };
const openSignIn = { execute: jest.fn(open('sign-in')) };

const service = new CoordinatorService(
  {
    setOnNavigateToDeepLink: (handler: typeof onDeepLink) => (onDeepLink = handler),
  } as unknown as ICoreCoordinatorService,
  coordinator,
  menuRepository,
  getTemplate,
  { sendOpenMenuEvent: async () => undefined } as unknown as IAppEventsService,
  repository,
  { execute: () => new Observable(isLoginRequired) } as IGetIsRequireDismissUseCase,
  { execute: async () => new Observable(user) },
  { navigateToAccountSettings: open('account') } as IAccountCoordinatorService,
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
  openBooking,
  openSignIn,
  { execute: open('sign-out') },
  { execute: open('notifications') },
);

beforeEach(() => {
  opened = [];
  isLoadable = true;
  slowPage = undefined;
  isLoginRequired = false;
  user = { id: 1, isAnonymous: false };
  links.reset();
  jest.clearAllMocks();
});

test('the application opens also when its first page could not be loaded ahead', async () => {
  isLoadable = false;
  await expect(service.init()).resolves.toMatchObject({ value: menus });
  expect(opened).toEqual([['app'], ['no splash']]);
});

test('where customers alone are let in the start ends at the sign-in', async () => {
  isLoginRequired = true;
  await expect(service.init()).rejects.toThrow('Sign-in is not available yet');
  expect(opened).toEqual([]);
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
  ['screen=menu&element_id=2', ['option', 'sessions', 2]],
  ['?screen=menu&element_id=20', ['hidden', 20]],
  ['screen=menu&element_id=4', ['downloads', true]],
  ['screen=menu&element_id=5', ['account', 'profile']],
  ['screen=downloads&element_id=2', ['option', 'sessions', 2]],
  ['screen=constructor&element_id=2', ['option', 'sessions', 2]],
  ['https://lumet.test/?from=mail&screen=home', ['option', 'home', 1]],
])('the link %s opens %j', async (link, expected) => {
  await service.navigateToDeepLink(link);
  expect(opened).toEqual([expected]);
});

test.each([
  ['screen=nowhere', 'Screen nowhere is not found!'],
  ['screen=constructor', 'Screen constructor is not found!'],
  ['element_id=99', 'Menu option is not found!'],
  ['screen=event&element_id=701', 'Class events are not available yet'],
  ['screen=privacy_policy', 'No privacy policy url!'],
])('the link %s opens nothing: %s', async (link, message) => {
  await expect(service.navigateToDeepLink(link)).rejects.toThrow(message);
  expect([...opened, ...links.opened]).toEqual([]);
});

test('an address that names none of the screens opens outside', async () => {
  await service.navigateToDeepLink('https://example.com/?a=1');
  expect(links.opened).toEqual(['https://example.com/?a=1']);
});

test('an address whose screen was found and left does not open outside', async () => {
  const left = Object.assign(new Error('Booking transaction is dismissed!'), { code: -1 });
  openBooking.execute.mockRejectedValueOnce(left);
  await expect(service.navigateToDeepLink('https://lumet.test/?from=mail&screen=book')).rejects.toBe(left);
  expect(links.opened).toEqual([]);
});

test('links of notifications lead here', async () => {
  await onDeepLink('screen=media&element_id=12');
  expect(opened).toEqual([['player', '12']]);
});

test('a page that cannot be loaded stays closed', async () => {
  isLoadable = false;
  await expect(service.navigateToMenuOption(1)).rejects.toThrow('No connection');
  expect(opened).toEqual([]);
});

test('a slow page does not open over what the customer has chosen since', async () => {
  slowPage = 2;
  await Promise.all([service.navigateToMenuOption(2), service.navigateToMenuOption(1)]);
  expect(opened).toEqual([['option', 'home', 1]]);
});

test('guests sign in before they see their account', async () => {
  user = { id: 2, isAnonymous: true };
  await service.navigateToMenuOption(5);
  const [[signedIn]] = openSignIn.execute.mock.calls as [[() => Promise<unknown>]];
  expect(opened).toEqual([['sign-in', signedIn]]);
  await signedIn();
  expect(opened.at(-1)).toEqual(['account', 'profile']);
});
