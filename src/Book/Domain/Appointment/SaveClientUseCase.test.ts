import type { BookAppointment, Client } from '#/Book/Data/Appointment/types';
import type { BookPayloadType } from '#/Book/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { SaveClientUseCase } from './SaveClientUseCase';

function setUp(type: BookPayloadType) {
  const steps: unknown[] = [];
  const forms = [new Observable<BookAppointment>({ comment: 'Hello' })];
  const types = new Observable(type);
  let answer = (_client: Observable<Client>) => {};
  const useCase = new SaveClientUseCase(
    { createClient: () => new Promise((resolve) => (answer = resolve)) },
    { getType: () => types },
    {
      sendDidUpdateClientEvent: async (client) => {
        steps.push(client);
        return { module: 'book', event: 'did_update_client', data: {} };
      },
    },
    { navigateToBookAppointmentWithoutReset: async () => String(steps.push('editor')) },
    { getForm: () => forms.at(-1)! },
  );
  return { useCase, steps, forms, types, answer: () => answer(new Observable<Client>({ id: 4 })) };
}

test('a customer begun in an appointment is its client, and no other one gets them', async () => {
  const { useCase, steps, forms, answer } = setUp('appointment');
  const saving = useCase.execute();
  forms.push(new Observable<BookAppointment>({}));
  answer();
  await saving;
  expect(forms.map(({ value }) => value)).toEqual([{ comment: 'Hello', client: { id: 4 } }, {}]);
  expect(steps).toEqual(['editor']);
});

test('staff who have left the form meanwhile stay where they are', async () => {
  const { useCase, steps, answer } = setUp('appointment');
  const saving = useCase.execute();
  useCase.onDestroy();
  answer();
  await saving;
  expect(steps).toEqual([]);
});

test('a host that has asked for a customer gets them, also when it opens an appointment before the answer', async () => {
  const { useCase, steps, forms, types, answer } = setUp('new_customer');
  const saving = useCase.execute();
  types.next('appointment');
  answer();
  await saving;
  expect(steps).toEqual([{ id: 4 }]);
  expect(forms[0]!.value).toEqual({ comment: 'Hello' });
});
