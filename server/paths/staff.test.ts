import { createApp } from '../app';
import { ask, openSession, order } from '../testClient';

const app = createApp();
let staff: Record<string, string>;
beforeEach(async () => {
  await order(app, 'reset');
  await order(app, 'clock', { now: '2027-04-05T08:30' });
  staff = await openSession(app, { email: 'staff@lumet.test' });
});

const get = async (path: string, query?: object) =>
  (await ask(app, `GET ${path}`, { headers: staff, params: query && { query: JSON.stringify(query) } })).data;
const save = (data: object, path = 'save_calendar_event') => ask(app, `POST ${path}`, { headers: staff, data });
const open = (id: number) => get(`jobs/${id}/calendar_event`);

/** What the editor sends of a new appointment with Mia. */
const form = (time_from: string, time_to: string) => ({
  type: 1,
  service: { id: 101 },
  unit: { id: 1 },
  time_from: `2027-04-06 ${time_from}`,
  time_to: `2027-04-06 ${time_to}`,
  from: { id: 600, title: '10:00' },
});

test.each([
  'GET jobs/9101/calendar_event',
  'POST save_calendar_event',
  'GET clients',
  'POST clients',
  'GET units',
  'GET contractors/31/units',
])('%s is for the staff alone', async (request) => {
  const anna = await openSession(app, { email: 'anna@lumet.test' });
  expect(await ask(app, request)).toMatchObject({ error: [{ code: 5142 }] });
  expect(await ask(app, request, { headers: anna })).toMatchObject({ error: [{ code: 403 }] });
});

test('an appointment comes with all that it is about, and keeps what a change does not name', async () => {
  expect(await open(9102)).toMatchObject({
    time_from: '2027-04-06 23:00',
    time_to: '2027-04-07 00:00',
    duration: 3600,
  });
  expect(await open(1)).toBeNull();
  const before = await open(9101);
  expect(before).toMatchObject({
    service: { title: 'Deep tissue massage' },
    client: { first_name: 'Anna' },
    unit: { name: 'Mia Hart' },
    duration: 50 * 60,
  });
  expect(before.service.choices).not.toHaveLength(0);

  expect(await save({ id: 9101, time_from: '2027-04-07 11:00' })).toEqual({ data: { id: 9101 } });
  const moved = { ...before, time_from: '2027-04-07 11:00', time_to: '2027-04-07 11:50' };
  expect(await open(9101)).toEqual(moved);
  // The editor's form leaves out the price that a host has not told, and what the staff has emptied.
  await save({ id: 9101, type: 1 });
  expect(await open(9101)).toEqual(moved);
  await save({ id: 9101, type: 1, emptied: ['price', 'comment', 'client', 'unit'] });
  const { price: _price, comment: _comment, client: _client, unit: _unit, ...rest } = moved;
  expect(await open(9101)).toEqual(rest);
  expect(await save({ id: 9101, emptied: ['service'] })).toMatchObject({ error: [{ code: 400 }] });
});

test.each([
  ['Friday', '2027-04-09', '2027-04-10 23:00', '2027-04-11 00:00'],
  ['Saturday', '2027-04-10', '2027-04-12 23:00', '2027-04-13 00:00'],
])('on a %s, too, the late appointment of the next open day ends at midnight', async (_, day, time_from, time_to) => {
  await order(app, 'clock', { now: `${day}T08:30` });
  expect(await open(9102)).toMatchObject({ time_from, time_to, duration: 3600 });
});

test('nobody is booked twice unless the staff says so', async () => {
  const { data, warning } = await save(form('09:45', '10:45'));
  expect([data, warning[0].payload]).toMatchObject([undefined, { type: 'confirm' }]);
  expect(await open(9103)).toBeNull();
  const { params } = warning[0].payload.buttons.find(({ action }: { action: string }) => action === 'submit').payload;
  expect(await save({ ...form('09:45', '10:45'), ...params })).toEqual({ data: { id: 9103 } });
  // One begins when the other ends, and another professional is free.
  expect(await save(form('10:45', '11:45'))).toEqual({ data: { id: 9104 } });
  expect(await save({ ...form('09:45', '10:45'), unit: { id: 3 } })).toEqual({ data: { id: 9105 } });
});

test('who hears no answer and saves again has made one appointment and one customer, as they are now', async () => {
  const first = { ...form('11:00', '12:00'), client: { id: 1 }, comment: 'Hi', guid: 'form-1' };
  expect(await save(first)).toEqual({ data: { id: 9103 } });
  const { client: _client, comment: _comment, ...second } = first;
  const emptied = ['client', 'comment'];
  expect(await save({ ...second, time_to: '2027-04-06 12:30', emptied })).toEqual({ data: { id: 9103 } });
  const saved = await open(9103);
  expect(saved).toMatchObject({ time_to: '2027-04-06 12:30' });
  expect([saved.client, saved.comment]).toEqual([undefined, undefined]);
  expect(await save({ ...form('13:00', '14:00'), guid: 'form-2' })).toEqual({ data: { id: 9104 } });

  const ida = { first_name: 'Ida', email: 'ida@lumet.test', guid: 'form-3' };
  await save(ida, 'clients');
  expect(await save({ ...ida, first_name: 'Ada' }, 'clients')).toMatchObject({ data: { id: 4, first_name: 'Ada' } });
});

test.each([
  ['07:45', '08:30'],
  ['19:30', '20:15'],
])('an appointment from %s to %s is saved with a word about the opening hours', async (from, to) => {
  const { data, warning } = await save(form(from, to));
  expect(warning).toMatchObject([{ payload: { type: 'alert' } }]);
  expect(await open(data.id)).toMatchObject({ time_from: `2027-04-06 ${from}` });
});

test.each([
  [400, { service: undefined }],
  [400, { time_from: undefined, time_to: undefined }],
  [400, { time_to: '2027-04-06 10:00' }],
  [404, { id: 12 }],
  [404, { client: { id: 12 } }],
])('refuses with %i an appointment with %j', async (code, mistake) => {
  expect(await save({ ...form('11:00', '12:00'), ...mistake })).toMatchObject({ error: [{ code }] });
});

test('customers are found by their name, added and changed', async () => {
  const names = async (name: string) =>
    (await get('clients', { name })).map((client: { first_name: string }) => client.first_name);
  expect([await names(''), await names('anna r'), await names('nobody')]).toEqual([
    ['Anna', 'Ben', 'Hanna'],
    ['Anna'],
    [],
  ]);
  const tom = { first_name: 'Tom', last_name: 'Hill', phone: '447700900200', email: 'tom@lumet.test' };
  const { data } = await save(tom, 'clients');
  expect(data).toEqual({ ...tom, id: 4 });
  expect(await save({ ...data, city: 'Leeds' }, 'clients')).toEqual({ data: { ...data, city: 'Leeds' } });
  expect(await save({ ...data, email: 'tom' }, 'clients')).toMatchObject({ error: [{ code: 400 }] });
  expect(await names('hill')).toEqual(['Tom']);
  await save({ first_name: 'Ida', email: 'ida@lumet.test' }, 'clients');
  expect(await names('unde')).toEqual([]);
});

test('a contractor has professionals of their own', async () => {
  const ids = async (path: string) => (await get(path)).map(({ id }: { id: number }) => id);
  expect([await ids('units'), await ids('contractors/31/units'), await ids('contractors/32/units')]).toEqual([
    [1, 2, 3],
    [1, 2],
    [],
  ]);
});
