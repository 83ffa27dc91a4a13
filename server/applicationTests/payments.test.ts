import { APIHTTPDataSource } from '#/Core/Data/Server/APIHTTPDataSource';
import { createTestSession } from '#/Core/Data/Session/testSession';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { PaymentsRepository } from '#/Payment/Data/PaymentsRepository';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order } from '../testClient';

const app = createApp();
const session = createTestSession('');

function createRepository(): PaymentsRepository {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  const api = new APIHTTPDataSource();
  api.setServerURL('http://localhost');
  api.setNamespace('client');
  api.setApplicationToken(APPLICATION_TOKEN);
  session.getSID().subscribe((sid) => api.setSID(sid));
  return new PaymentsRepository(
    api,
    { configuration: new Observable({}) } as unknown as IConfigurationRepository,
    { getLocale: () => new Observable('en_GB') } as unknown as ILocalizationRepository,
    session,
    { getProfile: () => new Observable('') },
  );
}

test('a card belongs to the customer who adds it, whoever was about to add one before', async () => {
  const repository = createRepository();
  const signIn = async (email: string) => {
    session.setSID((await order(app, 'session', { email })).sid);
    return (await repository.getUserPaymethods()).value.map(({ label }) => label);
  };
  const prepare = async () => {
    const [method] = (await repository.getUserPaymentMethods()).value;
    return { id: method!.id, setup: (await repository.getUserPaymethodSetup(method!.id))! };
  };
  const cardsOfAnna = await signIn('anna@lumet.test');
  await prepare();
  const cardsOfBen = await signIn('ben@lumet.test');
  const { id, setup } = await prepare();
  const body = JSON.stringify({ client_secret: setup.payload.client_secret, card_number: '5555 5555 5555 4444' });
  const headers = { 'Content-Type': 'application/json' };
  const confirmed = await app.request('/provider/stripe/confirm', { method: 'POST', headers, body });
  const { payment_method: token } = (await confirmed.json()) as { payment_method: string };
  const { value: cards } = await repository.createUserPaymethod({ id, type: setup.type, token, confirmedWith: setup });
  expect(cards.map(({ label }) => label)).toEqual([...cardsOfBen, 'Mastercard •••• 4444']);
  await expect(signIn('anna@lumet.test')).resolves.toEqual(cardsOfAnna);
});
