/** @jest-environment ./scripts/jest/timeZone.js */
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { APIRequest, APIResponse, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { BookConfigurationRepository } from '../BookConfigurationRepository';
import { BookRepository } from './BookRepository';
import type { BookAppointment, CalendarEvent, CalendarEventWarning } from './types';

declare const setTimeZone: (name?: string) => void;

const localization = { getComponentLocalization: () => new Observable({}) } as unknown as ILocalizationRepository;

/** `answers` are given one after the other, an error as a failure; then the server says nothing. */
function setUp(...answers: (APIResponse | Error)[]) {
  const sent: APIRequest[] = [];
  const answer = async (request: APIRequest) => {
    sent.push(request);
    const next = answers.shift() ?? {};
    if (next instanceof Error) throw next;
    return next;
  };
  const api = { get: answer, post: answer } as unknown as IAPIHTTPDataSource;
  const configuration = { configuration: new Observable({}) } as unknown as IConfigurationRepository;
  const session = {
    changeSession: (_hasEnded: boolean): void => {},
    onSessionChange: (_: object, forget: (hasEnded: boolean) => void) => (session.changeSession = forget),
  };
  const options = new BookConfigurationRepository(configuration, localization);
  const repository = new BookRepository(api, options, session as unknown as IAuthRepository);
  return { repository, options, session, sent, last: () => sent.at(-1)!.data! };
}

const yoga = { id: 102, choices: [{ id: 1, type: 'hours' as const, max_value: 2 }] };
const event: CalendarEvent = { id: 55, type: 2, price: '60.00', time_from: '', time_to: '' };
const overlap = { message: 'Overlap', payload: { type: 'confirm' } } as const;

describe('an appointment keeps its times when only its notes are changed', () => {
  afterEach(() => setTimeZone());

  test.each<[string, string, string, number | undefined, object]>([
    ['on no list', '2027-01-31 09:10', '2027-01-31 10:00', 3000, { from: 550, to: 600, duration: 50 }],
    ['until midnight', '2027-01-31 23:00', '2027-02-01 00:00', 3600, { from: 1380, to: 1440, duration: 60 }],
    ['into the next day', '2027-01-31 22:00', '2027-02-01 02:00', undefined, { from: 1320, to: 1560, duration: 240 }],
    ['shorter than its time', '2027-01-31 09:00', '2027-01-31 10:07', 3600, { from: 540, to: 607, duration: 60 }],
    // In London there is no 01:30 on this day, and in New York no 02:30 two weeks earlier.
    ['as the clocks change', '2027-03-28 01:30', '2027-03-28 03:00', 5400, { from: 90, to: 180, duration: 90 }],
    ['as they change here', '2027-03-14 02:30', '2027-03-14 03:30', 3600, { from: 150, to: 210, duration: 60 }],
  ])('%s: from %s to %s', async (_, time_from, time_to, duration, minutes) => {
    for (const zone of ['Europe/London', 'America/New_York', 'Pacific/Auckland']) {
      setTimeZone(zone);
      const { repository, last } = setUp();
      const form = await repository.setCalendarEventAsBookAppointment({ ...event, time_from, time_to, duration });
      const { from, to, duration: length, date } = form.value;
      expect({ from: from?.id, to: to?.id, duration: length?.id }).toEqual(minutes);
      expect(date?.toDefaultString()).toBe(`${time_from.slice(0, 10)} 00:00`);

      repository.updateBookAppointment({ comment: 'Ring twice' });
      await repository.saveBookAppointment();
      expect(last()).toMatchObject({ id: 55, type: 2, price: '60.00', time_from, time_to, comment: 'Ring twice' });
    }
  });
});

const date = new Date(2027, 4, 1, 12);
const time = (id: number) => ({ id, title: '' });

test.each<[string, BookAppointment, object]>([
  ['an empty form', {}, {}],
  ['no start', { date }, { time_from: '2027-05-01 00:00', time_to: '2027-05-01 00:00' }],
  [
    'an end on the next day, which is on no list',
    { date, from: time(1425), duration: time(30) },
    { time_from: '2027-05-01 23:45', time_to: '2027-05-02 00:15', duration: 1800 },
  ],
  ['a host that has not told the times of an appointment', { id: 7, date, comment: 'Hi' }, { id: 7, comment: 'Hi' }],
  ['a host that knows only when it begins', { id: 7, date, from: time(540) }, { id: 7, time_from: '2027-05-01 09:00' }],
  ['a key that the form has, too', { force: false }, {}],
  ['a single appointment', { recurring_option: { id: 'not_repeat_recurring_option', title: '' } }, {}],
  ['a period', { recurring_option: { id: 'weekly', title: 'Weekly' } }, { recurring_option: { id: 'weekly' } }],
  [
    'records',
    { service: { id: 101, title: 'Massage' }, client: { first_name: 'Anna' }, unit: { id: 2, name: 'Jonas' } },
    { service: { id: 101 }, unit: { id: 2 } },
  ],
])('the server hears of %s', async (_, appointment, expected) => {
  const { repository, last } = setUp();
  repository.setNewBookAppointment(appointment);
  await repository.saveBookAppointment(undefined, { force: true, time_from: 'never', price: 0 });
  const {
    from: _from,
    to: _to,
    date: _date,
    guid: _guid,
    ...fields
  } = JSON.parse(JSON.stringify(last())) as BookAppointment;
  expect(fields).toEqual({ type: 1, force: true, ...expected });
});

describe('the server hears what the staff has emptied', () => {
  const weekly = { id: 'weekly', title: 'Weekly' };
  const single = { id: 'not_repeat_recurring_option', title: 'Once' };
  const unit = { id: 2, name: 'Jonas' };

  test.each<[BookAppointment, BookAppointment, string[] | undefined]>([
    [{ comment: 'Hi', price: 0 }, { comment: '', price: '' }, ['price', 'comment']],
    [{ client: { id: 1 }, unit }, { client: undefined, unit: undefined }, ['client', 'unit']],
    [
      { service: { id: 101 }, recurring_option: weekly },
      { service: undefined, recurring_option: single },
      ['recurring_option', 'service'],
    ],
    [{ unit, recurring_option: weekly }, { unit: { id: 3, name: 'Priya' } }, undefined],
    // The host has not told them: the server may know more.
    [{}, { comment: '', price: '', client: undefined, recurring_option: single }, undefined],
  ])('from %j to %j: %j', async (known, patch, emptied) => {
    const { repository, sent } = setUp({ data: { id: 7 } }, new Error('Offline'), { data: { id: 7 } });
    repository.setNewBookAppointment(known);
    await repository.saveBookAppointment();
    repository.updateBookAppointment(patch);
    await expect(repository.saveBookAppointment()).rejects.toThrow('Offline');
    await repository.saveBookAppointment();
    await repository.saveBookAppointment();
    expect(sent.map(({ data }) => data!.emptied)).toEqual([undefined, emptied, emptied, undefined]);
  });

  test('also of what it may have saved although its answer got lost', async () => {
    const { repository, last } = setUp(new Error('Offline'), { data: { id: 7 } });
    repository.setNewBookAppointment({ id: 7 });
    repository.updateBookAppointment({ unit, comment: 'Hi' });
    await expect(repository.saveBookAppointment()).rejects.toThrow('Offline');
    repository.updateBookAppointment({ unit: undefined, comment: '' });
    await repository.saveBookAppointment();
    expect(last().emptied).toEqual(['comment', 'unit']);
  });
});

test.each<[string, BookAppointment, BookAppointment]>([
  ['a new day without a time', { date }, { date: new Date(2027, 4, 2) }],
  ['a new time without a day', { from: time(540), to: time(600) }, { from: time(600), to: time(660) }],
])('%s would be lost: the staff is asked for both', async (_, told, patch) => {
  const { repository, sent } = setUp();
  repository.setNewBookAppointment({ id: 7, ...told });
  await repository.saveBookAppointment();
  repository.updateBookAppointment(patch);
  await expect(repository.saveBookAppointment()).rejects.toThrow('Please choose both the day and the time.');
  expect(sent).toHaveLength(1);
  repository.updateBookAppointment({ date, from: time(600), to: time(660) });
  await repository.saveBookAppointment();
  expect(sent[1]!.data).toMatchObject({ time_from: '2027-05-01 10:00', time_to: '2027-05-01 11:00' });
});

describe('the id of a saved appointment', () => {
  test('stays when the server only asks', async () => {
    const { repository, last } = setUp({ warning: [overlap] });
    repository.setNewBookAppointment({ id: 55 });
    await expect(repository.saveBookAppointment()).rejects.toMatchObject({ warning: { message: 'Overlap' } });
    await repository.saveBookAppointment();
    expect(last()).toMatchObject({ id: 55 });
  });

  test('is known as soon as the server has saved it, also with a warning; some warnings only tell something', async () => {
    const { repository } = setUp(
      { data: { id: 55 }, warning: [overlap] },
      { data: { id: 56 }, warning: [{ message: 'By the way', payload: {} }] },
    );
    const failure: { warning: CalendarEventWarning } = await repository.saveBookAppointment().catch((error) => error);
    expect([repository.getForm().value.id, failure.warning.data]).toEqual([55, { id: 55 }]);
    await expect(repository.saveBookAppointment()).resolves.toMatchObject({ value: { id: 56 } });
  });

  test('is told for the same form again when the answer got lost', async () => {
    const { repository, sent } = setUp(new Error('Offline'), { data: { id: 55 } });
    await expect(repository.saveBookAppointment()).rejects.toThrow('Offline');
    repository.updateBookAppointment({ comment: 'Hi' });
    await repository.saveBookAppointment();
    await repository.saveBookAppointment();
    repository.setNewBookAppointment();
    await repository.saveBookAppointment();
    const [first, second, saved, next] = sent.map(({ data }) => data!.guid);
    expect([first, second, saved]).toEqual([expect.any(String), first, undefined]);
    expect([undefined, first]).not.toContain(next);
  });

  test('never gets into the next appointment', async () => {
    const { repository, last } = setUp({ data: { id: 55 } });
    const saved = repository.saveBookAppointment();
    repository.setNewBookAppointment({ comment: 'Another one' });
    expect((await saved).value).toEqual({ id: 55, price: '', comment: '' });
    await repository.saveBookAppointment();
    expect(last()).toEqual(expect.not.objectContaining({ id: 55 }));
  });
});

test('a change without a form answers with what the server holds then', async () => {
  const { repository, sent } = setUp({ data: { id: 7, price: 5 } }, {}, new Error('Offline'));
  await expect(repository.updateCalendarEvent(7, { price: 5 })).resolves.toEqual({ id: 7, price: 5 });
  await expect(repository.updateCalendarEvent(7, { comment: '' })).resolves.toEqual({ id: 7, comment: '' });
  await expect(repository.updateCalendarEvent(7, {})).rejects.toThrow('Offline');
  expect(sent[0]).toEqual({ path: 'save_calendar_event', data: { id: 7, price: 5 } });
  expect(repository.getForm().value).toEqual({ price: '', comment: '' });
});

test.each<[string, (editor: ReturnType<typeof setUp>) => unknown, number]>([
  ['of a job', ({ repository }) => repository.setCalendarEventAsBookAppointment({ ...event, service: yoga }), 120],
  ['that nothing is known of', ({ repository }) => repository.setNewBookAppointment(), 1440],
  ['after a sign-out', ({ session }) => session.changeSession(true), 1440],
])('an appointment %s may be at any time, and as long as its own service allows', async (_, open, longest) => {
  const editor = setUp();
  const { options } = editor;
  options.setDurationStep(30);
  options.beginAppointment({
    service: { id: 104, choices: [{ id: 1, type: 'hours', max_value: 1 }] },
    available_timeslots: [540],
    recurring_options: [{ id: 'weekly', title: 'Weekly' }],
  });
  await open(editor);
  expect(options.getTimeOptions().value).toHaveLength(49);
  expect(options.getMaxDuration()).toBe(longest);
  expect(options.getRecurringOptions().value).toHaveLength(1);
});

test('a job without an appointment says so', async () => {
  await expect(setUp({ data: null }).repository.getCalendarEvent(7)).rejects.toThrow('Calendar event is not found!');
});

test('the appointment of one member of the staff is none of the next one', () => {
  const { repository, session } = setUp();
  repository.setNewBookAppointment({ comment: 'Has a cold' });
  session.changeSession(false);
  expect(repository.getBookAppointment().value).toMatchObject({ comment: 'Has a cold' });
  session.changeSession(true);
  expect(repository.getBookAppointment().value).toEqual({ price: '', comment: '' });
});
