import type { User } from '#/Account/types';
import type { IAppConfigurationRepository } from '#/App/Data/types';
import type { AuthHandler, IAuthCoordinatorService } from '#/Auth/types';
import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { links } from '#/Platform/Links/fakes/links';
import type { IMenuService } from '../Menu/types';
import type { ILinkService } from '../Routing/types';
import type { ICoordinator } from '../types';
import { ReceivedLinkService } from './ReceivedLinkService';
import type { IncomingAddress, IOnboardingService } from './types';

const guest: User = { id: 1, isAnonymous: true };
const anna: User = { id: 2, isAnonymous: false };

/** The application with its menus open, or a sign screen in front. */
function create({
  user = anna,
  isLoginRequired = false,
  isSignOpen = false,
  /** The menus lie beneath the sign screen, and something there waits for it. */
  isSignOver = false,
  /** Why the link does not sign them in. */
  refusal = '' as '' | 'declined' | 'failed',
  accepts = true as boolean | Promise<boolean>,
} = {}) {
  /** What the customer comes to, in this order. */
  const opened: unknown[] = [];
  const open =
    (name: string) =>
    async (...args: unknown[]) =>
      `${opened.push([name, ...args].join(' '))}`;
  const state = { user, isSignOpen: isSignOpen || isSignOver, isAppOpen: !isSignOpen };
  let handlers: Array<AuthHandler | undefined> = [];
  let onRouteChange = () => {};
  const show = (changes: Partial<typeof state>) => {
    Object.assign(state, changes);
    onRouteChange();
  };
  const openSign =
    (name: string) =>
    async (...given: typeof handlers) => {
      handlers = given;
      show({ isSignOpen: true });
      return `${opened.push(name)}`;
    };
  const leaveStart = (way: string) => async () => {
    show({ isSignOpen: false, isAppOpen: true });
    return open(way)();
  };
  const service = new ReceivedLinkService(
    {
      getCurrentRoute: () => 'home',
      whenCoordinatorIsReady: async (run: () => Promise<void>) => run(),
      waitToHideSplash: async () => undefined,
      whenIntroduced: async () => undefined,
      getIsShowedApp: () => state.isAppOpen,
      getIsAppInSight: () => state.isAppOpen && !state.isSignOpen,
      onRouteChange: (callback: () => void) => {
        onRouteChange = callback;
        return () => (onRouteChange = () => {});
      },
      canNavigateToPublicPage: (link: string) => link.includes('privacy'),
      navigateToPublicPage: open('public'),
    } as unknown as ICoordinator,
    {
      showError: async ({ description }: { description: string }) => open('error')(description),
    } as unknown as ICoreCoordinatorService,
    { handlePaymentLink: async (address = '') => address.includes('payment') },
    {
      execute: async (address) => {
        const [path = '', screen, elementId] = String(address).split('/');
        if (path.startsWith('slow')) await waitTimeout(20);
        if (path === 'slow dead') throw new Error('late');
        const links: Record<string, Partial<IncomingAddress>> = {
          dead: { url: '', link: '', error: new Error('Request timeout') },
          return: { url: '', link: '' },
          media: { shared: { mediaId: '601' } },
          referral: { shared: { referralCode: 'ZOE' } },
          session: { signIn: { authorization: 'sid' } },
        };
        return { url: path, link: path, screen, elementId, ...links[path] };
      },
    },
    {
      execute: async (signIn) => {
        const hasSignedIn = !!signIn && state.user.isAnonymous && !refusal;
        if (hasSignedIn) state.user = anna;
        return { isCustomer: !state.user.isAnonymous, hasSignedIn, hasDeclined: refusal === 'declined' };
      },
    },
    {
      execute: async (question) => {
        opened.push(`${question}?`);
        return accepts;
      },
    },
    {
      getIsShowedSign: () => state.isSignOpen,
      canNavigateToDynamicLink: async (link: string) => link.startsWith('sign'),
      setAuthHandlers: (...given: typeof handlers) => (handlers = given),
      navigateToDynamicLink: open('sign link'),
      navigateToSignUp: async (...[, , params]: unknown[]) => open('sign-up')(JSON.stringify(params)),
      navigateToWelcome: openSign('welcome'),
      navigateToFinish: leaveStart('finish'),
      dismissAuth: leaveStart('dismiss'),
    } as unknown as IAuthCoordinatorService,
    { execute: async (_next, _leave, code) => open('sign-up over')(code) },
    { execute: async () => new Observable<User | null>(state.user) },
    { getIsLoginRequired: () => new Observable(isLoginRequired) } as IAppConfigurationRepository,
    {
      reloadMenuOptions: async () => new Observable([]),
      navigateToApp: async () => {
        show({ isSignOpen: false, isAppOpen: true });
        return open('app')();
      },
    } as unknown as IMenuService,
    {} as IOnboardingService,
    {
      openNamed: async ({ screen, elementId }: IncomingAddress) => {
        if (screen === 'nowhere') throw new Error('Screen nowhere is not found!');
        return screen ? open(screen)(elementId) : '';
      },
      openElement: open('element'),
      openScreen: open('screen'),
    } as unknown as ILinkService,
  );
  const receive = async (...addresses: string[]) => {
    for (const address of addresses) await expect(service.onReceiveShareLink(address)).resolves.toBe('home');
    await waitTimeout(40);
    return opened;
  };
  return {
    service,
    receive,
    opened,
    show,
    leaveSign: async (way = 0) => (await handlers[way]?.(), await waitTimeout(0)),
  };
}

test.each([
  ['', []],
  ['return', []],
  ['payment', []],
  ['studio', ['app']],
  ['studio/book/101', ['app', 'book 101']],
  ['studio/nowhere', ['app', 'error Screen nowhere is not found!']],
  ['dead', ['error Request timeout']],
  ['media', ['element media 601']],
  ['referral', ['invitation?', 'sign-up over ZOE']],
  ['privacy', ['public privacy']],
  ['sign in/login', ['app']],
  ['session', ['app']],
])('customers who open "%s" come to %j', async (address, expected) => {
  const { receive } = create();
  expect(await receive(address)).toEqual(expected);
});

test.each([
  ['studio', ['app']],
  ['media', ['element media 601']],
  ['referral', ['sign-up over ZOE']],
  ['sign in/login', ['sign link sign in false']],
  ['session/book/101', ['app', 'book 101']],
  // Guests would lose what leads to their bookings.
  ['studio/logout', ['app']],
])('guests who open "%s" come to %j', async (address, expected) => {
  const { receive } = create({ user: guest });
  expect(await receive(address)).toEqual(expected);
});

test.each([
  ['studio/logout', true, ['sign_out?', 'app', 'screen logout']],
  ['studio/logout', false, ['sign_out?']],
  ['referral', false, ['invitation?']],
])('"%s" takes customers out of their account only with their consent: %s', async (address, accepts, expected) => {
  const { receive } = create({ accepts });
  expect(await receive(address)).toEqual(expected);
});

test('a link that is tapped again while its question is open asks no other one, and still opens', async () => {
  const { receive } = create({ accepts: waitTimeout(60).then(() => true) });
  expect(await receive('referral')).toEqual(['invitation?']);
  expect(await receive('referral')).toEqual(['invitation?', 'sign-up over ZOE']);
});

test('customers who sign up anew with an invitation come to the menus, and not to what the former one has begun', async () => {
  const { receive, opened, leaveSign } = create();
  await receive('referral');
  await leaveSign(1);
  expect(opened).toEqual(['invitation?', 'sign-up over ZOE', 'app']);
});

test.each([
  ['studio/book/101', false, 'book 101'],
  ['studio/book/101', true, 'book 101'],
  ['media', true, 'element media 601'],
])(
  'guests who open "%s" sign in or not, where they must: %s, and then see it',
  async (address, isLoginRequired, seen) => {
    const { receive, opened, leaveSign } = create({ user: guest, isLoginRequired });
    expect(await receive(address)).toEqual(['welcome']);
    await leaveSign();
    expect(opened).toEqual(['welcome', 'app', seen]);
  },
);

test('a sign screen that is open keeps its own way on, and the link opens behind it', async () => {
  const { receive, opened, show } = create({ user: guest, isLoginRequired: true, isSignOpen: true });
  expect(await receive('referral')).toEqual(['sign-up {"referral_code":"ZOE"}']);
  opened.length = 0;
  expect(await receive('sign up')).toEqual(['sign link sign up false']);
  opened.length = 0;
  expect(await receive('studio/book/101')).toEqual([]);
  show({ isSignOpen: false });
  await waitTimeout(0);
  expect(opened).toEqual([]);
  show({ isAppOpen: true });
  await waitTimeout(0);
  expect(opened).toEqual(['book 101']);
});

test('a shared recording waits until guests have left the form that lies over the menus', async () => {
  const { receive, opened, show } = create({ user: guest, isSignOver: true });
  expect(await receive('media')).toEqual([]);
  show({ isSignOpen: false });
  await waitTimeout(0);
  expect(opened).toEqual(['element media 601']);
});

test('a shared recording puts away what lies over the menus of a customer', async () => {
  expect(await create({ isSignOver: true }).receive('media')).toEqual(['app', 'element media 601']);
});

test.each([
  ['studio', ['dismiss']],
  ['media', ['dismiss', 'element media 601']],
])('guests at the first welcome who open "%s" come to %j, where they may', async (address, expected) => {
  const { receive } = create({ user: guest, isSignOpen: true });
  expect(await receive(address)).toEqual(expected);
});

test.each<[address: string, isSignOver: boolean, refusal: '' | 'declined' | 'failed', expected: string[]]>([
  ['session', false, '', ['finish']],
  ['session', true, '', ['finish']],
  ['session/book/101', true, '', ['finish', 'app', 'book 101']],
  ['session', true, 'failed', []],
  ['session', false, 'failed', ['dismiss']],
  ['session/book/101', false, 'declined', []],
])(
  'guests at a sign screen who open "%s", the menus beneath it: %s, %s, are led on by what waits for the sign-in',
  async (address, isSignOver, refusal, expected) => {
    const { receive } = create({ user: guest, isSignOpen: !isSignOver, isSignOver, refusal });
    expect(await receive(address)).toEqual(expected);
  },
);

test('one start after the other listens, and each address is followed once', async () => {
  links.reset();
  const { service, opened } = create();
  service.listenToLinks();
  service.listenToLinks();
  links.emit('media');
  await waitTimeout(0);
  expect(opened).toEqual(['element media 601']);
});

test('a link that comes during the start, and that Android names as the one that caused it, is followed once', async () => {
  links.reset();
  const { service, opened } = create();
  links.launchUrl = 'media';
  service.listenToLinks();
  await expect(service.getInitialURL()).resolves.toBe('media');
  links.emit('media');
  await expect(service.getInitialURL()).resolves.toBeNull();
  await waitTimeout(0);
  expect(opened).toEqual(['element media 601']);
  // The customer has closed the window, and opens the same link again.
  await expect(service.getInitialURL()).resolves.toBe('media');
});

test.each([
  ['slow/home', 'studio/book', ['app', 'book']],
  ['slow/home', 'return', ['app', 'home']],
  ['slow dead', 'studio/book', ['app', 'book']],
])('of two links the later one counts, although the first is slow: %s, %s', async (first, second, expected) => {
  const { receive } = create();
  expect((await receive(first, second)).map((step) => String(step).trim())).toEqual(expected);
});
