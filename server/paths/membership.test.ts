import { createApp } from '../app';
import { ask, openSession, order } from '../testClient';

const app = createApp();
type Headers = Record<string, string>;
beforeEach(async () => {
  await order(app, 'reset');
  await order(app, 'clock', { now: '2027-04-05T08:30' });
});

const open = (name: string): Promise<Headers> => openSession(app, { email: `${name}@lumet.test` });
const get = async (path: string, headers: Headers) => (await ask(app, `GET ${path}`, { headers })).data;
const time = (text: string) => new Date(text).getTime() / 1000;

/** As the application does it: with the plan as the customer has left it, from the summary on. */
async function join(headers: Headers, period: 'month' | 'year' = 'month'): Promise<void> {
  const choice_items = [90111, 90112].map((id) => ({ id, value: Number((id === 90111) === (period === 'month')) }));
  const service = { id: 900, choices: [{ id: 9011, choice_items }] };
  const { data } = await ask(app, 'POST booking_transactions', {
    headers,
    data: { service, state: { position: 'on_summary' } },
  });
  const checkOut = { headers, data: { payment_method_id: 'studio' } };
  await ask(app, `POST booking_transactions/${data.id}/checkout`, checkOut);
}

test.each([
  ['ben', 'year', '2027-04-05T08:30', '2028-04-05T08:30'],
  ['dan', 'month', '2027-04-05T08:30', '2027-05-05T08:30'],
  // What she has paid for is added to.
  ['anna', 'month', '2027-04-05T08:30', '2027-06-05T08:30'],
  ['ben', 'month', '2027-01-31T08:30', '2027-02-28T08:30'],
  ['ben', 'year', '2028-02-29T08:30', '2029-02-28T08:30'],
] as const)('%s pays for a %s on %s, which lasts until %s', async (name, period, now, end) => {
  await order(app, 'clock', { now });
  const headers = await open(name);
  await join(headers, period);
  expect((await get('user', headers)).membership).toEqual({ valid_to: time(end), cancellation_requested: false });
});

test('who leaves for a break reads of another way; all who leave can join again once their time is over', async () => {
  const anna = await open('anna');
  const cancel = (id?: number, headers = anna) =>
    ask(app, 'POST cancel_membership', { headers, data: { cancel_membership_reason_id: id, comment: '' } });
  const reasons = (await get('cancel_membership_reasons', anna)) as Array<{ label: string }>;
  const place = (label: string) => reasons.findIndex((reason) => reason.label === label);
  expect([await cancel(), await cancel(reasons.length), await cancel(0, await open('ben'))]).toMatchObject(
    [400, 400, 409].map((code) => ({ error: [{ code }] })),
  );
  expect((await get('user', anna)).membership.cancellation_requested).toBe(false);

  expect(await cancel(place('It costs too much'))).toEqual({ success: [{ message: expect.any(String) }] });
  const { warning } = await cancel(place('I need a break'));
  expect(await (await app.request(warning[0].payload.redirect_url)).text()).toContain('rest your membership');
  expect((await get('user', anna)).membership.cancellation_requested).toBe(true);

  await order(app, 'clock', { now: '2027-06-01T08:30' });
  await order(app, 'record', {
    kind: 'user',
    id: 1,
    patch: { membership: { valid_to: time('2027-05-31T08:30'), cancellation_requested: true } },
  });
  expect(await get('user', anna)).not.toHaveProperty('membership');
  await join(anna);
  expect((await get('user', anna)).membership.cancellation_requested).toBe(false);
});

test('a part of each payment comes back as credit, which a guest takes along', async () => {
  const guest = await openSession(app, { guest: true });
  await join(guest, 'year');
  expect(await get('user', guest)).toMatchObject({ credit: 14.5, credit_formatted: '£14.50' });

  const data = { username: 'anna@lumet.test', password: 'Lumet-2024' };
  const { sid } = (await ask(app, 'POST login', { headers: guest, data })).data.session;
  const anna = { Authorization: sid, 'X-Client-Language': 'de' };
  expect(await get('user', anna)).toMatchObject({
    credit: 27,
    credit_formatted: '£27.00',
    membership: { valid_to: time('2028-04-05T08:30') },
  });
  expect(await get('credit_activity', guest)).toEqual([]);
  expect(await get('credit_activity', anna)).toMatchObject([
    { title: 'Lumet Club', type: 'earned', amount_formatted: '+£14.50', created_at_formatted: '05.04.2027' },
    { title: 'Tiefenmassage', amount_formatted: '+£3.00', created_at_formatted: '29.03.2027' },
    { title: 'Am Empfang ausgegeben', amount_formatted: '-£5.50' },
    { amount_formatted: '+£5.00' },
    { type: 'bonus' },
  ]);
});

test('both have something from an invitation, and nobody can invite themselves', async () => {
  const guest = await openSession(app, { guest: true });
  const { referral_code } = await get('user', guest);
  const signUp = async (referrer_code: string, email = 'tom@lumet.test', headers?: Record<string, string>) => {
    const tom = { first_name: 'Tom', last_name: 'Hill', phone: '+447700900200', email };
    return ask(app, 'POST register', {
      headers: headers ?? guest,
      data: { ...tom, password: 'Tea&cake1', referrer_code },
    });
  };
  expect(await signUp(referral_code)).toMatchObject({ error: [{ code: 400 }] });
  const ben = await open('ben');
  const { sid } = (await signUp((await get('user', ben)).referral_code)).data.session;
  expect([await get('user', ben), await get('user', { Authorization: sid })]).toMatchObject([
    { credit: 5 },
    { credit: 5 },
  ]);
  expect((await get('referral_stats', ben)).map((row: { amount_formatted: string }) => row.amount_formatted)).toEqual([
    '1',
    '£5.00',
  ]);
  // Whom Tom has invited as a guest comes only now.
  await signUp(referral_code, 'una@lumet.test', {});
  expect(await get('user', { Authorization: sid })).toMatchObject({ referral_code, credit: 10 });
});
