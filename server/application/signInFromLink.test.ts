import { AccountRepository } from '#/Account/Data/AccountRepository';
import type { IAccountConfigurationRepository } from '#/Account/Data/types';
import { SignInFromLinkUseCase } from '#/App/Domain/Start/SignInFromLinkUseCase';
import { SignRepository } from '#/Auth/Data/SignRepository';
import type { IAuthConfigurationRepository } from '#/Auth/Data/types';
import { AutoLoginUseCase } from '#/Auth/Domain/Session/AutoLoginUseCase';
import { APIHTTPDataSource } from '#/Core/Data/Server/APIHTTPDataSource';
import { LegacyAPIHTTPDataSource } from '#/Core/Data/Server/LegacyAPIHTTPDataSource';
import { AuthRepository } from '#/Core/Data/Session/AuthRepository';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ICoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { secureStore } from '#/Platform/fakes/secureStore';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order } from '../testClient';

const app = createApp();
/** What the customer reads. */
const errors: unknown[] = [];

/** A new process on the same device. */
async function start() {
  const [api, cache] = [new APIHTTPDataSource(), new CacheDataSource()];
  api.setServerURL('http://localhost');
  api.setNamespace('client');
  api.setApplicationToken(APPLICATION_TOKEN);
  const session = new AuthRepository(new StorageDataSource(), api, new LegacyAPIHTTPDataSource(api), cache);
  await session.whenRestored();
  const configuration = { getCountryCode: () => new Observable('gb') } as unknown as IConfigurationRepository;
  const account = new AccountRepository(api, {} as IAccountConfigurationRepository, configuration, session);
  const sign = new SignRepository(api, session, {} as IAuthConfigurationRepository);
  const getUser = { execute: (force?: boolean) => account.getUser(force) };
  const signIn = new SignInFromLinkUseCase(new AutoLoginUseCase(sign, session), getUser, session, {
    showError: async ({ description }: PopUpParams) => `${errors.push(description)}`,
  } as ICoordinatorService);
  return { session, account, sign, signIn };
}

const openSession = async (who: object): Promise<string> => (await order(app, 'session', who)).sid;

beforeEach(async () => {
  secureStore.reset();
  await order(app, 'reset');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  errors.length = 0;
});

test('a guest who opens a link with an invented session stays who they were, also after a restart', async () => {
  const { session, account, sign, signIn } = await start();
  const own = await openSession({ guest: true });
  session.setSID(own);
  const guest = (await account.getUser()).value;
  const refusals = jest.fn();
  sign.getInvalidAuthorization().observe({}, refusals);

  // The second one comes while the first one is tried.
  const links = [{ authorization: 'invented' }, { authorization: 'over' }, { token: 'used', email: 'anna@lumet.test' }];
  const users = await Promise.all(links.map((link) => signIn.execute(link)));
  expect(users).toEqual([guest, guest, guest]);
  expect([session.getSID().value, account.user.value]).toEqual([own, guest]);
  expect(errors).toEqual([
    'Please sign in again.',
    'Please sign in again.',
    'This link has been used already. Please ask for a new one.',
  ]);
  // Or the sign-up would open.
  expect(refusals.mock.calls.length).toBeGreaterThan(1);
  expect(sign.getInvalidAuthorization().value).toBeNull();

  const next = await start();
  expect(next.session.getSID().value).toBe(own);
});

test('a link signs a guest in, and nobody who is signed in', async () => {
  const { session, signIn } = await start();
  session.setSID(await openSession({ guest: true }));
  await expect(signIn.execute()).resolves.toMatchObject({ isAnonymous: true });
  const links = ['anna', 'ben'].map(async (name) => ({
    authorization: await openSession({ email: `${name}@lumet.test` }),
  }));
  for (const link of await Promise.all(links)) {
    await expect(signIn.execute(link)).resolves.toMatchObject({ username: 'anna@lumet.test' });
  }
});

test('who signs in by hand while a link is tried stays signed in', async () => {
  const { session, sign, signIn } = await start();
  session.setSID(await openSession({ guest: true }));
  await signIn.execute();
  const trial = signIn.execute({ authorization: 'invented' });
  const ben = await openSession({ email: 'ben@lumet.test' });
  sign.getInvalidAuthorization().observe({}, (refusal) => refusal && session.setSID(ben));
  await expect(trial).resolves.toMatchObject({ username: 'ben@lumet.test' });
  expect(session.getSID().value).toBe(ben);
});
