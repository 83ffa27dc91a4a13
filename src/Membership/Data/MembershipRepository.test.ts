import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { MembershipRepository } from './MembershipRepository';
import type { MembershipStatus } from './types';

const month = { id: 1, type: 'radio', title: 'A month', value: 1 };
const year = { id: 2, type: 'radio', title: 'A year', value: 0 };
const service = {
  id: 900,
  choices: [
    { id: 10, choice_items: [month, year] },
    { id: 11, choice_items: [{ id: 3, type: 'check', value: 1 }] },
    { id: 12 },
  ],
};
const texts = {
  not_member_title: 'Join',
  member_title: 'Yours',
  info: { plan_price: '£29.00', plan_subscription_type: '/month', purchase_total: 'To pay' },
  states: { subscribed: { button: 'Leave' }, cancel: { button: 'Left', disable_button: false } },
  benefits: { not_member: [{ title: 'Tea' }, { id: 'x', title: 'Cake', icon_url: 'cake.png' }] },
};

function setUp(answers: Record<string, unknown> = {}, changes: ConfigurationTree = {}) {
  const get = jest.fn(async ({ path }: { path: string }): Promise<{ data?: unknown }> => ({
    data: { 'services/900': service, ...answers }[path],
  }));
  const post = jest.fn(async (_request: object): Promise<object> => ({}));
  const configuration = { membership_service_id: 900, phone: '+4420', ...changes };
  const language = new Observable('en');
  const region = new Observable('uk');
  const repository = new MembershipRepository(
    { get, post } as Partial<IAPIHTTPDataSource> as IAPIHTTPDataSource,
    { configuration: new Observable(configuration) } as Partial<IConfigurationRepository> as IConfigurationRepository,
    {
      getLanguage: () => language,
      getComponentLocalization: () => new Observable({}),
    } as Partial<ILocalizationRepository> as ILocalizationRepository,
    { getProfile: () => region },
  );
  return { repository, get, post, language, region };
}

test('plan and reasons are loaded once for each language and region, and the plan whenever a caller insists', async () => {
  const { repository, get, language, region } = setUp({ cancel_membership_reasons: [{ label: 'Too far' }] });
  const load = async () => {
    await Promise.all([repository.getMembershipChoice(), repository.getMembershipCancelChoiceItems()]);
    return get.mock.calls.length;
  };
  expect([await load(), await load()]).toEqual([2, 2]);
  language.next('de');
  expect([await load(), await load()]).toEqual([4, 4]);
  region.next('aus');
  expect([await load(), await load()]).toEqual([6, 6]);
  await repository.getMembershipChoice(true);
  expect(get).toHaveBeenCalledTimes(7);
});

test('nothing of the former region is for sale in the next one, also when its answer comes last', async () => {
  const { repository, get, region } = setUp();
  await repository.getMembershipDetails(await repository.getMembershipChoice(), 'purchase');
  let answer: (value: object) => void = () => {};
  get.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const former = repository.getMembershipChoice(true);
  region.next('aus');
  expect([repository.memberDetails.value, repository.membershipChoice.value]).toEqual([{ benefits: [] }, null]);
  const plan = { id: 20 };
  get.mockResolvedValueOnce({ data: { id: 901, choices: [plan] } });
  await repository.getMembershipChoice();
  answer({ data: service });
  expect((await former).value).toBe(plan);
});

test.each([
  ['names no service', {}, { membership_service_id: undefined }, 0],
  ['names one that the server does not know', { 'services/900': null }, {}, 1],
])('a configuration that %s has no membership to sell', async (_, answers, changes, requests) => {
  const { repository, get } = setUp(answers, changes);
  const unavailable = 'Membership service is not available!';
  await expect(repository.getMembershipParams()).rejects.toThrow(unavailable);
  expect(get).toHaveBeenCalledTimes(requests);
  await expect(repository.getMembershipChoice()).rejects.toThrow(unavailable);
});

test('the booking has the choice of the customer, and leaves the plan as it is', async () => {
  const { repository } = setUp();
  const { value: plan } = await repository.getMembershipChoice();
  const choice_items = [
    { ...month, value: 0 },
    { ...year, value: 1 },
  ];
  const user = { username: 'ben@lumet.test', first_name: 'Ben', last_name: 'Cole', phones: [] };
  await expect(repository.getMembershipParams({ ...plan!, choice_items }, user)).resolves.toEqual({
    email: 'ben@lumet.test',
    first_name: 'Ben',
    last_name: 'Cole',
    phones: [],
    source: { phone: '+4420' },
    state: { position: 'on_summary' },
    service: {
      id: 900,
      choices: [
        {
          id: 10,
          choice_items: [
            { id: 1, value: 0 },
            { id: 2, value: 1 },
          ],
        },
        { id: 11, choice_items: [{ id: 3, value: 1 }] },
        { id: 12 },
      ],
    },
  });
  expect((await repository.getMembershipChoice()).value).toBe(service.choices[0]);
  expect((await repository.getMembershipParams()).service).toEqual({ id: 900 });
});

const price = [{ text: '£29.00', type: 'bold' }, expect.objectContaining({ text: '/month' })];

test.each<[MembershipStatus, object, object]>([
  ['purchase', { title: 'Join', choice: service.choices[0], details: [] }, [['Total'], price]],
  ['renew', { title: 'Yours', choice: service.choices[0], details: [], benefits: [] }, [['To pay'], price]],
  ['subscribed', { title: 'Yours', state: { type: 'subscribed', button: 'Leave' } }, []],
  ['cancel', { title: 'Yours', state: { type: 'cancel', button: 'Left', disable_button: true } }, []],
])('the page with the status "%s", and the price that it tells where there is no plan', async (status, page, row) => {
  const { repository } = setUp({}, { membership: { components: { membership_screen: texts } } });
  const shown = await repository.getMembershipDetails(await repository.getMembershipChoice(), status);
  expect(shown.value).toMatchObject({ ...page, state: { type: status } });
  const { value: other } = await repository.getMembershipDetails(new Observable(null), status);
  expect((other.details ?? []).flatMap(({ start, end }) => [start.map(({ text }) => text), end])).toEqual(row);
});

test('without texts the page still has a price; benefits without an id are known by their place', async () => {
  const { repository } = setUp();
  const plan = new Observable(null);
  const bare = (await repository.getMembershipDetails(plan, 'purchase')).value;
  expect([bare.benefits, bare.details![0]!.end.map(({ text }) => text)]).toEqual([[], ['0', '']]);

  const told = setUp({}, { membership: { components: { membership_screen: texts } } }).repository;
  const { benefits } = (await told.getMembershipDetails(plan, 'purchase')).value;
  expect(benefits.map(({ id, image }) => [id, image])).toEqual([
    ['0', undefined],
    ['x', 'cake.png'],
  ]);
});

test('a reason is sent by its place in the list, with the comment that it asks for', async () => {
  const other = { label: 'Other', requires_comment: true };
  const reasons = [{ label: 'Too far' }, { name: 'price', selected: true }, null, other];
  const { repository, post } = setUp({ cancel_membership_reasons: reasons });
  const { value: items } = await repository.getMembershipCancelChoiceItems();
  expect(items.map(({ id, title, value }) => [id, title, value])).toEqual([
    [0, 'Too far', 0],
    [1, 'price', 1],
    [3, 'Other', 0],
  ]);
  const [, , last] = items;
  await expect(repository.cancelMembership([last!])).rejects.toThrow('Please select choice item!');
  expect(post).not.toHaveBeenCalled();

  const message = 'Membership was successfully cancelled';
  await expect(repository.cancelMembership([{ ...last!, value: 1 }])).resolves.toEqual({ message });
  const comment = { ...last!.choice_items![0]!, value: 'We move' };
  post.mockResolvedValue({
    warning: [{ message: 'Rest', payload: { redirect_url: 'pause' } }],
    success: [{ message }],
  });
  const answer = await repository.cancelMembership([{ ...last!, value: 1, choice_items: [comment] }]);
  expect(answer).toEqual({ message: 'Rest', link: 'pause' });
  expect(post.mock.calls.map(([request]) => request)).toMatchObject(
    ['', 'We move'].map((text) => ({ data: { cancel_membership_reason_id: 3, comment: text } })),
  );
});

test('an answer without a list of reasons is a failure, and is not kept', async () => {
  const { repository, get } = setUp();
  const load = () => repository.getMembershipCancelChoiceItems();
  await expect(load()).rejects.toThrow('Unable to load cancel membership reasons!');
  get.mockResolvedValue({ data: [{ label: 'Too far' }] });
  await expect(load()).resolves.toHaveProperty('value.length', 1);
});
