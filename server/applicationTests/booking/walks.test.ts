/*
 * Takes bookings from the first question to the confirmation, or opens them midway, and compares
 * questions, totals and process step along the way. The tests share the studio app. A booking
 * lives on its server, so a second BookingScreen with the same transaction id finds it again from
 * another device. Settings, records and failures are changed with order before the step that
 * should meet them.
 */
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { order } from '../../testClient';
import { BookingScreen } from './BookingScreen';
import { createDevice, press } from './createDevice';
import { openStudio } from './openStudio';

const app = openStudio();
const ANNA = { email: 'anna@lumet.test' };

test('a massage is put together, changed, tipped, paid and confirmed', async () => {
  const device = await createDevice(app, ANNA);
  // Taken before the booking exists and read again later: the same object has to follow along,
  // from 2 of 6 at 'Time' to 6 of 6 on the last page.
  const progress = device.service.getBookingProcessProgress({});
  const screen = await BookingScreen.book(device, 101);
  expect([screen.questions, screen.total]).toEqual([['How long shall it be?'], '£48.00']);
  await screen.answer(10114, 1).nextTo('Time');
  expect(progress.value).toEqual({ value: 2, max: 6 });
  expect(await screen.getPicked()).toBe('2027-03-01 09:00 £68.00');
  await screen.pick('2027-03-03 09:00');
  await screen.next();
  await screen.answer(10141, 1).nextTo('One more thing');
  expect((await screen.back()).questions).toEqual(['Anything that we should know?']);
  await screen.nextTo('One more thing');
  await screen.next();
  expect([screen.position, screen.questions, screen.total]).toEqual(['on_summary', [], '£78.00']);

  // An option is taken out again: the time stays.
  expect((await screen.edit(10141)).questions).toEqual(['Something extra?']);
  await screen.answer(10141, 0).nextTo('One more thing');
  await screen.next();
  await screen.tip(101621);
  expect([screen.questions, screen.total]).toEqual([[], '£73.00']);
  await screen.next();
  // The tip has brought £68.00 to £73.00. The code then takes off £6.80, a tenth of the £68.00
  // without the tip, which gives £66.20.
  await screen.applyCode('WELCOME10');
  expect([screen.shown.process_step, screen.total]).toEqual(['checkout', '£66.20']);
  expect((await screen.next()).shown).toMatchObject({
    process_step: 'finish',
    transaction: { reference_number: expect.stringMatching(/^LUMET/), state: { title: 'Your booking is confirmed.' } },
  });
  expect(screen.shown.transaction?.work_time_formatted).toMatch(/3 March 2027.*09:00/);
  expect(progress.value).toEqual({ value: 6, max: 6 });
  expect(screen.ended).toBeUndefined();
  await screen.next();
  expect(screen.ended).toMatchObject({ id: screen.shown.transaction!.id });
});

test('a booking is opened again where it stands, on another device too', async () => {
  const screen = await BookingScreen.book(await createDevice(app, ANNA), 101);
  const reopen = async () => new BookingScreen(await createDevice(app, ANNA), screen.shown.transaction!.id).next();
  // The picked time is asked for only at on_availability; elsewhere the third entry is false on
  // both sides. The loop below compares before it steps on, so its list must follow the order in
  // which the questions are asked.
  const describe = async (one: BookingScreen) => [
    one.questions,
    one.shown.transaction,
    one.position === 'on_availability' && (await one.getPicked()),
  ];
  for (const question of ['How long shall it be?', 'Who shall look after you?', 'Time', 'Something extra?']) {
    expect(screen.questions).toEqual([question]);
    expect(await describe(await reopen())).toEqual(await describe(screen));
    await screen.next();
  }
  expect((await reopen()).questions).toEqual(['Anything that we should know?']);
});

test('a position at which the studio asks nothing any more is passed over', async () => {
  const screen = await BookingScreen.book(await createDevice(app, ANNA), 105);
  const timeslot = { id: 1054, type: 'timeslot', title: 'Time', positions: ['on_availability'] };
  // The choices are replaced after the booking has begun, so it may be stored at a position that
  // no longer has a question. Opening it has to move on to 'Time', the one that is left.
  await order(app, 'record', { kind: 'service', id: 105, patch: { choices: [timeslot] } });
  const again = new BookingScreen(await createDevice(app, ANNA), screen.shown.transaction!.id);
  expect((await again.next()).questions).toEqual(['Time']);
  expect(await again.getPicked()).toBe('2027-03-01 09:00 £12.00');
});

test('a studio that has positions of its own takes bookings all the same', async () => {
  const device = await createDevice(app, ANNA);
  // Each answer is rewritten on its way to the device. The pattern has no g flag, so only the
  // first "position" in a text becomes "open", and the positions lists of the questions do not
  // match it. The new Response carries status 200 and none of the original headers.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const text = await (await app.request(url as string, init)).text();
    return new Response(text.replace(/"position":"\w+"/, '"position":"open"'));
  });
  const screen = await BookingScreen.book(device, 101);
  await screen.nextTo('Time');
  await screen.pick('2027-03-03 09:00');
  await screen.nextTo('One more thing');
  await screen.next();
  await screen.applyCode('WELCOME10');
  expect((await screen.next()).shown.process_step).toBe('checkout');
  expect((await screen.back()).questions).toEqual(['One more thing']);
  await screen.nextTo('checkout');
  expect((await screen.next()).shown.transaction?.reference_number).toMatch(/^LUMET/);
});

test('a booking that is opened at its end is to be paid, and shows its time on the way back', async () => {
  const screen = await new BookingScreen(await createDevice(app, ANNA), 9003).next();
  expect(screen.shown.process_step).toBe('checkout');
  await screen.back();
  await screen.back();
  await screen.back();
  expect((await screen.back()).questions).toEqual(['Time']);
  expect(await screen.getPicked()).toBe('2027-03-02 16:00 £48.00');
});

// Each row gives a set of payment methods and how often a payment is submitted through the device.
// The booking must get its reference number in every row, also where that count is 0.
test.each([
  ['studio', 0],
  ['cash', 0],
  ['card', 1],
  ['card_only_saved', 0],
  ['gocardless', 1],
  ['accesspaysuite', 1],
])('paying with %s', async (set, forms) => {
  await order(app, 'payment', { set });
  const device = await createDevice(app, ANNA);
  const screen = await BookingScreen.book(device, 105);
  await screen.nextTo('checkout');
  await screen.next();
  expect(screen.shown.transaction?.reference_number).toMatch(/^LUMET/);
  expect(device.payments.submit).toHaveBeenCalledTimes(forms);
});

test.each([
  [false, ['Time']],
  [true, ['How it sounds']],
])(
  'where the methods of payment can not be had, one step back is one (without the summary: %s)',
  async (skip, back) => {
    await order(app, 'config', { book: { settings: { skip_summary_step: skip } } });
    const screen = await BookingScreen.book(await createDevice(app, ANNA), 105);
    await screen.nextTo('Time');
    // With the summary, the failing step starts there, and one step back gives 'Time'. Without it,
    // 'Time' is the last stop before payment, so the failing step starts from that question and
    // one step back gives 'How it sounds'.
    if (!skip) await screen.next();
    await order(app, 'rule', {
      path: 'booking_transactions/*/payment_methods',
      error: { code: 400, message: 'Closed' },
    });
    await expect(screen.next()).rejects.toThrow('Closed');
    expect((await screen.back()).questions).toEqual(back);
    await screen.nextTo('checkout');
  },
);

test('what costs nothing is booked at once, and a pop-up ends the booking where the studio wants no last page', async () => {
  const device = await createDevice(app);
  const screen = await BookingScreen.book(device, 104);
  expect([screen.questions, screen.shown.banners]).toEqual([['Time'], expect.any(Array)]);
  await screen.next();
  // The booking is confirmed already, but it ends only once the pop-up is pressed. waitTimeout(0)
  // then lets the work started by the press run before ended is read.
  expect([screen.questions, screen.ended]).toEqual([['Time'], undefined]);
  expect(device.seen.popUp).toMatchObject({ title: 'Success', description: 'Your booking is confirmed.' });
  press(device.seen.popUp);
  await waitTimeout(0);
  expect(screen.ended).toMatchObject({ reference_number: expect.stringMatching(/^LUMET/) });

  // The next booking begins anew.
  const next = await BookingScreen.book(device, 101);
  await next.nextTo('One more thing');
  await next.tip(101622);
  expect(device.service.getState().value).toMatchObject({ refresh: true, skip: false });
  expect(next.total).toBe('£70.00');
});
