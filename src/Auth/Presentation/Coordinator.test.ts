/*
 * Checks how the coordinator reads links and which route and parameters it makes of them.
 * `navigate` is replaced by a spy, so the cases compare its arguments and need no navigator.
 * Further tables cover the parameters for signing in, the links for recovering a password and the
 * addresses that providers return to.
 */
import { isReturnAddress } from '#/Core/Frame/Helpers/isReturnAddress';
import { device } from '#/Platform/Device/device';
import { Coordinator } from './Coordinator';

const coordinator = new Coordinator();
/**
 * Answers with the route it was given, so the methods under test still complete.
 */
const navigate = jest.spyOn(coordinator, 'navigate').mockImplementation(async (route) => route);

const app = (query: string) => `https://lumet.test/app?${query}`;

/**
 * Registration leaves `asRoot` out, so the screen opens over what is there; `alone` below is for
 * links that make the sign screen the root.
 */
const opened = (route: string, params: object) => ({ route, params, asRoot: undefined });
const alone = (route: string, params: object) => ({ route, params, asRoot: true });

// The rows also fix which value wins: `qv_screen` goes before `screen`, a plain `merge_token`
// before the one in the payload, and the referral path before any query. An empty `qv_screen=`
// counts as absent, so `screen=login` decides. A plus sign stays a plus sign and does not become a
// space.
test.each<[link: string, screen: object]>([
  [app('screen=register&merge_token=a+b'), opened('sign', { screen: 'sign-up', merge_token: 'a+b' })],
  [
    app('qv_screen=sign-up&qv_payload[merge_token]=old&merge_token=new&qv_payload[referral_code]=ZOE'),
    opened('sign', { screen: 'sign-up', merge_token: 'new', referral_code: 'ZOE' }),
  ],
  [
    app('qv_screen=register_only&screen=login&qv_payload[merge_token]=m'),
    opened('sign-up-only', { screen: 'sign-up', merge_token: 'm' }),
  ],
  [app('qv_screen=&screen=login&merge_token=m'), alone('sign', { screen: 'sign-in' })],
  [app('screen=login_only'), alone('sign-in-only', { screen: 'sign-in' })],
  [
    'https://lumet.test/referral/ZOE/?screen=login&merge_token=m',
    opened('sign', { screen: 'sign-up', referral_code: 'ZOE' }),
  ],
])('the link %s opens %j', async (link, screen) => {
  expect(coordinator.getIsDynamicLink(link)).toBe(true);
  await coordinator.navigateToDynamicLink(link);
  const [route, params, asRoot] = navigate.mock.lastCall!;
  expect({ route, params, asRoot }).toEqual(screen);
});

// In the last link `qv_screen=home` wins over `screen=login`, and "home" is no sign screen.
test.each(['', 'https://lumet.test/login', app('screen=home'), app('qv_screen=home&screen=login')])(
  'the link "%s" opens no sign screen',
  async (link) => {
    expect(coordinator.getIsDynamicLink(link)).toBe(false);
    await expect(coordinator.navigateToDynamicLink(link)).rejects.toThrow('Unable to navigate to link!');
  },
);

// `authorization` is enough alone and hides the other two values. A token without a username gives
// null. Encoded and plain brackets in the names read alike.
test.each<[query: string, params: object | null]>([
  [
    'qv_payload[auto_login_token]=a/b+c=&qv_payload[username]=zoe+studio@lumet.test',
    { token: 'a/b+c=', email: 'zoe+studio@lumet.test' },
  ],
  [
    'qv_payload%5Busername%5D=zoe%2Bstudio%40lumet.test&qv_payload%5Bauto_login_token%5D=t',
    { token: 't', email: 'zoe+studio@lumet.test' },
  ],
  [
    'qv_payload[authorization]=sid&qv_payload[auto_login_token]=t&qv_payload[username]=zoe@lumet.test',
    { authorization: 'sid' },
  ],
  ['qv_payload[auto_login_token]=t', null],
  ['', null],
])('the link with %s signs in with %j', async (query, params) => {
  await expect(coordinator.getAuthUrlParams(app(query))).resolves.toEqual(params);
});

// A token counts in one place only: with a query present, the path has to end in exactly
// "recover-password". That is why the slash before `?token=abc` and the extra part in
// `abc?token=def` both give undefined.
test.each<[path: string, token: string | undefined]>([
  ['recover-password/abc', 'abc'],
  ['recover-password?token=a/b+c', 'a/b+c'],
  ['recover-password/?token=abc', undefined],
  ['recover-password/abc?token=def', undefined],
  ['recover-password?code=abc', undefined],
  ['recover-password/', undefined],
  ['recover-password', undefined],
  ['reset/abc', undefined],
])('the link to "%s" recovers a password with the token %s', (path, token) => {
  const link = coordinator.getRecoverPasswordLink(`https://lumet.test/${path}`);
  // For an undefined token the `&&` makes the expected value undefined as well.
  expect(link).toEqual(token && { route: 'recover-password', token });
});

test('providers come back to an address that is not taken for a link', () => {
  const own = `${device.applicationId}://oauthredirect`;
  const apple = 'https://lumet.test/apple-login';
  expect(coordinator.getRedirectURL('https://lumet.test', 'Facebook')).toBeUndefined();
  expect(coordinator.getRedirectURL('https://lumet.test', 'Apple')).toBe(apple);
  expect(coordinator.getRedirectURL('https://lumet.test/', 'Apple')).toBe(apple);
  expect(coordinator.getRedirectURL('', 'Apple')).toBe(own);
  expect(coordinator.getRedirectURL('https://lumet.test', 'OAuth2')).toBe(own);
  // Both kinds of address have to be recognized as return addresses.
  expect([own, apple].map(isReturnAddress)).toEqual([true, true]);
});
