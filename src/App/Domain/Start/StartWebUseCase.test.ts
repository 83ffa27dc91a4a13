import type { IAppConfigurationRepository } from '#/App/Data/types';
import type { IAuthCoordinatorService } from '#/Auth/types';
import type { BookingTransaction } from '#/Book/types';
import type { ICoordinatorService as ICoreCoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICoordinatorService as IMediaLibraryCoordinatorService } from '#/MediaLibrary/types';
import type { PaymentResult } from '#/Payment/types';
import { links } from '#/Platform/Links/fakes/links';
import type { ICoordinator } from '../types';
import { StartWebUseCase } from './StartWebUseCase';
import type { IOnboardingService, IReactionsService } from './types';

interface Situation {
  isSignedIn?: boolean;
  hasDeclined?: boolean;
  isSignLink?: boolean;
  isPublicPage?: boolean;
  route?: string;
  payment?: PaymentResult;
  played?: { id: number };
}

async function start(situation: Situation): Promise<string[]> {
  const calls: string[] = [];
  const step = (name: string) => async () => `${calls.push(name)}`;
  links.launchUrl = 'https://lumet.test/page';
  const useCase = new StartWebUseCase(
    {
      getCurrentRoute: () => situation.route ?? '',
      getCurrentRouteParams: () => ({ route: situation.route ?? '', params: { id: 12 }, path: '' }),
      whenCoordinatorIsReady: async () => undefined,
      canNavigateToPublicPage: () => !!situation.isPublicPage,
      navigateToPublicPage: step('public page'),
      hideNativeSplashscreen: step('no native splash'),
    } as unknown as ICoordinator,
    {
      showPopUp: async ({ title, description }: PopUpParams) => step(`${title}: ${description}`)(),
      showError: async ({ description }: PopUpParams) => step(`error: ${description}`)(),
    } as unknown as ICoreCoordinatorService,
    {
      increaseAppOpenCount: async () => true,
      getSuccessText: () => 'Success',
      getPlayedMedia: async () => situation.played ?? null,
    } as unknown as IAppConfigurationRepository,
    { execute: async () => ({ url: '', link: '', screen: 'event' }) },
    { execute: async () => ({ isCustomer: situation.isSignedIn, hasDeclined: situation.hasDeclined }) },
    { execute: async (question) => (calls.push(`${question}?`), false) },
    {
      getRecoverPasswordLink: () => undefined,
      canNavigateToDynamicLink: async () => !!situation.isSignLink,
      getIsSignRoute: () => false,
      setAuthHandlers: () => undefined,
      navigateToDynamicLink: step('sign link'),
    } as unknown as IAuthCoordinatorService,
    {
      signHandlers: [() => undefined, () => undefined],
      followInstructions: step('instructions'),
      introduceApp: step('onboarding'),
      recover: async (error: Error) => void calls.push(`recover: ${error.message}`),
    } as unknown as IOnboardingService,
    { handlePaymentLink: async () => !!situation.payment },
    { execute: async () => situation.payment! },
    { execute: async (id) => new Observable<BookingTransaction>({ id, state: { title: 'Booked' } }) },
    {
      getShareLink: () => 'media',
      navigateToMediaPlayer: async (id: number) => step(`player ${id}`)(),
    } as unknown as IMediaLibraryCoordinatorService,
    { execute: async ({ shared, screen }) => void calls.push(`linked ${JSON.stringify(shared ?? screen)}`) },
    {
      initPushNotifications: () => undefined,
      attachInvalidAuthorizationListener: () => undefined,
      resumeCheckouts: () => undefined,
      autoReloadOnAppModeChange: () => void calls.push('never: a page is loaded anew'),
    } as unknown as IReactionsService,
  );
  await useCase.execute();
  return calls;
}

const linked = 'linked "event"';

test.each<[string, Situation, string[]]>([
  ['a guest', { route: 'home' }, ['no native splash', 'instructions', 'onboarding', linked]],
  ['a customer on a page', { isSignedIn: true, route: 'home' }, ['no native splash', linked]],
  [
    'a link that they do not want',
    { hasDeclined: true, route: 'home' },
    ['no native splash', 'instructions', 'onboarding', 'linked undefined'],
  ],
  ['a sign link', { isSignLink: true }, ['no native splash', 'sign link', linked]],
  ['an invitation', { isSignedIn: true, isSignLink: true, route: 'home' }, ['invitation?', 'no native splash', linked]],
  ['a public page', { isPublicPage: true }, ['no native splash', 'public page', linked]],
  ['a recording', { isSignedIn: true, route: 'media' }, ['no native splash', 'linked {"mediaId":"12"}']],
  [
    'a payment that comes back',
    { isSignedIn: true, route: 'home', payment: { transaction_id: '7' } },
    ['no native splash', 'Success: Booked'],
  ],
  [
    'a payment for nothing known',
    { isSignedIn: true, route: 'home', payment: { transaction_id: '' } },
    ['no native splash', 'error: This payment belongs to no booking.'],
  ],
  [
    'something that played',
    { isSignedIn: true, route: 'home', played: { id: 3 } },
    ['no native splash', linked, 'player 3'],
  ],
])('a page whose address names its screen starts with %s', async (_, situation, expected) => {
  expect(await start(situation)).toEqual(expected);
});
