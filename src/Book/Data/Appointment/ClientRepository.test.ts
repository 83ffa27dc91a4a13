import type { APIRequest, IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { ClientRepository } from './ClientRepository';
import type { BookAppointment, Client } from './types';

function setUp() {
  const post = jest.fn(async (_request: APIRequest): Promise<{ data?: Client }> => ({ data: { id: 4 } }));
  const session = { end: () => {} };
  const api = { post } as Partial<IAPIHTTPDataSource> as IAPIHTTPDataSource;
  const repository = new ClientRepository(api, {
    onSessionChange: (_owner, forget) => {
      session.end = () => forget(true);
      return { unsubscribe: () => {} };
    },
  });
  return { repository, post, session, sent: () => post.mock.calls.map(([{ data }]) => data) };
}

test('a customer is sent with all that the server has told of them, and the phone without its plus', async () => {
  const { repository, sent } = setUp();
  repository.setClientDetails({ id: 2, vip: true, phone: '447700900134' });
  await repository.createClient();
  repository.updateClientDetails({ phone: '+447700900200' });
  await repository.createClient();
  expect(sent()).toEqual([
    { id: 2, vip: true, phone: '447700900134' },
    { id: 4, vip: true, phone: '447700900200' },
  ]);
});

test('a customer whose form opens before the last one is saved is another customer', async () => {
  const { repository, post, sent } = setUp();
  let answer = (_response: { data: Client }) => {};
  post.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  repository.updateClientDetails({ first_name: 'Anna' });
  const first = repository.createClient();
  repository.setNewClientDetails();
  repository.updateClientDetails({ first_name: 'Ben' });
  answer({ data: { id: 7 } });
  expect((await first).value).toEqual({ id: 7, first_name: 'Anna' });
  expect(repository.getClientDetails().value).toEqual({ first_name: 'Ben' });
  await repository.createClient();
  const guid = expect.any(String);
  expect(sent()).toEqual([
    { first_name: 'Anna', guid },
    { first_name: 'Ben', guid },
  ]);
  expect(sent()[0]!.guid).not.toBe(sent()[1]!.guid);
});

test('a customer who could not be saved stays as typed, until somebody else signs in above the same editor', async () => {
  const { repository, post, session } = setUp();
  const appointment = new Observable<BookAppointment>({});
  repository.setNewClientDetails(() => appointment);
  post.mockRejectedValueOnce(new Error('Offline'));
  repository.updateClientDetails({ first_name: 'Anna' });
  await expect(repository.createClient()).rejects.toThrow('Offline');
  expect(repository.getClientDetails().value).toEqual({ first_name: 'Anna' });
  session.end();
  expect(repository.getClientDetails().value).toEqual({});
  expect(repository.getAppointment()).toBe(appointment);
});
