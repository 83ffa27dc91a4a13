import { BookingDismissedError } from '#/Book/BookingDismissedError';
import { findChoiceItemByType, updateChoiceItem } from '#/Book/Data/Choices/choiceItems';
import type { ICoordinatorService } from '#/Book/Domain/types';
import { BookingProcessScreenViewModel } from '#/Book/Presentation/Process/BookingProcessScreenViewModel';
import { getMarked } from '#/Book/Presentation/Process/contact';
import { release } from '#/Core/Frame/Observables/ownership';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { order } from '../../testClient';
import { createDevice, type Device } from './createDevice';
import { askForAddressOnce, openStudio } from './openStudio';

const app = openStudio();
beforeEach(() => askForAddressOnce(app));
const ANNA = { email: 'anna@lumet.test' };
const WORK = { address_line_one: '45 Frith Street', address_line_two: 'Flat 8', postcode: 'W1D 3QF' };

/** The screen's own view model, on the service as customers have it. */
function openScreen({ service, session }: Device) {
  const screen = new BookingProcessScreenViewModel(
    {} as ICoordinatorService,
    { execute: jest.fn() },
    service,
    { execute: () => undefined },
    session,
  );
  const answer = (type: string, value: unknown) => {
    const { choice_items } = screen.viewData;
    const question = findChoiceItemByType(choice_items, type)!;
    screen.onChoiceItemsChange(updateChoiceItem(choice_items, { ...question, value }).choice_items);
  };
  const goToSummary = async () => {
    while (screen.viewData.booking_transaction?.state?.position !== 'on_summary') await screen.continue();
  };
  return { screen, answer, goToSummary };
}

/** As far as the summary of a visit at home. */
async function bookVisit(device: Device, address: object) {
  const opened = openScreen(device);
  const { screen, answer, goToSummary } = opened;
  const end = device.service.process();
  await screen.open();
  answer('search', { id: 102 });
  await screen.continue();
  answer('address', address);
  await goToSummary();
  return { ...opened, end };
}

const getAddress = ({ viewData }: BookingProcessScreenViewModel) =>
  findChoiceItemByType(viewData.booking_transaction!.service!.choices!, 'address')!.value;

test.each([
  ['keeps the address that it holds', undefined, WORK.address_line_one],
  ['gets the one that is chosen at the summary', 11, '14 Lamb Street'],
])('a booking %s, and the account no second one', async (_, chosen, street) => {
  const { screen } = await bookVisit(await createDevice(app, ANNA), WORK);
  expect(screen.viewData.addresses.map((address) => address.default)).toEqual([false, true]);
  if (chosen) screen.onAddressChange(chosen);
  await screen.continue();
  expect(screen.viewData).toMatchObject({ process_step: 'checkout', error: '' });
  expect(getAddress(screen)).toMatchObject({ address_line_one: street });
  expect(screen.viewData.addresses).toHaveLength(2);
});

test('what is typed at the summary outlives a tip, and can be corrected once it is saved', async () => {
  const device = await createDevice(app);
  const { screen } = await bookVisit(device, { postcode: 'E1 6AN' });
  screen.updateContact('first_name', 'Zoe');
  screen.updateContact('email', 'zoe@lumet');
  screen.updateContact('phone', '+447700900555');
  await screen.onTip();
  const tip = device.seen.tip!;
  const choice_items = tip.choice_items!.map((option, index) => ({ ...option, value: index ? 0 : 1 }));
  await device.updateTip.execute({ ...tip, choice_items });
  expect(screen.viewData).toMatchObject({ first_name: 'Zoe', phone: '+447700900555', visible_phone: true });
  await screen.continue();
  expect(screen.viewData.booking_transaction).toMatchObject({
    first_name: 'Zoe',
    email: 'zoe@lumet',
    phones: [{ value: '+447700900555' }],
  });
  // Nothing was typed there.
  expect([getAddress(screen), screen.viewData.addresses]).toEqual([
    expect.objectContaining({ postcode: 'E1 6AN' }),
    [],
  ]);

  await screen.onBack();
  await screen.continue();
  expect(screen.viewData).toMatchObject({ email: 'zoe@lumet', disabled_email: false });
  screen.updateContact('email', 'zoe@lumet.test');
  await screen.continue();
  expect(screen.viewData.booking_transaction?.email).toBe('zoe@lumet.test');
});

test('a guest who looks back finds all that they have typed, and the next booking has none of it', async () => {
  const device = await createDevice(app);
  const { screen, answer, goToSummary } = await bookVisit(device, { postcode: 'E1 6AN' });
  const typed = { first_name: 'Zoe', email: 'zoe@lumet', phone: '+447700900555', address_line_one: '16 Lamb Street' };
  for (const field of ['first_name', 'email', 'phone', 'address_line_one'] as const)
    screen.updateContact(field, typed[field]);
  for (let look = 0; look < 2; look++) {
    await screen.onBack();
    await screen.onBack();
    await goToSummary();
    expect(screen.viewData).toMatchObject({ ...typed, visible_phone: true, visible_address: true });
  }

  // What is saved can still be corrected, also once the field is emptied.
  await screen.continue();
  await screen.onBack();
  await goToSummary();
  expect(screen.viewData).toMatchObject({ phone: '', phones: [{ value: typed.phone, default: true }] });
  expect(screen.viewData).toMatchObject({ address_line_one: '', addresses: [{ address_line_one: '16 Lamb Street' }] });
  screen.updateContact('email', '');
  await screen.continue();
  expect(screen.viewData).toMatchObject({ email: 'zoe@lumet', disabled_email: false });

  // Another postcode begins a new record. It is the same visit to them.
  screen.updateContact('last_name', 'Zimt');
  while (!findChoiceItemByType(screen.viewData.choice_items, 'search')) await screen.onBack();
  answer('search', { id: 102 });
  await screen.continue();
  answer('address', { postcode: 'N1 9GU' });
  await goToSummary();
  expect(screen.viewData).toMatchObject({ first_name: 'Zoe', last_name: 'Zimt', postcode: 'N1 9GU' });
  expect(getMarked(screen.viewData.phones)).toMatchObject({ value: typed.phone });

  void device.service.process();
  await screen.open();
  answer('search', { id: 101 });
  await goToSummary();
  expect(screen.viewData).toMatchObject({ first_name: '', email: '', phone: '', address_line_one: '', postcode: '' });
});

test.each([false, true])('a guest who signs in keeps what they have typed (on a new screen: %s)', async (isNew) => {
  const device = await createDevice(app);
  const former = await bookVisit(device, { postcode: 'E1 6AN' });
  former.screen.updateContact('first_name', 'Ann');
  former.screen.updateContact('phone', '+447700900555');
  await former.screen.onBack();
  const { id } = former.screen.viewData.booking_transaction!;
  if (isNew) release(former.screen);
  await device.signIn('anna@lumet.test');
  const { screen, goToSummary } = isNew ? openScreen(device) : former;
  await screen.open(id);
  await goToSummary();
  expect(screen.viewData).toMatchObject({
    first_name: 'Ann',
    last_name: 'Reed',
    disabled_last_name: true,
    phone: '+447700900555',
    visible_phone: true,
    // The account has one where the visit shall be.
    visible_address: false,
    addresses: [{ default: true }, { default: false }],
  });

  const { sid } = await order(app, 'session', { guest: true });
  device.session.setSID(sid);
  await former.end.catch(() => undefined);
  expect(screen.viewData).toMatchObject({ first_name: '', last_name: '', phone: '', phones: [], addresses: [] });
});

test('who signs in at the summary is not led past it, with another number than they have typed', async () => {
  const device = await createDevice(app);
  const { screen, goToSummary } = await bookVisit(device, { postcode: 'E1 6AN' });
  screen.updateContact('phone', '+447700900555');
  await device.signIn('anna@lumet.test');
  await waitTimeout(0);
  // A press meanwhile waits for the question.
  await screen.continue();
  expect(screen.viewData.process_step).toBe('booking');
  await goToSummary();
  expect(screen.viewData).toMatchObject({ first_name: 'Anna', phone: '+447700900555', visible_phone: true });
});

test.each<[string, (screen: BookingProcessScreenViewModel) => void, string]>([
  ['typed', (screen) => screen.updateContact('phone', '+442079460123'), '+442079460123'],
  ['chosen', (screen) => screen.onPhoneChange(12), '+447700900555'],
])(
  'the number that is %s for a booking is still its own after a look back from the payment',
  async (_, give, value) => {
    const device = await createDevice(app, ANNA);
    await device.api.post({ path: 'phones', data: { value: '+447700900555', default: false } });
    const { screen, goToSummary } = await bookVisit(device, WORK);
    expect(getMarked(screen.viewData.phones)).toMatchObject({ value: '+447700900123' });
    screen.togglePhone();
    give(screen);
    for (let look = 0; look < 2; look++) {
      await screen.continue();
      expect(screen.viewData).toMatchObject({ process_step: 'checkout', booking_transaction: { phones: [{ value }] } });
      await screen.onBack();
      await screen.onBack();
      await goToSummary();
      expect(getMarked(screen.viewData.phones)).toMatchObject({ value });
    }
  },
);

test.each([
  ['the one that lies there', 'w1d 3qf', [false, true], WORK.address_line_one],
  ['none, but the open form, where none does', 'SE1 7PB', [false, false], undefined],
])('of the addresses of an account a postcode marks %s', async (_, postcode, marks, street) => {
  const { screen } = await bookVisit(await createDevice(app, ANNA), { postcode });
  expect(screen.viewData.addresses.map((address) => address.default)).toEqual(marks);
  expect(screen.viewData).toMatchObject({ visible_address: !street, postcode });
  await screen.continue();
  expect(getAddress(screen)).toMatchObject(street ? { address_line_one: street } : { postcode });
});

test('nothing is sent without the consent, and the next booking has none of it', async () => {
  const device = await createDevice(app, ANNA);
  const { screen } = await bookVisit(device, WORK);
  await screen.continue();
  await expect(screen.continue()).rejects.toThrow('Privacy policy is required!');
  expect(screen.viewData).toMatchObject({ privacy_policy_agree_error: true, process_step: 'checkout', error: '' });
  screen.updatePrivacyPolicyAgree();
  expect([screen.disabledNextBtn, screen.viewData.privacy_policy_agree_error]).toEqual([true, false]);
  // The payment methods have come.
  screen.allowPayment();
  expect(screen.disabledNextBtn).toBe(false);
  // The next time they are loaded anew.
  await screen.onBack();
  expect(screen.viewData.can_pay).toBe(false);

  void device.service.process();
  // The answer to the former one comes too late.
  const late = screen.onBack();
  await screen.open();
  await late;
  expect(screen.viewData).toMatchObject({ privacy_policy_agree: false, booking_transaction: null });
  expect(screen.viewData.choice_items).toMatchObject([{ title: expect.any(String), id: -1 }]);
});

test.each([
  ['between two steps', 0, 0],
  ['while a step waits for its answer', 30, 0],
  ['while an address is saved before the step', 30, 10],
])('a booking closes when its customer signs out, %s', async (_, delay, saving) => {
  const device = await createDevice(app, ANNA);
  const { screen, end } = await bookVisit(device, WORK);
  await order(app, 'rule', { path: 'booking_transactions/*', method: 'POST', delay });
  if (saving) screen.beforeNext(() => waitTimeout(saving));
  const step = delay ? screen.continue() : undefined;
  const { sid } = await order(app, 'session', { guest: true });
  device.session.setSID(sid);
  expect(screen.viewData).toMatchObject({ booking_transaction: null, phones: [], choice_items: [] });
  await step;
  await expect(end).rejects.toThrow(BookingDismissedError);
  expect(screen.viewData.error).toBe('');
});
