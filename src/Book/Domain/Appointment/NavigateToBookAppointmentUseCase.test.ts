import { BookRepository } from '#/Book/Data/Appointment/BookRepository';
import type { Contractor, Unit } from '#/Book/Data/Appointment/types';
import { BookConfigurationRepository } from '#/Book/Data/BookConfigurationRepository';
import type { BookableService } from '#/Book/types';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { IAuthRepository } from '#/Core/Frame/Contracts/session';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { NavigateToBookAppointmentUseCase } from './NavigateToBookAppointmentUseCase';
import type { BookAppointmentParams } from './types';

const service: BookableService = { id: 102, choices: [{ id: 1, type: 'hours', min_value: 1, max_value: 2 }] };
const mia: Unit = { id: 1, name: 'Mia' };

type Answer<T> = T[] | Error | Promise<T[]>;

function setUp({ services = [], units = [] }: { services?: Answer<BookableService>; units?: Answer<Unit> } = {}) {
  const asked: (Contractor | undefined)[] = [];
  const answer = async <T>(values: Answer<T>, page: number) => {
    if (values instanceof Error) throw values;
    return { values: await values, page, isEnd: true as const };
  };
  const options = new BookConfigurationRepository(
    { configuration: new Observable({}) } as unknown as IConfigurationRepository,
    { getComponentLocalization: () => new Observable({}) } as unknown as ILocalizationRepository,
  );
  const session = { onSessionChange: () => undefined } as unknown as IAuthRepository;
  const repository = new BookRepository({} as IAPIHTTPDataSource, options, session);
  const useCase = new NavigateToBookAppointmentUseCase(
    { getService: () => new Observable<BookableService | null>(null) },
    options,
    { getServices: (_, page) => answer(services, page) },
    {
      getUnits: (_, page, contractor) => {
        asked.push(contractor);
        return answer(units, page);
      },
    },
    repository,
    {
      navigateToBookAppointment: async (appointment) => {
        repository.setNewBookAppointment(appointment);
        return '';
      },
    },
  );
  const open = async (params?: BookAppointmentParams) => {
    await useCase.execute(params);
    return repository.getBookAppointment().value;
  };
  return { open, options, asked, repository };
}

const HOUR = 3600;

test.each<[BookAppointmentParams, (number | undefined)[]]>([
  [{ from: 9 * HOUR, to: 10 * HOUR }, [540, 600, 60]],
  [{ to: HOUR }, [0, 60, 60]],
  [{ from: 0, to: 0 }, []],
  [{ from: 9 * HOUR }, [540]],
  [{ from: 9 * HOUR, to: 0 }, [540]],
  // On no list: a new appointment has to be chosen from them, and one that exists stays where it is.
  [{ from: 550 * 60, to: 10 * HOUR }, [undefined, 600]],
  [{ id: 7, from: 550 * 60, to: 10 * HOUR }, [550, 600, 50]],
  [{ id: 7, to: 10 * HOUR }, []],
  [{ id: 7, from: 23 * HOUR, to: 0 }, [1380, 1440, 60]],
  [{ id: 7, from: 22 * HOUR, to: 2 * HOUR }, [1320, 1560, 240]],
])('the times of %j are %j', async (params, [from, to, duration]) => {
  const appointment = await setUp().open(params);
  expect([appointment.from?.id, appointment.to?.id, appointment.duration?.id]).toEqual([from, to, duration]);
});

test('where there is one service and one professional, the staff need not look for them', async () => {
  const { open, options, asked } = setUp({ services: [service], units: [mia] });
  const contractor = { id: 31 };
  const appointment = await open({ contractor, available_timeslots: [540, 555, 570], recurring_options: [] });
  expect(appointment).toMatchObject({ service, unit: mia, contractor, recurring_option: { title: "Doesn't repeat" } });
  expect(appointment.duration_message).toContain('either 1h or 2h.');
  expect(asked).toEqual([contractor]);
  expect(options.getToTimeOptions().value.map(({ id }) => id)).toEqual([555, 570, 585]);
});

test('what is saved already is never guessed, and the limits of the last appointment are none of the next one', async () => {
  const { open, options, asked } = setUp({ services: [service], units: [mia] });
  await open({ available_timeslots: [540], recurring_options: [{ id: 'weekly', title: 'Weekly' }] });
  const saved = await open({ id: 7 });
  expect([saved.service, saved.unit, saved.duration_message, asked.length]).toEqual([undefined, undefined, '', 1]);
  expect([options.getTimeOptions(), options.getDurationOptions()].map(({ value }) => value.length)).toEqual([97, 96]);
  expect(options.getRecurringOptions().value).toHaveLength(1);
  expect(await open({ id: 7, service, unit: mia })).toMatchObject({ service, unit: mia });
});

test.each<[string, (editor: ReturnType<typeof setUp>) => unknown]>([
  ['a host', ({ open }) => open({ id: 7, service })],
  ['the module alone', ({ repository }) => repository.setNewBookAppointment()],
])('an appointment that took longer to open does not take the place of the next one, opened by %s', async (_, next) => {
  let answer = (_units: Unit[]) => {};
  const editor = setUp({ units: new Promise((resolve) => (answer = resolve)) });
  const opening = editor.open({ comment: 'First', available_timeslots: [540] });
  await next(editor);
  const { value } = editor.repository.getBookAppointment();
  answer([mia]);
  await opening;
  expect(editor.repository.getBookAppointment().value).toBe(value);
  expect(editor.options.getTimeOptions().value).toHaveLength(97);
});

test('an appointment of a plan says so', async () => {
  const { open } = setUp({ services: [service, { id: 101 }], units: [mia, { id: 2, name: 'Jonas' }] });
  const appointment = await open({ plan_id: 5, recurring_title: 'Every Monday' });
  expect(appointment.recurring_option).toEqual({ id: 'repeat_recurring_option', title: 'Every Monday' });
  expect([appointment.service, appointment.unit, appointment.duration_message]).toEqual([undefined, undefined, '']);
});

test('the editor opens without the services, and not without the professionals', async () => {
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  await expect(setUp({ services: new Error('Offline') }).open()).resolves.toMatchObject({ service: undefined });
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
  const { open, repository } = setUp({ units: new Error('Offline') });
  const form = repository.getForm();
  await expect(open()).rejects.toThrow('Offline');
  expect(repository.getForm()).toBe(form);
});
