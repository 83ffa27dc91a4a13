import { hmacSha256 } from '#/Platform/Payment/hmac';
import { createApp } from '../app';
import { ask, openSession, order, read } from '../testClient';

const app = createApp();
let headers: Record<string, string>;
beforeEach(async () => {
  await order(app, 'reset');
  headers = await open('anna');
});

const open = (name: string) => openSession(app, { email: `${name}@lumet.test` });
const PATH = 'booking_transactions/9003';
const post = (path: string, data: object = {}, as = headers) => ask(app, `POST ${PATH}${path}`, { data, headers: as });
const methods = async () => (await ask(app, `GET ${PATH}/payment_methods`, { headers })).data;
const secretOf = async (payment_method_id: string): Promise<string> =>
  (await post('/paymethod_setup', { payment_method_id })).data.payload.client_secret;
const provider = async (path: string, body: object): Promise<any> =>
  (await app.request(`/provider/${path}`, { method: 'POST', body: JSON.stringify(body) })).json();
const confirm = (client_secret: string) =>
  provider('stripe/confirm', { client_secret, card_number: '4242424242424242' });
const checkOut = (payment_method_id: string, type?: string, token?: string) =>
  post('/checkout', { payment_method_id, paymethod: type && { setup: { type, payload: { token } } } });
const checkOutCard = (token: string) => checkOut('card', 'stripe_payment_create', token);
const states = async () => (await read(app, 'payments')).map(({ amount, state }) => `${amount} ${state}`);
const refused = { error: [{ code: 400, message: expect.any(String) }] };

test('a payment counts once, however often it is asked for', async () => {
  const secret = await secretOf('card');
  expect(await checkOutCard((await provider('stripe/retrieve', { client_secret: secret })).id)).toEqual(refused);

  const again = await secretOf('card');
  expect(again).not.toBe(secret);
  expect(await confirm(secret)).toHaveProperty('error');
  const { id } = await confirm(again);
  expect(await secretOf('card')).toBe(again);
  const done = await checkOutCard(id);
  expect(done).toMatchObject({
    data: { reference_number: 'LUMET-9003', payment_method_title: 'Card', state: { position: 'on_summary' } },
    success: [{ message: 'Your booking is confirmed.' }],
  });
  expect([await checkOutCard(id), await checkOut('studio')]).toEqual([done, done]);
  expect(await methods()).toEqual([]);
  expect(await post('/paymethod_setup', { payment_method_id: 'card' })).toMatchObject({ error: [{ code: 404 }] });
  expect(await states()).toEqual(['4800 over', '4800 confirmed']);
});

test('a promo code changes the price and the secret, and what was paid before it goes back', async () => {
  const secret = await secretOf('card');
  const { id } = await confirm(secret);
  expect(await post('', { voucher: 'EXPIRED' })).toEqual(refused);
  expect(await secretOf('card')).toBe(secret);
  expect((await post('', { voucher: 'welcome10' })).data.price.price_breakdown).toMatchObject([
    { value: '£48.00' },
    { value: '-£4.80' },
    { type: 'total', value: '£43.20' },
  ]);
  expect(await checkOutCard(id)).toEqual(refused);
  await confirm(await secretOf('card'));
  expect(await states()).toEqual(['4800 over', '4320 confirmed']);

  await post('', { voucher: 'FREE100' });
  expect(await methods()).toEqual([]);
  expect(await post('/checkout')).toHaveProperty('success');
  expect(await states()).toEqual(['4800 over', '4320 over']);
});

test('whoever changes their mind pays one way only', async () => {
  await confirm(await secretOf('card'));
  expect(await checkOut('studio')).toMatchObject({ data: { payment_method_title: 'Pay at the studio' } });
  expect(await states()).toEqual(['4800 over']);
});

test('a saved card pays when it is the customer’s own and of a brand that is taken', async () => {
  await order(app, 'payment', { set: 'many' });
  const payBy = (id: string) => post('/checkout', { payment_method_id: 'card', paymethod: { id } });
  expect([await payBy('pm_2'), await payBy('pm_9')]).toEqual([refused, refused]);
  expect(await payBy('pm_1')).toHaveProperty('success');
});

test('others neither see a booking, nor end its payment', async () => {
  const { id } = await confirm(await secretOf('card'));
  const ben = await open('ben');
  expect(await ask(app, `GET ${PATH}`, { headers: ben })).toEqual({ data: null });
  expect(await post('/checkout', { payment_method_id: 'studio' }, ben)).toMatchObject({ error: [{ code: 404 }] });
  const same = await order(app, 'record', { kind: 'booking', id: 9003 });
  await order(app, 'record', { kind: 'booking', id: 9004, patch: { ...same, id: 9004, user: 2 } });
  const data = {
    payment_method_id: 'card',
    paymethod: { setup: { type: 'stripe_payment_create', payload: { token: id } } },
  };
  expect(await ask(app, 'POST booking_transactions/9004/checkout', { data, headers: ben })).toEqual(refused);
  expect(await checkOutCard(id)).toHaveProperty('success');
});

test('a direct debit is signed with the secret of its setup', async () => {
  await order(app, 'payment', { set: 'accesspaysuite' });
  const encode = (part: string | Uint8Array) => Buffer.from(part).toString('base64url');
  const sign = (key: string, changes: object = {}) => {
    const account = { account_number: '12345678', bank_sort_code: '123456', account_holder_name: 'Łuczak' };
    const claims = { ...account, post_code: 'E1 6AN', address: '14 Lamb Street', ...changes };
    const signed = [{ alg: 'HS256' }, claims].map((part) => encode(JSON.stringify(part))).join('.');
    return checkOut('direct_debit', 'accesspaysuite_payment_create', `${signed}.${encode(hmacSha256(key, signed))}`);
  };
  const key = await secretOf('direct_debit');
  expect(await sign('another')).toEqual(refused);
  expect(await sign(key, { bank_sort_code: '12-34-56' })).toEqual(refused);
  expect(await sign(key)).toHaveProperty('success');
});

test('a bank payment that has failed needs a new setup, and one that is paid is not asked for again', async () => {
  await order(app, 'payment', { set: 'gocardless' });
  const pay = (token: string) => checkOut('gocardless', 'gocardless_payment_create', token);
  const tell = (id: string, answer?: string) => provider('gocardless/flows', { id, answer });
  const failed = await secretOf('gocardless');
  expect(await tell(failed)).toEqual({ state: 'open' });
  expect(await tell(failed, 'fail')).toMatchObject({ error: { message: 'Your bank has refused the payment.' } });
  expect(await tell(failed, 'pay')).toHaveProperty('error');

  const flow = await secretOf('gocardless');
  await tell(flow, 'pay');
  expect(await tell(flow)).toEqual({ state: 'confirmed' });
  expect(await pay(failed)).toEqual(refused);
  expect(await pay(flow)).toHaveProperty('success');
});
