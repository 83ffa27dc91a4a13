import { APIHTTPDataSource } from './APIHTTPDataSource';
import { askEarly, forgetEarlyAnswers } from './earlyAnswers';

const fetchSpy = jest.spyOn(globalThis, 'fetch');
const respond = (text: string, status = 200) => fetchSpy.mockImplementation(async () => new Response(text, { status }));

const started = { serverUrl: 'https://studio.test', sid: 'anna', profile: 'uk', language: 'en' };
const menus = { path: 'menus' };

/** An early request for the menus, answered with "early"; whatever is sent later gets "late". */
async function ask(): Promise<APIHTTPDataSource> {
  const api = new APIHTTPDataSource();
  api.setConfiguration(started);
  respond('{"data": "early"}');
  await askEarly(api.createRequest('GET', menus));
  respond('{"data": "late"}');
  return api;
}

beforeEach(() => jest.useFakeTimers());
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

test.each([
  ['refused', '{"error": [{"message": "Busy", "code": 1}]}', 200],
  ['lost', '', 502],
])('what was %s early is asked again', async (_, text, status) => {
  const api = new APIHTTPDataSource();
  respond(text, status);
  await askEarly(api.createRequest('GET', menus));
  respond('{"data": "late"}');
  expect(await api.get(menus)).toEqual({ data: 'late' });
});
