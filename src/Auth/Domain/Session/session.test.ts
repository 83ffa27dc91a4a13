import type { IAuthConfigurationRepository, SignInRequest, SignUpRequest } from '#/Auth/Data/types';
import type { AuthHandler } from '#/Auth/types';
import type { IPushNotificationsService } from '#/Core/Frame/Contracts/pushNotifications';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICoordinator } from '../types';
import { AnonymousLoginUseCase } from './AnonymousLoginUseCase';
import { AutoLoginUseCase } from './AutoLoginUseCase';
import { EndSessionUseCase } from './EndSessionUseCase';
import { LoginUseCase } from './LoginUseCase';
import { LogoutUseCase } from './LogoutUseCase';
import { RegisterUseCase } from './RegisterUseCase';

const sid = new Observable<string | undefined>('old');
/** What was done, in its order. */
let done: unknown[][];
const doing =
  (name: string, answer?: unknown) =>
  async (...values: unknown[]) => {
    done.push([name, ...values]);
    return answer;
  };

const providers = new Observable<object[]>([]);
const sign = {
  signIn: jest.fn(),
  signUp: jest.fn(),
  logout: jest.fn(),
  autoLogin: jest.fn(),
  enablePushNotifications: jest.fn(),
  getSocialProviders: () => providers,
};
const events = {
  sendLoginAnalyticEvent: doing('login event'),
  sendRegisterAnalyticEvent: doing('sign-up event'),
  sendAnonymousLoginAnalyticEvent: doing('guest event'),
};
const coordinatorService = { navigateToFinish: doing('finish'), navigateToSignIn: jest.fn() };
const getHasPermissions = jest.fn<Promise<boolean>, []>();

const create = <T>(UseCase: new (...dependencies: any[]) => T): T =>
  new UseCase(sign, events, coordinatorService, { getHasPermissions });
const session = { getSID: () => sid, setSID: (value: string) => sid.next(value) } as IAuthRepository;

beforeEach(() => {
  done = [];
  sid.next('old');
  providers.next([{ id: 7, type: 'Google' }]);
  getHasPermissions.mockReset().mockResolvedValue(true);
  sign.signIn.mockReset().mockImplementation(doing('sign in', sid));
  sign.signUp.mockReset().mockImplementation(doing('sign up', sid));
  sign.logout.mockReset().mockImplementation(doing('log out', sid));
  sign.autoLogin.mockReset().mockImplementation(doing('auto login', sid));
  sign.enablePushNotifications.mockReset().mockImplementation(doing('allow notifications'));
});

const password = { username: 'anna@lumet.test', password: 'Lumet-2024', referrer_code: 'BEN' };
const google = { social: { social_provider_id: '7' } };

test.each<[who: string, request: SignInRequest, isAllowed: boolean, method: string, isTold: boolean]>([
  ['by e-mail, whatever the device allows', password, true, 'Email', false],
  ['with Google', google, true, 'Google', true],
  ['with Google, on a device without notifications', google, false, 'Google', false],
  ['with a provider that is not known yet', { social: { social_provider_id: 9 } }, false, 'Email', false],
])('a customer signs in %s', async (_, request, isAllowed, method, isTold) => {
  getHasPermissions.mockResolvedValue(isAllowed);
  expect(await create(LoginUseCase).execute(request)).toBe(sid);
  expect(done).toEqual([
    ['sign in', request],
    ...(isTold ? [['allow notifications']] : []),
    ['login event', { method, campaign: { referral_code: request.referrer_code } }],
    ['finish'],
  ]);
});

test('notifications that cannot be allowed keep nobody from signing in or up', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  sign.enablePushNotifications.mockRejectedValue(new Error('Connection error'));
  await create(LoginUseCase).execute(google);
  getHasPermissions.mockRejectedValue(new Error('No push service'));
  await create(LoginUseCase).execute(google);
  await create(RegisterUseCase).execute({ ...password } as unknown as SignUpRequest);
  expect(done.filter(([what]) => what === 'finish')).toHaveLength(3);
  warn.mockRestore();
});

test.each<[preferences: SignUpRequest['preferences'], isAllowed: boolean, sent: SignUpRequest['preferences']]>([
  [undefined, true, { allow_mk_push_notification: true }],
  [{ allow_mk_sms: true }, false, { allow_mk_sms: true, allow_mk_push_notification: false }],
  [{ allow_mk_push_notification: false }, true, { allow_mk_push_notification: false }],
])('a sign-up with the preferences %j, notifications allowed: %s', async (preferences, isAllowed, sent) => {
  getHasPermissions.mockResolvedValue(isAllowed);
  const request = { email: 'gina@lumet.test', referrer_code: 'BEN', preferences } as SignUpRequest;
  expect(await create(RegisterUseCase).execute(request)).toBe(sid);
  expect(done).toEqual([
    ['sign up', expect.objectContaining({ email: 'gina@lumet.test', preferences: sent })],
    ['sign-up event', { method: 'Email', campaign: { referral_code: 'BEN' } }],
    ['finish'],
  ]);
});

test('nothing follows a refusal', async () => {
  const refusal = new Error('E-mail or password is wrong.');
  sign.signIn.mockRejectedValue(refusal);
  sign.signUp.mockRejectedValue(refusal);
  await expect(create(LoginUseCase).execute(google)).rejects.toBe(refusal);
  await expect(create(RegisterUseCase).execute({} as SignUpRequest)).rejects.toBe(refusal);
  expect(done).toEqual([]);
});

test('a link signs in with its session, or else with its token', async () => {
  const autoLogin = new AutoLoginUseCase(sign as never, session);
  const [email, token] = ['anna@lumet.test', 'once'];
  expect(await autoLogin.execute({ authorization: 'of-link', email, token })).toBe(sid);
  expect([sid.value, done]).toEqual(['of-link', []]);
  await autoLogin.execute({ authorization: '', email, token });
  expect(done).toEqual([['auto login', email, token]]);
});

test.each([
  ['a visitor whom the server refuses stays at the sign-in', true, 'No guests today.'],
  ['a visitor who has started without the server goes on without a session', false, sid],
])('%s', async (_, hasServerAnswered, expected) => {
  const anonymousSignIn = () => Promise.reject(new Error('No guests today.'));
  const login = new AnonymousLoginUseCase({ hasServerAnswered, anonymousSignIn } as never, events as never, session);
  expect(await login.execute().catch(({ message }: Error) => message)).toBe(expected);
  expect(done).toEqual([]);
});

function createLogout(isLoginRequired: boolean) {
  const screens = { routes: [] };
  const resetState = jest.fn().mockImplementation(doing('back'));
  const endWithSession = () => void done.push(['notifications end', sid.value]);
  const logout = new LogoutUseCase(
    sign as never,
    new EndSessionUseCase(session, { endWithSession } as IPushNotificationsService),
    { getApplicationRequireLogin: () => new Observable(isLoginRequired) } as IAuthConfigurationRepository,
    coordinatorService as never,
    { getRootState: () => screens, resetState } as Partial<ICoordinator> as ICoordinator,
    events as never,
  );
  return { logout, screens, resetState };
}

test('who signs out goes on as a guest', async () => {
  expect(await createLogout(false).logout.execute()).toBe(sid);
  expect(done).toEqual([['log out'], ['guest event']]);
});

test('where customers must sign in, a sign-out ends when the next one is back at the same screens', async () => {
  const { logout, screens, resetState } = createLogout(true);
  coordinatorService.navigateToSignIn.mockResolvedValue('sign');
  const whenOut = logout.execute().then(doing('signed out'));
  expect(sid.value).toBe('');
  await new Promise(setImmediate);
  expect(done.splice(0)).toEqual([['notifications end', 'old']]);

  const [onDismiss, onFinish] = coordinatorService.navigateToSignIn.mock.lastCall as AuthHandler[];
  expect(onDismiss).toBe(onFinish);
  await onFinish!();
  await whenOut;
  expect(done).toEqual([
    ['back', screens],
    ['signed out', sid],
  ]);

  const failure = new Error('Route sign is not loaded!');
  resetState.mockRejectedValue(failure);
  const stuck = logout.execute();
  await expect((coordinatorService.navigateToSignIn.mock.lastCall as AuthHandler[])[0]!()).rejects.toBe(failure);
  await expect(stuck).rejects.toBe(failure);
  coordinatorService.navigateToSignIn.mockRejectedValue(failure);
  await expect(logout.execute()).rejects.toBe(failure);
});
