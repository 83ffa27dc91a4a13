import { AuthConfig, AuthModuleComponentFactory } from '#/Auth';
import {
  IAuthConfigurationRepositoryType,
  IAuthEventsRepositoryType,
  IAuthPayloadRepositoryType,
  ISignRepositoryType,
} from '#/Auth/Data/types';
import { IGetUserUseCaseType, INavigateToPrivacyPolicyUseCaseType } from '#/Auth/types';
import { SessionEnded } from '#/Core/Data/Server/failures';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import type { Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { IAPIHTTPDataSourceType } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType } from '#/Core/Frame/Contracts/session';
import { network } from '#/Platform/Device/network';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order, read } from '../testClient';

// The sign-in's classes as they are joined in the application, against the studio.

const app = createApp();
const AccountType: Token = { description: 'AccountProvider' };

const auth = <T,>(token: Token<T>): T => Application.providers.loadProvider(AuthConfig.provider)!.resolveSync(token)!;
const api = fromCore(IAPIHTTPDataSourceType);
const whoIsThere = async () => (await api.get({ path: 'user' })).data;
const newestToken = async (email: string): Promise<string> => (await read(app, `mails?to=${email}`)).at(-1).token;

beforeAll(() => {
  jest.useRealTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  jest.spyOn(network, 'get').mockResolvedValue({ connected: true, type: 'wifi' });
  const settings = { api_url: 'http://localhost', namespace: 'client', application_token: APPLICATION_TOKEN };
  Application.updateState({ configuration: { application: { settings } } });
  fromCore(IConfigurationRepositoryType).setDefaultConfiguration();
  const getUser = { provider: AccountType, type: IGetUserUseCaseType };
  AuthModuleComponentFactory.create({ payload: { getUser, splash_video_url: '/waves.mp4' } });
});

beforeEach(() => order(app, 'reset'));

test('a guest signs up and keeps what they had, signs out, and comes back by password and by mail', async () => {
  const sign = auth(ISignRepositoryType);
  const session = fromCore(IAuthRepositoryType).getSID();
  expect(await sign.anonymousSignIn()).toBe(session);
  const guest = await whoIsThere();
  expect(guest).toMatchObject({ type_id: 1, phones: [] });
  await api.post({ path: 'phones', data: { value: '+447700900300', default: true } });

  const [email, password] = ['gina@lumet.test', 'Tea&cake1'];
  const known = await sign.getRegisterTokenInfo('invite-gina');
  const { first_name = '', last_name = '', phone = '' } = known;
  expect(known).toMatchObject({ first_name: 'Gina', email });
  const request = { first_name, last_name, phone, email, password, register_token: 'invite-gina' };
  expect(await sign.signUp(request)).toBe(session);
  const gina = await whoIsThere();
  expect(gina).toMatchObject({ username: email, phones: [{ value: phone }, { value: '+447700900300' }] });
  expect(await sign.getRegisterTokenInfo('invite-gina')).toEqual({});

  await sign.logout();
  expect((await whoIsThere()).type_id).toBe(1);
  const ofGuest = session.value;
  await expect(sign.signIn({ username: email, password: 'guessed' })).rejects.toThrow('Email or password is wrong.');
  expect(session.value).toBe(ofGuest);
  expect(await sign.signIn({ username: email, password })).toBe(session);
  expect((await whoIsThere()).id).toBe(gina.id);

  await sign.logout();
  await sign.requestAutoLoginToken(email);
  const token = await newestToken(email);
  expect(await sign.autoLogin(email, token)).toBe(session);
  expect((await whoIsThere()).id).toBe(gina.id);
  await expect(sign.autoLogin(email, token)).rejects.toThrow('used already');
});

test('a customer whom the staff has added claims the account, and sets a password with a mailed link', async () => {
  const sign = auth(ISignRepositoryType);
  const email = 'frank@lumet.test';
  await sign.claimAccount(email);
  await sign.autoLogin(email, await newestToken(email));
  expect(await whoIsThere()).toMatchObject({ username: email });

  await sign.resetPassword(email);
  const token = await newestToken(email);
  await expect(sign.recoverPassword(token, 'Tea&cake1', 'Tea&cake2')).rejects.toThrow('differ');
  expect(await sign.recoverPassword(token, 'Tea&cake1', 'Tea&cake1')).toEqual({ email });
  const session = await sign.signIn({ username: email, password: 'Tea&cake1' });
  expect(await sign.enablePushNotifications()).toBe(session);
  const preferences = { allow_mk_push_notification: true, allow_mk_email: false };
  expect(await whoIsThere()).toMatchObject({ username: email, preferences });
});

test('a session that the server has ended is told, whichever module asks, until there is a new one', async () => {
  const sign = auth(ISignRepositoryType);
  const refusal = sign.getInvalidAuthorization();
  await sign.signIn({ username: 'anna@lumet.test', password: 'Lumet-2024' });
  await order(app, 'session/end');
  expect(refusal.value).toBeNull();
  await expect(whoIsThere()).rejects.toMatchObject({ code: 5142 });
  expect(refusal.value).toEqual({ code: 5142, message: 'Please sign in again.' });
  await sign.anonymousSignIn();
  expect(refusal.value).toBeNull();

  // What was asked in the former session may be answered in the next.
  await order(app, 'rule', { path: 'user', delay: 100, error: { code: 5142, message: 'Please sign in again.' } });
  const late = whoIsThere();
  await sign.anonymousSignIn();
  await expect(late).rejects.toBeInstanceOf(SessionEnded);
  expect(refusal.value).toBeNull();
});

test('whose session has ended signs in by every way, and only the first request goes out with it', async () => {
  const sign = auth(ISignRepositoryType);
  const [email, password] = ['anna@lumet.test', 'Lumet-2024'];
  const { value: ended } = await sign.signIn({ username: email, password });
  await order(app, 'session/end');
  await expect(sign.signIn({ username: email, password: 'guessed' })).rejects.toThrow('Email or password is wrong.');

  await sign.claimAccount(email);
  await sign.resetPassword(email);
  await sign.recoverPassword(await newestToken(email), password, password);
  await sign.getRegisterTokenInfo('invite-gina');
  await sign.requestAutoLoginToken(email);
  await sign.saveSocialLogin({
    social: { social_provider_id: 1, id_token: 'e30.eyJzdWIiOiIxIn0.', last_name: 'Reed' },
  });
  await sign.autoLogin(email, await newestToken(email));
  expect(await whoIsThere()).toMatchObject({ username: email });

  const asked: Array<{ path: string; headers: { authorization?: string } }> = await read(app, 'requests');
  const withEnded = asked.filter(({ headers }) => headers.authorization === ended);
  expect(withEnded.map(({ path }) => path)).toEqual(['login']);
});

test('the module knows its payload, the configuration and the modules that it was given', async () => {
  await order(app, 'config', { auth: { settings: { disable_email_authorization: true } } });
  await fromCore(IConfigurationRepositoryType).loadConfiguration();
  expect(auth(IAuthConfigurationRepositoryType).getHasEmailAuth().value).toBe(false);
  expect(auth(IAuthConfigurationRepositoryType).getCanClaimAccount().value).toBe(true);
  expect(auth(IAuthPayloadRepositoryType).getSplashVideoURL().value).toBe('/waves.mp4');

  const account = Application.createProvider(AccountType);
  class GetUserUseCase {
    execute = async () => ({ value: null });
  }
  account.bind(IGetUserUseCaseType).with(() => GetUserUseCase);
  Application.providers.setProvider(AccountType, { factory: () => account });
  expect(auth(IGetUserUseCaseType)).toBeInstanceOf(GetUserUseCase);
  expect(auth(INavigateToPrivacyPolicyUseCaseType)).toBeUndefined();

  await auth(IAuthEventsRepositoryType).sendAnonymousLoginAnalyticEvent();
  expect(await read(app, 'requests?path=resource_events')).toMatchObject([
    { data: { event: 'guest', device: 'android' }, answer: { data: true } },
  ]);
});
