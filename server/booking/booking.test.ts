import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { ask, openSession, order, read } from '../testClient';

const app = createApp();
type Headers = Record<string, string>;
let guest: Headers;
let anna: Headers;
beforeEach(async () => {
  await order(app, 'reset');
  // A Monday.
  await order(app, 'clock', { now: '2027-03-01T08:30' });
  guest = await openSession(app, { guest: true });
  anna = await openSession(app, { email: 'anna@lumet.test' });
});

/** A customer at a booking of theirs. Each request answers with the whole booking, or with the code of its refusal. */
class Customer {
  private constructor(
    readonly headers: Headers,
    readonly id: number,
    private readonly service: number,
  ) {}

  static async book(headers: Headers, service: number, position = 'configurator'): Promise<Customer> {
    const data = { service: { id: service }, state: { position } };
    return new Customer(headers, (await ask(app, 'POST booking_transactions', { headers, data })).data.id, service);
  }

  /** One that stands already. */
  static of = (headers: Headers, id: number): Customer => new Customer(headers, id, 101);

  async send(data: object, path = '', headers = this.headers): Promise<any> {
    const answer = await ask(app, `POST booking_transactions/${this.id}${path}`, { headers, data });
    return answer.data ?? answer.error[0].code;
  }

  read = async (): Promise<any> =>
    (await ask(app, `GET booking_transactions/${this.id}`, { headers: this.headers })).data;

  answer = (...choices: object[]) => this.send({ service: { id: this.service, choices } });
  moveTo = (position: string) => this.send({ service: { id: this.service }, state: { position } });
  checkOut = (payment: object = { payment_method_id: 'studio' }) => this.send(payment, '/checkout');

  async getTimes(date = '2027-03-01'): Promise<any[]> {
    const query = JSON.stringify({ transaction_id: `${this.id}`, from_date: date, to_date: date });
    const { data } = await ask(app, 'GET availability', { headers: this.headers, params: { query } });
    return data.availabilities[0].timeslots.filter(({ available }: any) => available);
  }

  /** The first free time, at the price for all or for members. */
  async pick(timeslot: number, column: 0 | 1 = 0): Promise<any> {
    const item = (await this.getTimes())[0].choices[0].choice_items[column];
    return this.answer({ id: timeslot, value: [{ choice_items: [{ ...item, value: 1 }] }] });
  }
}

const find = (items: any[], id: number): any =>
  items.flatMap((item) => (item.id === id ? [item] : [find(item.choice_items ?? [], id)])).find(Boolean);
const rowsOf = ({ price }: any) => price.price_breakdown.map(({ name, value }: any) => `${name} ${value}`);
const hoursOf = (times: any[]) => times.map(({ time }) => time);

test('a guest books the free tour, which stays where it is told to begin', async () => {
  const tour = await Customer.book(guest, 104);
  expect(await tour.read()).toMatchObject({ id: tour.id, state: { position: 'configurator' }, voucher: null });
  expect(await tour.moveTo('on_summary')).toBe(6500);
  await tour.pick(1041);
  expect(await tour.moveTo('on_summary')).toMatchObject({
    state: { position: 'on_summary' },
    work_time_formatted: expect.stringMatching(/1 March 2027.*09:00/),
  });
  expect(await tour.checkOut({})).toMatchObject({
    reference_number: `LUMET-${tour.id}`,
    state: { position: 'on_summary' },
  });
  expect(hoursOf(await (await Customer.book(anna, 104)).getTimes())).not.toContain('09:00');
});

describe('Anna has a massage', () => {
  let massage: Customer;
  const withTip = (option: number) => ({
    id: 10162,
    choice_items: [101621, 101622, 101623].map((id) => ({ id, value: Number(id === option) })),
  });
  beforeEach(async () => {
    massage = await Customer.book(anna, 101);
    await massage.answer({ id: 10111, value: 0 }, { id: 10114, value: 1 }, { id: 10121, value: 1 });
    await massage.pick(1013);
  });

  const payByCard = async () => {
    const { payload } = await massage.send({ payment_method_id: 'card' }, '/paymethod_setup');
    const body = JSON.stringify({ client_secret: payload.client_secret, card_number: '4242 4242 4242 4242' });
    const { id: token } = (await (
      await app.request('/provider/stripe/confirm', { method: 'POST', body })
    ).json()) as any;
    return { payment_method_id: 'card', paymethod: { setup: { type: 'stripe_payment_create', payload: { token } } } };
  };
  const readPayments = async () => (await read(app, 'payments')).map(({ amount, state }) => `${amount} ${state}`);

  test('with oil, a tip and a promo code, and pays by card', async () => {
    const payload = { service: { choices: [{ id: 10142, value: 1 }, withTip(101621)] }, voucher: 'EXPIRED' };
    expect(await massage.send(payload)).toBe(400);
    expect(rowsOf(await massage.read())).toEqual(['Deep tissue massage £85.00', 'Total £85.00']);
    const saved = await massage.send({ ...payload, voucher: ' welcome10' });
    expect(rowsOf(saved)).toEqual([
      'Deep tissue massage £85.00',
      'Cedar oil £6.00',
      'Promo code -£9.10',
      'Tip £5.00',
      'Total £86.90',
    ]);
    await massage.moveTo('on_summary');
    const done = await massage.checkOut(await payByCard());
    expect(done).toMatchObject({ price: saved.price, payment_method_title: 'Card' });
    expect(find(done.service.choices, 10162)).toMatchObject({
      customize: { tipped: true, status: 'success' },
      payload: { units: [{ name: 'Mia Hart' }] },
    });
    expect(await readPayments()).toEqual(['8690 confirmed']);
  });

  test('the payment goes back when the time is sold meanwhile, and she finds another one', async () => {
    await massage.moveTo('on_summary');
    const payment = await payByCard();
    await order(app, 'slot', { transaction_id: massage.id });
    expect(await massage.checkOut(payment)).toBe(6500);
    expect(await readPayments()).toEqual(['8500 over']);
    expect(await massage.send({ state: { position: 'on_availability' } })).toMatchObject({ work_time_formatted: '' });
    expect(await massage.pick(1013)).toMatchObject({ work_time_formatted: expect.stringContaining('12:00') });
  });

  test('afterwards she can only add a tip, once', async () => {
    const done = await massage.checkOut();
    const others = { first_name: 'Eve', voucher: 'nonsense', state: { position: 'init' } };
    const save = (option: number) =>
      massage.send({ ...others, service: { choices: [{ id: 10142, value: 1 }, withTip(option)] } });
    expect(await save(0)).toEqual(done);
    const tipped = await save(101622);
    expect(find(tipped.service.choices, 10162).customize).toMatchObject({ tipped: true });
    expect({ ...tipped, service: done.service }).toEqual(done);
    expect([await save(101622), await save(101621)]).toEqual([tipped, 409]);
  });

  test('another time costs nothing more, and the old one is free again', async () => {
    await massage.checkOut(await payByCard());
    const other = await Customer.book(guest, 101);
    await other.answer({ id: 10121, value: 1 });
    expect(hoursOf(await other.getTimes())).toEqual(['12:00', '13:00', '15:00', '16:00', '17:00']);

    expect(await massage.send({ state: { position: 'on_availability' } })).toMatchObject({
      state: { position: 'on_availability' },
    });
    const [, , later] = await massage.getTimes();
    expect(await massage.answer({ id: 1013, value: later.choices })).toHaveProperty('id');
    expect(await massage.moveTo('on_summary')).toHaveProperty('id');
    expect((await ask(app, `GET booking_transactions/${massage.id}/payment_methods`, { headers: anna })).data).toEqual(
      [],
    );
    expect(await massage.checkOut({})).toMatchObject({ reference_number: `LUMET-${massage.id}` });
    expect(await readPayments()).toEqual(['8500 confirmed']);
    expect(hoursOf(await other.getTimes())).toContain('09:00');
  });
});

test('a guest who signs in during a booking keeps it, as it is', async () => {
  const yoga = await Customer.book(guest, 102, 'init');
  const address = { address_line_one: '45 Frith Street', address_line_two: 'Flat 8', postcode: 'W1D 3QF', id: 6 };
  const saved = await yoga.answer({ id: 10211, value: address }, { id: 10222, value: 3 });
  expect(saved).toMatchObject({
    first_name: '',
    phones: [],
    state: { position: 'init' },
    address_display_text: 'Flat 8, 45 Frith Street, W1D 3QF',
  });
  expect(rowsOf(saved)).toEqual(['Yoga at your home £150.00', 'Total £150.00']);

  const data = { username: 'ben@lumet.test', password: 'Lumet-2024' };
  const { sid } = (await ask(app, 'POST login', { headers: guest, data })).data.session;
  expect(await yoga.read()).toBeNull();
  expect(await Customer.of({ Authorization: sid }, yoga.id).read()).toEqual(saved);
});

test('the first consultation asks on after an injury, and keeps what a save does not name', async () => {
  const talk = await Customer.book(guest, 103);
  const idsOf = ({ service }: any) => service.choices.map(({ id }: any) => id);
  expect(idsOf(await talk.read())).toEqual([1031, 1033, 1034, 1035, 1036]);
  const more = await talk.answer({ id: 10311, value: 0 }, { id: 10312, value: 1 }, { id: 10341, value: 'I sit' });
  expect(idsOf(more)).toEqual([1031, 1032, 1033, 1034, 1035, 1036]);
  const less = await talk.answer({ id: 1031, choice_items: [{ id: 10312 }] }, { id: 10321, value: 'My knee' });
  expect(idsOf(less)).toEqual([1031, 1033, 1034, 1035, 1036]);
  expect(find(less.service.choices, 1031).value).toBe(1);
  expect(find(less.service.choices, 10312)).not.toHaveProperty('value');
  expect(find(less.service.choices, 10341).value).toBe('I sit');
});

test('who takes the price for members becomes one with the checkout; who is one pays no more', async () => {
  const bath = await Customer.book(guest, 105);
  const joining = ['Sound bath £12.00', 'First month of your membership £29.00', 'Total £41.00'];
  expect(rowsOf(await bath.pick(1054, 1))).toEqual(joining);
  expect(rowsOf(await bath.checkOut())).toEqual(joining);
  const { membership } = (await ask(app, 'GET user', { headers: guest })).data;
  expect(membership).toEqual({ valid_to: new Date(2027, 3, 1, 8, 30).getTime() / 1000, cancellation_requested: false });
  const again = await Customer.book(guest, 105);
  expect(rowsOf(await again.pick(1054, 1))).toEqual(['Sound bath £12.00', 'Total £12.00']);

  const club = await Customer.book(guest, 900, 'on_summary');
  await club.answer({ id: 90111, value: 0 }, { id: 90112, value: 1 });
  expect(rowsOf(await club.checkOut())).toEqual(['Lumet Club £290.00', 'Total £290.00']);
  expect((await ask(app, 'GET user', { headers: guest })).data.membership.valid_to).toBe(
    new Date(2028, 3, 1, 8, 30).getTime() / 1000,
  );
});

test('a sold time stops the way forward only, and is given up then', async () => {
  const bath = await Customer.book(anna, 105);
  await bath.pick(1054);
  await order(app, 'slot', { date: '2027-03-01', time: '09:00' });
  expect(find((await bath.answer({ id: 10512, value: 1 })).service.choices, 1054)).toHaveProperty('value');
  expect(await bath.moveTo('configurator')).toHaveProperty('id');
  expect(await bath.moveTo('on_availability')).toHaveProperty('id');
  expect(find((await bath.send({})).service.choices, 1054)).toHaveProperty('value');
  expect(await bath.moveTo('after_availability')).toBe(6500);
  expect(await bath.read()).toMatchObject({ state: { position: 'on_availability' }, work_time_formatted: '' });
  expect(hoursOf(await bath.getTimes())[0]).toBe('10:00');
});

test('what customers say of a booking goes to the address that all businesses share', async () => {
  const tell = async (namespace: string) => {
    const headers = { 'X-Client-Token': APPLICATION_TOKEN };
    const body = JSON.stringify({ source: 'after_booking', text: 'Rating: 5' });
    return (await app.request(`/api/${namespace}/application_feedback`, { method: 'POST', headers, body })).json();
  };
  expect([await tell('shared'), await tell('client')]).toEqual([
    {},
    { error: [expect.objectContaining({ code: 404 })] },
  ]);
});

test('services are found in the customer’s own words', async () => {
  const search = async (query: object, headers?: Headers) =>
    (await ask(app, 'GET search', { headers, params: { query: JSON.stringify(query) } })).data.map(
      ({ id, type }: any) => id ?? type,
    );
  expect(await search({ phrase: '' })).toEqual([101, 102, 105, 103, 104]);
  expect(await search({ phrase: 'GONG' })).toEqual([105]);
  expect(await search({ phrase: 'klangbad' }, { 'X-Client-Language': 'de' })).toEqual([105]);
  expect(await search({ phrase: '', title: 'Sound bath' })).toEqual([105]);
  expect(await search({ sections: ['most_popular'] })).toEqual(['delimiter', 101, 102, 105, 103]);

  const params = { filter: JSON.stringify({ choices: { positions: ['init'] } }) };
  expect((await ask(app, 'GET services/102', { params })).data.choices).toMatchObject([{ id: 1021 }]);
  const query = JSON.stringify({ phrase: 'E16' });
  expect((await ask(app, 'GET search_address', { params: { query } })).data).toMatchObject([
    { address_formatted: 'Flat 3, 14 Lamb Street, E1 6AN' },
    { postcode: 'E1 6AN' },
  ]);
});
