import { BookingDismissedError } from '#/Book/BookingDismissedError';
import type { BookingPosition } from '#/Book/types';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { order, read } from '../../testClient';
import { BookingScreen } from './BookingScreen';
import { createDevice } from './createDevice';
import { openStudio } from './openStudio';

const app = openStudio();
const ANNA = { email: 'anna@lumet.test' };

const ask = (id: number, ...positions: BookingPosition[]) => ({
  id,
  type: 'default',
  title: `Question ${id}`,
  value: 1,
  positions,
  choice_items: [{ id: id * 10, type: 'checkbox', title: 'Yes' }],
});
const tip = (...positions: BookingPosition[]) => ({
  id: 9,
  type: 'tip',
  title: 'A tip?',
  positions,
  choice_items: [{ id: 90, type: 'radio', title: '£5.00', terms: { price: 500 } }],
});
const signIn = { id: 8, type: 'authorization', positions: ['on_summary'] };

/** A guest or Anna books a service that asks these questions. */
async function book(choices: object[], customer?: typeof ANNA) {
  await order(app, 'record', { kind: 'service', id: 990, patch: { title: 'Talk', terms: { price: 2000 }, choices } });
  const device = await createDevice(app, customer);
  return { device, screen: await BookingScreen.book(device, 990) };
}

/** Presses "Back" on the first question. */
async function leave(screen: BookingScreen) {
  await screen.back();
  await waitTimeout(0);
  return screen.ended;
}

test('a tip is asked for nowhere among the questions, on the way on nor back, and the summary still offers it', async () => {
  const { screen } = await book([ask(1, 'configurator'), tip('before_summary', 'on_summary'), ask(2, 'on_summary')]);
  await screen.next();
  expect([screen.position, screen.questions]).toEqual(['on_summary', ['Question 2']]);
  expect((await screen.tip(90)).total).toBe('£25.00');
  expect((await screen.back()).questions).toEqual(['Question 1']);
});

test('the way back leads past what belongs to no position', async () => {
  const { screen } = await book([ask(1, 'configurator'), tip()]);
  await screen.next();
  expect((await screen.back()).questions).toEqual(['Question 1']);
  expect(await leave(screen)).toBeInstanceOf(BookingDismissedError);
});

test('where only the summary asks, the booking begins there, and the payment leads back to all of it', async () => {
  const { screen } = await book([ask(1, 'on_summary'), ask(2, 'on_summary')]);
  const questions = ['Question 1', 'Question 2'];
  expect([screen.position, screen.questions]).toEqual(['on_summary', questions]);
  await screen.next();
  expect(screen.shown.process_step).toBe('checkout');
  expect((await screen.back()).questions).toEqual(questions);
  expect(await leave(screen)).toBeInstanceOf(BookingDismissedError);
});

test('customers go back the way they came, however the studio lists its questions', async () => {
  const { screen } = await book([ask(3, 'on_summary'), ask(2, 'before_summary'), ask(1, 'configurator')]);
  await screen.nextTo('checkout');
  for (const title of ['Question 3', 'Question 2', 'Question 1'])
    expect((await screen.back()).questions).toEqual([title]);
  expect(await leave(screen)).toBeInstanceOf(BookingDismissedError);
});

test.each([
  ['alone', [signIn], []],
  ['earlier as well', [{ ...signIn, positions: ['configurator', 'on_summary'] }], []],
  ['after a question', [ask(1, 'on_summary'), signIn], ['Question 1']],
])('guests sign in before the summary, once, where that is asked %s', async (_, choices, questions) => {
  const { device, screen } = await book(choices);
  const countSignIns = () => device.seen.routes.filter((route) => route === 'sign').length;
  expect([screen.position, screen.shown.process_step, screen.questions]).toEqual(['on_summary', 'booking', questions]);
  expect(countSignIns()).toBe(1);
  await screen.next();
  expect([screen.shown.process_step, countSignIns()]).toEqual(['checkout', 1]);
});

describe('without the summary', () => {
  const address = { id: 10, type: 'address', title: 'Your postcode' };
  const home = [
    { ...ask(1, 'configurator'), choice_items: [] },
    { ...ask(2, 'init'), choice_items: [address] },
  ];
  beforeEach(() => order(app, 'config', { book: { settings: { skip_summary_step: true } } }));

  test.each([
    ['the default one', undefined, '14 Lamb Street'],
    ['the one where they want it', { postcode: 'w1d3qf' }, 'Frith Street'],
  ])('of the addresses of an account a visit gets %s', async (_, place, street) => {
    const { screen } = await book(home, ANNA);
    await screen.answer(10, place).nextTo('checkout');
    expect(screen.shown.transaction?.address_display_text).toContain(street);
  });

  test.each([
    ['guests without a name', undefined, [ask(1, 'configurator')], undefined],
    ['those who want the visit where they have no address', ANNA, home, { postcode: 'SE1 7PB' }],
  ])('%s see it nevertheless, and pay after it', async (_, customer, choices, place) => {
    const { screen } = await book(choices, customer);
    await screen.answer(10, place).next();
    if (place) await screen.next();
    expect([screen.position, screen.shown.process_step]).toEqual(['on_summary', 'booking']);
    await screen.next({ first_name: 'Ida' });
    expect(screen.shown.process_step).toBe('checkout');
    expect(await read(app, 'requests?path=booking_transactions/*/checkout')).toEqual([]);
  });

  test('guests come back to it, to correct what they have typed', async () => {
    const { screen } = await book([ask(1, 'configurator')]);
    await screen.next();
    await screen.next({ first_name: 'Ada' });
    expect((await screen.back()).questions).toEqual(['Question 1']);
    await screen.next();
    expect([screen.position, screen.shown.process_step]).toEqual(['on_summary', 'booking']);
    await screen.next({ first_name: 'Ida' });
    expect([screen.shown.process_step, screen.shown.transaction?.first_name]).toEqual(['checkout', 'Ida']);
  });
});
