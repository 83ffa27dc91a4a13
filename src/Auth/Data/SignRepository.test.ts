import { createError } from '#/Core/Data/Server/failures';
import type { APIFailure, APIResponse, IAPIHTTPDataSource, Interceptor } from '#/Core/Frame/Contracts/server';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { SignRepository } from './SignRepository';
import type { IAuthConfigurationRepository } from './types';

const get = jest.fn<Promise<APIResponse>, [object]>();
const post = jest.fn<Promise<APIResponse>, [object]>();
const hasEmailAuth = new Observable(true);

function create() {
  const sid = new Observable<string | undefined>();
  let interceptor: Interceptor = () => {};
  const api = { get, post, addInterceptor: (added: Interceptor) => ((interceptor = added), () => {}) };
  const session = { getSID: () => sid, setSID: (value: string) => sid.next(value) };
  const repository = new SignRepository(
    api as unknown as IAPIHTTPDataSource,
    session as unknown as IAuthRepository,
    { getHasEmailAuth: () => hasEmailAuth } as IAuthConfigurationRepository,
  );
  return { repository, sid, answer: (record: APIResponse | APIFailure) => interceptor(record, true) };
}

const settled = () => new Promise(setImmediate);

beforeEach(() => {
  hasEmailAuth.next(true);
  get.mockReset();
  post.mockReset().mockResolvedValue({ data: { session: { sid: 'new' } } });
});

const email = { id: 1, type: 'Email', name: 'By e-mail', sort: 1 };
const google = { id: 2, type: 'Google', name: 'Google', sort: 2 };
const apple = { id: 3, type: 'Apple', name: 'Apple', sort: 1 };
const added = { id: expect.any(String), type: 'Email', name: 'E-mail', sort: 999 };

test.each<[what: string, sent: unknown, shown: object[]]>([
  ['others are in their order, above the added form', [google, apple], [apple, google, added]],
  ['the added form comes last, whatever the others say', [{ ...google, sort: 1000 }], [{ sort: 1000 }, added]],
  ['no list is an empty one', null, [added]],
  ['a form of the server is in its own place', [google, email], [email, google]],
  ['equal places keep the order of the server', [google, { ...apple, sort: 2 }], [google, { id: 3 }, added]],
])('ways to sign in: %s', async (_, data, shown) => {
  get.mockResolvedValue({ data: structuredClone(data) });
  const providers = create().repository.getSocialProviders();
  await settled();
  expect(providers.value).toEqual(shown.map((provider) => expect.objectContaining(provider)));
});

test('the ways to sign in are asked for once at a time, and again until there are some', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const { repository } = create();
  const ask = async () => {
    repository.getSocialProviders();
    const providers = repository.getSocialProviders();
    await settled();
    return providers.value;
  };
  get.mockRejectedValueOnce(new Error('Connection error'));
  // By e-mail customers can sign in all the same.
  expect(await ask()).toEqual([added]);
  hasEmailAuth.next(false);
  get.mockResolvedValue({ data: [] });
  expect(await ask()).toEqual([]);
  get.mockResolvedValue({ data: [google] });
  expect(await ask()).toEqual([google]);
  expect(await ask()).toEqual([google]);
  expect(get).toHaveBeenCalledTimes(3);
  warn.mockRestore();
});

// Letters that plain base64 writes otherwise, and that take several bytes.
const sub = 'Zoë>>>???';
const tokenOf = (claims: object) => `e30.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`;
const id_token = tokenOf({ sub });

test.each<[who: string, credentials: object, storedName: string | undefined]>([
  ['Google, which tells no name', { id_token, oauth_id: 'access' }, undefined],
  ['Apple with a last name alone', { id_token, first_name: '', last_name: 'Ng' }, '{"last_name":"Ng"}'],
  ['a token of nobody', { id_token: tokenOf({}), first_name: 'Zoë' }, undefined],
  ['a name without a token', { first_name: 'Zoë' }, undefined],
])('sign-in with %s', async (_, credentials, value) => {
  const { repository, sid } = create();
  const social = { social_provider_id: 3, ...credentials };
  expect(await repository.signIn({ social })).toBe(sid);
  expect(sid.value).toBe('new');

  const login = { path: 'login', data: { social: { ...social, first_name: undefined, last_name: undefined } } };
  const name = { path: 'key_value_store', data: { key: sub, value } };
  expect(post.mock.calls.map(([request]) => request)).toMatchObject(value ? [name, login] : [login]);
});

test('a name that cannot be kept, or a token that cannot be read, ends the sign-in before it is sent', async () => {
  const { repository, sid } = create();
  const signIn = (token: string) =>
    repository.signIn({ social: { social_provider_id: 3, id_token: token, last_name: 'Ng' } });
  await expect(signIn('no token')).rejects.toBeDefined();
  expect(post).not.toHaveBeenCalled();
  post.mockRejectedValueOnce(new Error('Connection error'));
  await expect(signIn(id_token)).rejects.toThrow('Connection error');
  expect(post).toHaveBeenCalledTimes(1);
  expect(sid.value).toBeUndefined();
});

test('a guest’s session that comes late does not sign out who has signed in meanwhile', async () => {
  const { repository, sid } = create();
  const leaving = repository.anonymousSignIn();
  sid.next('anna');
  await leaving;
  expect(sid.value).toBe('anna');
  await repository.logout();
  expect(sid.value).toBe('new');
});

test.each([{}, { data: null }, { data: { session: {} } }, { data: { session: { sid: '' } } }])(
  'an answer without a session id, %j, is a failure and leaves the session alone',
  async (answer) => {
    const { repository, sid } = create();
    sid.next('old');
    post.mockResolvedValue(answer);
    await expect(repository.anonymousSignIn()).rejects.toThrow('Something went wrong');
    expect(sid.value).toBe('old');
  },
);

test('whether the server can be reached is known from its first answer on', () => {
  const { repository, answer } = create();
  answer(createError(100100, 'Connection error'));
  expect(repository.hasServerAnswered).toBe(false);
  answer({ error: [{ message: 'No', code: 403 }] });
  answer(createError(100100, 'Connection error'));
  expect(repository.hasServerAnswered).toBe(true);
});

test('a refused session is told until there is another one', () => {
  const { repository, sid, answer } = create();
  const told: unknown[] = [];
  repository.getInvalidAuthorization().subscribe((value) => told.push(value));
  const refusal = { message: 'Please sign in again.', code: 5142 };

  repository.clearInvalidAuthorization();
  sid.next('first');
  answer({ data: {} });
  answer({ error: [{ message: 'No', code: 403 }] });
  expect(told).toEqual([null]);

  answer({ error: [{ message: 'No', code: 403 }, refusal] });
  sid.next('first');
  expect(told).toEqual([null, refusal]);
  sid.next('second');
  expect(told).toEqual([null, refusal, null]);
  answer({ error: [refusal] });
  sid.next('');
  expect(told).toEqual([null, refusal, null, refusal, null]);
});
