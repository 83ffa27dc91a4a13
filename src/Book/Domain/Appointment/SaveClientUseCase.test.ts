import { ClientRepository } from '#/Book/Data/Appointment/ClientRepository';
import type { BookAppointment } from '#/Book/Data/Appointment/types';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { SaveClientUseCase } from './SaveClientUseCase';

function setUp() {
  const steps: unknown[] = [];
  let answer = (_response: object) => {};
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
  );
  const appointment = new Observable<BookAppointment>({ comment: 'Hello' });
  return { useCase, clients, steps, appointment, answer: () => answer({ data: { id: 4 } }) };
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

test('staff who have left the form meanwhile stay where they are', async () => {
  const { useCase, clients, steps, appointment, answer } = setUp();
  clients.setNewClientDetails(() => appointment);
  const saving = useCase.execute();
  useCase.onDestroy();
  answer();
  await saving;
  expect(steps).toEqual([]);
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
