import { once } from 'node:events';
import { get, createServer } from 'node:https';
import type { AddressInfo } from 'node:net';
import { serve, type ServerType } from '@hono/node-server';
import { createApp } from './app';
import { createCertificate } from './certificate';
import { ask, openSession, order, read } from './testClient';

const app = createApp();
beforeEach(() => order(app, 'reset'));

const requests = (query: string) => read(app, `requests?${query}`);

test('a rule holds for as many requests as it says, in a batch as well', async () => {
  await order(app, 'rule', {
    method: 'GET',
    path: 'push_notifications/*',
    times: 2,
    error: { code: 409, message: 'No' },
  });
  const refused = { error: [{ code: 409, message: 'No' }] };
  const entry = { method: 'GET', path: 'push_notifications/801' };
  expect(await ask(app, 'POST batch', { data: { requests: [entry] } })).toEqual({ responses: [refused] });
  expect(await ask(app, 'GET push_notifications')).toHaveProperty('data');
  expect(await ask(app, 'GET push_notifications/802')).toEqual(refused);
  expect(await ask(app, 'GET push_notifications/802')).toHaveProperty('data');
});

test('a rule gives a bare status, another answer, or breaks a file', async () => {
  await order(app, 'rule', { path: 'profiles', status: 503 });
  await order(app, 'rule', { path: 'profiles', answer: { data: null } });
  await order(app, 'rule', { path: '/files/logo.png', status: 500 });
  const headers = { 'X-Client-Token': 'lumet-local' };
  const broken = await app.request('/api/client/profiles', { headers });
  expect([broken.status, await broken.text(), broken.headers.get('Access-Control-Allow-Origin')]).toEqual([
    503,
    '',
    '*',
  ]);
  expect(await ask(app, 'GET profiles')).toEqual({ data: null });
  expect((await app.request('/files/logo.png')).status).toBe(500);
  expect((await app.request('/files/logo.png')).status).toBe(200);
});

test('changes the configuration and the records, and takes parts away', async () => {
  await order(app, 'config', { application: { settings: { require_login: true, languages: null } } });
  const { settings } = (await ask(app, 'GET configuration')).data.application;
  expect(settings).toMatchObject({ require_login: true, locale: 'en_GB' });
  expect(settings).not.toHaveProperty('languages');

  await order(app, 'record', { kind: 'profile', id: 'ie', patch: { title: 'Ireland' } });
  await order(app, 'record', { kind: 'profile', id: 'uk', patch: { image_url: null } });
  expect((await ask(app, 'GET profiles')).data).toEqual([
    { keyword: 'uk', title: 'United Kingdom' },
    { keyword: 'ie', title: 'Ireland' },
  ]);
  await order(app, 'record', { kind: 'profile', id: 'uk', remove: true });
  expect((await ask(app, 'GET profiles')).data).toHaveLength(1);
  await expect(order(app, 'record', { kind: 'teapot', patch: {} })).rejects.toThrow('profile');
  await expect(order(app, 'rules')).rejects.toThrow('no such switch');
});

test('announces a new version on every answer, refusals and batches included', async () => {
  const version = { build: 9999, force_update: true };
  await order(app, 'version', version);
  const meta = { new_version: version };
  expect(await ask(app, 'GET profiles')).toMatchObject({ meta });
  expect(await ask(app, 'GET nonsense')).toMatchObject({ meta, error: [{}] });
  expect(await ask(app, 'POST batch', { data: { requests: [] } })).toEqual({ meta, responses: [] });
  await order(app, 'version', null);
  expect(await ask(app, 'GET profiles')).not.toHaveProperty('meta');
});

test('the studio lives at the time that a test sets, with all that it plans', async () => {
  const headers = await openSession(app, { email: 'anna@lumet.test' });
  // A Saturday.
  await order(app, 'clock', { now: '2030-03-02T20:45' });
  const secondsOf = (time: string) => new Date(time).getTime() / 1000;
  const { membership } = (await ask(app, 'GET user', { headers })).data;
  // 30 times 24 hours, which end an hour later where summer time has begun meanwhile.
  expect(membership.valid_to).toBeCloseTo(secondsOf('2030-03-02T20:45') + 30 * 24 * 60 * 60, -2);
  expect((await ask(app, 'GET menus/1/content')).data[0].content.next_session_start).toBe(
    secondsOf('2030-03-02T21:00'),
  );
  expect((await ask(app, 'GET booking_transactions/9003', { headers })).data.work_time_formatted).toContain(
    '4 March 2030',
  );
  await order(app, 'clock', null);
  expect((await ask(app, 'GET user', { headers })).data.membership.valid_to).not.toBe(membership.valid_to);
  await expect(order(app, 'clock', { now: 'noon' })).rejects.toThrow('A time looks like');
});

test('opens and ends sessions', async () => {
  const anna = await openSession(app, { email: 'anna@lumet.test' });
  const guest = await openSession(app, { guest: true });
  expect(await ask(app, 'GET user', { headers: anna })).toMatchObject({ data: { id: 1, first_name: 'Anna' } });
  expect(await ask(app, 'GET user', { headers: guest })).toMatchObject({ data: { id: 8, type_id: 1 } });
  await order(app, 'session/end', { sid: anna.Authorization });
  expect(await ask(app, 'GET user', { headers: anna })).toMatchObject({ error: [{ code: 5142 }] });
  expect(await ask(app, 'GET user', { headers: guest })).toHaveProperty('data');
  await expect(order(app, 'session', { email: 'nobody@lumet.test' })).rejects.toThrow('nobody');
  expect(await requests('path=user&after=3')).toMatchObject([{ n: 4, user_id: 8, answer: { data: {} } }]);
});

describe('with a port', () => {
  const secrets = createCertificate();
  let servers: ServerType[];
  let address: string;
  let secureAddress: string;

  beforeAll(async () => {
    const common = { fetch: app.fetch, port: 0, hostname: '127.0.0.1' };
    servers = [serve(common), serve({ ...common, createServer, serverOptions: secrets })];
    await Promise.all(servers.map((server) => once(server, 'listening')));
    const [port, securePort] = servers.map((server) => (server.address() as AddressInfo).port);
    address = `http://localhost:${port}`;
    secureAddress = `https://localhost:${securePort}`;
  });
  afterAll(() => {
    for (const server of servers) {
      server.close();
      if ('closeAllConnections' in server) server.closeAllConnections();
    }
  });

  test.each([
    ['before', 2000],
    ['after', 3000],
  ])('a connection that is cut %s the work leaves the status %i', async (drop, status) => {
    await order(app, 'rule', { path: 'push_notifications/801', drop });
    const seen = fetch(`${address}/api/client/push_notifications/801`, {
      method: 'POST',
      headers: { 'X-Client-Token': 'lumet-local' },
      body: '{"status":3000}',
    });
    await expect(seen).rejects.toThrow('fetch failed');
    expect(await ask(app, 'GET push_notifications/801')).toMatchObject({ data: [{ status }] });
    expect(await requests('method=POST')).toHaveLength(1);
  });

  test('the certificate stands up to the check of a client that trusts it', async () => {
    const [answer] = await once(get(secureAddress, { ca: secrets.cert }), 'response');
    expect(answer.statusCode).toBe(200);
    answer.resume();
  });

  test('an open page gets its token and each notification, which it can then ask for', async () => {
    const leave = new AbortController();
    const stream = await fetch(`${address}/provider/push`, { signal: leave.signal });
    const reader = stream.body!.pipeThrough(new TextDecoderStream()).getReader();
    const next = async () => JSON.parse(/^data: (.*)$/m.exec((await reader.read()).value ?? '')![1]!);
    expect(await next()).toEqual({ pushToken: expect.any(String) });

    const custom = JSON.stringify({ cta_button: { deep_link: 'screen=book' } });
    const data = { popupTitle: 'Tea', popupDescription: 'At five', popupButtonTitle: 'Come', valid_to: '9000', custom };
    await order(app, 'push', { data, opened: true });
    expect(await next()).toMatchObject({ opened: true, notification: { id: 804, data: { ...data, id: '804' } } });
    const popup = { title: 'Tea', cta_button: { title: 'Come', deep_link: 'screen=book' } };
    expect(await ask(app, 'GET push_notifications/804')).toMatchObject({ data: [{ payload: { valid_to: 9, popup } }] });
    leave.abort();
  });
});

test.each([
  ['a program', 'http://localhost:8787', {}, 200],
  ['the application', 'http://127.0.0.1:8787', { Origin: 'http://localhost:8081' }, 200],
  ['a website', 'http://localhost:8787', { Origin: 'https://evil.test' }, 403],
  ['a page without an origin', 'http://localhost:8787', { Origin: 'null' }, 403],
  ['a website that calls itself by our address', 'http://evil.test:8787', {}, 403],
])('the switches are for this machine alone: %s', async (_, address, headers, status) => {
  const answer = await app.request(`${address}/control/version`, { method: 'POST', body: '{"build":3000}', headers });
  expect(answer.status).toBe(status);
  expect('meta' in (await ask(app, 'GET profiles'))).toBe(status === 200);
});

test('without the switches nothing of them is left', async () => {
  const answer = await createApp(undefined, { hasControl: false }).request('/control/requests');
  expect(answer.headers.get('Content-Type')).toContain('text/html');
});

test('plays the services that keep links and count visits', async () => {
  const post = (path: string, body: object) => app.request(path, { method: 'POST', body: JSON.stringify(body) });
  const link = 'http://localhost/media?id=601';
  const answer = await post('/provider/links/v1/shortLinks?key=any', { dynamicLinkInfo: { link } });
  const { shortLink } = (await answer.json()) as { shortLink: string };
  expect((await app.request(shortLink)).headers.get('Location')).toBe(link);
  expect((await post('/provider/links/v1/shortLinks', { dynamicLinkInfo: { link } })).status).toBe(400);

  await post('/provider/analytics', { name: 'login' });
  expect(await requests('path=/provider/analytics')).toMatchObject([{ data: { name: 'login' } }]);
});
