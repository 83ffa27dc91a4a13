/*
 * Checks how the user's record follows the session, the server and the device's cache. Each of the
 * tests with requests builds its own session through `setUp`, asks for the user, and then settles
 * the waiting requests by their index, so it decides whether a change of session or of the record
 * comes before or after an answer. What subscribers saw, what the cache holds and how many
 * requests were sent are compared afterwards. Passing the cache of one `setUp` to the next plays a
 * second start on the same device.
 */
import { answerWithin, createTestSession } from '#/Core/Data/Session/testSession';
import { CacheDataSource } from '#/Core/Data/Storage/CacheDataSource';
import { release } from '#/Core/Frame/Observables/ownership';
import type { User } from '../types';
import { CurrentUser } from './CurrentUser';

/**
 * The keys are session ids. The guest has the type id that `CurrentUser` takes for anonymous, and
 * no first name, so it shows up as 8 in `published`.
 */
const users: Record<string, User> = {
  anna: { id: 1, type_id: 2, first_name: 'Anna' },
  guest: { id: 8, type_id: 1 },
};

interface Request {
  /** With the record of the session that it was sent with. */
  answer(): Promise<void>;
  refuse(message: string): Promise<void>;
}

/** `sid` names the session's user, and the cache is the device. Requests wait until the test answers them. */
function setUp(sid: string, cache = new CacheDataSource()) {
  const session = createTestSession(sid, cache);
  const requests: Request[] = [];
  const get = () =>
    new Promise((resolve, reject) => {
      // Looked up when the request is made, not when it is answered: a request sent as anna still
      // brings anna after the session has become the guest's.
      const data = users[session.getSID().value ?? ''];
      const settle = async (end: () => void) => {
        end();
        // Lets the promise chains behind the answer run on before the test does. A request that
        // follows from an answer is therefore already in `requests` when `answer()` has resolved.
        for (let turn = 0; turn < 20; turn++) await Promise.resolve();
      };
      requests.push({
        answer: () => settle(() => resolve({ data })),
        refuse: (message) => settle(() => reject(new Error(message))),
      });
    });
  const current = new CurrentUser(answerWithin(session, { get }), session);
  const published: unknown[] = [];
  // Subscribing delivers the held value at once, which is why the expected lists begin with null.
  current.record.subscribe((user) => published.push(user?.first_name ?? user?.id ?? user));
  const remembered = () => session.getCopy<User>(CurrentUser.storageKey) ?? null;
  /** What the caller hears: the record that is held then, or the failure. */
  const ask = (force = false) =>
    current.get(force).then(
      () => current.record.value?.id ?? null,
      ({ message }: Error) => message,
    );
  return { session, cache, requests, current, published, remembered, ask };
}

// Only a value other than undefined makes a membership: the last row has two keys and still counts
// as none.
test.each<[User['membership'] | [], object | undefined]>([
  [{ valid_to: 1 }, { valid_to: 1 }],
  [{}, undefined],
  [[], undefined],
  [{ valid_to: undefined, cancellation_requested: undefined }, undefined],
])('a membership %j is %j', (membership, read) => {
  expect(CurrentUser.read({ id: 1, membership } as User)?.membership).toEqual(read);
});

test('callers share one request, and only the first hears of its failure', async () => {
  const { requests, ask, current, remembered } = setUp('anna');
  // The second call forces a load, but joins the one that is under way instead of sending another
  // request.
  const both = [ask(), ask(true)];
  await requests[0]!.answer();
  await expect(Promise.all(both)).resolves.toEqual([1, 1]);
  // Answered from the loaded record, so the count stays at one.
  await expect(ask()).resolves.toBe(1);
  expect(requests).toHaveLength(1);
  expect(remembered()).toEqual({ ...users.anna, isAnonymous: false });

  const again = [ask(true), ask(true)];
  await requests[1]!.refuse('Too busy');
  // The first call began the load and gets its error. The second only joined it, and goes on with
  // user 1, who is still held.
  await expect(Promise.all(again)).resolves.toEqual(['Too busy', 1]);
  expect(current.record.value?.id).toBe(1);
  expect(requests).toHaveLength(2);
});

test('without a session nothing is asked, and nobody is remembered', async () => {
  const { cache, current, session } = setUp('anna');
  // Leaves a user in the shared cache, so that the next start has somebody it must not show.
  current.hold(users.anna);
  release(session);
  const { requests, ask, published, remembered } = setUp('', cache);
  await expect(ask(true)).resolves.toBeNull();
  expect([requests.length, remembered(), published]).toEqual([0, null, [null]]);
});

test('what the device remembers counts as loaded, also when that is nobody', async () => {
  // The cache is empty here. `restore` still marks the session as loaded, with null as its record,
  // and only a forced call reaches the server.
  const { requests, ask, current } = setUp('anna');
  current.restore();
  await expect(ask()).resolves.toBeNull();
  // Not awaited, because this request is never answered. Only that it was sent matters.
  void ask(true);
  expect(requests).toHaveLength(1);
});

test.each<[string, string, number | null]>([
  ['the same session', 'anna', 1],
  ['another one', 'guest', null],
  ['none', '', null],
])('a later start with %s knows user %s as %s', async (_, sid, expected) => {
  // The first start loads anna and leaves her in the cache that the later one gets.
  const { cache, requests, ask, session } = setUp('anna');
  const first = ask();
  await requests[0]!.answer();
  await first;
  release(session);

  // The device's store may give the session id after everything is made.
  const later = setUp('', cache);
  // Going from no session to anna must not drop the copy, or the first row would end with null.
  // For the guest the same copy must not turn up.
  if (sid) later.session.setSID(sid);
  later.current.restore();
  expect(later.current.record.value?.id ?? null).toBe(expected);
});

test.each(['', 'guest'])('a user who is held goes with the session, when the next one is "%s"', async (next) => {
  const { session, requests, ask, published, remembered } = setUp('anna');
  const first = ask();
  await requests[0]!.answer();
  await first;
  // The record and its copy are gone as soon as the id changes, before anybody asks again.
  session.setSID(next);
  expect([published.at(-1), remembered()]).toEqual([null, null]);

  const later = ask();
  // With an empty id no second request exists, hence the optional call.
  await requests[1]?.answer();
  await expect(later).resolves.toBe(next ? 8 : null);
  expect(published).toEqual(next ? [null, 'Anna', null, 8] : [null, 'Anna', null]);
});

test.each<[string, (request: Request) => Promise<void>]>([
  ['answer', (request) => request.answer()],
  ['failure', (request) => request.refuse('Too late')],
])('the %s to a former session is nothing to the next one', async (_, settle) => {
  const { session, requests, ask, published, remembered } = setUp('anna');
  const callers = [ask(), ask()];
  // Nobody was loaded yet, so the change itself publishes nothing. The old request stays open and
  // is settled under the new session.
  session.setSID('guest');
  await settle(requests[0]!);
  // Whichever way the first request ends, it leads to a second one for the guest, and neither its
  // user nor its error gets out.
  expect([requests.length, published, remembered()]).toEqual([2, [null], null]);
  await requests[1]!.answer();
  await expect(Promise.all(callers)).resolves.toEqual([8, 8]);
  expect(published).toEqual([null, 8]);
});

test('callers of a former session hear of the failure of the next one', async () => {
  const { session, requests, ask } = setUp('anna');
  const callers = [ask(), ask()];
  session.setSID('guest');
  await requests[0]!.answer();
  await requests[1]!.refuse('Too busy');
  // The second caller joined a load for anna, but the failure belongs to the guest's session.
  // There is no record it could go on with, so it gets the error as well.
  await expect(Promise.all(callers)).resolves.toEqual(['Too busy', 'Too busy']);
});

test('a load that a sign-out has overtaken ends with nobody', async () => {
  const { session, requests, ask, published } = setUp('anna');
  const caller = ask();
  session.setSID('');
  await requests[0]!.answer();
  await expect(caller).resolves.toBeNull();
  // An empty id starts no further request, unlike a change to another user.
  expect([requests.length, published]).toEqual([1, [null]]);
});

test('an answer that is older than a change does not take it back', async () => {
  const { requests, ask, current } = setUp('anna');
  const first = ask();
  await requests[0]!.answer();
  await first;
  const reload = ask(true);
  // Raises the count of changes after the reload has noted it, so the answer to `requests[1]` is
  // dropped and a third request goes out.
  current.update({ language: 'de' });
  await requests[1]!.answer();
  // Has to be checked before the third answer, which replaces the whole record and carries no
  // language.
  expect(current.record.value?.language).toBe('de');
  await requests[2]!.answer();
  await expect(reload).resolves.toBe(1);
});
