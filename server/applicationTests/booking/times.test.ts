/*
 * Walks bookings to the question titled 'Time' and checks which time is picked, offered or kept
 * when the customer goes on, steps back, signs in, restarts or meets a failed request. The tests
 * share one studio, app, and each makes its own device on it. BookingScreen does the customer's
 * part, while order changes the server behind the screen: it sells a slot, alters a record or
 * makes a request fail. Such an order has to come after the steps that must not notice it and
 * before the one that must.
 */
import { order } from '../../testClient';
import { BookingScreen } from './BookingScreen';
import { createDevice } from './createDevice';
import { openStudio } from './openStudio';

const app = openStudio();

test('a time that is sold meanwhile is asked for once more, and offered no longer', async () => {
  const device = await createDevice(app);
  const screen = await BookingScreen.book(device, 101);
  await screen.nextTo('Time');
  expect(await screen.getPicked()).toBe('2027-03-01 09:00 £60.00');
  await order(app, 'slot', { transaction_id: screen.shown.transaction!.id });
  await screen.next();
  expect([screen.position, screen.questions]).toEqual(['on_availability', ['Time']]);
  expect(device.service.getState().value).toMatchObject({ process_step: 'booking', refresh: false });
  expect(await screen.getPicked()).toBeUndefined();
  const [today] = (await screen.getTimes()).availabilities!;
  // toMatchObject wants arrays of equal length: 09:00 must have exactly two choice items, the
  // first disabled. The empty object leaves the second open, so the slot stays listed although one
  // way to take it is gone.
  expect(today!.timeslots![0]).toMatchObject({ time: '09:00', choices: [{ choice_items: [{ disabled: true }, {}] }] });
  await screen.pick('2027-03-01 10:00');
  await screen.next();
  expect(screen.questions).toEqual(['Something extra?']);
});

test('another length has its own times and prices, and the chosen time stays where it fits', async () => {
  const screen = await BookingScreen.book(await createDevice(app), 101);
  await screen.nextTo('Time');
  await screen.pick('2027-03-03 10:00');
  await screen.back();
  await screen.back();
  await screen.answer(10114, 1).nextTo('Time');
  // 10:00 was picked under the first length and is dropped under 10114. 09:00, picked next, exists
  // for both: back under 10111 it stays chosen, and only its price goes from £85.00 to £60.00.
  expect(await screen.getPicked()).toBeUndefined();
  await screen.pick('2027-03-03 09:00');
  expect(await screen.getPicked()).toBe('2027-03-03 09:00 £85.00');
  await screen.back();
  await screen.back();
  await screen.answer(10111, 1).nextTo('Time');
  expect(await screen.getPicked()).toBe('2027-03-03 09:00 £60.00');
  expect((await screen.getTimes()).availabilities!.filter(({ selected }) => selected)).toMatchObject([
    { date: '2027-03-03' },
  ]);
});

/**
 * Without an offset this is read as local time, and noon keeps it well inside 3 May. It is handed
 * to pick to reach a time of that month.
 */
const inMay = new Date('2027-05-03T12:00');

test('a time that lies further ahead than a month stays chosen, also when the guest signs in', async () => {
  const device = await createDevice(app);
  const screen = await BookingScreen.book(device, 101);
  await screen.nextTo('Time');
  await screen.pick('2027-05-12 10:00', inMay);
  await screen.back();
  await screen.nextTo('Time');
  expect(await screen.getPicked()).toBe('2027-05-12 10:00 £60.00');
  // Another month that was only looked at changes nothing.
  await screen.getTimes(new Date('2027-07-01T12:00'));
  await screen.back();
  await device.signIn('anna@lumet.test');
  await screen.nextTo('Time');
  expect(await screen.getPicked()).toMatch('2027-05-12 10:00');

  // Another length: the time is known to be gone, and the customer chooses among those around it.
  await screen.back();
  await screen.back();
  await screen.answer(10114, 1).nextTo('Time');
  await screen.pick('2027-05-12 16:00');
  await screen.back();
  // Sold while the customer stands one question earlier. On the return nothing is picked, yet the
  // list begins at 12 May, the day of the lost time.
  await order(app, 'slot', { date: '2027-05-12', time: '16:00' });
  await screen.nextTo('Time');
  expect([await screen.getPicked(), (await screen.getTimes()).availabilities![0]!.date]).toEqual([
    undefined,
    '2027-05-12',
  ]);
});

test('a time of an unknown day is kept after a restart, and refused only once it is sold', async () => {
  const customer = { email: 'anna@lumet.test' };
  const before = await BookingScreen.book(await createDevice(app, customer), 101);
  await before.nextTo('Time');
  const { id } = (await before.pick('2027-05-12 10:00', inMay)).shown.transaction!;
  await before.back();

  // A new device that gets only the customer and the booking's id acts as the restart; nothing
  // that the first device had loaded is handed over. The time is therefore read from the
  // transaction.
  const screen = await new BookingScreen(await createDevice(app, customer), id).next();
  await screen.nextTo('Time');
  expect(screen.shown.transaction?.work_time_formatted).toMatch(/12 May 2027.*10:00/);
  await screen.next();
  expect(screen.position).toBe('after_availability');
  await screen.back();
  await order(app, 'slot', { transaction_id: id });
  await screen.next();
  expect([screen.position, await screen.getPicked()]).toEqual(['on_availability', undefined]);
});

test('times are made ready for the customer also when the account could not be had at first', async () => {
  const screen = new BookingScreen(await createDevice(app, { email: 'anna@lumet.test' }), 9003);
  await order(app, 'rule', { path: 'user', delay: 50, error: { code: 400, message: 'Too busy' } });
  // Nothing lifts the rule between the two calls: the first uses it up, and the second must ask
  // again instead of keeping the failure.
  await expect(screen.getTimes()).rejects.toThrow('Too busy');
  const { availabilities = [] } = await screen.getTimes();
  expect(availabilities.map(({ selected }) => selected)).toEqual(availabilities.map((_, index) => index === 0));
});

test.each([
  ['a guest', { guest: true }, '2027-03-01 10:00 £18.00'],
  ['a member', { email: 'anna@lumet.test' }, '2027-03-01 09:00 £12.00'],
] as const)(
  'where the day begins with a time for members, %s begins with their own price',
  async (_, customer, picked) => {
    const device = await createDevice(app, customer);
    const screen = await BookingScreen.book(device, 105);
    await screen.nextTo('Time');
    // The first booking serves to get a real answer. It is cloned so that the tag goes only into
    // the answer to be served, on the first choice of the first day's 09:00. A guest then begins
    // at 10:00 for £18.00, a member at 09:00 for £12.00.
    const data = structuredClone(await screen.getTimes());
    data.availabilities![0]!.timeslots![0]!.choices![0]!.choice_items![0]!.tags!.push('members_only');
    await order(app, 'rule', { path: 'availability', answer: { data } });
    const next = await BookingScreen.book(device, 105);
    await next.nextTo('Time');
    expect(await next.getPicked()).toBe(picked);
  },
);

test('who becomes a member gets the chosen time at the price of members, on every way back to it', async () => {
  const device = await createDevice(app);
  const screen = await BookingScreen.book(device, 105);
  await screen.nextTo('Time');
  await screen.pick('2027-03-02 09:00');
  await screen.next();
  expect(screen.total).toBe('£18.00');
  // The time was picked at £18.00 before the sign-in. The step back must renew both the picked
  // label and the total to £12.00, and the step forward must keep that.
  await device.signIn('anna@lumet.test');
  await screen.back();
  expect([await screen.getPicked(), screen.total]).toEqual(['2027-03-02 09:00 £12.00', '£12.00']);
  await screen.next();
  expect([screen.position, screen.total]).toEqual(['on_summary', '£12.00']);
});

test('the question for the time stays on screen when one is picked, also where it is the second', async () => {
  // Both questions share one position, so the position alone can't tell which is on screen. A pick
  // that returned to the first of them would show 'Ready?' again.
  const choices = [
    { id: 1, type: 'default', title: 'Ready?', positions: ['on_availability'] },
    { id: 2, type: 'timeslot', title: 'When?', positions: ['on_availability'], required: true },
  ];
  const terms = { price: 0, minutes: 60 };
  await order(app, 'record', { kind: 'service', id: 990, patch: { title: 'Talk', terms, choices } });
  const screen = await BookingScreen.book(await createDevice(app), 990);
  expect(screen.questions).toEqual(['Ready?']);
  await screen.next();
  await screen.pick('2027-03-02 09:00');
  expect(screen.questions).toEqual(['When?']);
});

test('a step back that has failed for want of the times does not leave the booking when it is tried again', async () => {
  const screen = await BookingScreen.book(await createDevice(app), 105);
  await screen.nextTo('Time');
  await screen.next();
  await order(app, 'rule', { path: 'availability', error: { code: 400, message: 'Too busy' } });
  // The failed step must not count as taken: trying again lands on 'Time', neither on the question
  // before it nor outside the booking.
  await expect(screen.back()).rejects.toThrow('Too busy');
  await screen.back();
  expect([screen.questions, screen.ended]).toEqual([['Time'], undefined]);
});

test('a time can be picked also after a step back whose answer has got lost', async () => {
  const device = await createDevice(app);
  const screen = await BookingScreen.book(device, 105);
  await screen.nextTo('Time');
  const { id } = screen.shown.transaction!;
  // The server's position is changed while the screen still shows 'Time', as after a step back
  // that arrived but went unanswered. The pick must bring the booking to on_availability again.
  await order(app, 'record', { kind: 'booking', id, patch: { position: 'configurator' } });
  await device.bookings.getBookingTransaction(id, true);
  await screen.pick('2027-03-02 09:00');
  expect([screen.questions, screen.position]).toEqual([['Time'], 'on_availability']);
});

test('no question is passed over when the way to the times has failed', async () => {
  const screen = await BookingScreen.book(await createDevice(app), 103);
  await screen.next();
  await order(app, 'rule', { path: 'availability', error: { code: 400, message: 'Too busy' } });
  // The jump fails on loading the times, so the screen must stay where it was. The question that
  // the next step gives shows that the failed jump moved nothing.
  await expect(screen.edit(1036)).rejects.toThrow('Too busy');
  expect(screen.questions).toEqual(['A few words about you']);
  expect((await screen.next()).questions).toEqual(['Tea while we talk?']);
});

test('a booking that is done can be moved to another time, which costs nothing more', async () => {
  await order(app, 'payment', { set: 'studio' });
  const device = await createDevice(app);
  const screen = await BookingScreen.book(device, 105);
  await screen.nextTo('Time');
  await screen.pick('2027-03-02 09:00');
  await screen.nextTo('finish');
  await screen.next();
  const { id } = screen.shown.transaction!;
  // The handler is set before reschedule is called, so the opening can't be missed. The opening is
  // what is awaited, not the promise of reschedule, which is let go with void.
  await new Promise<void>((resolve) => {
    device.behaviour.onOpen = resolve;
    void device.service.reschedule(id);
  });
  const again = await new BookingScreen(device, id).next();
  expect([again.questions, await again.getPicked()]).toEqual([['Time'], '2027-03-02 09:00 £18.00']);
  await again.pick('2027-03-04 10:00');
  await again.nextTo('finish');
  expect(again.shown.transaction?.work_time_formatted).toMatch(/4 March 2027.*10:00/);
});
