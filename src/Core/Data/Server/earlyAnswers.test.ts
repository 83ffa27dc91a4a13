let APIHTTPDataSource: typeof import('./APIHTTPDataSource').APIHTTPDataSource;
let askEarly: typeof import('./earlyAnswers').askEarly;
let forgetEarlyAnswers: typeof import('./earlyAnswers').forgetEarlyAnswers;

const fetchSpy = jest.spyOn(globalThis, 'fetch');
const respond = (text: string, status = 200) => fetchSpy.mockImplementation(async () => new Response(text, { status }));

const started = { serverUrl: 'https://studio.test', sid: 'anna', profile: 'uk', language: 'en' };
const menus = { path: 'menus' };

/** An early request for the menus, answered with "early"; whatever is sent later gets "late". */
async function ask(): Promise<InstanceType<typeof APIHTTPDataSource>> {
  const api = new APIHTTPDataSource();
  api.setConfiguration(started);
  respond('{"data": "early"}');
  await askEarly(api.createRequest('GET', menus));
  respond('{"data": "late"}');
  return api;
}

// Each start has a page of its own.
beforeEach(() => {
  jest.useFakeTimers();
  jest.resetModules();
  ({ APIHTTPDataSource } = require('./APIHTTPDataSource'));
  ({ askEarly, forgetEarlyAnswers } = require('./earlyAnswers'));
});
afterEach(() => jest.useRealTimers());

test('the same request takes the early answer over, once', async () => {
  const api = await ask();
  expect([await api.get(menus), await api.get(menus)]).toEqual([{ data: 'early' }, { data: 'late' }]);
});

test.each([
  ['another customer', { sid: 'ben' }],
  ['a guest', { sid: '' }],
  ['another region', { profile: 'aus' }],
  ['another language', { language: 'de' }],
  ['another server', { serverUrl: 'https://other.test' }],
])('%s gets an answer of their own', async (_, change) => {
  const api = await ask();
  api.setConfiguration(change);
  expect(await api.get(menus)).toEqual({ data: 'late' });
});

test('nothing is asked early any more once the application is ahead', async () => {
  const api = await ask();
  await api.get({ path: 'profiles' });
  fetchSpy.mockClear();
  await askEarly(api.createRequest('GET', { path: 'configuration' }));
  expect(fetchSpy).not.toHaveBeenCalled();
  expect(await api.get(menus)).toEqual({ data: 'early' });
});

test('nothing is left of a session that has ended', async () => {
  const api = await ask();
  forgetEarlyAnswers();
  expect(await api.get(menus)).toEqual({ data: 'late' });
});

test('a start that takes minutes asks anew', async () => {
  const api = await ask();
  jest.advanceTimersByTime(61_000);
  expect(await api.get(menus)).toEqual({ data: 'late' });
});

test('a refusal is an answer; what a lost connection has cost is asked for again', async () => {
  const api = new APIHTTPDataSource();
  respond('{"error": [{"message": "Busy", "code": 1}]}', 503);
  await askEarly(api.createRequest('GET', menus));
  respond('{"data": "late"}');
  await expect(api.get(menus)).rejects.toThrow('Busy');

  fetchSpy.mockRejectedValue(new TypeError('Failed to fetch'));
  await askEarly(api.createRequest('GET', menus));
  respond('{"data": "late"}');
  expect(await api.get(menus)).toEqual({ data: 'late' });
});
