import type { BookableService } from '#/Book/types';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { APIRequest, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { ServicesRepository } from './ServicesRepository';

const yoga: BookableService = { id: 102, title: 'Yoga', visible: true, keywords: ['Stretching'] };
const massage: BookableService = { id: 101, title: 'Massage', description: 'After your YOGA', visible: true };
const plan: BookableService = { id: 900, title: 'Yoga for members' };

/** A studio that answers in the customer's language, or as `answers` tells for the next requests. */
function setUp() {
  const language = new Observable('en');
  const region = new Observable('uk');
  const answers: (BookableService[] | Error | Promise<BookableService[]>)[] = [];
  const requests: string[] = [];
  const give = ({ path, params }: APIRequest): BookableService[] | BookableService | null => {
    if (path === 'services') return [massage, plan, yoga];
    if (path.startsWith('services/')) return path.endsWith('/102') ? yoga : null;
    const heading: BookableService = {
      id: 0,
      type: 'delimiter',
      title: language.value === 'de' ? 'Beliebt' : 'Popular',
    };
    const popular: BookableService[] = [heading, { ...yoga, type: 'service' }, { ...massage, type: 'button' }];
    return params?.query?.sections ? popular : [{ ...yoga, title: String(params?.query?.phrase) }];
  };
  const api = {
    get: async (request: APIRequest) => {
      requests.push(`${language.value} ${request.path} ${JSON.stringify(request.params?.query ?? {})}`);
      const answer = await answers.shift();
      if (answer instanceof Error) throw answer;
      return { data: answer ?? give(request) };
    },
  } as unknown as IAPIHTTPDataSource;
  const localization = { getLanguage: () => language } as ILocalizationRepository;
  return {
    repository: new ServicesRepository(api, localization, { getProfile: () => region }),
    language,
    region,
    answers,
    requests,
  };
}

const titlesOf = ({ values }: { values: BookableService[] }) => values.map(({ title }) => title);

test('the catalogue is loaded once, and searched on the device', async () => {
  const { repository, requests } = setUp();
  const [all] = await Promise.all([repository.getServices('', 1), repository.getServices('', 1)]);
  expect(titlesOf(all)).toEqual(['Massage', 'Yoga']);
  expect(titlesOf(await repository.getServices('yoga', 2))).toEqual(['Massage', 'Yoga']);
  expect(await repository.getServices('STRETCH', 2)).toEqual({ values: [yoga], isEnd: true, page: 2 });
  expect(requests).toEqual(['en services {}']);
});

test.each<[string, (repository: ServicesRepository) => Promise<unknown>]>([
  ['services', (repository) => repository.getServices('', 1)],
  ['popular services', (repository) => repository.getPopularServices()],
])('%s are loaded again after a failure, without any, and in another language or region', async (_, load) => {
  const { repository, language, region, answers, requests } = setUp();
  answers.push(new Error('Offline'), []);
  await expect(load(repository)).rejects.toThrow('Offline');
  for (let time = 0; time < 3; time++) await load(repository);
  expect(requests).toHaveLength(3);
  language.next('de');
  await load(repository);
  await load(repository);
  expect(requests.slice(3)).toEqual([expect.stringMatching(/^de /)]);
  region.next('aus');
  await load(repository);
  await load(repository);
  expect(requests).toHaveLength(5);
});

test('a search that has been answered sends nothing when it is repeated', async () => {
  const { repository, language, requests } = setUp();
  const query = { category: 'calm' };
  const search = (record = query, phrase = 'tea', page = 1) => repository.searchServices(phrase, page, record);
  const first = await search();
  expect(await search()).toEqual(first);
  expect(requests).toEqual(['en search {"category":"calm","phrase":"tea"}']);
  await search({ ...query });
  await search(query, 'te');
  await search(query, 'te', 2);
  language.next('de');
  await search(query, 'te', 2);
  expect(requests).toHaveLength(5);
});

test('a search that has failed is sent again', async () => {
  const { repository, answers } = setUp();
  await repository.searchServices('te', 1);
  answers.push(new Error('Offline'));
  await expect(repository.searchServices('tea', 1)).rejects.toThrow('Offline');
  expect(titlesOf(await repository.searchServices('tea', 1))).toEqual(['tea']);
});

test('a late answer belongs to its own phrase', async () => {
  const { repository, answers } = setUp();
  answers.push(waitTimeout(20).then(() => [massage]));
  const slow = repository.searchServices('te', 1);
  expect(titlesOf(await repository.searchServices('tea', 1))).toEqual(['tea']);
  expect(titlesOf(await slow)).toEqual(['Massage']);
  expect(titlesOf(await repository.searchServices('tea', 1))).toEqual(['tea']);
});

test('popular services have a heading, which a search among them leaves out', async () => {
  const { repository } = setUp();
  const { value, title } = await repository.getPopularServices();
  expect([title, ...titlesOf({ values: value.value })]).toEqual(['Popular', 'Popular', 'Yoga', 'Massage']);
  expect((await repository.getPopularServices('mass')).title).toBe('Popular');
  expect(titlesOf({ values: value.value })).toEqual(['Massage']);
});

test('popular services in the former language come too late for those who read another one', async () => {
  const { repository, language, answers } = setUp();
  answers.push(waitTimeout(20).then(() => [massage]));
  const former = repository.getPopularServices();
  language.next('de');
  const { value } = await repository.getPopularServices();
  expect(titlesOf({ values: (await former).value.value })).toEqual(['Massage']);
  expect(titlesOf({ values: value.value })).toEqual(['Beliebt', 'Yoga', 'Massage']);
});

test('a service that the studio does not have is a failure', async () => {
  const { repository } = setUp();
  await expect(repository.getService('102')).resolves.toBe(yoga);
  await expect(repository.getServiceWithInitChoices(7)).rejects.toThrow('Service is not found!');
});
