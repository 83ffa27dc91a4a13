import { BookingDismissedError } from '#/Book/BookingDismissedError';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { order } from '../../testClient';
import { BookingScreen } from './BookingScreen';
import { createDevice, type Device } from './createDevice';
import { openStudio } from './openStudio';

const app = openStudio();
let device: Device;
let screen: BookingScreen;

/** A guest's first visit, where a sign-in is offered between two questions. */
beforeEach(async () => {
  device = await createDevice(app);
  screen = await BookingScreen.book(device, 103);
  device.seen.routes.length = 0;
});

test('an answer that asks for more is followed by that question, and guests need not sign in', async () => {
  expect(screen.questions).toEqual(['Any injuries?']);
  await screen.answer(10312, 1).next();
  expect(screen.questions).toEqual(['Tell us about it']);
  await screen.next();
  expect(device.seen.signIn).toMatchObject({ required: false, default: 'sign_up', options: ['sign_up', 'sign_in'] });
  expect([screen.questions, screen.shown.user]).toMatchObject([['A few words about you'], { isAnonymous: true }]);
  expect((await screen.back()).questions).toEqual(['Tell us about it']);
});

test('the way back from the sign-in leads to the question before, and those who were about to leave stay', async () => {
  device.behaviour.onSignIn = async () => device.seen.signIn!.onBack!();
  await screen.answer(10312, 1).next();
  await screen.answer(10321, 'My knee').next();
  expect(screen.questions).toEqual(['Tell us about it']);
  expect(screen.shown.choice_items[1]!.choice_items).toMatchObject([{ value: 'My knee' }]);
  await screen.leave();
  expect([screen.ended, device.seen.routes.includes('back')]).toEqual([undefined, false]);
});

// Of a required sign-in only a link leads out that closes it.
test.each([
  ['the way back', false],
  ['a link', true],
])('%s leads to the question before the sign-in, required: %s', async (_, required) => {
  device.behaviour.onSignIn = async () => {
    if (!required) device.seen.signIn!.onBack!();
  };
  const ask = (id: number, type: string, position: string) => ({
    id,
    type,
    title: 'And now?',
    positions: [position],
    required: required && type === 'authorization',
  });
  const orders = [
    [ask(1, 'default', 'configurator'), ask(2, 'authorization', 'on_summary')],
    [ask(1, 'authorization', 'configurator'), ask(2, 'default', 'configurator')],
  ];
  const ends = [];
  for (const choices of orders) {
    await order(app, 'record', { kind: 'service', id: 990, patch: { title: 'Talk', terms: {}, choices } });
    screen = await BookingScreen.book(device, 990);
    if (!screen.ended) await screen.next();
    ends.push([screen.position, screen.ended]);
  }
  // Before the first question there is nothing of the booking.
  expect(ends).toEqual([
    ['configurator', undefined],
    ['configurator', expect.any(BookingDismissedError)],
  ]);
});

test('who signs in finds the booking where they were, as their own', async () => {
  device.behaviour.signsInAs = 'anna@lumet.test';
  // All screens are made anew after it.
  let again: Promise<BookingScreen> | undefined;
  device.behaviour.onScreensBack = () => {
    again = new BookingScreen(device, screen.shown.transaction!.id).next();
  };
  await screen.next();
  expect(screen.questions).toEqual(['A few words about you']);
  expect((await again!).questions).toEqual(['A few words about you']);
  expect(screen.shown).toMatchObject({ user: { first_name: 'Anna' }, transaction: { first_name: 'Anna' } });
  const { id } = screen.shown.transaction!;
  expect(device.seen.routes).toEqual(['sign', 'those of the booking', `booking-process ${id}`]);
  // A member now, for whom the times have other prices.
  await screen.nextTo('When?');
  expect(await screen.getPicked()).toBe('2027-03-01 09:00 £20.00');
  expect(await device.service.requireMembership()).toBe(true);
});

test('what a booking lacks it takes from the account, also when the first try fails, and all else stays', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  device.behaviour.signsInAs = 'anna@lumet.test';
  device.behaviour.onSignIn = async () => {
    const { service, id } = screen.shown.transaction!;
    await device.bookings.saveBookingTransaction({ id, service: { id: service!.id }, first_name: 'Ann' });
    await order(app, 'rule', { path: 'booking_transactions/*', method: 'POST', error: { code: 503, message: 'Busy' } });
  };
  await screen.next();
  expect(screen.shown.transaction).toMatchObject({ first_name: 'Ann', last_name: '' });
  await screen.next();
  expect(screen.shown.transaction).toMatchObject({
    first_name: 'Ann',
    last_name: 'Reed',
    email: 'anna@lumet.test',
    phones: [{ value: '+447700900123' }],
  });
});

test('the screens come back also when the account cannot be loaded after the sign-in', async () => {
  device.behaviour.signsInAs = 'anna@lumet.test';
  await order(app, 'rule', { path: 'user', error: { code: 503, message: 'Too busy' } });
  await expect(screen.next()).rejects.toThrow('Too busy');
  expect(device.seen.routes).toContain('those of the booking');
  await screen.next();
  expect([screen.questions, screen.shown.user]).toMatchObject([['A few words about you'], { first_name: 'Anna' }]);
});

test('another booking that is opened during the sign-in is neither closed nor covered by the former one', async () => {
  let closeSignIn = () => {};
  device.behaviour.onSignIn = () => new Promise<void>((resolve) => (closeSignIn = resolve));
  for (const step of [() => screen.leave(), () => screen.next()]) {
    const former = step();
    await waitTimeout(20);
    const next = await BookingScreen.book(device, 104);
    device.seen.routes.length = 0;
    closeSignIn();
    await former;
    await waitTimeout(0);
    expect([device.seen.routes, next.ended]).toEqual([[], undefined]);
    screen = await BookingScreen.book(device, 103);
  }
});

test('what a customer has answered is gone with their session', async () => {
  device.service.updateState({ choice_items: screen.answer(10312, 1).shown.choice_items });
  await device.signIn('anna@lumet.test');
  expect(device.service.getState().value).toMatchObject({ choice_items: [], tip: null, user: null, phones: [] });
});

test('leaving offers guests an account and then ends the booking, whatever they do there', async () => {
  await screen.leave();
  await waitTimeout(0);
  expect(screen.ended).toMatchObject({ id: screen.shown.transaction!.id });
  device.behaviour.signsInAs = 'anna@lumet.test';
  // Nobody waits for it any more.
  await screen.leave();
  expect(device.seen.routes).toEqual(['sign', 'those of the booking', 'sign', 'those of the booking', 'back']);
});

test('a booking that cannot be loaded can be left', async () => {
  const { id } = screen.shown.transaction!;
  await order(app, 'record', { kind: 'booking', id, remove: true });
  let ended: unknown;
  void device.service.process(id).catch((error) => (ended = error));
  await device.signIn('anna@lumet.test');
  const gone = new BookingScreen(device, id);
  await expect(gone.next()).rejects.toThrow('Unable to save transaction!');
  await gone.back();
  expect(ended).toBeInstanceOf(BookingDismissedError);
});

test('who leaves a booking and opens the next one at once stays in that one', async () => {
  const leaving = screen.back();
  const next = await BookingScreen.book(device, 104);
  await leaving;
  await waitTimeout(0);
  expect([next.ended, device.seen.routes.includes('back')]).toEqual([undefined, false]);
});

test('a double press on the way out leaves the booking, and not the page below it', async () => {
  await Promise.all([screen.back(), screen.back()]);
  expect([screen.ended, device.seen.routes]).toEqual([expect.any(BookingDismissedError), []]);
});

test('back on the first question gives the booking back to its caller, and the next time closes the screen', async () => {
  await screen.back();
  await waitTimeout(0);
  expect(screen.ended).toBeInstanceOf(BookingDismissedError);
  expect([device.seen.routes, screen.questions]).toEqual([[], ['Any injuries?']]);
  await screen.back();
  expect(device.seen.routes).toEqual(['back']);
});

test('what is asked next may depend on an answer, also on the last one of a position', async () => {
  const asked = { positions: ['configurator'], type: 'default', value: 1 };
  const choice_items = ['None', 'Some'].map((title, index) => ({ id: 21 + index, type: 'radio', title }));
  const choices = [
    { ...asked, id: 1, title: 'Ready?' },
    { ...asked, id: 2, title: 'Wishes?', submit: 'on_completion', choice_items },
    { ...asked, id: 3, title: 'Which?', terms: { follows: 22 } },
  ];
  await order(app, 'record', { kind: 'service', id: 990, patch: { title: 'Talk', terms: {}, choices } });
  screen = await BookingScreen.book(device, 990);
  await screen.next();
  await screen.answer(22, 1).next();
  expect(screen.questions).toEqual(['Which?']);
});

test('who signs in at the choice of a time goes on with the price of members', async () => {
  const at = { positions: ['on_availability'] };
  const choices = [
    { ...at, id: 1, type: 'authorization' },
    { ...at, id: 2, type: 'timeslot', title: 'When?', required: true },
  ];
  const terms = { price: 1800, member_price: 1200, minutes: 60 };
  await order(app, 'record', { kind: 'service', id: 990, patch: { title: 'Talk', terms, choices } });
  device.behaviour.signsInAs = 'anna@lumet.test';
  screen = await BookingScreen.book(device, 990);
  expect([screen.questions, await screen.getPicked()]).toEqual([['When?'], '2027-03-01 09:00 £12.00']);
  expect((await screen.next()).total).toBe('£12.00');
});

test('a service can begin with the sign-in: there is no way back to that', async () => {
  const asked = { positions: ['configurator'], type: 'default' };
  const choices = [
    { ...asked, id: 1, type: 'authorization' },
    { ...asked, id: 2, title: 'And now?' },
  ];
  await order(app, 'record', { kind: 'service', id: 990, patch: { title: 'Talk', terms: {}, choices } });
  screen = await BookingScreen.book(device, 990);
  expect([device.seen.routes.includes('sign'), screen.questions]).toEqual([true, ['And now?']]);
  await screen.back();
  await waitTimeout(0);
  expect(screen.ended).toBeInstanceOf(BookingDismissedError);
});
