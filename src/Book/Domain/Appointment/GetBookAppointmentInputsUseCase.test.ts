import { OpenForm } from '#/Book/Data/Appointment/OpenForm';
import type { BookAppointment, RecurringOption } from '#/Book/Data/Appointment/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { GetBookAppointmentInputsUseCase } from './GetBookAppointmentInputsUseCase';

const once: RecurringOption = { id: 'not_repeat_recurring_option', title: 'Once' };
const weekly: RecurringOption = { id: 'weekly', title: 'Weekly' };

/**
 * One flag answers for price, client and unit together. The two periods by default leave a choice,
 * which keeps the recurring option among the fields.
 */
function setUp(appointment: BookAppointment, periods = [once, weekly], hidden = false) {
  const forms = new OpenForm<BookAppointment>(appointment);
  const isHidden = () => new Observable(hidden);
  const useCase = new GetBookAppointmentInputsUseCase(
    { getForm: () => forms.form, getBookAppointment: () => forms.shown },
    { getRecurringOptions: () => new Observable(periods) },
    { getHidePrice: isHidden, getHideClient: isHidden, getHideUnit: isHidden },
  );
  return { forms, inputs: useCase.execute() };
}

const unit = { id: 1, name: 'Mia' };
const service = { id: 101 };
/**
 * The same saved appointment is over with the first date and not with the second.
 */
const [yesterday, today] = [new Date().removeDays(1), new Date()];
const plan = { id: 'repeat_recurring_option', title: 'Regular' };

test.each<[string, BookAppointment, string]>([
  ['a new appointment', {}, ''],
  ['one for a professional and a service', { unit, service }, 'service unit'],
  ['one that can not be moved', { disabled_reschedule: true }, 'duration date from to'],
  ['one that is saved', { id: 7, date: today }, 'service client unit'],
  ['one that is over', { id: 7, date: yesterday }, 'service recurring_option client unit'],
  ['one of a plan', { recurring_option: plan }, 'recurring_option'],
])('in %s these fields are locked: %3$s', (_, appointment, locked) => {
  const { inputs } = setUp(appointment);
  // Keeps the order of the fields, so the expected names must stand in that order too.
  const names = Object.entries(inputs.value).filter(([, { disabled }]) => disabled);
  expect(names.map(([name]) => name).join(' ')).toBe(locked);
  expect(Object.keys(inputs.value)).toHaveLength(10);
});

test('what the host hides is not there, nor a choice of one period', () => {
  const { inputs } = setUp({ id: 7 }, [once], true);
  // Four of the ten fields are gone: the three that the flag hides, and the recurring option, as
  // one period is no choice.
  expect(Object.keys(inputs.value)).toEqual(['service', 'duration', 'date', 'from', 'to', 'comment']);
});

test('the fields stay as they are while the staff edits and saves, until the appointment of a job takes their place', () => {
  const { forms, inputs } = setUp({});
  // A service with a unit would lock both if the form were opened with them, as would the id that
  // follows. Here they arrive as edits, so the service stays free.
  forms.form.update({ service, unit });
  forms.form.update({ id: 7 });
  expect(inputs.value.service).toEqual({ disabled: false });
  // Opening replaces the appointment, and the observable obtained at the start now shows the locks
  // of a saved one.
  forms.open({ id: 9101 });
  expect([inputs.value.service, inputs.value.client, inputs.value.unit]).toEqual(Array(3).fill({ disabled: true }));
});
