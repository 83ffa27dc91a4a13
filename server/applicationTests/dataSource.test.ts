import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { APIHTTPDataSource } from '#/Core/Data/Server/APIHTTPDataSource';
import { LegacyAPIHTTPDataSource } from '#/Core/Data/Server/LegacyAPIHTTPDataSource';
import type { APIResponse, ExceptionLog } from '#/Core/Frame/Contracts/server';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { files } from '#/Platform/Files/fakes/files';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order, read } from '../testClient';

// The application's own way to the server, over a real connection: what one side writes the other has to read.

const app = createApp();
const server = serve({ fetch: app.fetch, port: 0 });
const serverUrl = () => `http://localhost:${(server.address() as AddressInfo).port}`;

const connect = <T extends APIHTTPDataSource | LegacyAPIHTTPDataSource>(dataSource: T): T => {
  dataSource.setServerURL(serverUrl());
  dataSource.setNamespace('client');
  dataSource.setApplicationToken(APPLICATION_TOKEN);
  return dataSource;
};

const received = (path: string) => read(app, `requests?path=${path}`);

let api: APIHTTPDataSource;

beforeEach(async () => {
  await order(app, 'reset');
  api = connect(new APIHTTPDataSource());
});
afterAll(() => server.close());

test('the server reads what callers write', async () => {
  api.setProfile('uk');
  api.setLanguage('de');
  api.setApplicationBuild(2100);
  const query = { phrase: "men's & größe?" };
  await api.get({ path: 'profiles', params: { query, return: 'object', paging: { limit: 9999 } } });
  await api.delete({ path: 'addresses', data: { id: 5 } }).catch(() => undefined);

  const [get] = await received('profiles');
  expect(get).toMatchObject({ method: 'GET', params: { query, return: 'object', paging: { limit: 9999 } } });
  expect(get.headers).toMatchObject({ 'x-client-profile': 'uk', 'x-client-language': 'de', 'x-client-build': '2100' });
  expect(get.headers).not.toHaveProperty('authorization');
  expect(await received('addresses')).toMatchObject([{ method: 'DELETE', data: { id: 5 } }]);
});

test('a region may have a name with letters that no header can carry', async () => {
  await order(app, 'record', { kind: 'profile', id: 'zürich', patch: { title: 'Zürich' } });
  for (const keyword of ['uk', 'zürich']) {
    api.setProfile(keyword);
    await expect(api.get({ path: 'configuration' })).resolves.toHaveProperty('data');
  }
});

test('a failure has its code and message on top, and interceptors and error handler get it before the caller', async () => {
  const order: unknown[] = [];
  APIHTTPDataSource.setErrorHandler(({ code }) => order.push(code));
  api.addInterceptor((answer) => order.push(Object.keys(answer)));
  await api.get({ path: 'user' }).catch((error) => order.push(error));
  APIHTTPDataSource.setErrorHandler(() => undefined);

  const message = 'Please sign in again.';
  expect(order).toEqual([['error'], 5142, expect.objectContaining({ code: 5142, message })]);
  expect(order[2]).toHaveProperty('error', [{ code: 5142, message }]);
});

test('a batch is one request, and some of its entries may fail', async () => {
  await order(app, 'version', { build: 9, force_update: true });
  const answers: APIResponse[] = [];
  api.addInterceptor((answer) => answers.push(answer));
  const paths = ['profiles', 'user', 'push_notifications/9'];
  const { responses, hasError } = await api.batchGet(paths.map((path) => ({ path })));

  expect(hasError).toBe(true);
  expect(responses).toMatchObject([{ data: [{ keyword: 'uk' }] }, { error: [{ code: 5142 }] }, { data: [] }]);
  expect(await received('batch')).toHaveLength(1);
  // One answer without the announced version would clear it on the device.
  expect(answers.map(({ meta }) => meta?.new_version?.build)).toEqual([9, 9, 9]);
  await expect(api.batchGet([])).resolves.toEqual({ responses: [], hasError: false });
});

test('a picked file arrives and can be shown', async () => {
  files.put('file:///cache/me.png', 'picture', { type: 'image/png' });
  const { token, url } = await api.uploadFile('file:///cache/me.png');
  expect(token).toEqual(expect.any(String));
  expect(await (await fetch(url)).text()).toBe('picture');
  await expect(api.uploadFile('file:///cache/none.png')).rejects.toMatchObject({ code: 100100 });
});

test.each(['kiosk\r\nAuthorization: x', 'Größe 東京 100%', ' '])(
  'requests go out with the behaviour %j',
  async (text) => {
    api.setBehavior(text);
    await expect(api.get({ path: 'profiles' })).resolves.toHaveProperty('data');
    const [{ headers }] = await received('profiles');
    expect(decodeURIComponent(headers['x-client-behavior'])).toBe(text);
  },
);

test('a sign-in leaves neither password nor session id behind', async () => {
  const left: string[] = [];
  const legacy = connect(new LegacyAPIHTTPDataSource(api));
  for (const { debugMessages } of [api, legacy]) debugMessages.subscribe((record) => left.push(JSON.stringify(record)));
  const unsent: ExceptionLog[] = [];
  api.addOnLogExceptionErrorHandler((exceptions) => unsent.push(...exceptions));

  const credentials = { username: 'anna@lumet.test', password: 'Tea&cake1' };
  await order(app, 'rule', { path: 'login', answer: { data: { session: { sid: 'sid-of-anna' } } } });
  const { data } = await api.post({ path: 'login', data: credentials });
  for (const dataSource of [api, legacy]) {
    dataSource.setSID(data.session.sid);
    dataSource.setLastSID(data.session.sid);
  }
  await order(app, 'rule', { path: 'login', times: 2, error: { code: 400, message: 'E-mail or password is wrong.' } });
  await expect(api.post({ path: 'login', data: credentials })).rejects.toHaveProperty('code', 400);
  await expect(legacy.post({ path: 'login', params: { query: credentials } })).rejects.toHaveProperty('error');

  // The older data source reports its failure in the background, and only the next report is to be refused.
  while ((await received('exceptions')).length === 0) await waitTimeout(1);
  await order(app, 'rule', { path: 'exceptions', status: 500 });
  await api.logException({ path: 'login', exception: 400, message: 'Refused', body: { data: credentials } });
  const reports = (await received('exceptions')).map((request) => request.data);
  left.push(JSON.stringify(reports), JSON.stringify(unsent));

  expect(reports).toHaveLength(2);
  expect(unsent).toHaveLength(1);
  expect(left.join()).toContain('anna@lumet.test');
  expect(left.join()).not.toMatch(new RegExp(`Tea&cake1|Tea%26cake1|sid-of-anna|${APPLICATION_TOKEN}`));
});

test('the older form gets the value under its name', async () => {
  const legacy = connect(new LegacyAPIHTTPDataSource(api));
  const answer = await legacy.get({ path: 'profiles', params: { name: 'regions' } });
  expect(answer).toMatchObject({ data: [{ keyword: 'uk' }] });
  await expect(legacy.get({ path: 'user' })).rejects.toMatchObject({ error: [{ code: 5142 }] });
});
