import type { BookAppointment, Contractor, Unit } from '#/Book/Data/Appointment/types';
import { BookConfigurationRepository } from '#/Book/Data/BookConfigurationRepository';
import type { BookableService, BookPayloadType } from '#/Book/types';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { NavigateToBookAppointmentUseCase } from './NavigateToBookAppointmentUseCase';
import type { BookAppointmentParams } from './types';

const service: BookableService = { id: 102, choices: [{ id: 1, type: 'hours', min_value: 1, max_value: 2 }] };
const mia: Unit = { id: 1, name: 'Mia' };

function setUp({ services = [], units = [] }: { services?: BookableService[] | Error; units?: Unit[] | Error } = {}) {
  const type = new Observable<BookPayloadType>('customer');
  const asked: (Contractor | undefined)[] = [];
  const answer = <T>(values: T[] | Error, page: number) =>
    values instanceof Error ? Promise.reject(values) : Promise.resolve({ values, page, isEnd: true as const });
  const options = new BookConfigurationRepository(
    { configuration: new Observable({}) } as unknown as IConfigurationRepository,
    { getComponentLocalization: () => new Observable({}) } as unknown as ILocalizationRepository,
  );
  let opened: BookAppointment | undefined;
  const useCase = new NavigateToBookAppointmentUseCase(
    { getService: () => new Observable<BookableService | null>(null), updateType: (next) => type.next(next) },
    options,
    { getServices: (_, page) => answer(services, page) },
    {
      getUnits: (_, page, contractor) => {
        asked.push(contractor);
        return answer(units, page);
      },
    },
    { navigateToBookAppointment: async (appointment) => ((opened = appointment), '') },
  );
  const open = async (params?: BookAppointmentParams) => {
    await useCase.execute(params);
    return opened!;
  };
  return { open, options, asked, type, opened: () => opened };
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
  const { open, options, asked, type } = setUp({ services: [service], units: [mia] });
  const contractor = { id: 31 };
  const appointment = await open({ contractor, available_timeslots: [540, 555, 570], recurring_options: [] });
  expect(appointment).toMatchObject({ service, unit: mia, contractor, recurring_option: { title: "Doesn't repeat" } });
  expect(appointment.duration_message).toContain('either 1h or 2h.');
  expect([asked, type.value]).toEqual([[contractor], 'appointment']);
  expect(options.getToTimeOptions().value.map(({ id }) => id)).toEqual([555, 570, 585]);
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
  const { open, type, opened } = setUp({ units: new Error('Offline') });
  await expect(open()).rejects.toThrow('Offline');
  expect([type.value, opened()]).toEqual(['customer', undefined]);
});
