import { createApp } from '../app';
import { ask, openSession, order } from '../testClient';

const app = createApp();
type Headers = Record<string, string>;
let guest: Headers;
beforeEach(async () => {
  await order(app, 'reset');
  // A Monday.
  await order(app, 'clock', { now: '2027-03-01T08:30' });
  guest = await openSession(app, { guest: true });
});

/** A customer who books: each request answers with the whole booking, or with its refusal. */
async function book(service: unknown, headers = guest, position = 'configurator', choices?: object[]) {
  const send = async (path: string, data: object = {}) => {
    const answer = await ask(app, `POST booking_transactions${path}`, { data, headers });
    return answer.data ?? answer.error[0].code;
  };
  const created = await send('', { service: { id: service, choices }, state: { position } });
  const { id } = created;
  const query = (from: string, to: string) =>
    JSON.stringify({ transaction_id: id, choice_item_id: 1, from_date: `2027-${from}`, to_date: `2027-${to}` });
  const getTimes = async (from = '03-01', to = from) =>
    (await ask(app, 'GET availability', { headers, params: { query: query(from, to) } })).data;
  const save = (...answers: object[]) => send(`/${id}`, { service: { id: service, choices: answers } });
  return {
    id,
    created,
    save,
    getTimes,
    send: (data: object) => send(`/${id}`, data),
    moveTo: (next: string) => send(`/${id}`, { service: { id: service }, state: { position: next } }),
    /** The first free time, at the price for all or for members. */
    pick: async (timeslot: number, column: 0 | 1 = 0, day?: string) => {
      const [date] = (await getTimes(day)).availabilities;
      const {
        choices: [choice],
      } = date.timeslots.find(({ available }: any) => available);
      return save({ id: timeslot, value: [{ choice_items: [{ ...choice.choice_items[column], value: 1 }] }] });
    },
    checkOut: (payment?: object) => send(`/${id}/checkout`, payment),
  };
}

test('a guest books the free tour', async () => {
  const tour = await book('104');
  expect(tour.created).toMatchObject({ state: { position: 'on_availability' }, service: { id: 104 }, voucher: null });
  expect(await tour.moveTo('on_summary')).toBe(6500);
  await tour.pick(1041);
  expect(await tour.moveTo('on_summary')).toMatchObject({
    work_time_formatted: expect.stringMatching(/1 March 2027.*09:00/),
  });
  expect(await tour.checkOut()).toMatchObject({
    reference_number: `LUMET-${tour.id}`,
    state: { position: 'on_summary' },
  });
});
