import type { ExceptionLog, IAPIHTTPDataSource, LegacyAPIRequest } from '#/Core/Frame/Contracts/server';
import type { ConnectionConfiguration } from './ConnectionSettings';
import { LegacyAPIHTTPDataSource } from './LegacyAPIHTTPDataSource';

const client = jest.fn<Promise<Response>, [string, RequestInit]>();
const events: unknown[] = [];

function create(configuration: ConnectionConfiguration = {}): LegacyAPIHTTPDataSource {
  const logException = async (report: ExceptionLog) => void events.push(['report', report]);
  const dataSource = new LegacyAPIHTTPDataSource({ logException } as unknown as IAPIHTTPDataSource);
  dataSource.setConfiguration(configuration);
  return dataSource;
}

const answer = (body: unknown, status = 200) =>
  client.mockImplementation(async () => new Response(JSON.stringify(body), { status }));

beforeEach(() => {
  events.length = 0;
  client.mockReset();
  answer({ responses: [[{}]] });
  LegacyAPIHTTPDataSource.setHTTPClient(client);
  LegacyAPIHTTPDataSource.setErrorHandler((error) => events.push(['handler', error.code]));
});
afterEach(() => jest.useRealTimers());

test.each<[string, ConnectionConfiguration, Partial<LegacyAPIRequest>, string]>([
  ['no server', { namespace: 'client' }, {}, '/api/client/media'],
  ['no namespace', { serverUrl: 'https://a.b' }, {}, 'https://a.b/api//media'],
  ['slashes around the address', { serverUrl: '//a.b//', namespace: 'unit' }, {}, 'a.b/api/unit/media'],
  [
    'an address with /api',
    { serverUrl: 'https://a.b/api/v2/', namespace: 'unit' },
    {},
    'https://a.b/api/v2/unit/media',
  ],
  ['a mocked server', { mocked: true, namespace: 'client' }, {}, '/api/mock/client/media'],
  ['a mocked namespace', { mocked: true, namespace: 'mocked' }, {}, '/api/mocked/media'],
  ['a namespace of its own', { mocked: true, namespace: 'client' }, { namespace: 'shared' }, '/api/mock/shared/media'],
])('the address with %s', async (_, configuration, request, url) => {
  await create(configuration).get({ path: 'media', ...request });
  expect(client.mock.calls[0]?.[0]).toBe(url);
});

test('everything travels as a POST of the params, with the headers that are set', async () => {
  const dataSource = create();
  expect(dataSource.setSID('')).toEqual({ sid: '' });
  dataSource.setApplicationToken('token');
  dataSource.setProfile('uk');
  const request: LegacyAPIRequest = { path: 'a', data: { id: 1 }, params: { name: 'b' } };
  await dataSource.delete(request);

  expect(request.method).toBe('DELETE');
  const [, init] = client.mock.calls[0]!;
  expect(init).toMatchObject({ method: 'POST', body: '{"Resources":[{"name":"b"}]}', signal: request.ac?.signal });
  expect(init.headers).toEqual({
    'X-Client-Token': 'token',
    'X-Client-Profile': 'uk',
    'Content-Type': 'application/json',
  });
});

test.each([
  ['under its name', { responses: [[{ b: 5, '': 6 }]] }, { name: 'b' }, 5],
  ['under no name', { responses: [[{ b: 5, '': 6 }]] }, undefined, 6],
  ['in the older place', { data: [{ b: 5 }] }, { name: 'b' }, 5],
  ['that is absent', { responses: [[]] }, { name: 'b' }, undefined],
  ['that is nothing', { data: null }, { name: 'b' }, undefined],
])('finds a value %s', async (_, body, params, data) => {
  answer(body);
  await expect(create().get({ path: 'a', params })).resolves.toEqual({ data });
  expect(events).toEqual([]);
});

const refusal = {
  error: [
    { message: 'No', code: 5141 },
    { message: 'Never', code: 7 },
  ],
  more: true,
};

test.each<[string, () => Promise<Response>, object, Partial<ExceptionLog>]>([
  [
    'a refusal of the server',
    async () => Response.json({ responses: [refusal] }),
    refusal,
    { exception: 5141, message: 'No' },
  ],
  [
    'a bad status',
    async () => Response.json({ responses: [refusal] }, { status: 500 }),
    { error: [{ message: 'Something went wrong', code: 500 }] },
    { exception: 500, message: 'Something went wrong' },
  ],
  [
    'an answer of neither form',
    async () => Response.json({}),
    { error: [{ message: 'Something went wrong', code: -1 }] },
    { exception: -1, message: 'Something went wrong' },
  ],
  [
    'a lost connection',
    () => Promise.reject(new TypeError('fetch failed')),
    { error: [{ message: 'Connection error', code: 100100 }] },
    { exception: undefined, message: 'fetch failed', external_identifier: 'script' },
  ],
])('%s is logged, reported and announced before the caller hears of it', async (_, respond, failure, report) => {
  client.mockImplementation(respond);
  const dataSource = create({ serverUrl: 'https://a.b', namespace: 'client' });
  dataSource.debugMessages.subscribe(({ type } = { type: '', data: 0 }) => events.push([type]));
  dataSource.interceptor.subscribe((record) => events.push(['interceptor', record]));
  await dataSource.get({ path: 'media', params: { name: 'b' } }).catch((error) => events.push(['caller', error]));

  const codes = (failure as typeof refusal).error.map(({ code }) => ['handler', code]);
  const body = { Resources: [{ name: 'b' }] };
  expect(events).toEqual([
    ['request'],
    ['report', { external_identifier: undefined, ...report, path: 'https://a.b/api/client/media', body }],
    ...codes,
    ['interceptor', failure],
    ['caller', failure],
  ]);
});

test('a failed report is not reported', async () => {
  answer({}, 500);
  await expect(create().post({ path: 'exceptions' })).rejects.toHaveProperty('error');
  expect(events).toEqual([['handler', 500]]);
});

test('cancels a request after 15 seconds, and leaves no timer behind one that came in time', async () => {
  jest.useFakeTimers();
  await create().get({ path: 'a' });
  expect(jest.getTimerCount()).toBe(0);

  client.mockImplementation(
    (_, { signal }) =>
      new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(new Error('Aborted')))),
  );
  const request: LegacyAPIRequest = { path: 'a' };
  const failure = create()
    .get(request)
    .catch((error) => error);
  await jest.advanceTimersByTimeAsync(14_999);
  expect(request.ac?.signal.aborted).toBe(false);
  await jest.advanceTimersByTimeAsync(1);
  expect(request.ac?.signal.aborted).toBe(true);
  expect(await failure).toEqual({ error: [{ message: 'Request timeout', code: -1 }] });
});
