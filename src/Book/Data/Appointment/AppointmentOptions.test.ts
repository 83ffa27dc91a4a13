import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository, LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AppointmentOptions } from './AppointmentOptions';
import type { DurationScale, TimeOption } from './types';

class Options extends AppointmentOptions {}

const create = (texts: LocalizationTexts = {}) =>
  new Options(
    { configuration: new Observable<ConfigurationTree>({}) } as IConfigurationRepository,
    { getComponentLocalization: () => new Observable(texts) } as unknown as ILocalizationRepository,
  );

const idsOf = ({ value }: Observable<TimeOption[]>) => value.map(({ id }) => id);

beforeEach(() => (Date.locale = 'en-GB'));
afterEach(() => (Date.locale = undefined));

test('a day is divided into quarters of an hour, from midnight to midnight', () => {
  const options = create();
  const [durations, times] = [options.getDurationOptions().value, options.getTimeOptions().value];
  expect(durations).toHaveLength(96);
  expect([0, 3, 5, 95].map((index) => durations[index]!.title)).toEqual(['15m', '1h', '1h 30m', '24h']);
  expect([0, 38, 96].map((index) => times[index])).toEqual([
    { id: 0, title: '00:00' },
    { id: 570, title: '09:30' },
    { id: 1440, title: '00:00' },
  ]);
  expect(options.getFromTimeOptions().value).toEqual(times.slice(0, -1));
  expect(options.getToTimeOptions().value).toEqual(times.slice(1));
});

test('before a gap an appointment ends at its own end, not when the next one may begin', () => {
  const options = create();
  const times = options.getTimeOptions();
  expect(options.setAvailableTimeslots([540, 555, 600])).toBe(times);
  expect(idsOf(times)).toEqual([540, 555, 600, 615]);
  expect(idsOf(options.getFromTimeOptions())).toEqual([540, 555, 600]);
  expect(options.getToTimeOptions().value).toEqual([
    { id: 555, title: '09:15' },
    { id: 570, title: '09:30' },
    { id: 600, title: '10:00' },
    { id: 615, title: '10:15' },
  ]);

  options.setAvailableTimeslots([]);
  expect([times, options.getToTimeOptions()].map(idsOf)).toEqual([[], []]);
  options.refreshOptions();
  expect(times.value).toHaveLength(97);
});

test.each<[DurationScale, number[], string]>([
  [{ min: 60, max: 120 }, [60, 90, 120], 'Only from 1h to 2h'],
  [{ max: 30 }, [30], 'Only from 30m to 30m'],
  [{ min: 70, max: 80 }, [], ''],
])('the durations within %j are %j', (scale, ids, message) => {
  const options = create({ duration_message: 'Only from %1$ to %2$' });
  options.setDurationsScale(scale);
  options.setDurationStep(30);
  expect(idsOf(options.getDurationOptions())).toEqual(ids);
  expect(options.getMaxDuration()).toBe(ids.at(-1) ?? 0);
  expect(options.getDurationMessage()).toBe(message);
});

test('without a limit there is nothing to tell of durations', () => {
  const options = create();
  options.setDurationsScale({ min: 0, max: 0 });
  options.refreshOptions();
  expect([options.getDurationOptions().value.length, options.getDurationMessage()]).toEqual([96, '']);
});

test('an appointment can always be a single one', () => {
  const options = create({ repeat: 'Jede Woche' });
  const single = { id: 'not_repeat_recurring_option', title: "Doesn't repeat" };
  const weekly = { id: 'weekly', title: 'Weekly' };
  expect(options.getRecurringOptions().value).toEqual([]);
  expect(options.setRecurringOptions([weekly]).value).toEqual([single, weekly]);
  expect(options.setRecurringOptions().value).toEqual([single]);
  expect(options.getRepeatRecurringOption().title).toBe('Jede Woche');
  expect(options.getRepeatRecurringOption('Monthly').title).toBe('Monthly');
});
