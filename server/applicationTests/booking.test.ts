import { BookingTransactionsRepository } from '#/Book/Data/Booking/BookingTransactionsRepository';
import { CheckoutNotes } from '#/Book/Data/Booking/CheckoutNotes';
import { findChoiceItemByType, sterilizeChoiceItems, updateChoiceItem } from '#/Book/Data/Choices/choiceItems';
import { ServicesRepository } from '#/Book/Data/Questions/ServicesRepository';
import type { BookingTransaction, ChoiceItem } from '#/Book/types';
import { APIHTTPDataSource } from '#/Core/Data/Server/APIHTTPDataSource';
import { createTestSession } from '#/Core/Data/Session/testSession';
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order, read } from '../testClient';

const app = createApp();
const session = createTestSession('');
const api = new APIHTTPDataSource();
const configuration = { configuration: new Observable({}) } as unknown as IConfigurationRepository;
const localization = { getLanguage: () => new Observable('en') } as ILocalizationRepository;
const bookings = new BookingTransactionsRepository(
  api,
  configuration,
  session,
  localization,
  new CheckoutNotes(new StorageDataSource()),
);
const services = new ServicesRepository(api, localization, { getProfile: () => new Observable('') });

beforeAll(() => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  api.setServerURL('http://localhost');
  api.setNamespace('client');
  api.setApplicationToken(APPLICATION_TOKEN);
  session.getSID().subscribe((sid) => api.setSID(sid));
});

const totalOf = ({ price }: BookingTransaction) => price?.price_breakdown?.find(({ type }) => type === 'total')?.value;

/** Answers one question, wherever it stands. */
const answer = ({ id, service }: BookingTransaction, item: ChoiceItem) => {
  const { choice_items, is_updated } = updateChoiceItem(service!.choices!, item);
  expect(is_updated).toBe(true);
  return bookings.saveBookingTransaction({
    id,
    service: { id: service!.id, choices: sterilizeChoiceItems(choice_items) },
  });
};

test('a guest books a massage, signs in on the way, and a code pays for it', async () => {
  await order(app, 'clock', { now: '2027-03-01T09:30' });
  session.setSID((await order(app, 'session', { guest: true })).sid);
  const found = await services.getServices('massage', 1);
  const { id: serviceId } = found.values[0]!;
  const booking = await bookings.saveBookingTransaction({
    service: { id: serviceId },
    state: { position: 'configurator' },
  });
  const { id } = booking.value;
  expect(totalOf(booking.value)).toBe('£60.00');

  const [length] = await bookings.getBookingTransactionChoices(id);
  const [hour, longer] = length!.choice_items!;
  await answer(booking.value, {
    ...length!,
    choice_items: [
      { ...hour!, value: 0 },
      { ...longer!, value: 1 },
    ],
  });
  expect(totalOf(booking.value)).toBe('£85.00');

  const month = { booking_transaction_id: id, from: new Date(2027, 2, 1), to: new Date(2027, 3, 1) };
  const { value: times, type } = await bookings.getAvailabilityConfig(month);
  const days = times.value.availabilities!;
  expect([type, days[0]!.date, days.at(-1)!.date]).toEqual(['new', '2027-03-01', '2027-04-01']);
  const free = days[1]!.timeslots!.find(({ available }) => available)!;
  const slot = { ...free.choices![0]!.choice_items![0]!, value: 1 };
  const timeslot = findChoiceItemByType(booking.value.service!.choices!, 'timeslot')!;
  await answer(booking.value, { ...timeslot, value: [{ choice_items: [slot] }] });
  const { work_time_formatted } = booking.value;
  expect(work_time_formatted).toContain('2 March');

  const { data } = await api.post({ path: 'login', data: { username: 'anna@lumet.test', password: 'Lumet-2024' } });
  session.setSID(data.session.sid);
  expect([booking.value, times.value]).toEqual([undefined, {}]);
  await bookings.getBookingTransaction(id);
  expect(booking.value).toMatchObject({ id, work_time_formatted });

  await expect(bookings.applyPromoCode(id, 'EXPIRED')).rejects.toThrow('expired');
  await bookings.applyPromoCode(id, 'FREE100');
  expect(totalOf(booking.value)).toBe('£0.00');
  await bookings.saveBookingTransaction({ id, service: { id: serviceId }, state: { position: 'on_summary' } });
  await bookings.checkout(id, {});
  const { reference_number, state } = booking.value;
  expect(state).toEqual({ position: 'on_summary', title: 'Your booking is confirmed.' });
  expect(reference_number).toEqual(expect.any(String));

  await bookings.rateBookingTransaction(id, 5, 'Lovely');
  const [{ data: feedback }] = await read(app, 'requests?path=application_feedback');
  expect(feedback.text).toContain('Rating: 5 \nFeedback: Lovely');
});
