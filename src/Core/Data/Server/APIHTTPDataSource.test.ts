import { files } from '#/Platform/Files/fakes/files';
import { APIHTTPDataSource } from './APIHTTPDataSource';
import { SessionEnded } from './failures';

const answer =
  (text: string | null, status = 200) =>
  async () =>
    new Response(text, { status });
const fetchSpy = jest.spyOn(globalThis, 'fetch');
afterEach(() => jest.useRealTimers());

const lost = { code: 100100, message: 'Connection error' };
const wrong = { code: -1, message: 'Something went wrong' };

test.each([
  ['no connection', () => Promise.reject(new TypeError('fetch failed')), lost],
  ['an answer that is cut off', answer('{"data": [{"id": 1'), lost],
  ['the page of a hotel network', answer('<!doctype html><title>Sign in</title>'), lost],
  ['a text in place of a record', answer('"fine"'), wrong],
  ['a list in place of a record', answer('[]'), wrong],
  ['a failure without a reason', answer('{"error": []}'), { ...wrong, code: 0 }],
  ['a failure of no known form', answer('{"error": "no"}'), { ...wrong, code: 0 }],
  ['the page of a broken server', answer('<h1>Bad gateway</h1>', 502), { code: 502, message: wrong.message }],
  ['a bare status', answer(null, 503), { code: 503, message: wrong.message }],
  ['a record under a bad status', answer('{"data": 1}', 500), { code: 500, message: wrong.message }],
  ['a refusal', answer('{"error": [{"code": 6500, "message": "Gone"}]}', 409), { code: 6500, message: 'Gone' }],
])('%s is a clear failure', async (_, respond, failure) => {
  fetchSpy.mockImplementation(respond);
  const api = new APIHTTPDataSource();
  const interceptor = jest.fn();
  api.addInterceptor(interceptor);
  await expect(api.get({ path: 'user' })).rejects.toMatchObject({ ...failure, error: [failure] });
  await expect(api.batchGet([{ path: 'user' }])).rejects.toMatchObject(failure);
  expect(interceptor).toHaveBeenLastCalledWith(expect.objectContaining({ error: [failure] }), true);
});

test('a refusal without a word has one for the customer', async () => {
  fetchSpy.mockImplementation(answer('{"error": [{"message": "", "code": 3}]}'));
  await expect(new APIHTTPDataSource().get({ path: 'user' })).rejects.toThrow(wrong.message);
});

test.each([
  ['{}', 200],
  ['{"data": null, "error": null}', 200],
  ['', 200],
  [null, 204],
])('%s with status %i means: done, nothing to say', async (text, status) => {
  fetchSpy.mockImplementation(answer(text, status));
  expect((await new APIHTTPDataSource().post({ path: 'reset' })).data ?? null).toBeNull();
});

test('null says no more than an absent field, at any depth, but where it takes out a default', async () => {
  const text = `{"data": {"id": 1, "phones": null, "choices": [{"title": null}]}, "error": null, "warning": null}`;
  fetchSpy.mockImplementation(async () => new Response(`{"responses": [${text}]}`));
  const api = new APIHTTPDataSource();
  // The names stay: laid over a former record it takes out what is gone. Only an error would say something by its name.
  const record = { data: { id: 1, phones: undefined, choices: [{ title: undefined }] }, warning: undefined };
  const { responses, hasError } = await api.batchGet([{ path: 'booking_transactions/1' }]);
  expect([responses, hasError]).toStrictEqual([[record], false]);
  fetchSpy.mockImplementation(answer(text));
  expect(await api.get({ path: 'booking_transactions/1' })).toStrictEqual(record);
  const { data: kept } = await api.get({ path: 'configuration', keepsNulls: true });
  expect(kept).toStrictEqual({ id: 1, phones: null, choices: [{ title: null }] });
});

test('lists have no nulls, also those that PHP has filtered, unless an entry is known by its place', async () => {
  const text = `{"data": {"a": [null, {"b": [1, null]}], "c": {"1": "x", "4": null, "7": "y"}, "d": {"1": 1, "e": 2}, "f": {},
    "placeholders": [null, "z"]}}`;
  fetchSpy.mockImplementation(answer(text));
  const { data } = await new APIHTTPDataSource().get({ path: 'events/1' });
  expect(data).toStrictEqual({
    a: [{ b: [1] }],
    c: ['x', 'y'],
    d: { 1: 1, e: 2 },
    f: {},
    placeholders: [null, 'z'],
  });
  const { data: kept } = await new APIHTTPDataSource().get({ path: 'reasons', keepsNulls: 'in lists' });
  expect(kept).toStrictEqual(JSON.parse(text).data);
  fetchSpy.mockImplementation(answer(`{"responses": [null, ${text}]}`));
  const { responses } = await new APIHTTPDataSource().batchGet([{ path: 'events/2' }, { path: 'events/1' }]);
  expect(responses).toEqual([{ error: [wrong] }, { data }]);
});

test('the postcode of an address is a text, also where it has digits alone', async () => {
  fetchSpy.mockImplementation(answer('{"data": {"id": 7, "postcode": 10115, "address_line_two": 5}}'));
  const { data } = await new APIHTTPDataSource().get({ path: 'addresses' });
  expect(data).toEqual({ id: 7, postcode: '10115', address_line_two: '5' });
});

test('a batch that lost an answer fails, since callers find theirs by its place', async () => {
  fetchSpy.mockImplementation(answer('{"responses": [{"data": 1}]}'));
  const requests = [{ path: 'media/1' }, { path: 'media/2' }];
  await expect(new APIHTTPDataSource().batchGet(requests)).rejects.toMatchObject(wrong);
});

test('gives up after 15 seconds, also where the platform leaves a cancelled answer open; an upload has longer', async () => {
  jest.useFakeTimers();
  const signals: (AbortSignal | null | undefined)[] = [];
  fetchSpy.mockImplementation(async (_, init) => {
    signals.push(init?.signal);
    return { ok: true, status: 200, text: () => new Promise(() => {}) } as Response;
  });
  files.put('file:///cache/me.png', 'picture');
  const api = new APIHTTPDataSource();
  const settled: unknown[] = [];
  void api.get({ path: 'user' }).catch(({ code, message }) => settled.push([code, message]));
  void api.uploadFile('file:///cache/me.png').catch(({ message }) => settled.push(message));

  await jest.advanceTimersByTimeAsync(14_999);
  expect(settled).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(settled).toEqual([[-1, 'Request timeout']]);
  expect(signals.map((signal) => signal?.aborted)).toEqual([true, false]);
  await jest.advanceTimersByTimeAsync(300_000);
  expect(settled).toHaveLength(2);
  expect(jest.getTimerCount()).toBe(0);
});

test('a report that cannot be sent is kept once, and a kept one is not kept again', async () => {
  fetchSpy.mockImplementation(answer(null, 500));
  const api = new APIHTTPDataSource();
  const keep = jest.fn();
  const remove = api.addOnLogExceptionErrorHandler(keep);
  const report = { path: 'a', exception: 1, message: 'b', body: { sid: 's3cret' }, external_identifier: 'tip' };
  await api.logException(report);
  expect(keep.mock.calls).toEqual([[[{ ...report, body: { sid: '***' } }]]]);

  await expect(api.batchLogException([report])).rejects.toMatchObject({ code: 500 });
  remove();
  await api.logException(report);
  expect(keep).toHaveBeenCalledTimes(1);
  expect(fetchSpy).toHaveBeenCalled();
});

test('an interceptor that fails spoils nothing, and one that was removed hears nothing', async () => {
  const reported = jest.spyOn(console, 'error').mockImplementation();
  fetchSpy.mockImplementation(answer('{"data": 1}'));
  const api = new APIHTTPDataSource();
  const [removed, last] = [jest.fn(), jest.fn()];
  api.addInterceptor(() => {
    throw new Error('Fault');
  });
  api.addInterceptor(removed)();
  api.addInterceptor(last);
  await expect(api.get({ path: 'user' })).resolves.toEqual({ data: 1 });
  expect([removed.mock.calls.length, last.mock.calls]).toEqual([0, [[{ data: 1 }, true]]]);
  expect(reported.mock.calls).toEqual([[new Error('Fault')]]);
});

test.each([
  ['anna', {}, 'nothing'],
  ['anna', { outlivesSession: true }, 'the answer'],
  ['anna', { sid: 'carl' }, 'the answer'],
  // Before the first session everything is meant for all.
  ['', {}, 'the answer'],
])('a request of session "%s" that %j gives the next customer %s', async (sid, options, given) => {
  const outcomes = [answer('{"data": 1}'), answer('{"error": [{"code": 5142, "message": "Over"}]}', 401)];
  for (const respond of outcomes) {
    const api = new APIHTTPDataSource();
    api.setSID(sid);
    fetchSpy.mockImplementation(async () => {
      api.setSID('ben');
      return respond();
    });
    const failure = await api.get({ path: 'media/1', ...options }).catch((error: unknown) => error);
    expect(failure instanceof SessionEnded).toBe(given === 'nothing');
  }
});

test.each([
  ['what is meant for all comes without the session, and nobody has to sign in', { outlivesSession: true }, false, 0],
  ['a sign-in goes on, and knows of it', { outlivesSession: true, isOfSignIn: true }, false, 1],
  ['what needs a session after all leads to the sign-in', { outlivesSession: true }, true, 1],
  ['what is the customer’s is asked for once', {}, false, 1],
])('where the server refuses a session everywhere, %s', async (_, options, needsSession, refusals) => {
  fetchSpy.mockReset().mockImplementation(async (url, init) => {
    const isRefused = needsSession || 'Authorization' in init!.headers!;
    return answer(isRefused ? '{"error": [{"code": 5142, "message": "Over"}]}' : '{"data": 1}')();
  });
  const api = new APIHTTPDataSource();
  api.setSID('anna');
  const ofPresentSession: unknown[] = [];
  api.addInterceptor((record, isOfPresentSession) => isOfPresentSession && ofPresentSession.push(record));
  const outcome = await api.post({ path: 'services', ...options }).catch((error: unknown) => error);
  const isPublic = 'outlivesSession' in options;
  expect(outcome).toMatchObject(isPublic && !needsSession ? { data: 1 } : { code: 5142 });
  expect(ofPresentSession).toHaveLength(refusals);
  expect(fetchSpy).toHaveBeenCalledTimes(isPublic ? 2 : 1);
});
