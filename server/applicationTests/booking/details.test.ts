import { order, read } from '../../testClient';
import { BookingScreen } from './BookingScreen';
import { createDevice } from './createDevice';
import { askForAddressOnce, openStudio } from './openStudio';

const app = openStudio();
beforeEach(() => askForAddressOnce(app));
const ANNA = { email: 'anna@lumet.test' };
const HOME = { address_line_one: '14 Lamb Street', address_line_two: 'Flat 3', postcode: 'E1 6AN' };
const WORK = { address_line_one: '45 Frith Street', address_line_two: 'Flat 8', postcode: 'W1D 3QF' };
const ELSEWHERE = { address_line_one: '90 Tanner Street', address_line_two: '', postcode: 'SE1 7PB' };

/** At the summary of a yoga hour at home, for which the customer has named this place at first. */
async function bookAtHome(customer: { email: string } | undefined, place: object): Promise<BookingScreen> {
  const screen = await BookingScreen.book(await createDevice(app, customer), 102);
  expect([screen.questions, screen.shown.transaction]).toEqual([['Where shall we come?'], null]);
  await screen.answer(10211, place).nextTo('One more thing');
  return screen.next();
}

test('a guest leaves name, number and address at the end, and may correct them', async () => {
  const screen = await bookAtHome(undefined, { postcode: 'E1 6AN' });
  expect([screen.position, screen.questions]).toEqual(['on_summary', []]);
  // Asked for once: before the postcode.
  expect(await read(app, 'requests?method=GET&path=services/102')).toHaveLength(1);
  // The form for the address is open, with the postcode from before.
  const form = { address_line_one: ' ', address_line_two: '', postcode: 'E1 6AN' };
  await screen.next({
    phone: '+447700900555',
    address: form,
    first_name: ' Ida ',
    last_name: '',
    email: 'ida@lumet.tst',
  });
  expect(screen.shown).toMatchObject({
    process_step: 'checkout',
    phones: [{ value: '+447700900555' }],
    addresses: [],
    transaction: { first_name: 'Ida', email: 'ida@lumet.tst', phones: [{ value: '+447700900555' }] },
  });
  expect(screen.shown.transaction?.address_display_text).toBe('E1 6AN');

  await screen.back();
  await screen.next();
  await screen.next({ address: HOME, email: 'ida@lumet.test' });
  expect(screen.shown).toMatchObject({
    addresses: [HOME],
    transaction: { first_name: 'Ida', email: 'ida@lumet.test', address_display_text: 'Flat 3, 14 Lamb Street, E1 6AN' },
  });
});

test.each([
  ['the default one where only a postcode is known', { postcode: 'E1 6AN' }, undefined, HOME],
  ['the one that the booking holds', ELSEWHERE, undefined, ELSEWHERE],
  ['the one that is chosen at the end', HOME, WORK, WORK],
])('of several addresses the customer gets %s', async (_, place, address, booked) => {
  const screen = await bookAtHome(ANNA, place);
  await screen.next({ address });
  expect(screen.shown.transaction?.address_display_text).toContain(booked.address_line_one);
  expect(screen.shown.addresses).toMatchObject([HOME, WORK]);
});

test('who names neither themselves nor a way to reach them reads at the summary what is missing', async () => {
  const screen = await BookingScreen.book(await createDevice(app), 101);
  await screen.nextTo('One more thing');
  await screen.next();
  const nobody = { first_name: ' ', last_name: '', email: '' };
  await expect(screen.next(nobody)).rejects.toThrow('Please tell us your name.');
  await expect(screen.next({ ...nobody, last_name: 'Reed' })).rejects.toThrow('Please tell us how to reach you');
  await screen.next({ ...nobody, phone: '+447700900555' });
  expect(screen.shown.process_step).toBe('checkout');
});

test.each([
  ['the summary', 101, 'One more thing', false],
  ['the payment, where the summary is left out,', 104, 'Time', true],
])('guests who have come to %s without knowing it are not asked there who they are', async (_, id, last, isBooked) => {
  const device = await createDevice(app);
  const screen = await BookingScreen.book(device, id);
  if (!screen.questions.includes(last)) await screen.nextTo(last);
  // The answers are saved, and then the step, of which the device hears nothing.
  const save = { method: 'POST', path: 'booking_transactions/*' };
  await order(app, 'rule', save);
  await order(app, 'rule', { ...save, drop: 'after' });
  await expect(screen.next()).rejects.toThrow('Something went wrong');
  await screen.next();
  expect([device.service.isBooked, screen.position === 'on_summary']).toEqual([isBooked, !isBooked]);
});

test('the way back from the payment of a booking that a host has placed asks a guest for nothing', async () => {
  const choices = [{ id: 1, type: 'default', title: 'Wishes?', positions: ['on_summary'] }];
  await order(app, 'record', { kind: 'service', id: 990, patch: { title: 'Talk', terms: { price: 1000 }, choices } });
  const device = await createDevice(app);
  const placed = await device.bookings.saveBookingTransaction({
    service: { id: 990 },
    state: { position: 'on_summary' },
  });
  const screen = await new BookingScreen(device, placed.value.id).next();
  expect(screen.shown.process_step).toBe('checkout');
  await screen.back();
  expect([screen.shown.process_step, screen.questions]).toEqual(['booking', ['Wishes?']]);
});
