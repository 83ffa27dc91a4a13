import { answerWithin, createTestSession } from '#/Core/Data/Session/testSession';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IPushNotificationsRepository, IPushNotificationsService } from '#/Core/Frame/Contracts/pushNotifications';
import type { APIRequest } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { PreferencesConfigurationRepository } from '../Data/PreferencesConfigurationRepository';
import { PreferencesRepository } from '../Data/PreferencesRepository';
import { DisablePushNotificationsUseCase, EnablePushNotificationsUseCase } from './pushPreferenceUseCases';
import { SaveChoiceUseCase } from './SaveChoiceUseCase';

type ServerRecord = Record<string, unknown> | null;

/** With a server that keeps one record and answers no sooner than the caller has gone on. */
function setUp(record: ServerRecord, { isPermitted = true } = {}) {
  const server = { record, posts: [] as unknown[], refusal: '' };
  const answer = async <T>(work: () => T): Promise<T> => {
    await Promise.resolve();
    if (server.refusal) throw new Error(server.refusal);
    return work();
  };
  const session = createTestSession();
  const api = answerWithin(session, {
    get: () => answer(() => ({ data: server.record && { ...server.record } })),
    post: ({ data }: APIRequest) => {
      server.posts.push(data);
      return answer(() => ({ data: (server.record = { ...server.record, ...data }) }));
    },
  });
  const configuration = new Observable<ConfigurationTree>({});
  const repository = new PreferencesRepository(
    api,
    new PreferencesConfigurationRepository({ configuration } as IConfigurationRepository),
    { getHasPermissions: async () => isPermitted } as IPushNotificationsRepository,
    session,
  );
  const allowPushNotifications = jest.fn(async () => undefined);
  const service = { allowPushNotifications } as unknown as IPushNotificationsService;
  const items = () => repository.state.value.flatMap((group) => group.choice_items);
  return {
    server,
    configuration,
    session,
    repository,
    allowPushNotifications,
    save: new SaveChoiceUseCase(repository, service),
    titles: () => items().map(({ title }) => title),
    values: () => Object.fromEntries(items().map(({ id, value }) => [id, value])),
  };
}

test('each channel of the record is a switch, named by the studio or else by its key', async () => {
  const { repository, configuration, titles, values } = setUp({
    id: 7,
    preferences_submitted: true,
    allow_mk_email: true,
    allow_mk_pigeon: false,
  });
  await repository.getChoices();
  expect([titles(), values()]).toEqual([['E-mail', 'allow_mk_pigeon'], { allow_mk_email: 1, allow_mk_pigeon: 0 }]);
  const communication_preferences = { allow_mk_pigeon_input_label: 'Pigeon post' };
  configuration.next({ account: { components: { communication_preferences } } });
  expect(titles()).toEqual(['E-mail', 'Pigeon post']);
});

test.each([
  [true, true, 1],
  [true, false, 0],
  [false, true, 0],
])('push is %s on the server and %s on the device: the switch shows %i', async (allowed, isPermitted, shown) => {
  const { repository, values } = setUp({ allow_mk_push_notification: allowed }, { isPermitted });
  await repository.getChoices();
  expect(values()).toEqual({ allow_mk_push_notification: shown });
});

test('of two changes at once none is lost, nor by a load that is asked for between them', async () => {
  const { server, repository, save, values } = setUp({ id: 7, allow_mk_call: true, allow_mk_email: false });
  await repository.getChoices();
  await Promise.all([save.execute('allow_mk_call', 0), repository.getChoices(), save.execute('allow_mk_email', 1)]);
  expect(server.posts).toEqual([
    { allow_mk_call: false, allow_mk_email: false },
    { allow_mk_call: false, allow_mk_email: true },
  ]);
  expect(values()).toEqual({ allow_mk_call: 0, allow_mk_email: 1 });
});

test('a refused change is neither kept nor sent again with the next one', async () => {
  const { server, repository, save, values } = setUp({ allow_mk_call: true, allow_mk_email: false });
  await repository.getChoices();
  server.refusal = 'Too busy';
  await expect(save.execute('allow_mk_call', 0)).rejects.toThrow('Too busy');
  expect(values()).toEqual({ allow_mk_call: 1, allow_mk_email: 0 });
  server.refusal = '';
  await save.execute('allow_mk_email', 1);
  expect(server.record).toEqual({ allow_mk_call: true, allow_mk_email: true });
});

test('push is saved as allowed only after the device allows it; switching it off asks nothing', async () => {
  const { server, repository, save, allowPushNotifications, values } = setUp({ allow_mk_push_notification: false });
  await repository.getChoices();
  allowPushNotifications.mockRejectedValueOnce(new Error('No notifications permissions!'));
  await expect(save.execute('allow_mk_push_notification', 1)).rejects.toThrow('No notifications permissions!');
  expect([server.posts, values()]).toEqual([[], { allow_mk_push_notification: 0 }]);

  allowPushNotifications.mockImplementationOnce(async () => {
    expect(server.posts).toEqual([]);
  });
  await save.execute('allow_mk_push_notification', 1);
  await save.execute('allow_mk_push_notification', 0);
  expect(allowPushNotifications).toHaveBeenCalledTimes(2);
  expect(server.posts).toEqual([{ allow_mk_push_notification: true }, { allow_mk_push_notification: false }]);
});

test.each<[string, ServerRecord, object]>([
  ['has the key', { allow_mk_push_notification: false, allow_mk_sms: true }, { allow_mk_sms: true }],
  ['lacks the key', { id: 7, allow_mk_sms: true }, { id: 7, allow_mk_sms: true }],
  ['is empty', null, {}],
])('the answer about push reaches a server whose record %s', async (_, record, others) => {
  const { server, repository, values } = setUp(record);
  await expect(new EnablePushNotificationsUseCase(repository).execute()).resolves.toBe(true);
  expect(server.record).toEqual({ ...others, allow_mk_push_notification: true });
  expect(values()).toMatchObject({ allow_mk_push_notification: 1 });
  await expect(new DisablePushNotificationsUseCase(repository).execute()).resolves.toBe(false);
  expect(server.record).toMatchObject({ allow_mk_push_notification: false });
});

test('a change that still waits when another customer signs in is not saved for them', async () => {
  const { server, session, repository, save } = setUp({ allow_mk_call: true, allow_mk_email: false });
  await repository.getChoices();
  const changes = [save.execute('allow_mk_call', 0), save.execute('allow_mk_email', 1)];
  const outcomes = Promise.allSettled(changes);
  while (!server.posts.length) await Promise.resolve();
  session.setSID('ben');
  expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(server.posts).toHaveLength(1);
});
