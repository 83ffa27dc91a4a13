import { readFileSync } from 'node:fs';
import { createApp } from '../app';
import { ask, order, read } from '../testClient';
import { paths } from './api';

const app = createApp();
beforeEach(() => order(app, 'reset'));

test("the page for the developers of a studio's own server names every path, and no other", () => {
  const page = readFileSync('BUSINESS_SERVER.md', 'utf8');
  const named = Array.from(page.matchAll(/`((?:GET|POST|DELETE) [^`]+)`/g), ([, path]) => path!);
  expect([...new Set(named)].toSorted()).toEqual(Object.keys(paths).toSorted());
});

const refusal = (code: number) => ({ error: [{ code, message: expect.any(String) }] });

test.each([
  ['a wrong token', 'GET profiles', { headers: { 'X-Client-Token': 'guessed' } }, 403],
  ['an unknown region', 'GET configuration', { headers: { 'X-Client-Profile': 'mars' } }, 5141],
  ['no session', 'GET user', {}, 5142],
  ['a made-up session', 'GET user', { headers: { Authorization: 'guessed' } }, 5142],
  ['a dead session at the sign-in', 'GET social_providers', { headers: { Authorization: 'dead' } }, 5142],
  ['an unknown address', 'GET nonsense', {}, 404],
  ['the wrong method', 'DELETE profiles', {}, 404],
  ['an id that leads elsewhere', 'POST push_notifications/%252e%252e', { data: { status: 3000 } }, 404],
  ['an id that is none', 'GET push_notifications/%zz', {}, 400],
  ['an unknown notification', 'POST push_notifications/9', { data: { status: 3000 } }, 404],
  ['a status that only the server sets', 'POST push_notifications/801', { data: { status: 500 } }, 400],
  ['a device without a name', 'POST user_applications', { data: { version: '1.0', os: 'android' } }, 400],
  ['an event of no known kind', 'POST resource_events', { data: { event: 'x', resource_type: 'y', payload: {} } }, 400],
  ['a body that is no record', 'POST exceptions', { data: ['exceptions'] }, 400],
])('refuses %s', async (_, request, options, code) => {
  expect(await ask(app, request, options)).toEqual(refusal(code));
});

test('lets a dead session ask for what every start needs', async () => {
  const headers = { Authorization: 'dead' };
  expect(await ask(app, 'GET profiles', { headers })).toMatchObject({ data: [{ keyword: 'uk' }] });
  expect(await ask(app, 'GET configuration', { headers })).toHaveProperty('data.brand_name', 'Lumet');
});

test.each(['/api/client/profiles', '/api/mock/unit/profiles', '/api/frontdesk/profiles'])(
  'answers %s',
  async (path) => {
    const answer = await app.request(path, { headers: { 'X-Client-Token': 'lumet-local' } });
    expect(answer.headers.get('Connection')).toBe('close');
    expect(await answer.json()).toHaveProperty('data');
  },
);

test('reads params as JSON, and as plain text where they are none', async () => {
  const params = { query: '{"phrase":"yoga"}', name: 'tea', return: '1', created_at_gt: '5' };
  await ask(app, 'GET push_notifications', { params });
  expect(await read(app, 'requests?path=push_notifications')).toMatchObject([
    { params: { query: { phrase: 'yoga' }, name: 'tea', return: '1', created_at_gt: 5 } },
  ]);
});

test('carries out a batch in its order, and a refused entry stops nothing', async () => {
  const requests = [
    { method: 'POST', path: 'push_notifications/801', data: { status: 3000 } },
    { method: 'GET', path: 'nonsense' },
    { method: 'GET', path: 'push_notifications/801' },
    { method: 'POST', path: 'exceptions', data: null },
    null,
  ];
  expect(await ask(app, 'POST batch', { data: { requests } })).toEqual({
    responses: [
      {},
      refusal(404),
      { data: [expect.objectContaining({ id: 801, status: 3000 })] },
      refusal(400),
      refusal(404),
    ],
  });
});

test('answers the older form under the name that it asks for', async () => {
  const older = (path: string, params: object) => ask(app, `POST ${path}`, { data: { Resources: [params] } });
  const profiles = [expect.objectContaining({ keyword: 'uk' })];
  expect(await older('profiles', { name: 'regions' })).toEqual({ responses: [[{ regions: profiles }]] });
  expect(await older('profiles', {})).toEqual({ responses: [[{ '': profiles }]] });
  expect(await older('user', {})).toEqual({ responses: [refusal(5142)] });
});

test('keeps an uploaded file, and never shows it as a page', async () => {
  const upload = async (file: File | string) => {
    const body = new FormData();
    body.set('file', file);
    const headers = { 'X-Client-Token': 'lumet-local' };
    return (await app.request('/api/client/files', { method: 'POST', headers, body })).json();
  };
  const { data } = await upload(new File(['picture'], 'me.png', { type: 'image/png' }));
  const shown = await app.request(data.url);
  expect([shown.headers.get('Content-Type'), await shown.text()]).toEqual(['image/png', 'picture']);

  const page = await upload(new File(['<script>'], 'me.png', { type: 'text/html' }));
  expect((await app.request(page.data.url)).headers.get('Content-Type')).toBe('application/octet-stream');

  expect(await upload('no file')).toEqual(refusal(400));
  expect(await upload(new File([new Uint8Array(10 * 1024 * 1024 + 1)], 'film.mp4'))).toEqual(refusal(400));
});

test('writes addresses for the one who asks, all of them answered', async () => {
  const answer = await app.request('http://10.0.0.5:8787/api/client/configuration', {
    headers: { 'X-Client-Token': 'lumet-local' },
  });
  const text = await answer.text();
  const addresses = new Set(text.match(/http[^"]+/g));
  expect(addresses.size).toBeGreaterThan(20);
  for (const address of addresses) {
    expect(address).toMatch(/^http:\/\/10\.0\.0\.5:8787/);
    expect([address, (await app.request(address)).status]).toEqual([address, 200]);
  }
});

test('speaks the language of the customer, and names the same components in each', async () => {
  const [german, english] = await Promise.all(
    ['de', 'en'].map(async (language) => {
      const { data } = await ask(app, 'GET configuration', { headers: { 'X-Client-Language': language } });
      return data.application;
    }),
  );
  expect(german.components.error_pop_up.title).toBe('Oh je!');
  expect(german.theme).toEqual(english.theme);
  expect(Object.keys(german.components).toSorted()).toEqual(Object.keys(english.components).toSorted());
});

/** Under its path, each text that a customer reads. Addresses, colours and ids begin otherwise. */
function textsOf(value: unknown, path = ''): Record<string, string> {
  if (typeof value === 'string') return /^\p{Lu}/u.test(value) ? { [path]: value } : {};
  const entries = Object.entries(value ?? {}).map(([key, one]) => textsOf(one, `${path}.${key}`));
  return Object.assign({}, ...entries);
}

test('whatever the configuration says in English it says in German too', async () => {
  const [german, english] = await Promise.all(
    ['de', 'en'].map(async (language) => {
      const { data } = await ask(app, 'GET configuration', { headers: { 'X-Client-Language': language } });
      return textsOf(Object.values(data).map((section: any) => [section?.texts, section?.components]));
    }),
  );
  const same = Object.keys(english!).filter((path) => english![path] === german![path]);
  expect(same.map((path) => english![path])).toEqual(['Lumet', 'Messenger', 'Lumet Club']);
});

test('knows a device again, and the notifications that it has not heard of', async () => {
  const device = { guid: 'one', version: '1.0', os: 'android' };
  const first = await ask(app, 'POST user_applications', { data: device });
  await ask(app, 'POST user_applications', { data: { ...device, guid: 'two' } });
  const again = await ask(app, 'POST user_applications', { data: { ...device, push_token: 'token' } });
  expect(again.data).toEqual({ ...first.data, push_token: 'token' });

  const midnight = Math.trunc(new Date().setHours(0, 0, 0, 0) / 1000);
  expect(await ask(app, 'GET push_notifications', { params: { created_at_gt: `${midnight}` } })).toEqual({ data: [] });
  expect(await ask(app, 'GET push_notifications/9')).toEqual({ data: [] });
});
