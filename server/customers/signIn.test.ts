/*
 * Checks who gets a session and who is refused, by password, mailed token, sign-up or provider,
 * and what a guest's records turn into afterwards. The tests share one app, and the reset before
 * each of them brings back the records they count on. An answer that signs somebody in carries a
 * session id: whoIs sends it back to see whose it is, and post takes it as its last argument to
 * act in that session.
 */
import { createHash } from 'node:crypto';
import { createApp } from '../app';
import { ask, order, read } from '../testClient';

const log = jest.fn();
/**
 * The log is a mock so that the invitation test can search what the app has written for a token.
 */
const app = createApp(undefined, { log });
beforeEach(() => order(app, 'reset'));

/**
 * Without a sid no Authorization header goes out at all, so the request belongs to no session.
 */
const post = (path: string, data: object, sid = '') =>
  ask(app, `POST ${path}`, { data, headers: sid ? { Authorization: sid } : {} });
const whoIs = async ({ data }: { data: { session: { sid: string } } }) =>
  (await ask(app, 'GET user', { headers: { Authorization: data.session.sid } })).data;
const mailedTo = (email: string) => read(app, `mails?to=${email}`);

const tom = {
  first_name: 'Tom',
  last_name: 'Hill',
  phone: '+447700900200',
  email: 'tom@lumet.test',
  password: 'Tea&cake1',
};

test.each<[string, string, object, number, string]>([
  ['a wrong password', 'login', { username: 'anna@lumet.test', password: 'guessed' }, 400, 'wrong'],
  ['an account without a password', 'login', { username: 'frank@lumet.test' }, 400, 'wrong'],
  ['an unknown token', 'login', { email: 'anna@lumet.test', auto_login_token: 'guessed' }, 400, 'used already'],
  ['an invitation as a link to sign in', 'login', { email: 'x', auto_login_token: 'invite-gina' }, 400, 'used already'],
  [
    'a provider that is none',
    'login',
    { social: { social_provider_id: 1, oauth_id: 'test:anna@lumet.test' } },
    400,
    'not accepted',
  ],
  [
    'a made-up code',
    'login',
    { social: { social_provider_id: 2, oauth_id: 'test:anna@lumet.test' } },
    400,
    'not accepted',
  ],
  ['a short password', 'register', { ...tom, password: 'tea' }, 400, 'password'],
  ['a sign-up without a name', 'register', { ...tom, first_name: undefined }, 400, 'first name'],
  ['an unknown friend', 'register', { ...tom, referrer_code: 'NOBODY' }, 400, 'referral code'],
  ['an unknown invitation', 'register', { ...tom, register_token: 'guessed' }, 400, 'used already'],
  ['an address that is taken', 'register', { ...tom, email: 'Anna@lumet.test' }, 409, 'already'],
  ['a mail to no address', 'request_reset_password', { email: '' }, 400, 'email'],
])('refuses %s', async (_, path, data, code, message) => {
  expect(await post(path, data)).toEqual({ error: [{ code, message: expect.stringContaining(message) }] });
});

test('what a guest has left is the customer’s after the sign-in, each thing once', async () => {
  const { sid } = (await post('register', { type_id: 1 })).data.session;
  const annas = '+447700900123';
  // The second number is one that Anna has already. Both are sent as default, which must not
  // displace her own default later.
  for (const value of ['+447700900300', annas]) await post('phones', { value, default: true }, sid);
  await post('addresses', { address_line_one: '1 Quay Road', postcode: 'E1 6AN' }, sid);

  // The capitals and the space at the end are deliberate: findCustomer trims and lowers the name
  // before it compares.
  const signedIn = await post('login', { username: 'ANNA@lumet.test ', password: 'Lumet-2024' }, sid);
  const { phones, addresses } = await whoIs(signedIn);
  // Anna keeps 11, her own entry. The guest's copy of that number is dropped, and the other one is
  // added with the next id, 12. addContact sets its default to false, so markDefault finds Anna's
  // entry still chosen.
  expect(phones).toEqual([
    { id: 11, value: annas, default: true },
    { id: 12, value: '+447700900300', default: false },
  ]);
  expect(addresses).toHaveLength(3);
  // The guest's session goes on after the sign-in, but its list is empty, because the hand-over
  // takes the entries out of the guest's record instead of copying them.
  expect((await ask(app, 'GET phones', { headers: { Authorization: sid } })).data).toEqual([]);
});

test('an invitation tells what the studio knows, and is used up by the sign-up alone', async () => {
  const read = async () => (await ask(app, 'GET register_token_infos/id:invite-gina')).data;
  expect(await mailedTo('gina@lumet.test')).toMatchObject([
    { link: expect.stringMatching(/merge_token=invite-gina$/) },
  ]);
  const { email, phone } = await read();
  const gina = { ...tom, email, phone, register_token: 'invite-gina', referrer_code: 'anna25' };
  // This sign-up fails on its password. The invitation has to be readable afterwards, which holds
  // as long as the grant is deleted after all the other checks.
  await post('register', { ...gina, password: 'tea' });
  expect(await read()).toMatchObject({ first_name: 'Gina' });

  // The id is there to be ignored: setChannels takes over booleans whose name starts with allow_,
  // so 99 must not replace the user's own id, and allow_mk_sms, which is not sent, stays false.
  const preferences = { allow_mk_email: true, id: 99 };
  const user = await whoIs(await post('register', { ...gina, preferences }));
  expect(user).toMatchObject({ username: email, phones: [{ value: phone, default: true }] });
  expect(user.preferences).toMatchObject({ id: user.id, allow_mk_email: true, allow_mk_sms: false });
  expect(await read()).toBeNull();
  // The token was part of the address in each read above, so a log that wrote addresses as they
  // came would show it here.
  expect(log.mock.calls.join()).not.toContain('invite-gina');
});

test('a mistake in the new password leaves the link good, and an unknown address gets no mail', async () => {
  for (const email of ['anna@lumet.test', 'nobody@lumet.test']) {
    // Both addresses get the same empty answer, so it does not reveal who has an account. The
    // mails checked below make the difference.
    expect(await post('request_reset_password', { email })).toEqual({});
  }
  expect(await mailedTo('nobody@lumet.test')).toEqual([]);
  const [{ token }] = await mailedTo('anna@lumet.test');
  const reset = (password: string, confirm_password = password) =>
    post('reset_password', { token, password, confirm_password });
  // The order matters: two passwords that differ leave the token usable, the next call succeeds
  // and uses it up, and the same call again is refused.
  expect(await reset('Tea&cake1', 'Tea&cake2')).toHaveProperty('error');
  expect(await reset('Tea&cake1')).toEqual({ data: { username: 'anna@lumet.test' } });
  expect(await reset('Tea&cake1')).toHaveProperty('error');
  expect(await post('login', { username: 'anna@lumet.test', password: 'Tea&cake1' })).toHaveProperty(
    'data.session.sid',
  );
});

test('a provider signs in who has its code and has asked for it, under the name that the device has kept', async () => {
  const verifier = 'proof-of-this-device';
  const redirect_uri = 'com.lumet://oauthredirect';
  const query = {
    client_id: 'lumet',
    redirect_uri,
    state: 's1',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  };
  const authorize = (changes: object) =>
    app.request(`/provider/oauth/authorize?${new URLSearchParams({ ...query, ...changes })}`);
  expect(await (await authorize({})).text()).toContain('Continue as Olga');
  // A foreign redirect address gets a plain 400 and no redirect, whereas a cancelled sign-in goes
  // back to the app with an error in its address.
  expect((await authorize({ redirect_uri: 'https://elsewhere.test/' })).status).toBe(400);
  expect((await authorize({ answer: 'cancel' })).headers.get('Location')).toContain('error=access_denied');

  // Each call fetches a new code, so a failed attempt with the wrong verifier cannot spoil the
  // next one.
  const signIn = async (code_verifier: string) => {
    const back = new URL((await authorize({ answer: 'olga' })).headers.get('Location')!);
    expect(back.searchParams.get('state')).toBe('s1');
    const oauth_id = back.searchParams.get('code');
    return post('login', { social: { social_provider_id: '2', oauth_id, redirect_uri, code_verifier } });
  };
  expect(await signIn('of-another')).toHaveProperty('error');
  const olga = await whoIs(await signIn(verifier));
  expect(olga).toMatchObject({ username: 'olga@lumet.test', type_id: 2 });
  const again = await signIn(verifier);
  expect((await whoIs(again)).id).toBe(olga.id);
  // She has no password to confirm it with.
  const leave = (password: string) => post('request_delete_account', { password }, again.data.session.sid);
  // isConfirmedBy accepts nothing but an empty field from an account without a password, so even a
  // password that is right for Anna is refused here.
  expect(await leave('Lumet-2024')).toHaveProperty('error');
  expect(await leave('')).toHaveProperty('success');

  await order(app, 'record', { kind: 'provider', id: 3, patch: { type: 'Apple' } });
  // The name is stored under the same key that the id_token carries as its `sub`. The sign-in
  // below sends no name itself, so Zoë can come from nowhere but this entry.
  await post('key_value_store', { key: 'subject', value: '{"first_name":"Zoë"}' });
  const id_token = `e30.${Buffer.from('{"sub":"subject"}').toString('base64url')}.signature`;
  const zoe = await post('login', { social: { social_provider_id: 3, id_token, oauth_id: 'test:zoe@lumet.test' } });
  expect(await whoIs(zoe)).toMatchObject({ username: 'zoe@lumet.test', first_name: 'Zoë' });
  // Facebook gives iPhones nothing else.
  const second = await post('login', { social: { social_provider_id: 3, id_token: 'test:zoe@lumet.test' } });
  // The code stands in id_token this time and oauth_id is left out, yet it must lead to the same
  // account and not to a second one.
  expect((await whoIs(second)).id).toBe((await whoIs(zoe)).id);
});
