import { ClientRepository } from '#/Book/Data/Appointment/ClientRepository';
import type { BookAppointment } from '#/Book/Data/Appointment/types';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { SaveClientUseCase } from './SaveClientUseCase';

function setUp() {
  const steps: unknown[] = [];
  let answer = (_response: object | Promise<never>) => {};
  const api = { post: () => new Promise((resolve) => (answer = resolve)) } as unknown as IAPIHTTPDataSource;
  const clients = new ClientRepository(api, { onSessionChange: () => ({ unsubscribe: () => {} }) });
  const useCase = new SaveClientUseCase(
    clients,
    {
      sendDidUpdateClientEvent: async (client) => {
        steps.push(client);
        return { module: 'book', event: 'did_update_client', data: {} };
      },
    },
    { navigateToBookAppointmentWithoutReset: async () => String(steps.push('editor')) },
    { getBookAppointmentLocalization: () => ({ warning: 'Warning', warning_error: '' }) },
    { showPopUp: async ({ title, description }) => String(steps.push([title, description])), hidePopUp: () => '' },
  );
  const appointment = new Observable<BookAppointment>({ comment: 'Hello' });
  return {
    useCase,
    clients,
    steps,
    appointment,
    answer: () => answer({ data: { id: 4 } }),
    fail: () => answer(Promise.reject(new Error('Offline'))),
  };
}

test('a customer begun in an appointment is its client, also when the host has another form open by the answer', async () => {
  const { useCase, clients, steps, appointment, answer } = setUp();
  clients.setClientDetails({ id: 2 });
  clients.setNewClientDetails(() => appointment);
  const saving = useCase.execute();
  clients.setNewClientDetails();
  answer();
  await saving;
  expect(appointment.value).toEqual({ comment: 'Hello', client: { id: 4 } });
  expect(steps).toEqual(['editor']);
});

describe('staff who have left the form meanwhile', () => {
  test.each([
    ['stay where they are', undefined, 4],
    ['keep the customer whom they have chosen since', { id: 2 }, 2],
  ])('%s', async (_, chosen, expected) => {
    const { useCase, clients, steps, appointment, answer } = setUp();
    clients.setNewClientDetails(() => appointment);
    const saving = useCase.execute();
    useCase.onDestroy();
    if (chosen) appointment.update({ client: chosen });
    answer();
    await saving;
    expect([steps, appointment.value.client]).toEqual([[], { id: expected }]);
  });

  test('hear that the customer was not saved', async () => {
    const { useCase, steps, fail } = setUp();
    const saving = useCase.execute();
    useCase.onDestroy();
    fail();
    await expect(saving).rejects.toMatchObject({ message: '' });
    expect(steps).toEqual([['Warning', 'Offline']]);
  });
});

test.each<[string, (clients: ClientRepository) => unknown]>([
  ['a new customer', (clients) => clients.setNewClientDetails()],
  ['a customer who was found', (clients) => clients.setClientDetails({})],
])('a host that has asked for %s gets them, also when an appointment is open by the answer', async (_, open) => {
  const { useCase, clients, steps, appointment, answer } = setUp();
  clients.setNewClientDetails(() => appointment);
  open(clients);
  const saving = useCase.execute();
  clients.setNewClientDetails(() => appointment);
  answer();
  await saving;
  expect(steps).toEqual([{ id: 4 }]);
  expect(appointment.value).toEqual({ comment: 'Hello' });
});
