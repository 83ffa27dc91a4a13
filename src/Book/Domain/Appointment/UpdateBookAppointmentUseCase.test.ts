import type { BookAppointment } from '#/Book/Data/Appointment/types';
import { BookConfigurationRepository } from '#/Book/Data/BookConfigurationRepository';
import type { BookableService } from '#/Book/types';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { UpdateBookAppointmentUseCase } from './UpdateBookAppointmentUseCase';

const options = (key: 'from' | 'to' | 'duration', id: number) => ({ [key]: { id, title: '' } });

/** Minutes in place of the options. */
type Short = Omit<BookAppointment, 'from' | 'to' | 'duration'> & { from?: number; to?: number; duration?: number };

const expand = ({ from, to, duration, ...rest }: Short): BookAppointment => ({
  ...rest,
  ...(from !== undefined && options('from', from)),
  ...(to !== undefined && options('to', to)),
  ...(duration !== undefined && options('duration', duration)),
});

function edit(form: BookAppointment, patch: Partial<BookAppointment>, service?: BookableService) {
  const shown = new Observable(form);
  const repository = new BookConfigurationRepository(
    { configuration: new Observable({}) } as unknown as IConfigurationRepository,
    { getComponentLocalization: () => new Observable({}) } as unknown as ILocalizationRepository,
  );
  const toasts: string[] = [];
  const useCase = new UpdateBookAppointmentUseCase(
    { getForm: () => shown, updateBookAppointment: (change) => shown.update(change) },
    repository,
    { showToast: async ({ text }) => String(toasts.push(text)) },
  );
  if (service) {
    useCase.execute({ service });
    shown.next(form);
  }
  const { from, to, duration, ...rest } = useCase.execute(patch).value;
  return { ...rest, from: from?.id, to: to?.id, duration: duration?.id, toasts, options: repository };
}

const hours = (min_value?: number, max_value?: number): BookableService => ({
  id: 102,
  choices: [{ id: 1, type: 'default', choice_items: [{ id: 2, type: 'hours', min_value, max_value }] }],
});

const [NINE, TEN, ELEVEN] = [540, 600, 660];

test.each<[string, Short, Short, Short]>([
  ['a start alone lasts twice the step', {}, { from: NINE }, { from: NINE, to: 570, duration: 30 }],
  ['a start keeps the duration', { duration: 60 }, { from: NINE }, { from: NINE, to: TEN, duration: 60 }],
  ['a start after the end moves it', { to: 570 }, { from: TEN }, { from: TEN, to: 615, duration: 15 }],
  ['a start at the end moves it, too', { to: TEN }, { from: TEN }, { from: TEN, to: 615, duration: 15 }],
  [
    'an hour stays one after its end',
    { from: 0, to: 60, duration: 60 },
    { from: 840 },
    { from: 840, to: 900, duration: 60 },
  ],
  ['an hour stays one past midnight', { to: TEN, duration: 60 }, { from: 1410 }, { from: 1410, duration: 60 }],
  ['a start before the end keeps it', { to: 615 }, { from: NINE }, { from: NINE, to: 615, duration: 75 }],
  ['a late start ends on the next day', {}, { from: 1425 }, { from: 1425, duration: 30 }],
  ['an end alone begins before', {}, { to: TEN }, { from: 570, to: TEN, duration: 30 }],
  ['an end before the start moves it', { from: TEN }, { to: NINE }, { from: 525, to: NINE, duration: 15 }],
  ['an end after the start keeps it', { from: NINE }, { to: TEN }, { from: NINE, to: TEN, duration: 60 }],
  ['a duration moves the end', { from: 1380 }, { duration: 60 }, { from: 1380, to: 1440, duration: 60 }],
  ['a duration past midnight is refused', { from: 1410 }, { duration: 60 }, { from: 1410 }],
  ['a duration alone begins with the day', {}, { duration: 45 }, { from: 0, to: 45, duration: 45 }],
  ['a duration decides about all', { from: TEN }, { duration: 30, from: NINE }, { from: NINE, to: 570, duration: 30 }],
  ['a duration alone moves nothing whose time is not told', { id: 7 }, { duration: 45 }, { id: 7, duration: 45 }],
  // What was made elsewhere is off the lists, and can be edited all the same.
  ['an odd start keeps to its minute', { from: 550, to: TEN }, { duration: 60 }, { from: 550, to: 610, duration: 60 }],
  ['an odd start lasts as long as told', { from: 550, to: TEN }, { to: 615 }, { from: 550, to: 615, duration: 65 }],
  [
    'an odd duration is moved whole',
    { from: 550, to: TEN, duration: 50 },
    { from: 840 },
    { from: 840, to: 890, duration: 50 },
  ],
  ['an odd end stays', { from: NINE, to: 607 }, { from: 555 }, { from: 555, to: 607, duration: 52 }],
  ['a night stays one', { from: 1320, to: 1560 }, { from: 1350 }, { from: 1350, to: 1560, duration: 210 }],
])('%s', (_, form, patch, expected) => {
  expect(edit(expand(form), expand(patch))).toMatchObject({ ...expected, toasts: [] });
  const { from, to } = edit(expand(form), expand(patch));
  expect([from, to]).toEqual([expected.from, expected.to]);
});

const TOO_LONG = ['Max duration is 120 minutes!'];

test.each<[string, Short, Short, Short, string[]]>([
  ['refuses an earlier start', { from: TEN, to: ELEVEN }, { from: 480 }, { from: TEN, to: ELEVEN }, TOO_LONG],
  ['pulls the start along with a later end', { from: 480 }, { to: ELEVEN }, { from: NINE, duration: 120 }, TOO_LONG],
  ['moves the end after a late start', { to: ELEVEN }, { from: 630 }, { to: 690, duration: 60 }, []],
  ['moves a longer one whole', { to: 720, duration: 180 }, { from: 780 }, { to: 960, duration: 180 }, []],
  ['leaves no duration for an early end', { from: TEN, duration: 60 }, { to: 630 }, { from: TEN, to: 630 }, []],
])('a service of one to two hours %s', (_, form, patch, expected, toasts) => {
  const edited = edit(expand(form), expand(patch), hours(1, 2));
  expect(edited).toMatchObject({ ...expected, toasts });
  expect(edited.duration).toBe(expected.duration);
});

test.each<[BookableService, number | undefined, number | undefined, string]>([
  [hours(1, 2), 30, undefined, 'either 1h or 2h.'],
  [hours(1, 2), 60, 60, 'either 1h or 2h.'],
  [hours(), 30, 30, 'either 15m or 24h.'],
  [{ id: 104 }, undefined, undefined, 'either 15m or 24h.'],
])('the service %j turns a duration of %s into %s, and tells which there are', (service, before, after, message) => {
  const edited = edit(expand({ duration: before, from: NINE }), { service });
  expect([edited.service, edited.from, edited.duration]).toEqual([service, NINE, after]);
  expect(edited.duration_message).toContain(message);
  expect(edited.options.getTimeOptions().value).toHaveLength(97);
});

test.each([
  ['10.129', '10.13'],
  ['12.5', '12.5'],
  ['007.10', '7.10'],
  [7, 7],
  ['', ''],
  ['on request', 'on request'],
])('the price %j is %j', (typed, price) => {
  expect(edit({ price: 5 }, { price: typed }).price).toBe(price);
});

test('what the staff clears is cleared, and changes nothing else', () => {
  const service = hours(1, 2);
  const edited = edit({ ...expand({ from: NINE, duration: 60 }), service }, { service: undefined }, service);
  expect(edited).toMatchObject({ service: undefined, from: NINE, duration: 60 });
  expect(edited.options.getMaxDuration()).toBe(120);
});
