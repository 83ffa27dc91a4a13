import type { IAccountRepository, User } from '#/Account/types';
import type { IAppConfigurationRepository, IMenuRepository } from '#/App/Data/types';
import type { IAuthCoordinatorService } from '#/Auth/types';
import type { ICoordinatorService as ICoreCoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { links } from '#/Platform/Links/fakes/links';
import type { IMenuService } from '../Menu/types';
import type { ILinkService } from '../Routing/types';
import type { ICoordinator } from '../types';
import { LaunchLinkService } from './LaunchLinkService';
import { OfflineStartService } from './OfflineStartService';
import type { IncomingAddress, IOnboardingService, IReactionsService, IReceivedLinkService } from './types';

const guest: User = { id: 1, isAnonymous: true };
const anna: User = { id: 2, isAnonymous: false };
const addresses: Record<string, Partial<IncomingAddress>> = {
  payment: {},
  return: { url: '' },
  dead: { url: '', signIn: { authorization: 'sid' }, error: new Error('Connection error') },
  media: { shared: { mediaId: '601' } },
  event: { screen: 'event', elementId: '701' },
  logout: { screen: 'logout' },
  gone: { screen: 'gone' },
  session: { signIn: { authorization: 'sid' } },
};

interface Situation {
  address?: string | null;
  user?: User | null;
  isLoginRequired?: boolean;
  failure?: string;
  /** What the link would do. */
  hasDeclined?: boolean;
}

async function start({ address = null, user = anna, isLoginRequired, failure, hasDeclined }: Situation = {}) {
  links.reset();
  links.launchUrl = address;
  /** What the customer comes to, in this order. */
  const opened: string[] = [];
  const open = (name: string) => async () => {
    if (name === failure || name === 'gone') throw new Error(`No ${name}`);
    return `${opened.push(name)}`;
  };
  const menus = new Observable([{ id: 4, screen_name: 'offline', resource_name: '', type: 'downloads' }]);
  const current = new Observable<User | null>(null);
  const coordinator = {
    whenCoordinatorIsReady: async () => undefined,
    canNavigateToPublicPage: () => false,
    hideNativeSplashscreen: open('no native splash'),
  } as unknown as ICoordinator;
  const menuService = { navigateToApp: open('app') } as unknown as IMenuService;
  const linkService = {
    openScreen: (name: string) => open(name)(),
    openNamed: ({ screen, elementId }: IncomingAddress) => open([screen, elementId].filter(Boolean).join(' '))(),
  } as unknown as ILinkService;
  const onboarding = {
    navigateToWelcome: open('welcome'),
    recover: async ({ message }: Error) => void opened.push(message),
  } as unknown as IOnboardingService;
  const openAddress = (name: string) => async (link: IncomingAddress) => void opened.push(`${name} ${link.link}`);
  const service = new OfflineStartService(
    {
      increaseAppOpenCount: async () => undefined,
      getOfflineAlertLocalization: () => ({ title: 'Offline', description: 'Your downloads are here.' }),
      getIsLoginRequired: () => new Observable(!!isLoginRequired),
    } as unknown as IAppConfigurationRepository,
    { getMenuOptions: async () => menus, getMenuOptionsSync: () => menus } as unknown as IMenuRepository,
    { user: current, getCachedUser: () => current.next(user) } as unknown as IAccountRepository,
    coordinator,
    {
      showPopUp: async ({ title }: PopUpParams) => `${opened.push(title!)}`,
    } as unknown as ICoreCoordinatorService,
    menuService,
    linkService,
    { execute: () => () => opened.push('started') },
    new LaunchLinkService(
      { handlePaymentLink: async (link) => link === 'payment' },
      { execute: async (link) => ({ url: link!, link: link!, ...addresses[link!] }) },
      {
        execute: async (signIn) => {
          if (hasDeclined) return { isCustomer: false, hasDeclined };
          const { value } = signIn ? current.next(anna) : current;
          return { isCustomer: value ? !value.isAnonymous : undefined };
        },
      },
      { canNavigateToDynamicLink: async (link: string) => link === 'sign-up' } as unknown as IAuthCoordinatorService,
      coordinator,
      menuService,
      linkService,
      onboarding,
      { execute: openAddress('first') },
      { execute: openAddress('then') },
    ),
    onboarding,
    { attach: () => void opened.push('watch') } as unknown as IReactionsService,
    { getInitialURL: () => links.getLaunchUrl() } as IReceivedLinkService,
  );
  await expect(service.initOffline()).resolves.toBe(menus);
  while (opened.at(-1) !== 'watch') await waitTimeout(10);
  expect(opened.splice(-2)).toEqual(['started', 'watch']);
  return opened;
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

const usual = ['app', 'downloads', 'no native splash', 'Offline'];

test.each<[what: string, situation: Situation, expected: string[]]>([
  ['a customer', {}, usual],
  ['a guest', { user: guest }, usual],
  ['nobody where customers must sign in', { user: null, isLoginRequired: true }, ['welcome', 'Offline']],
  ['a customer without the page of downloads', { failure: 'downloads' }, ['app', 'no native splash', 'Offline']],
  ['a customer whose menus do not open', { failure: 'app' }, ['No app']],
  ['a payment that comes back', { address: 'payment' }, usual],
  ['a sign-in that comes back', { address: 'return' }, usual],
  ['a link to the studio', { address: 'studio' }, usual],
  ['a link to sign out', { address: 'logout' }, usual],
  ['a link to a page that is gone', { address: 'gone' }, ['app', ...usual]],
  ['a link to a class', { address: 'event' }, ['app', 'event 701', 'no native splash']],
  ['a shared recording', { address: 'media' }, ['first media']],
  ['an invitation', { address: 'sign-up', user: guest }, ['first sign-up']],
  ['a link that signs a guest in', { address: 'session', user: guest }, usual],
  ['a link that a guest does not want', { address: 'event', user: guest, hasDeclined: true }, usual],
  ['a link to a class, for a guest', { address: 'event', user: guest }, ['welcome', 'then event']],
  ['a link that can not be followed, for a guest', { address: 'dead', user: guest }, ['welcome', 'then dead']],
])('without a network %s', async (_, situation, expected) => {
  expect(await start(situation)).toEqual(expected);
});
