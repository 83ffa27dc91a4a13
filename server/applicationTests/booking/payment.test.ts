import { GetUserUseCase } from '#/Account/Domain/User/GetUserUseCase';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { stripe } from '#/Platform/Payment/fakes/stripe';
import { order, read } from '../../testClient';
import { BookingScreen } from './BookingScreen';
import { createDevice, press, type Device } from './createDevice';
import { openStudio } from './openStudio';

const app = openStudio();
let device: Device;
let screen: BookingScreen;

/** At the checkout of a sound bath for £18.00, which is paid with a new card. */
beforeEach(async () => {
  await order(app, 'payment', { set: 'card' });
  device = await createDevice(app);
  screen = await BookingScreen.book(device, 105);
  await screen.nextTo('checkout');
});

const count = async (path: string) =>
  (await read(app, `requests?method=POST&path=booking_transactions/*${path}`)).length;
/** What the studio has got, in pence. */
const getPaid = async () =>
  (await read(app, 'payments')).flatMap(({ state, amount }) => (state === 'confirmed' ? [amount] : []));
const isBooked = () => screen.shown.process_step === 'finish' && !!screen.shown.transaction?.reference_number;

test('a double press pays and books once, and one on the way back meanwhile changes nothing', async () => {
  const saves = await count('');
  await Promise.all([screen.next(), screen.next(), screen.back()]);
  expect([isBooked(), await count('/checkout'), await getPaid()]).toEqual([true, 1, [1800]]);
  expect(await count('')).toBe(saves);
});

test('who has gone back from the payment and presses "Next" too soon pays nothing', async () => {
  await Promise.all([screen.back(), screen.next()]);
  expect([screen.questions, await count('/checkout'), await getPaid()]).toEqual([['Time'], 0, []]);
});

test.each([
  ['cannot be loaded', () => Promise.reject(new Error('Too busy'))],
  ['takes its time', () => new Promise<never>(() => {})],
])('a booking is done when the account %s after it', async (_, reload) => {
  jest.spyOn(console, 'error').mockImplementation();
  const getUser = jest.spyOn(GetUserUseCase.prototype, 'execute');
  const load = getUser.getMockImplementation();
  getUser.mockImplementation(function (this: GetUserUseCase, force) {
    return force ? reload() : load!.call(this, force);
  });
  await screen.next();
  expect([isBooked(), await getPaid()]).toEqual([true, [1800]]);
});

describe.each([
  ['gone elsewhere', async () => void (device.behaviour.isBookingOpen = false)],
  ['opened another booking', () => BookingScreen.book(device, 101)],
])('who has %s while the payment runs', (_, leave) => {
  let next: BookingScreen | void;
  beforeEach(() => {
    const { submit } = device.payments;
    const pay = submit.getMockImplementation()!;
    submit.mockImplementation(async (setup) => {
      next = await leave();
      return pay(setup);
    });
  });

  test('hears that it is booked, and stays there', async () => {
    await screen.next();
    expect(device.seen.popUp).toMatchObject({ title: 'Sound bath', description: 'Your booking is confirmed.' });
    press(device.seen.popUp);
    await waitTimeout(0);
    expect([screen.ended, next?.ended]).toEqual([undefined, undefined]);
  });

  test('hears which booking has failed', async () => {
    await order(app, 'rule', { path: 'booking_transactions/*/checkout', error: { code: 400, message: 'No room' } });
    await expect(screen.next()).rejects.toThrow('No room');
    expect(device.seen.error).toEqual({ title: 'Sound bath', description: 'No room' });
  });
});

test('when the studio refuses a payment, the next press makes a new one', async () => {
  const { submit } = device.payments;
  const pay = submit.getMockImplementation()!;
  // Cards are taken no longer when the customer has just paid with one.
  submit.mockImplementationOnce(async (setup) => {
    const proof = await pay(setup);
    await order(app, 'payment', { set: 'studio' });
    return proof;
  });
  await expect(screen.next()).rejects.toThrow('Please choose how to pay.');
  await order(app, 'payment', { set: 'card' });
  await screen.next();
  expect([isBooked(), await getPaid()]).toEqual([true, [1800]]);
  const [refused, accepted] = submit.mock.calls.map(([{ payload }]) => payload.client_secret);
  expect(accepted).not.toBe(refused);
});

test('a code that pays for everything can be taken out and put in again, and no form is submitted then', async () => {
  const methods = () => screen.methods!.viewData.options.map(({ id }) => id);
  await screen.applyCode('FREE100');
  expect([screen.total, methods()]).toEqual(['£0.00', []]);
  await screen.applyCode();
  expect([screen.total, methods()]).toEqual(['£18.00', ['card']]);
  await screen.applyCode('FREE100');
  await screen.next();
  expect([isBooked(), await getPaid()]).toEqual([true, []]);
  expect(device.payments.submit).not.toHaveBeenCalled();
});

test('the price of a code counts also when the payment methods could not be loaded after it', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await order(app, 'rule', {
    path: 'booking_transactions/*/payment_methods',
    error: { code: 503, message: 'Too busy' },
  });
  await screen.applyCode('WELCOME10');
  expect(screen.total).toBe('£16.20');
  await screen.next();
  expect([isBooked(), await getPaid()]).toEqual([true, [1620]]);
});

test('a code counts also where a host shows no payment methods, and the card is charged in a sheet of its own', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  screen.methods!.onDestroy();
  screen.methods = undefined;
  await device.payments.startPayment.execute(screen.shown.transaction!.id);
  await screen.applyCode('WELCOME10');
  const prepare = jest.spyOn(stripe, 'initSheet');
  jest.spyOn(stripe, 'presentSheet').mockImplementationOnce(async () => {
    const [{ paymentIntentClientSecret: client_secret }] = prepare.mock.lastCall as [Record<string, string>];
    await device.payments.submit({ type: 'stripe_payment_create', payload: { client_secret } });
    return {};
  });
  await screen.next();
  expect([isBooked(), await getPaid()]).toEqual([true, [1620]]);
});

test('payment methods that could not be loaded are shown by the next press, which charges nothing', async () => {
  await screen.back();
  await order(app, 'payment', { set: 'default' });
  await order(app, 'rule', {
    path: 'booking_transactions/*/paymethod_setup',
    error: { code: 503, message: 'Too busy' },
  });
  await screen.nextTo('checkout');
  await expect(screen.next()).rejects.toThrow('Please choose payment method!');
  expect([screen.methods!.viewData.options.length, await getPaid()]).toEqual([2, []]);
  await screen.next();
  expect([isBooked(), await getPaid()]).toEqual([true, [1800]]);
});

test('a code is taken also after a step back from the payment', async () => {
  await screen.back();
  await screen.applyCode('WELCOME10');
  expect([screen.questions, screen.total]).toEqual([['Time'], '£16.20']);
});

test('a booking that is done stays so where the answer does not tell its position', async () => {
  await order(app, 'payment', { set: 'none' });
  await screen.back();
  const saves = await count('');
  const data = { reference_number: 'LUMET-1' };
  await order(app, 'rule', { path: 'booking_transactions/*/checkout', answer: { data } });
  await screen.nextTo('finish');
  expect([isBooked(), await count('/checkout')]).toEqual([true, 1]);
  expect(await count('')).toBe(saves + 4);
});

test('a tip that is added at the checkout is paid as well', async () => {
  screen = await BookingScreen.book(device, 101);
  await screen.nextTo('checkout');
  await screen.tip(101622);
  expect([screen.shown.process_step, screen.total]).toEqual(['checkout', '£70.00']);
  await screen.next();
  expect([isBooked(), await getPaid()]).toEqual([true, [7000]]);
});

test('who pays for a time that has just been sold gets the money back, and chooses another one', async () => {
  await order(app, 'slot', { transaction_id: screen.shown.transaction!.id });
  await screen.next();
  expect([screen.questions, await screen.getPicked(), await getPaid()]).toEqual([['Time'], undefined, []]);
  expect(screen.shown.notice).toBe(
    'This time has just been taken. Please choose another one. What you have paid goes back to you.',
  );
  await screen.pick('2027-03-01 10:00');
  await screen.nextTo('finish');
  expect([isBooked(), await getPaid()]).toEqual([true, [1800]]);
});
