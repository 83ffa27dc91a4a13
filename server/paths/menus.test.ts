import type { TemplateItem, TemplateSection } from '#/App/Data/types';
import { inGerman } from '../api/language';
import { createApp } from '../app';
import { membership } from '../seed/membership';
import { membershipOffer, tags } from '../seed/offers';
import { pages as webPages } from '../seed/pages';
import { ask, openSession } from '../testClient';

const app = createApp();
afterEach(() => void jest.useRealTimers());

const pages = [1, 2, 3, 5, 14, 20, 21, 22, 23, 24, 30, 31];

async function open(id: number, phrase?: string): Promise<TemplateSection[]> {
  const params = phrase === undefined ? undefined : { query: JSON.stringify({ filter: { phrase } }) };
  return (await ask(app, `GET menus/${id}/content`, { params })).data;
}

const wordsOf = ({ title, content }: TemplateItem) => title ?? (content?.after ?? content?.inner)?.[0]?.text;
const itemsOf = (section?: TemplateSection) => section?.content?.items ?? [];

test('pages that only links lead to are in no menu, yet they open', async () => {
  const { data } = await ask(app, 'GET menus');
  expect(data.map(({ id }: { id: number }) => id)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 14, 13, 11, 12, 15]);
  expect((await ask(app, 'GET menus/20')).data.resource_name).toBe('menus/20/content');
  expect(await ask(app, 'GET menus/99')).toEqual({ data: null });
  expect((await app.request('/pages/constructor')).status).toBe(404);
});

test('every picture and page that the studio shows is there', async () => {
  const shown = JSON.stringify([await ask(app, 'GET menus'), ...(await Promise.all(pages.map((id) => open(id))))]);
  const addresses = [...new Set(shown.match(/http:\/\/localhost[^"]*/g))];
  const answers = await Promise.all(addresses.map(async (address) => [address, (await app.request(address)).status]));
  expect(answers.filter(([, status]) => status !== 200)).toEqual([]);
  const links = [...new Set(shown.match(/screen=menu&element_id=\d+/g))];
  expect(links.filter((link) => !pages.includes(Number(link.split('=').at(-1))))).toEqual([]);
});

test.each(['2030-03-02T20:30', '2030-03-04T07:30', '2030-03-07T23:59:59.999'])(
  'whatever the studio announces at %s is still to come',
  async (time) => {
    const now = new Date(time).getTime();
    jest.useFakeTimers({ now, doNotFake: ['nextTick', 'setImmediate'] });
    const [banner, , , classes] = await open(1);
    const starts = itemsOf(classes).map(({ placeholders }) => (placeholders as { starts: number }).starts);
    expect(starts).toEqual(starts.toSorted((a, b) => a - b));
    for (const start of [banner!.content!.next_session_start!, ...starts]) expect(start * 1000).toBeGreaterThan(now);
  },
);

test('the search page finds in the whole studio, another page beside its field', async () => {
  const [found, ...others] = await open(3, 'PRIYA ');
  expect(itemsOf(found).map(wordsOf)).toEqual(['Sun salutation', 'Morning flow', 'Priya Nair']);
  expect(others).toEqual([]);
  expect(await open(3, 'submarine')).toMatchObject([{ content: { title: 'Nothing found' } }]);
  expect(await open(3, '')).toEqual(await open(3));

  const [tabs] = await open(2, 'priya');
  expect(itemsOf(tabs).map(({ title }) => title)).toEqual(['All', 'Move', 'Breathe', 'Sleep']);
  const [field, list] = itemsOf(tabs)[0]!.content!.items!;
  expect([field!.template, itemsOf(list).map(wordsOf)]).toEqual(['search', ['Sun salutation']]);
});

/** Ids, links and styles begin with a small letter or a sign. */
function textsOf(value: unknown): string[] {
  if (typeof value === 'string') return /^(\p{Lu}|<|£|\d+ )/u.test(value) ? [value] : [];
  return typeof value === 'object' && value ? Object.values(value).flatMap(textsOf) : [];
}

test('everything that the studio says has a German text', async () => {
  const paths = [
    'menus',
    'push_notifications',
    'profiles',
    ...pages.map((id) => `menus/${id}/content`),
    ...[701, 702, 703, 704].map((id) => `events/${id}`),
    'collections/501',
    'collections/502',
    'services',
    'cancel_membership_reasons',
  ];
  const answers = await Promise.all(paths.map((path) => ask(app, `GET ${path}`)));
  const params = { query: JSON.stringify({ sections: ['most_popular'] }) };
  const popular = await ask(app, 'GET search', { params });
  const anna = await openSession(app, { email: 'anna@lumet.test' });
  const own = await Promise.all(
    ['credit_activity', 'referral_stats', 'bookings/9002/tip_choice', 'booking_transactions/9003/payment_methods'].map(
      (path) => ask(app, `GET ${path}`, { headers: anna }),
    ),
  );
  const staff = await openSession(app, { email: 'staff@lumet.test' });
  // At night, when the studio is closed, and then the same time once more.
  const night = { service: { id: 101 }, unit: { id: 1 }, time_from: '2027-04-05 22:00', duration: 3600 };
  const save = () => ask(app, 'POST save_calendar_event', { headers: staff, data: night });
  const warnings = [await save(), await save()];
  const units = await ask(app, 'GET units', { headers: staff });
  const texts = textsOf([webPages, answers, popular, own, warnings, units, tags, membershipOffer, membership()]);
  const isNumber = (text: string) => /^(£[\d.]*|\d+ (%|h)|\d+ \w+ \d{4})$/.test(text);
  const same = new Set(texts.filter((text) => inGerman(text) === text && !isNumber(text)));
  expect([...same].toSorted()).toEqual([
    'Amex •••• 0005',
    'Downloads',
    'Jonas Weber',
    'Live · Sam',
    'Lumet Club',
    'Massage',
    'Mia Hart',
    'Priya Nair',
    'Sam Osei',
    'Visa •••• 4242',
    'Yoga',
  ]);
});

test('who reads German also searches in German, and gets German web pages', async () => {
  const headers = { 'X-Client-Language': 'de' };
  const params = { query: JSON.stringify({ filter: { phrase: 'regen' } }) };
  const { data } = await ask(app, 'GET menus/3/content', { headers, params });
  expect(itemsOf(data[0]).map(wordsOf)).toEqual(['Regen auf Blättern']);
  const { terms_and_conditions_url: terms } = (await ask(app, 'GET configuration', { headers })).data;
  expect(await (await app.request(terms)).text()).toContain('<h1>Nutzungsbedingungen</h1>');
});
