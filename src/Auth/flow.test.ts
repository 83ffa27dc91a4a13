import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { mountContainer } from '#/Core/Frame/Navigation/navigationContainer';
import { addRoutes, removeRoutes } from '#/Core/Frame/Navigation/routeRegistry';
import type { NavigationContainer } from '#/Core/Frame/Navigation/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { loading } from '#/Core/Presentation/Navigation/loading';
import type { IAuthConfigurationRepository } from './Data/types';
import { AuthorizeUseCase } from './Domain/Actions/AuthorizeUseCase';
import { CoordinatorService } from './Domain/CoordinatorService';
import { Coordinator } from './Presentation/Coordinator';
import type { AuthorizeOptions, INavigateToLegalPageUseCase } from './types';

const names = ['home', 'sign', 'sign-modal', 'sign-in-only', 'sign-up-only', 'splash', 'recover-password'];
const screens = names.map((name) => ({ name, component: () => null }));

/** Shows the routes of a menu that lies in the application's first screen, and notes what is opened. */
class Container {
  routes = ['home'];
  opened: string[] = [];
  private way = 'push';
  private tell = () => {};

  isReady = () => true;
  canGoBack = () => this.routes.length > 1;
  getCurrentRoute = () => ({ name: this.routes.at(-1) });
  getRootState = () => {
    const menu = { key: 'menu', routes: this.routes.map((name) => ({ name })), index: this.routes.length - 1 };
    return { key: 'root', routeNames: names, routes: [{ name: 'app', state: menu }], index: 0 };
  };

  addListener(_event: string, listener: () => void) {
    this.tell = listener;
    return () => {};
  }

  goBack() {
    this.show(...this.routes.slice(0, -1));
  }

  dispatch({ type, payload }: { type: string; payload: any }) {
    if (type === 'RESET') {
      this.way = 'reset';
      return this.show(payload.routes[0].name);
    }
    this.opened.push([this.way, payload.name, payload.params.screen].join(' ').trim());
    this.way = 'push';
    this.show(...this.routes.filter((name) => name !== payload.name), payload.name);
  }

  show(...routes: string[]) {
    this.routes = routes;
    this.tell();
  }
}

const isRequired = new Observable(false);
const refusal = new Observable<{ message: string; code: number } | null>(null);
const sid = new Observable<string | undefined>();
const steps: string[] = [];
const step = (name: string) => async () => void steps.push(name);
let container: Container;
let unmount: () => void;

function create(legalPage?: INavigateToLegalPageUseCase) {
  const core = {
    showLoading: async () => (loading.next(loading.value + 1), 'loading'),
    hideLoading: () => (loading.next(Math.max(0, loading.value - 1)), ''),
  };
  const anonymousLogin = { execute: jest.fn(async () => (await step('guest')(), sid.next('guest'))) };
  const coordinator = new Coordinator();
  const service = new CoordinatorService(
    coordinator,
    core as unknown as ICoreCoordinatorService,
    anonymousLogin,
    { execute: () => sid.next('') },
    { getSID: () => sid } as IAuthRepository,
    { getApplicationRequireLogin: () => isRequired } as IAuthConfigurationRepository,
    { execute: () => refusal },
    legalPage,
    legalPage,
  );
  const authorize = new AuthorizeUseCase(service, coordinator);
  /** As a booking does, for one of its steps. */
  const ask = (options?: AuthorizeOptions) => authorize.execute(step('left'), step('finished'), options);
  return { service, ask, anonymousLogin };
}

beforeEach(() => {
  jest.useFakeTimers({ advanceTimers: true });
  addRoutes(screens);
  container = new Container();
  unmount = mountContainer(container as unknown as NavigationContainer);
  isRequired.next(false);
  refusal.next(null);
  sid.next('present');
  steps.length = 0;
});
afterEach(() => {
  unmount();
  removeRoutes(screens);
  jest.useRealTimers();
});

type Open = (created: ReturnType<typeof create>) => Promise<string>;
const welcome: Open = ({ service }) => service.navigateToWelcome();
const welcomeAlone: Open = ({ service }) => service.navigateToWelcome(undefined, undefined, true);
const signIn: Open = ({ service }) => service.navigateToSignIn();
const signUp: Open = ({ service }) => service.navigateToSignUp();
const asking =
  (options?: AuthorizeOptions): Open =>
  ({ ask }) =>
    ask(options);

test.each<[name: string, required: boolean, routes: string[], opened: string, open: Open]>([
  ['welcome', false, ['home'], 'push sign-modal welcome', welcome],
  ['welcome', true, ['home'], 'push sign welcome', welcome],
  ['welcome alone', false, ['home'], 'reset sign welcome', welcomeAlone],
  ['sign-in', false, ['home'], 'push sign-modal sign-in', signIn],
  ['sign-in', false, ['sign-modal'], 'push sign-modal sign-in', signIn],
  ['sign-in', false, ['sign'], 'push sign sign-in', signIn],
  ['sign-in', true, ['home'], 'reset sign sign-in', signIn],
  ['sign-in', true, ['sign'], 'push sign sign-in', signIn],
  // The sign screen counts where another lies above it.
  ['sign-in', true, ['sign', 'home'], 'push sign sign-in', signIn],
  ['sign-up', false, ['home'], 'push sign-modal sign-up', signUp],
  ['sign-up', false, ['sign'], 'push sign sign-up', signUp],
  ['sign-up', true, ['home'], 'push sign sign-up', signUp],
  ['a step', false, ['home'], 'push sign-modal sign-in', asking()],
  ['a step', true, ['home'], 'reset sign sign-in', asking()],
  ['a step that is required', false, ['home'], 'reset sign sign-in', asking({ required: true })],
  ['a step that is not', true, ['home'], 'push sign-modal sign-in', asking({ required: false })],
  ['a step with the sign-in first', false, ['home'], 'reset sign sign-in', asking({ default: 'sign_in', options: [] })],
  ['the same', true, ['home', 'sign-in-only'], 'push sign-modal sign-in', asking({ default: 'sign_in' })],
  ['a step with the sign-up first', true, ['home'], 'push sign-modal sign-up', asking({ default: 'sign_up' })],
  ['a step with the sign-in alone', true, ['home'], 'push sign-in-only sign-in', asking({ options: ['sign_in'] })],
  ['a step with the sign-up alone', true, ['home'], 'push sign-up-only sign-up', asking({ options: ['sign_up'] })],
  ['another form', true, ['home'], 'push sign-modal sign-up', asking({ default: 'sign_up', options: ['claim'] })],
])('%s, required: %s, above %j: %s', async (_, required, routes, opened, open) => {
  isRequired.next(required);
  container.show(...routes);
  await open(create());
  expect(container.opened).toEqual([opened]);
});

test('one handler runs for each flow, the one that its opener has given last', async () => {
  const { service } = create();
  await service.navigateToSignIn(step('first left'), step('first finished'));
  // Another tab of the same screen.
  await service.navigateToSignUp(undefined, step('second finished'));
  await expect(service.navigateToFinish()).resolves.toBe('sign-modal');
  expect(steps.splice(0)).toEqual(['second finished']);
  await expect(service.navigateToFinish()).rejects.toThrow('No handler on login!');

  container.show('home');
  await service.navigateToSignIn(step('third left'), step('third finished'));
  await service.dismissAuth();
  await service.dismissAuth();
  expect(steps.splice(0)).toEqual(['third left']);
  expect(container.routes).toEqual(['home']);

  // A new flow has nothing of the one before, unless it goes on after a recovered password.
  service.setAuthHandlers(step('fourth left'), step('fourth finished'));
  await service.navigateToRecoverPassword('token', false);
  await service.navigateToSignIn(undefined, undefined, true);
  await service.navigateToFinish();
  expect(steps.splice(0)).toEqual(['fourth finished']);
  container.show('home');
  await service.navigateToSignIn();
  await service.dismissAuth();
  await expect(service.navigateToFinish()).rejects.toThrow('No handler on login!');
  expect(steps).toEqual([]);
});

const onBack = () => void steps.push('back');

test("the system's way back is told to the step that has asked for the sign-in, and to none after it", async () => {
  const { service, ask } = create();
  await ask({ onBack });
  await service.navigateToSignUp();
  await service.dismissAuth(true);
  await ask({ onBack });
  await service.dismissAuth();
  expect(steps.splice(0)).toEqual(['back', 'left', 'left']);
  await ask({ onBack });
  await service.navigateToSignIn(step('elsewhere'));
  expect(service.hasWayBack).toBe(false);
  await service.dismissAuth(true);
  expect(steps).toEqual(['elsewhere']);
});

test.each<[what: string, next: (service: CoordinatorService) => unknown, isRequired: boolean]>([
  ['an invitation', (service) => service.navigateToSignUp(undefined, undefined, { referral_code: 'ZOE' }), true],
  ['an invitation for a customer', (service) => service.setAuthHandlers(undefined, step('at the menus')), true],
  [
    'a recovered password',
    async (service) => {
      await service.navigateToRecoverPassword('token', false);
      await service.navigateToSignIn(undefined, undefined, true);
    },
    true,
  ],
  ['a new configuration', () => isRequired.next(false), true],
  ['another step', (service) => service.navigateToSignIn(step('elsewhere'), step('elsewhere')), false],
  ['the way back', (service) => service.dismissAuth(true), false],
  ['its end', (service) => service.navigateToFinish(), false],
  [
    'a link to the menus',
    async (service) => {
      container.show('home');
      await service.navigateToSignIn();
    },
    false,
  ],
])('what one step requires holds after %s: %s', async (_, next, expected) => {
  const { service, ask } = create();
  await ask({ required: true, default: 'sign_up', onBack });
  await next(service);
  expect([service.isRequired.value, service.hasWayBack]).toEqual([expected, expected]);
});

test('a handler that fails runs again, and one that opens the next flow leaves that its own', async () => {
  const { service } = create();
  const onFinish = jest.fn().mockRejectedValueOnce(new Error('Connection error'));
  onFinish.mockImplementationOnce(() => service.setAuthHandlers(undefined, step('next')));
  service.setAuthHandlers(undefined, onFinish);
  await expect(service.navigateToFinish()).rejects.toThrow('Connection error');
  await service.navigateToFinish();
  await service.navigateToFinish();
  expect([onFinish.mock.calls.length, steps]).toEqual([2, ['next']]);
});

test.each<[session: string, isRefused: boolean, expected: string[]]>([
  ['present', false, ['left']],
  ['present', true, ['guest', 'left']],
  ['', false, ['guest', 'left']],
])('whoever leaves with the session "%s", refused: %s, has one before they go on', async (session, isRefused, all) => {
  const { service } = create();
  sid.next(session);
  refusal.next(isRefused ? { message: 'Session expired', code: 401 } : null);
  await service.navigateToSignIn(step('left'));
  await service.dismissAuth();
  expect(steps).toEqual(all);
});

test('nobody goes on without a session, and the next try does all of it', async () => {
  const { service, anonymousLogin } = create();
  sid.next('');
  await service.navigateToSignIn(step('left'));
  anonymousLogin.execute.mockRejectedValueOnce(new Error('Connection error'));
  await expect(service.dismissAuth()).rejects.toThrow('Connection error');
  expect(steps).toEqual([]);
  await service.dismissAuth();
  expect(steps).toEqual(['guest', 'left']);
});

test('who is signed in by a link while they leave the form goes on once', async () => {
  const { service, anonymousLogin } = create();
  sid.next('');
  await service.navigateToSignIn(step('left'), step('finished'));
  anonymousLogin.execute.mockImplementationOnce(async () => {
    await service.navigateToFinish();
    return sid.next('anna');
  });
  container.show('home', 'sign-modal', 'home');
  await service.dismissAuth();
  expect([steps, container.routes.length]).toEqual([['finished'], 3]);
});

test('without a handler a form is left for the welcome screen, and the sign-in for what lies below', async () => {
  const { service } = create();
  container.show('home', 'sign-in-only');
  await expect(service.dismissSign()).resolves.toBe('sign-modal');
  expect(container.opened.at(-1)).toBe('push sign-modal welcome');
  await expect(service.dismissAuth()).resolves.toBe('sign-in-only');
  await service.dismissAuth();
  await expect(service.dismissAuth()).resolves.toBe('home');
});

const app = (query: string) => `https://lumet.test/app?${query}`;

test.each<[link: string, forGuests: boolean, forCustomers: boolean, opened: string]>([
  ['https://lumet.test/recover-password/abc', true, true, 'reset recover-password'],
  ['https://lumet.test/referral/ZOE', true, true, 'push sign sign-up'],
  [app('qv_screen=register&merge_token=abc'), true, false, 'push sign sign-up'],
  [app('qv_screen=home'), false, false, ''],
])('the link %s is for guests: %s, for customers: %s', async (link, forGuests, forCustomers, opened) => {
  const { service } = create();
  await expect(service.canNavigateToDynamicLink(link, false)).resolves.toBe(forGuests);
  await expect(service.canNavigateToDynamicLink(link, true)).resolves.toBe(forCustomers);
  for (const isSignedIn of [false, true]) {
    sid.next('present');
    container.show('home');
    container.opened = [];
    const failure = await service.navigateToDynamicLink(link, isSignedIn).then(
      () => '',
      (error: Error) => error.message,
    );
    expect([container.opened.join(), failure]).toEqual([opened, opened ? '' : 'Unable to navigate to link!']);
    // What a guest has comes into their account with the session.
    expect(sid.value).toBe(opened && isSignedIn ? '' : 'present');
  }
});

test('a wait for a sign screen costs nothing until there is one, however late', async () => {
  const { service } = create();
  const run = jest.fn(async () => 'done');
  const waiting = service.executeWhenSignIsShowed(run);
  expect(jest.getTimerCount()).toBe(0);
  container.show('home', 'splash');
  await jest.advanceTimersByTimeAsync(3600_000);
  expect(jest.getTimerCount()).toBe(0);

  container.show('home', 'sign-modal');
  container.show('home', 'sign-modal', 'home');
  await jest.advanceTimersByTimeAsync(400);
  expect(run).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100);
  await expect(waiting).resolves.toBe('done');
  expect(run).toHaveBeenCalledTimes(1);

  run.mockRejectedValueOnce(new Error('No splash'));
  container.show('splash');
  await expect(service.executeWhenSplashIsShowed(run)).rejects.toThrow('No splash');
});

test("the loading overlay stays between two phases, and others' loading is left to them", async () => {
  const { service } = create();
  loading.next(1);
  await service.showLoading();
  service.hideLoading();
  service.hideLoading();
  await service.showLoading();
  await jest.advanceTimersByTimeAsync(200);
  expect(loading.value).toBe(2);
  service.hideLoading();
  await jest.advanceTimersByTimeAsync(200);
  expect(loading.value).toBe(1);

  await service.showLoading();
  // A navigation that starts over ends all of it.
  loading.next(0);
  service.hideLoading();
  loading.next(1);
  await jest.advanceTimersByTimeAsync(200);
  expect(loading.value).toBe(1);
  loading.next(0);
});

test('nothing covers the screen that the customer has come to', async () => {
  const { service } = create();
  container.show('sign');
  await service.showLoading();
  container.show('home');
  service.hideLoading();
  expect(loading.value).toBe(0);
});

test('the legal pages are up to the application', async () => {
  const { service } = create();
  await expect(service.navigateToPrivacyPolicy()).rejects.toThrow('No privacy policy handler!');
  await expect(service.navigateToLicenseAgreements()).rejects.toThrow('No license agreements handler!');
  const { service: able } = create({ execute: step('opened') });
  await expect(able.navigateToPrivacyPolicy()).resolves.toBe('home');
  await expect(able.navigateToLicenseAgreements()).resolves.toBe('home');
  expect(steps).toEqual(['opened', 'opened']);
});
