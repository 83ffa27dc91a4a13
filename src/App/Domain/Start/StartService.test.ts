import type { User } from '#/Account/types';
import type { IAppConfigurationRepository, IMenuRepository, MenuOption } from '#/App/Data/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import type { IPaymentsService } from '#/Payment/types';
import { links } from '#/Platform/Links/fakes/links';
import type { ICoordinator } from '../types';
import { StartService } from './StartService';
import type { IncomingAddress, IOnboardingService, IReactionsService, IReceivedLinkService, LinkReader } from './types';

const menus = new Observable<MenuOption[]>([]);

const anna: User = { id: 3, isAnonymous: false };

interface Situation {
  failure?: string;
  open?: () => Promise<void>;
  reader?: LinkReader;
}

function setUp({ failure = '', open = async () => {}, reader = { isCustomer: true } }: Situation = {}) {
  const calls: string[] = [];
  const step = (name: string) => async () => {
    calls.push(name);
    if (name === failure) throw new Error(name);
  };
  let comeToMenus = () => {};
  const note = (name: string) => () => void calls.push(name);
  const service = new StartService(
    {
      whenCoordinatorIsReady: step('ready'),
      whenAppIsShowed: () => new Promise<void>((resolve) => (comeToMenus = resolve)),
    } as unknown as ICoordinator,
    { increaseAppOpenCount: async () => true } as IAppConfigurationRepository,
    {
      getMenuOptions: async (force?: boolean) => (force ? new Observable<MenuOption[]>([]) : menus),
    } as IMenuRepository,
    { execute: () => note('complete') },
    { execute: async (address) => ({ url: address ?? '', link: address ?? '', signIn: {} }) },
    { execute: async () => reader },
    {
      execute: async () => {
        await step('user')();
        return new Observable<User | null>(anna);
      },
    },
    { handlePaymentLink: async (address?: string) => step(`payment ${address}`)() } as unknown as IPaymentsService,
    {
      execute: async ({ link }: IncomingAddress, isSignedIn) => {
        await step(`first screen ${link} ${isSignedIn}`)();
        await open();
      },
    },
    { recover: async (error: Error) => void calls.push(`recover: ${error.message}`) } as unknown as IOnboardingService,
    { attach: note('watch') } as unknown as IReactionsService,
    { getInitialURL: () => links.getLaunchUrl() } as IReceivedLinkService,
  );
  return { service, calls, comeToMenus: () => comeToMenus() };
}

beforeEach(() => links.reset());

test('the menus are there at once, and the application keeps an eye on things once its first screen is', async () => {
  let leaveWelcome = () => {};
  const { service, calls } = setUp({ open: () => new Promise((resolve) => (leaveWelcome = resolve)) });
  await expect(service.init()).resolves.toBe(menus);
  await waitTimeout(0);
  expect(calls).toEqual(['ready', 'first screen  true']);
  leaveWelcome();
  await waitTimeout(0);
  expect(calls.slice(2)).toEqual(['watch', 'complete']);
});

test('a launch link is offered to the payments, and followed whatever they make of it', async () => {
  links.launchUrl = 'https://lumet.test/a';
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const { service, calls } = setUp({ failure: 'payment https://lumet.test/a' });
  await service.initMobile();
  errors.mockRestore();
  expect(calls).toEqual(['ready', 'payment https://lumet.test/a', 'first screen https://lumet.test/a true', 'watch']);
});

test.each(['ready', 'first screen  true'])(
  'a start that fails with "%s" is led on, and the application keeps an eye on things from the menus on',
  async (failure) => {
    const { service, calls, comeToMenus } = setUp({ failure });
    await service.init();
    await waitTimeout(0);
    expect(calls.slice(-2)).toEqual([`recover: ${failure}`, 'complete']);
    comeToMenus();
    await waitTimeout(0);
    expect(calls.at(-1)).toBe('watch');
  },
);

test.each<[string, LinkReader, string[]]>([
  ['a customer', { isCustomer: true }, ['first screen https://lumet.test/a true']],
  ['nobody known, who is asked for once more', {}, ['user', 'first screen https://lumet.test/a true']],
  ['a guest who does not want it', { isCustomer: false, hasDeclined: true }, ['first screen  false']],
])('a link opens for %s', async (_, reader, expected) => {
  links.launchUrl = 'https://lumet.test/a';
  const { service, calls } = setUp({ reader });
  await service.initMobile();
  expect(calls.slice(2, -1)).toEqual(expected);
});
