/*
 * Tests the booking repository against a server whose answers each test gives by hand. setUp
 * builds a repository with its own session, configuration and language and lists the requests in
 * `sent`; a test calls a method, finds the request there by its index, then answers or fails it in
 * the order that the case needs. `open` puts a booking in place first and takes its own request
 * off the list, so the indexes count from what is tested. Saves of an existing booking show up
 * there only after `sending`.
 */
import type { BookingPosition, BookingTransaction, ChoiceItem, PaymentResult } from '#/Book/types';
import { SessionEnded } from '#/Core/Data/Server/failures';
import { answerWithin, createTestSession } from '#/Core/Data/Session/testSession';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { APIRequest, APIResponse } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICheckoutNotes } from '../types';
import { BookingTransactionsRepository } from './BookingTransactionsRepository';

interface SentRequest extends APIRequest {
  method: string;
  /**
   * Without arguments it is a success that has no content.
   */
  answer(data?: unknown, rest?: APIResponse): void;
  fail(error: Error): void;
}

/** A save goes out once the device has told that no checkout of the booking waits for its answer. */
const sending = () => new Promise(setImmediate);

/** Requests wait in `sent` for their answers, so that these can come in any order. */
function setUp(configuration: ConfigurationTree = {}) {
  const sent: SentRequest[] = [];
  const send = (method: string) => (request: APIRequest) =>
    new Promise((resolve, fail) => {
      // `data` is the booking or whatever was asked for; `rest` carries what stands beside it in
      // the answer, such as the success messages of a checkout.
      sent.push({ ...request, method, answer: (data, rest) => resolve({ ...rest, data }), fail });
    });
  // Answers are bound to this session: once its SID changes, those still on their way reject with
  // SessionEnded.
  const session = createTestSession();
  const tree = new Observable(configuration);
  const language = new Observable('en');
  // No checkout is noted on the device, so no save is held back. Looking for the note still takes
  // a turn.
  const notes = { find: async () => undefined } as Partial<ICheckoutNotes> as ICheckoutNotes;
  const repository = new BookingTransactionsRepository(
    answerWithin(session, { get: send('GET'), post: send('POST') }),
    { configuration: tree } as unknown as IConfigurationRepository,
    session,
    { getLanguage: () => language } as ILocalizationRepository,
    notes,
  );
  /** Holds a booking. */
  const open = async (booking: Partial<BookingTransaction>) => {
    // With force a request goes out even if the booking is held already.
    const load = repository.getBookingTransaction(booking.id!, true);
    // pop also removes the request; otherwise each index in the tests would be one higher.
    sent.pop()!.answer(booking);
    return load;
  };
  return { sent, session, tree, language, repository, open };
}

/**
 * The state has a title of its own, so the repository adds none and the held value equals the
 * answer.
 */
const booking = (id: number, reference_number: string) => ({ id, reference_number, state: { title: 'Booked' } });

test('a booking is asked for once, also by several at the same time, and in any case with force', async () => {
  const { sent, repository } = setUp();
  const first = repository.getBookingTransaction(5);
  // '5' and 5 are the same id, so the settings join the load that is on its way.
  const settings = repository.getBookingTransactionSettings('5');
  sent[0]!.answer({ id: 5 });
  await settings;
  expect(await repository.getBookingTransaction('5')).toBe(await first);
  expect(sent).toMatchObject([
    { method: 'GET', path: 'booking_transactions/5', params: { expand: ['all.all.all.all'] } },
  ]);

  // Booking 5 is held by now, so only force makes this a second request.
  const forced = repository.getBookingTransaction(5, true);
  sent[1]!.fail(new Error('Too busy'));
  await expect(forced).rejects.toThrow('Too busy');
  const other = repository.getBookingTransaction(6);
  sent[2]!.answer(null);
  await expect(other).rejects.toThrow('Unable to save transaction!');
  // Neither the failed load nor the empty answer has displaced booking 5: it comes from memory,
  // and the count stays at three.
  expect((await repository.getBookingTransaction(5)).value).toEqual({ id: 5 });
  expect(sent).toHaveLength(3);
});

test('without an id a booking is created, and with one it is changed', async () => {
  const { sent, repository } = setUp();
  const service = { id: 101 };
  // None of these is answered, as only the requests matter here.
  void repository.saveBookingTransaction({ service });
  void repository.saveBookingTransaction({ id: 12, service });
  void repository.rescheduleBookingTransaction(12);
  void repository.applyPromoCode(12, 'TEN');
  void repository.removePromoCode(12);
  // The new booking went out at once; the four calls with an id look for a note first.
  await sending();
  expect(sent.map(({ path, data }) => [path, data])).toEqual([
    ['booking_transactions', { service }],
    ['booking_transactions/12', { service }],
    ['booking_transactions/12', { state: { position: 'on_availability' } }],
    ['booking_transactions/12', { voucher: 'TEN' }],
    ['booking_transactions/12', { voucher: null }],
  ]);
});

type Request = (repository: BookingTransactionsRepository) => Promise<Observable<BookingTransaction>>;

/**
 * The booking is held when this runs, so without force no request would go out.
 */
const load: Request = (repository) => repository.getBookingTransaction(5, true);
const save: Request = (repository) => repository.saveBookingTransaction({ id: 5 });
const loadAndSave = [load, save];
const saveAndLoad = [save, load];

// The pairs are in the order in which the answers arrive: first the index of the request, then the
// text that its answer carries. In the first row the save (1) is answered before the older load
// (0), whose 'loaded' must not replace 'saved'. In the second row the load is answered last, but
// it was sent before the save had its answer and may not know the change, so 'saved' stays as
// well.
test.each<[string, Request[], [number, string], [number, string], string]>([
  ['a load that was overtaken by a save', loadAndSave, [1, 'saved'], [0, 'loaded'], 'saved'],
  ['a load that was sent during a save', saveAndLoad, [0, 'saved'], [1, 'loaded'], 'saved'],
  ['a save that was overtaken by a load', saveAndLoad, [1, 'loaded'], [0, 'saved'], 'saved'],
  ['a load before the save', loadAndSave, [0, 'loaded'], [1, 'saved'], 'saved'],
  [
    'a save that was overtaken by the next one',
    ['A', 'B'].map((code) => (repository) => repository.applyPromoCode(5, code)),
    [1, 'B'],
    [0, 'A'],
    'B',
  ],
])('the answer to %s takes nothing back', async (_, calls, first, second, expected) => {
  const { sent, repository, open } = setUp();
  const held = await open(booking(5, 'before'));
  const requests: ReturnType<Request>[] = [];
  for (const call of calls) {
    requests.push(call(repository));
    // Waiting after each call makes sure that index 0 belongs to the first and 1 to the second,
    // also for saves.
    await sending();
  }
  for (const [index, text] of [first, second]) {
    sent[index]!.answer(booking(5, text));
    // The first answer is worked through before the second one arrives.
    await requests[index];
  }
  expect(held.value).toEqual(booking(5, expected));
  // Both callers get the shared observable, even the one whose answer was not taken over.
  await expect(Promise.all(requests)).resolves.toEqual([held, held]);
});

test('a booking that comes late does not take the place of the one opened since, and its caller gets it all the same', async () => {
  const { sent, repository } = setUp();
  const left = repository.getBookingTransaction(5);
  const opened = repository.getBookingTransaction(6);
  // Booking 6 was asked for last but is answered first, so the answer for 5 is the late one.
  sent[1]!.answer({ id: 6 });
  const held = await opened;
  sent[0]!.answer({ id: 5 });
  // The late caller gets an observable of its own, while the shared one stays with 6.
  expect((await left).value).toEqual({ id: 5 });
  expect(held.value).toEqual({ id: 6 });
  expect(await repository.getBookingTransaction(6)).toBe(held);
});

test.each([false, true])(
  'who has gone back to a booking stays there when another one comes late (force: %s)',
  async (force) => {
    const { sent, repository, open } = setUp();
    const held = await open({ id: 5 });
    // The save is still on its way while the customer leaves for 6 and comes back to 5.
    const saved = repository.saveBookingTransaction({ id: 5 });
    await sending();
    const left = repository.getBookingTransaction(6);
    const back = repository.getBookingTransaction(5, force);
    sent[0]!.answer(booking(5, 'saved'));
    await saved;
    // There is a third request only with force; otherwise the way back is answered from what is
    // held.
    sent[2]?.answer(booking(5, 'loaded'));
    await back;
    sent[1]!.answer({ id: 6 });
    expect((await left).value).toEqual({ id: 6 });
    // Booking 6 went to its caller alone. The forced load was sent before the save had its answer,
    // so its 'loaded' gives way to 'saved'.
    expect(held.value).toEqual(booking(5, 'saved'));
  },
);

test('nothing of a customer is left for the next one', async () => {
  const { sent, session, repository, open } = setUp();
  const held = await open({ id: 5 });
  // Months count from 0: this is 4 January to 4 February 2027.
  const [from, to] = [new Date(2027, 0, 4), new Date(2027, 1, 4)];
  // As the query names its choice item, the request goes out at once and can be taken off the list
  // right after the call.
  const query = { booking_transaction_id: 5, choice_item_id: 8, from, to };
  const times = repository.getAvailabilityConfig(query);
  sent.pop()!.answer({ availabilities: [] });
  const { value: availability } = await times;
  const offer = repository.getMembershipDetails(5);
  sent.pop()!.answer({ availability_popup: {} });
  const details = await offer;

  // This load is still waiting when the customer changes.
  const late = repository.getBookingTransaction(6);
  session.setSID('ben');
  // The observables handed out before are emptied themselves, so a screen that still has one shows
  // nothing of the former customer.
  expect([held.value, availability.value, details.value]).toEqual([undefined, {}, null]);
  // Asked for again, it does not wait for the answer to the customer before.
  const own = repository.getBookingTransaction(6);
  // The answer for Anna comes after the change: her caller gets an error, and none of it reaches
  // Ben.
  sent[0]!.answer({ id: 6, first_name: 'Anna' });
  await expect(late).rejects.toThrow(SessionEnded);
  sent[1]!.answer({ id: 6, first_name: 'Ben' });
  expect((await own).value).toEqual({ id: 6, first_name: 'Ben' });
  // The times for this query were known before the change and have to be asked for again. With the
  // two loads of booking 6 that makes three requests.
  void repository.getAvailabilityConfig(query);
  expect(sent).toHaveLength(3);
});

test('whoever changes the language goes on with a booking in the new one', async () => {
  const { sent, language, repository, open } = setUp();
  const held = await open({ id: 5, service: { id: 1, title: 'Sound bath' } });
  // Only outdates the booking: the old title can still be read until the new one is there.
  language.next('de');
  expect(held.value.service?.title).toBe('Sound bath');
  // Needs no force, as an outdated booking is not answered from memory.
  const translated = repository.getBookingTransaction(5);
  sent[0]!.answer({ id: 5, service: { id: 1, title: 'Klangbad' } });
  expect((await translated).value.service?.title).toBe('Klangbad');
  // The translated booking is held again, so the count stays at one.
  await repository.getBookingTransaction(5);
  expect(sent).toHaveLength(1);
});

describe('free times', () => {
  // Names no choice item, so the timeslot question has to be found in the booking; in setUpTimes
  // that is 8.
  const query = (month: number) => ({
    booking_transaction_id: 5,
    from: new Date(2027, month, 4),
    to: new Date(2027, month + 1, 4),
  });
  const timesOf = (date: string) => ({ availabilities: [{ date }] });

  async function setUpTimes() {
    const { sent, repository, open } = setUp();
    await open({
      id: 5,
      service: { id: 1, choices: [{ id: 7, type: 'default', choice_items: [{ id: 8, type: 'timeslot' }] }] },
    });
    /** Completes once the request is sent. */
    const load = async (month: number, force?: boolean) => {
      const answer = repository.getAvailabilityConfig(query(month), force);
      // A request may fail before the test awaits it, and this keeps the rejection from counting
      // as unhandled. The test still sees it, as it gets `answer` itself.
      answer.catch(() => undefined);
      // Finding the question takes a few turns before the request goes out. Another await on that
      // way in the repository may need more than these five.
      for (let turn = 0; turn < 5; turn++) await Promise.resolve();
      // Wrapped in an object: if the promise itself were returned, awaiting `load` would wait for
      // an answer that the test has yet to give.
      return { answer };
    };
    return { sent, repository, load };
  }

  test('are remembered with their query once they have come: a failure is none', async () => {
    const { sent, repository, load } = await setUpTimes();
    const failed = await load(0);
    sent[0]!.fail(new Error('Too busy'));
    await expect(failed.answer).rejects.toThrow('Too busy');
    // The same query as the failed one, and yet it goes to the server again.
    const { answer } = await load(0);
    const params = {
      query: { transaction_id: 5, choice_item_id: 8, from_date: '2027-01-04', to_date: '2027-02-04' },
    };
    expect(sent).toMatchObject([{}, { path: 'availability', params }]);
    sent[1]!.answer(timesOf('2027-01-05'));
    const { value, type } = await answer;
    expect([value.value, type]).toEqual([timesOf('2027-01-05'), 'new']);

    // Replaces the times but not the query they belong to, so the next load still counts as cached
    // and finds the prepared ones.
    repository.setAvailabilityConfig(timesOf('prepared'));
    await expect((await load(0)).answer).resolves.toEqual({ value, type: 'cached' });
    expect(value.value).toEqual(timesOf('prepared'));
    expect(sent).toHaveLength(2);
    const forced = await load(0, true);
    sent[2]!.fail(new Error('Too busy'));
    await expect(forced.answer).rejects.toThrow('Too busy');
    // The failed forced load has also ended the memory of this query, so a fourth request goes out
    // without force.
    await load(0);
    expect(sent).toHaveLength(4);
  });

  test('of an earlier query replace none of a later one', async () => {
    const { sent, load } = await setUpTimes();
    const earlier = await load(0);
    const later = await load(1);
    // February was asked for last and is answered first.
    sent[1]!.answer(timesOf('2027-02-05'));
    const { value } = await later.answer;
    sent[0]!.answer(timesOf('2027-01-05'));
    // The caller for January gets the shared observable with the times of February, marked as
    // cached because its own answer was dropped.
    await expect(earlier.answer).resolves.toEqual({ value, type: 'cached' });
    expect(value.value).toEqual(timesOf('2027-02-05'));
    // February is still the remembered query, so nothing is sent.
    await expect((await load(1)).answer).resolves.toHaveProperty('type', 'cached');
    expect(sent).toHaveLength(2);
  });

  test('need a question for the time', async () => {
    const { repository, open } = setUp();
    // A service without choices has no timeslot question, so the query fails before any request
    // for times.
    await open({ id: 5, service: { id: 1 } });
    await expect(repository.getAvailabilityConfig(query(0))).rejects.toThrow('Timeslot choice item is missing!');
  });
});

// The flags belong to the questions of the position, in their order: at 'configurator' 2, 3 and 4
// give true, false and true, at 'on_summary' 3 and 4 both give true. A booking without a position
// shows the one for 'init'.
test.each<[BookingPosition | undefined, boolean[]]>([
  [undefined, [true]],
  ['configurator', [true, false, true]],
  ['on_summary', [true, true]],
])('at %s the questions are marked in the booking itself', async (position, expected) => {
  const { repository, open } = setUp();
  const choices: ChoiceItem[] = [
    { id: 1, type: 'default', positions: ['init'] },
    { id: 2, type: 'default', positions: ['configurator'], visible: false, choice_items: [{ id: 21, type: 'radio' }] },
    { id: 3, type: 'default', positions: ['configurator', 'on_summary'], visible: false },
    { id: 4, type: 'default', positions: ['configurator', 'on_summary'], visible: true },
  ];
  const held = await open({ id: 5, state: { position }, service: { id: 1, choices } });
  const shown = await repository.getBookingTransactionChoices(5);
  expect(shown.map(({ visible }) => visible)).toEqual(expected);
  // toContain compares identity: the flags have to be set on the choices of the held booking, not
  // on copies.
  for (const choice of shown) expect(held.value.service!.choices).toContain(choice);
  // Some choices come without choice_items. The call works only if they were given a list, and an
  // empty one passes.
  for (const { choice_items } of shown) expect(choice_items!.every(({ visible }) => visible)).toBe(true);
});

test('before there is a booking, the first questions of the service are asked, or which one it is to be', async () => {
  const texts = { general: { onWelcomeDescription: 'Just a moment' } };
  const { tree, repository } = setUp({ customer: { texts } });
  const choices: ChoiceItem[] = [
    { id: 1, type: 'default', positions: ['init'], customize: { text_align: 'left' } },
    { id: 2, type: 'default', positions: ['init'] },
    { id: 3, type: 'default', positions: ['configurator'] },
  ];
  // Question 3 belongs to a later position and stays out. An alignment of its own is kept; the
  // question without one is centred.
  await expect(repository.getBookingTransactionChoices(undefined, { id: 1, choices })).resolves.toMatchObject([
    { id: 1, visible: true, customize: { text_align: 'left' } },
    { id: 2, customize: { text_align: 'center' } },
  ]);

  // With neither booking nor service there is one question, a search. The configured description
  // is not used alone: without a configured title both texts are the defaults.
  const [welcome] = await repository.getBookingTransactionChoices();
  expect(welcome).toMatchObject({
    title: 'Excellent Services, Fast and Easy to Book',
    description: 'in less than 30 seconds',
    choice_items: [{ type: 'search', visible: true }],
  });
  // Now that there is a title, both configured texts are used.
  tree.next({ customer: { texts: { general: { ...texts.general, onWelcomeTitle: 'Welcome' } } } });
  await expect(repository.getBookingTransactionChoices()).resolves.toMatchObject([
    { title: 'Welcome', description: 'Just a moment' },
  ]);
});

test.each([
  ['a record', { disable_sidebar: true, skip_summary_step: null }, true],
  ['a text', '{"disable_sidebar": true, "skip_summary_step": null}', true],
  ['a broken text', '{"disable_sidebar": true', false],
  ['a text without a record', '[1]', false],
  ['nothing', undefined, false],
])('a service settles its bookings with %s', async (_, service_layout_config, disable_sidebar) => {
  // As the sidebar is not disabled here, a true in the result can only come from the service. Its
  // null for skip_summary_step does not count, so that stays true.
  const settings = { disable_sidebar: false, skip_summary_step: true };
  const { repository, open } = setUp({ book: { settings } });
  await open({ id: 5, service: { id: 1, customize: { service_layout_config } } as BookingTransaction['service'] });
  await expect(repository.getBookingTransactionSettings(5)).resolves.toEqual({ ...settings, disable_sidebar });
  // Without an id the general settings apply, although a booking is held.
  await expect(repository.getBookingTransactionSettings()).resolves.toEqual(settings);
});

// A paymethod alone is sent as its id, and a token is packed with its type as setup. With neither,
// the body has no paymethod.
test.each<[PaymentResult, object]>([
  [{}, {}],
  [
    { payment_method_id: 'card', paymethod: '31' },
    { payment_method_id: 'card', paymethod: { id: '31' } },
  ],
  [
    { payment_method_id: 'card', type: 'stripe', token: 'pm_1' },
    { payment_method_id: 'card', paymethod: { setup: { type: 'stripe', payload: { token: 'pm_1' } } } },
  ],
])('a checkout with %j', async (result, body) => {
  const { sent, repository, open } = setUp();
  const held = await open({ id: 5, first_name: 'Anna', state: { title: 'Before' } });
  const checkout = repository.checkout(5, result);
  expect(sent).toMatchObject([{ path: 'booking_transactions/5/checkout' }]);
  expect(sent[0]!.data).toEqual(body);
  // The answer lacks the first name, which has to be kept from the held booking. Its state has no
  // title: the message 'Confirmed' fills that, and 'Before' is gone.
  sent[0]!.answer(
    { id: 5, reference_number: 'L1', state: { position: 'on_summary' } },
    { success: [{ message: 'Confirmed' }] },
  );
  expect(await checkout).toBe(held);
  const state = { position: 'on_summary', title: 'Confirmed' };
  expect(held.value).toEqual({ id: 5, first_name: 'Anna', reference_number: 'L1', state });
});

test('a checkout leaves nothing of another booking in the record, and a refused one leaves that as it was', async () => {
  const { sent, repository, open } = setUp();
  const held = await open({ id: 5, voucher: 'TEN' });
  const refused = repository.checkout(6, {});
  // An empty answer is refused before anything is held, so booking 5 keeps its voucher.
  sent[0]!.answer(null);
  await expect(refused).rejects.toThrow('Unable to update transaction!');
  expect(held.value).toEqual({ id: 5, voucher: 'TEN' });
  const checkout = repository.checkout(6, {});
  // Booking 6 is not the held one, so of the former record nothing is used, not even TEN. Having a
  // reference number but no message, it gets the default headline.
  sent[1]!.answer({ reference_number: 'L1' });
  await checkout;
  expect(held.value).toEqual({ id: 6, reference_number: 'L1', state: { title: 'Your booking is made.' } });
});

test('a change on the device keeps the rest of the booking and of its state', async () => {
  const { repository, open } = setUp();
  await open({ id: 5, voucher: 'TEN', state: { position: 'init' } });
  // Both levels are merged: the voucher stays in the booking and the position in its state.
  expect(repository.updateBookingTransaction({ first_name: 'Anna', state: { title: 'Done' } }).value).toEqual({
    id: 5,
    first_name: 'Anna',
    voucher: 'TEN',
    state: { position: 'init', title: 'Done' },
  });
});

test('the business reads who has rated which booking', async () => {
  const { sent, repository, open } = setUp({ application: { settings: { api_url: 'https://lumet.test' } } });
  const held = await open({ id: 5, service: { id: 1, title: 'Massage' } });
  const rating = repository.rateBookingTransaction(5, 4, 'Lovely', { first_name: 'Anna' });
  // The booking is held, so one turn is enough for the feedback to go out.
  await Promise.resolve();
  sent[0]!.answer();
  expect(await rating).toBe(held);
  expect(sent).toMatchObject([
    { path: 'application_feedback', namespace: 'shared', data: { source: 'after_booking' } },
  ]);
  // Compared to the character, with the blanks before each line break. A user without a postcode
  // still gets that line, with nothing after its label.
  expect(sent[0]!.data!.text).toBe(
    'Client: Anna  \nRating: 4 \nFeedback: Lovely \nInstance: https://lumet.test \nService: Massage \nPostcode:  \n',
  );
});

test('texts and benefits follow the configuration', () => {
  const { tree, repository } = setUp();
  // Taken before the configuration has any benefits, and expected to follow it without being asked
  // for again.
  const benefits = repository.getBenefitsSection();
  expect(benefits.value).toBeNull();
  expect(repository.getSuccessAlertLocalization()).toEqual({ title: 'Success', ok: 'Ok' });
  tree.next({
    application: { assets: { images: { automated_by_logo_url: 'logo' } } },
    customer: { texts: { general: { title: 'Hello', ok: 'Fine' } } },
    book: {
      components: { success_alert: { title: 'Booked' }, init_screen: { benefits_section: { title: 'Why us' } } },
    },
  });
  expect(benefits.value).toEqual({ title: 'Why us', automated_by: 'Automated by', automated_by_logo: 'logo' });
  // The title of the alert wins over the general one, while 'Fine' is taken from the general texts
  // because the alert has no ok.
  expect(repository.getSuccessAlertLocalization()).toEqual({ title: 'Booked', ok: 'Fine' });
});
