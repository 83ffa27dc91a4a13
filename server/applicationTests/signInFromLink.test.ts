import { AccountRepository } from '#/Account/Data/AccountRepository';
import type { IAccountConfigurationRepository } from '#/Account/Data/types';
import type { IAppConfigurationRepository } from '#/App/Data/types';
import { SignInFromLinkUseCase } from '#/App/Domain/Start/SignInFromLinkUseCase';
import type { ICoordinator } from '#/App/Domain/types';
import { SignRepository } from '#/Auth/Data/SignRepository';
import type { IAuthConfigurationRepository } from '#/Auth/Data/types';
import { AutoLoginUseCase } from '#/Auth/Domain/Session/AutoLoginUseCase';
import { APIHTTPDataSource } from '#/Core/Data/Server/APIHTTPDataSource';
import { LegacyAPIHTTPDataSource } from '#/Core/Data/Server/LegacyAPIHTTPDataSource';
import { AuthRepository } from '#/Core/Data/Session/AuthRepository';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ICoordinatorService, PopUpParams, Toast } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { secureStore } from '#/Platform/Storage/fakes/secureStore';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { ask, openSession, order, read } from '../testClient';

const app = createApp();
/** What the customer reads. */
let seen: string[] = [];
/** Their answer when they are asked. */
let accepts = true;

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
  const show = async (text = '') => `${seen.push(text)}`;
  const signIn = new SignInFromLinkUseCase(
    new AutoLoginUseCase(sign, session),
    account,
    { execute: () => sign.getInvalidAuthorization() },
    {
      execute: async (question, email) => {
        seen.push(`${question} ${email}?`);
        return accepts;
      },
    },
    {
      showLoading: async () => '',
      hideLoading: () => '',
      showError: ({ description }: PopUpParams) => show(description),
      showToast: ({ text }: Toast) => show(text),
    } as unknown as ICoordinatorService,
    { whenAppIsShowed: async () => undefined } as ICoordinator,
    { getLinkLocalization: () => ({ signed_in: 'Hello [$email]' }) } as IAppConfigurationRepository,
  );
  return { api, session, account, sign, signIn };
}

const sidOf = async (person: object) => (await openSession(app, person)).Authorization;

/** With a phone number, where it is given. */
async function startAsGuest(phone?: string) {
  const parts = await start();
  const own = await sidOf({ guest: true });
  parts.session.setSID(own);
  await parts.account.getUser();
  // By another device, or before the record was last loaded here.
  if (phone) await parts.api.post({ path: 'phones', data: { value: phone } });
  const sids: unknown[] = [];
  parts.session.getSID().subscribe((sid) => sids.push(sid));
  return { ...parts, own, sids };
}

const ANNA = 'anna@lumet.test';

async function mailLink(): Promise<{ token: string; email: string }> {
  await ask(app, 'POST request_auto_login_token', { data: { email: ANNA } });
  return { token: (await read(app, `mails?to=${ANNA}`)).at(-1).token, email: ANNA };
}

const links = { 'a session': async () => ({ authorization: await sidOf({ email: ANNA }) }), 'a mail': mailLink };
type Kind = keyof typeof links;

beforeEach(async () => {
  secureStore.reset();
  await order(app, 'reset');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  seen = [];
  accepts = true;
});

test('a guest whom links can not sign in stays who they were, and the session is never another one', async () => {
  const { own, sids, account, sign, signIn } = await startAsGuest();
  const refusals = jest.fn();
  sign.getInvalidAuthorization().subscribe(refusals);
  const someGuest = await sidOf({ guest: true });
  const tried = [
    { authorization: 'invented' },
    { authorization: 'böse\r\nX-Client-Token: 1' },
    { authorization: someGuest },
    { token: 'used', email: ANNA },
  ];
  const readers = await Promise.all(tried.map((link) => signIn.execute(link)));
  expect(readers).toEqual(tried.map(() => ({ isCustomer: false })));
  expect(seen).toEqual([
    'Please sign in again.',
    "This link can't sign you in!",
    "This link can't sign you in!",
    'This link has been used already. Please ask for a new one.',
  ]);
  // After a refusal the sign-up would open.
  expect(refusals.mock.calls.flat().filter(Boolean)).toEqual([]);
  expect([sids, account.user.value?.isAnonymous]).toEqual([[own], true]);
});

test.each<Kind>(['a session', 'a mail'])(
  '%s signs in who has nothing to lose, and tells them as whom',
  async (kind) => {
    const { account, signIn } = await startAsGuest();
    // The second one comes while the first one is at work, and signs nobody out.
    const ben = { authorization: await sidOf({ email: 'ben@lumet.test' }) };
    const link = await links[kind]();
    const readers = await Promise.all([signIn.execute(link), signIn.execute(ben)]);
    expect(readers).toEqual([{ isCustomer: true, hasSignedIn: true }, { isCustomer: true }]);
    expect([account.user.value?.username, seen]).toEqual([ANNA, [`Hello ${ANNA}`]]);
  },
);

test.each<Kind>(['a session', 'a mail'])(
  '%s asks guests who have saved something, and "No" changes nothing',
  async (kind) => {
    const { own, sids, signIn } = await startAsGuest('+447700900300');
    const link = await links[kind]();
    accepts = false;
    await expect(signIn.execute(link)).resolves.toEqual({ isCustomer: false, hasDeclined: true });
    expect([sids, seen]).toEqual([[own], [`sign_in ${ANNA}?`]]);

    // The link is still good.
    accepts = true;
    await expect(signIn.execute(link)).resolves.toMatchObject({ hasSignedIn: true });
    expect(seen.slice(1)).toEqual([`sign_in ${ANNA}?`, `Hello ${ANNA}`]);
  },
);

test('customers whose session the studio has ended sign in by a link, once they know as whom', async () => {
  const { session, account, signIn } = await start();
  session.setSID(await sidOf({ email: 'ben@lumet.test' }));
  await account.getUser();
  await order(app, 'session/end');
  await account.getUser(true).catch(() => undefined);
  await expect(signIn.execute()).resolves.toEqual({ isCustomer: false });
  await expect(signIn.execute(await mailLink())).resolves.toMatchObject({ hasSignedIn: true });
  expect(seen).toEqual([`sign_in ${ANNA}?`, `Hello ${ANNA}`]);
});

test('a sign-in counts although the server can not send the record just now', async () => {
  const { own, session, signIn } = await startAsGuest();
  const link = await mailLink();
  session.getSID().subscribe((sid) => sid !== own && void order(app, 'rule', { path: 'user', status: 503 }));
  await expect(signIn.execute(link)).resolves.toEqual({ isCustomer: true, hasSignedIn: true });
  expect([session.getSID().value === own, seen]).toEqual([false, [`Hello ${ANNA}`]]);
});

test('who signs in by hand while a link is tried stays signed in', async () => {
  const { session, signIn } = await startAsGuest();
  const link = await links['a session']();
  const ben = await sidOf({ email: 'ben@lumet.test' });
  const trial = signIn.execute(link);
  session.setSID(ben);
  await expect(trial).resolves.toEqual({ isCustomer: true });
  expect([session.getSID().value, seen]).toEqual([ben, []]);
});
