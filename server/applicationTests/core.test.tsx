/*
 * Checks that secrets stay out of logs, files and reports, that an installation and its screen
 * views reach the studio, and that a broken configuration stops nobody. beforeAll leads fetch to
 * the studio in the same process and gathers console output, Application events and file writes in
 * told and stored. beforeEach resets the studio and empties both lists, so each test judges only
 * what happened during its own run.
 */
import { waitFor } from '@testing-library/react-native';
import { ISendScreenEventUseCaseType } from '#/Core/Data/Analytics/types';
import { ISetSIDTokenUseCaseType } from '#/Core/Data/Session/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { IConfigurationRepositoryType, type ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import { ICoreEventsServiceType, IDebugRepositoryType } from '#/Core/Frame/Contracts/debug';
import { ILocalizationRepositoryType } from '#/Core/Frame/Contracts/localization';
import { IAPIHTTPDataSourceType, ILegacyAPIHTTPDataSourceType } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType } from '#/Core/Frame/Contracts/session';
import { IGetThemeUseCaseType } from '#/Core/Frame/Contracts/theme';
import { IUserApplicationRepositoryType } from '#/Core/Frame/Contracts/userApplication';
import { network } from '#/Platform/Device/network';
import { files } from '#/Platform/Files/files';
import { createApp } from '../app';
import { configuration as seed } from '../seed/configuration';
import { APPLICATION_TOKEN } from '../studio';
import { order, read } from '../testClient';

// The core as it is joined in the application, every class a real one, against the studio.

const app = createApp();

/** What the host, the console and the callers are told. */
const told: string[] = [];
/**
 * Each value is turned into JSON and the parts are joined with commas, so one text can be searched
 * for a secret at any depth. A plain Error leaves only {}, as its message isn't enumerable.
 */
const tell = (...values: unknown[]) => void told.push(values.map((value) => JSON.stringify(value)).join());
/** What the device's files hold. */
const stored: string[] = [];
/** The requests that have reached the server. */
const received = (path = '') => read(app, `requests?path=${path}`);

beforeAll(() => {
  jest.useRealTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  jest.spyOn(network, 'get').mockResolvedValue({ connected: true, type: 'wifi' });
  jest.spyOn(files, 'readText').mockRejectedValue(new Error('No such file'));
  jest.spyOn(files, 'writeText').mockImplementation(async (_, text) => void stored.push(text));
  for (const name of ['debug', 'log', 'warn', 'error'] as const) jest.spyOn(console, name).mockImplementation(tell);
  Application.onEvent.subscribe(tell);
  Application.onError.subscribe(tell);

  const settings = { api_url: 'http://localhost', namespace: 'client', application_token: APPLICATION_TOKEN };
  Application.updateState({ configuration: { application: { settings } } });
  fromCore(IConfigurationRepositoryType).setDefaultConfiguration();
});

beforeEach(async () => {
  await order(app, 'reset');
  // Setting the length to 0 empties the very arrays that tell and the writeText mock push into. It
  // comes after the reset, so what is told during that is gone too.
  told.length = stored.length = 0;
});

test('with debug on a sign-in leaves neither password nor session id behind, nor the application’s token', async () => {
  fromCore(IDebugRepositoryType);
  await fromCore(ICoreEventsServiceType).init();
  await order(app, 'config', { application: { settings: { debug: true } } });
  await fromCore(IConfigurationRepositoryType).loadConfiguration();

  const api = fromCore(IAPIHTTPDataSourceType);
  // A mask that stops at the & or the ' would leave the rest of the password standing, and that
  // rest, cake1, is what the check at the end searches for.
  const credentials = { username: 'anna@lumet.test', password: "Tea&'cake1" };
  await order(app, 'rule', { path: 'login', answer: { data: { session: { sid: 'sid-of-anna' } } } });
  const { data } = await api.post({ path: 'login', data: credentials });
  fromCore(ISetSIDTokenUseCaseType).execute(data.session.sid);
  fromCore(IAuthRepositoryType).setLastSID(data.session.sid);

  // Three refusals for the three sign-ins below: two through api and one through the older data
  // source. The report puts the credentials into the body of the exception as well, so it must be
  // masked on its own way out.
  await order(app, 'rule', { path: 'login', times: 3, error: { code: 400, message: 'E-mail or password is wrong.' } });
  const report = (error: unknown) =>
    api.logException({ path: 'login', exception: 400, message: 'Refused', body: { error, credentials } });
  const params = { query: credentials };
  await api.post({ path: 'login', data: credentials }).catch(report);
  await fromCore(ILegacyAPIHTTPDataSourceType).post({ path: 'login', params }).catch(tell);
  // The report of this failure stays on the device.
  await order(app, 'rule', { path: 'exceptions', status: 500 });
  await api.post({ path: 'login', data: credentials }).catch(report);

  // Neither the older data source nor the store of unsent reports is waited for.
  await waitFor(() => expect(stored.join()).toContain('Refused'));
  const reports = await waitFor(async () => {
    const sent = await received('exceptions');
    expect(sent).toHaveLength(3);
    return sent;
  });
  // The bodies that reached the server join the collected lines, so the search covers them too.
  // The traces are required first: with nothing logged, the checks for absent secrets would pass
  // on an empty text.
  tell(reports.map((request) => request.data));
  for (const trace of ['"configuration"', 'curl -X POST', 'anna@lumet.test']) expect(told.join()).toContain(trace);
  expect([...told, ...stored].join()).not.toMatch(/cake1|sid-of-anna/);
  expect(told.join()).not.toContain(APPLICATION_TOKEN);
});

test('the studio knows this installation, and which screens were seen with it', async () => {
  Application.updateState({ application_build: 2074, bundle_build: 2075 });
  const installation = fromCore(IUserApplicationRepositoryType);
  installation.init();
  await installation.updatePushToken('token');
  const sendScreen = fromCore(ISendScreenEventUseCaseType);
  for (const path of ['menu?id=3', 'menu?id=3', 'tip']) {
    await sendScreen.execute({ route: 'menu', path, data: { token: 'of-the-guest' } });
  }
  await waitFor(async () => expect(await received('resource_events')).toHaveLength(2));

  const { guid, id, device } = installation.get().value;
  expect(id).toBe(1);
  const requests = await received();
  // The array must match in length and order: one registration that already holds the push token,
  // then two screen views, because the repeated 'menu?id=3' is sent once.
  expect(requests).toMatchObject([
    {
      path: 'user_applications',
      headers: {
        'x-client-build': '2074',
        'x-client-bundle': '2075',
        'x-client-device': expect.stringMatching(/^screen/),
      },
      data: { guid, device, os: 'android', build: 2074, bundle_version: 2075, push_token: 'token' },
      answer: { data: { id, guid } },
    },
    { path: 'resource_events', data: { event: 'screen_view', resource_type: 'screen', view_path: 'menu?id=3' } },
    { path: 'resource_events', data: { view_path: 'tip', payload: { app_version: 2074 } }, answer: { data: true } },
  ]);
  expect(JSON.stringify(requests)).not.toContain('of-the-guest');
});

type Node = Record<string, unknown>;

/** Every copy of the record in which one node, at any depth, is replaced by the value. */
function* withOneReplaced(record: Node, value: unknown): Generator<Node> {
  // For { a: { b: 1 }, c: 2 } and the value 7 this gives { a: 7, c: 2 }, { a: { b: 7 }, c: 2 } and
  // { a: { b: 1 }, c: 7 }. The spread copies only the levels on the way to the change, so the
  // record itself stays as it was and untouched branches are shared.
  for (const [key, node] of Object.entries(record)) {
    yield { ...record, [key]: value };
    // typeof null is 'object' too, and Object.entries would throw on it. Arrays are replaced as a
    // whole but not entered.
    if (typeof node !== 'object' || node === null || Array.isArray(node)) continue;
    for (const changed of withOneReplaced(node as Node, value)) yield { ...record, [key]: changed };
  }
}

test.each([[null], [7], ['text'], [[]], [{ en: 'text' }]])(
  'wherever the configuration holds %j by mistake, everybody reads on, and the next answer mends it',
  async (value) => {
    const repository = fromCore(IConfigurationRepositoryType);
    const localization = fromCore(ILocalizationRepositoryType);
    const getTheme = fromCore(IGetThemeUseCaseType);
    const api = jest.spyOn(fromCore(IAPIHTTPDataSourceType), 'get');
    const load = async (data: ConfigurationTree) => {
      api.mockResolvedValueOnce({ data });
      return (await repository.loadConfiguration()).value;
    };
    // The clone keeps the result of the sound configuration apart from what later loads may
    // change. After the last broken one, the same seed must yield an equal tree again.
    const good = structuredClone(await load(seed()));
    for (const changed of withOneReplaced(seed(), value)) {
      const { application, customer, brand_name } = await load(changed);
      const shown = [brand_name, customer?.texts?.general?.onWelcomeTitle, application?.assets?.images?.logo_url];
      for (const text of shown) expect(['string', 'undefined']).toContain(typeof text);
      for (const { title } of localization.getLanguages().value) expect(typeof title).not.toBe('object');
      // This call and the two after it have no expectation of their own: they must simply not
      // throw on the broken tree.
      getTheme.execute({ button: { height: 1 } }, 'application', 'section');
      repository.getPushNotificationLocalization();
      localization.getErrorPopUpLocalization();
    }
    expect(await load(seed())).toEqual(good);
    expect(told.filter((text) => text.includes('"script"'))).toEqual([]);
    api.mockRestore();
  },
);
