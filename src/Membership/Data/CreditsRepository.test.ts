import { answerWithin, createTestSession } from '#/Core/Data/Session/testSession';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { CreditsRepository } from './CreditsRepository';

function setUp(answers: Record<string, unknown> = {}) {
  const session = createTestSession();
  const configuration = new Observable<ConfigurationTree>({});
  const get = async ({ path }: { path: string }) => ({ data: answers[path] });
  const repository = new CreditsRepository(
    answerWithin(session, { get }),
    { configuration } as Partial<IConfigurationRepository> as IConfigurationRepository,
    session,
  );
  return { session, configuration, repository };
}

test('the next customer sees neither the balance nor the history of the former one', async () => {
  const activity = { id: 1, title: 'Massage', amount_formatted: '+£3.00', created_at_formatted: 'Today' };
  const { session, repository } = setUp({
    user: { credit: 12.5, credit_formatted: '£12.50' },
    credit_activity: [activity],
  });
  expect((await repository.getAvailableCredits()).value).toEqual({ total: 12.5, totalFormatted: '£12.50' });
  expect((await repository.getCreditActivities()).value).toEqual([activity]);
  session.setSID('');
  expect(repository.availableCredits.value).toEqual({ total: 0, totalFormatted: '' });
  expect(repository.creditActivities.value).toEqual([]);
});

test('a customer without any credit has none', async () => {
  const { repository } = setUp({ user: null, credit_activity: null });
  expect((await repository.getAvailableCredits()).value).toEqual({ total: 0, totalFormatted: '' });
  expect((await repository.getCreditActivities()).value).toEqual([]);
});

test('explanations follow the configuration, numbered by their places', async () => {
  const { configuration, repository } = setUp();
  const { value: before } = await repository.getCreditsExplains();
  const explains = [{ id: 7, title: 'How?', slides: [{ id: 9, title: 'So' }, { title: 'And so' }] }, { title: 'Why?' }];
  configuration.next({ membership: { components: { credits_screen: { explains } } } });
  expect([before, repository.creditsExplains.value]).toEqual([
    [],
    [
      {
        id: 0,
        title: 'How?',
        slides: [
          { id: 0, title: 'So' },
          { id: 1, title: 'And so' },
        ],
      },
      { id: 1, title: 'Why?', slides: [] },
    ],
  ]);
});
