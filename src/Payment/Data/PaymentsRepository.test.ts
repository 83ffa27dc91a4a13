import { SessionEnded } from '#/Core/Data/Server/failures';
import { answerWithin, createTestSession } from '#/Core/Data/Session/testSession';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { ILocalizationRepository } from '#/Core/Frame/Contracts/localization';
import type { APIRequest } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { PaymentSetup } from '../types';
import { PaymentsRepository } from './PaymentsRepository';

/** Answers what stands under the path. While `hold` is on, requests wait for `release`. */
function setUp(configuration: ConfigurationTree = {}, locale = 'de_AT') {
  const answers: Record<string, unknown> = {};
  const requests: string[] = [];
  const held: Array<() => void> = [];
  const server = { hold: false, release: () => held.shift()!() };
  const send = (method: string) => async (request: APIRequest) => {
    const { path, data } = request;
    const answer = answers[path];
    requests.push(data ? `${method} ${path} ${JSON.stringify(data)}` : `${method} ${path}`);
    if (server.hold) await new Promise<void>((resolve) => held.push(resolve));
    if (answer instanceof Error) throw answer;
    return { data: answer };
  };
  const session = createTestSession();
  const region = new Observable('uk');
  const repository = new PaymentsRepository(
    answerWithin(session, { get: send('GET'), post: send('POST'), delete: send('DELETE') }),
    { configuration: new Observable(configuration) } as unknown as IConfigurationRepository,
    { getLocale: () => new Observable(locale) } as unknown as ILocalizationRepository,
    session,
    { getProfile: () => region },
  );
  return { answers, requests, server, session, region, repository };
}

const methodsOf = (transactionId: string) => `booking_transactions/${transactionId}/payment_methods`;
const setupOf = (transactionId: string) => `booking_transactions/${transactionId}/paymethod_setup`;

test('the payment methods of one booking are remembered, and a failure leaves them with it', async () => {
  const { answers, requests, repository } = setUp();
  answers[methodsOf('a')] = [{ id: 'card' }];
  answers[methodsOf('b')] = new Error('Too busy');
  const ask = async (id: string, force?: boolean) => (await repository.getPaymentMethods(id, force)).value;

  await ask('a');
  await expect(ask('a')).resolves.toEqual([{ id: 'card' }]);
  expect(requests).toHaveLength(1);
  await expect(ask('b')).rejects.toThrow('Too busy');
  await expect(ask('b')).rejects.toThrow('Too busy');
  await ask('a');
  expect(requests).toHaveLength(3);
  await ask('a', true);
  expect(requests).toHaveLength(4);

  answers[methodsOf('b')] = [];
  await ask('b');
  await expect(ask('b')).resolves.toEqual([]);
  expect(requests).toHaveLength(6);
  answers[methodsOf('b')] = { id: 'card' };
  await expect(ask('b')).rejects.toThrow('Unable to load payment methods!');
});

test.each<[string, Partial<PaymentSetup>, string, object]>([
  ['no payload', { type: 'cash' }, 'de_AT', { country_code: 'AT' }],
  ['no locale', { type: 'gocardless_payment_create' }, '', { country_code: 'GB' }],
  ['a locale that names the script', { type: 'cash' }, 'zh_Hans_CN', { country_code: 'CN' }],
  ['a locale without a region', { type: 'cash' }, 'de', { country_code: undefined }],
  [
    'wallets that are partly settled',
    { type: 'stripe_payment_create', payload: { google_pay: false, country_code: 'IE' } },
    'de_AT',
    { google_pay: false, apple_pay: true, test_env: true, country_code: 'IE' },
  ],
  [
    'another form of the same provider',
    { type: 'stripe_setup_create', payload: { client_secret: 'x' } },
    'de_AT',
    { client_secret: 'x', country_code: 'AT' },
  ],
])('a setup with %s is completed', async (_, setup, locale, payload) => {
  const settings = { enable_google_test_env: 1 };
  const { answers, repository } = setUp({ application: { settings } }, locale);
  answers[setupOf('a')] = setup;
  await expect(repository.getPaymentSetup('a', 'card')).resolves.toEqual({ ...setup, payload });
});

test('a setup is asked for once, and anew after a clearing, also for an answer that was on its way', async () => {
  const { answers, requests, server, repository } = setUp();
  answers[setupOf('a')] = { type: 'cash' };
  const first = await repository.getPaymentSetup('a', 'card');
  expect(await repository.getPaymentSetup('a', 'card')).toBe(first);
  expect(requests).toEqual([`POST ${setupOf('a')} {"payment_method_id":"card"}`]);

  server.hold = true;
  const late = repository.getPaymentSetup('a', 'card', 'visa');
  repository.clearPaymentData();
  server.hold = false;
  server.release();
  await late;
  await repository.getPaymentSetup('a', 'card', 'visa');
  expect(requests).toHaveLength(3);

  answers[setupOf('b')] = null;
  await expect(repository.getPaymentSetup('b', 'card')).rejects.toThrow('Unable to load payment setup!');
});

test('a booking is asked for once, whether its id is a number or a text', async () => {
  const { answers, requests, repository } = setUp();
  answers[methodsOf('9003')] = [{ id: 'card' }];
  answers[setupOf('9003')] = { type: 'cash' };
  for (const id of [9003, '9003']) {
    await repository.getPaymentMethods(id);
    await repository.getPaymentSetup(id, 'card');
  }
  expect(requests).toHaveLength(2);
});

test('the next customer gets nothing that was loaded for the one before', async () => {
  const { answers, requests, server, session, repository } = setUp();
  answers['user/payment_methods'] = [{ id: 'card' }];
  answers['user/paymethod_setup'] = { type: 'stripe_setup_create', payload: { client_secret: 'of Anna' } };
  answers.user = { paymethods: [{ id: 'visa' }] };
  const { value: methods } = await repository.getUserPaymentMethods();
  const cards = await repository.getUserPaymethods();
  const confirmedWith = (await repository.getUserPaymethodSetup(methods[0]!.id))!;
  // The same session once more.
  session.setSID('anna');
  await repository.getUserPaymethodSetup('card');
  expect([cards.value, requests.length]).toEqual([[{ id: 'visa' }], 3]);

  server.hold = true;
  const late = repository.getUserPaymethodSetup('another');
  session.setSID('ben');
  expect(cards.value).toEqual([]);
  server.release();
  await expect(late).rejects.toThrow(SessionEnded);

  server.hold = false;
  answers['user/payment_methods'] = null;
  answers['user/paymethod_setup'] = { type: 'stripe_setup_create', payload: { client_secret: 'of Ben' } };
  await expect(repository.getUserPaymethodSetup('card')).resolves.toMatchObject({
    payload: { client_secret: 'of Ben' },
  });
  const card = { id: 'card', type: 'stripe_setup_create', token: 'of Anna', confirmedWith };
  await expect(repository.createUserPaymethod(card)).rejects.toThrow(SessionEnded);
  expect((await repository.getUserPaymentMethods()).value).toEqual([]);
});

test('each change of the saved cards reaches those who follow them', async () => {
  const { answers, requests, repository } = setUp();
  const cards = await repository.getUserPaymethods();
  const followed: string[] = [];
  cards.subscribe((list) => followed.push(list.map(({ id }) => id).join()));
  answers.user = { paymethods: [{ id: 'visa' }] };
  answers['user/paymethod_setup'] = { type: 'stripe_setup_create', payload: {} };
  const confirmedWith = (await repository.getUserPaymethodSetup('card'))!;
  await repository.createUserPaymethod({ id: 'card', type: 'stripe_setup_create', token: 'pm_1', confirmedWith });
  await repository.setDefaultUserPaymethod('visa');
  answers.user = {};
  expect(await repository.deleteUserPaymethod('visa')).toBe(cards);
  expect(followed).toEqual(['', 'visa', 'visa', '']);
  expect(requests.filter((request) => request !== 'GET user')).toEqual([
    'POST user/paymethod_setup {"payment_method_id":"card"}',
    'POST paymethods {"payment_method_id":"card","setup":{"type":"stripe_setup_create","payload":{"token":"pm_1"}}}',
    'POST user/paymethods {"id":"visa","default":true}',
    'DELETE user/paymethods {"id":"visa"}',
  ]);
});

test('cards for the next region are set up with its own provider', async () => {
  const { answers, requests, region, repository } = setUp();
  answers['user/payment_methods'] = [{ id: 'card' }];
  answers['user/paymethod_setup'] = { type: 'stripe' };
  const prepare = async () => {
    const { value } = await repository.getUserPaymentMethods();
    await repository.getUserPaymethodSetup(value[0]!.id);
    return requests.length;
  };
  expect([await prepare(), await prepare()]).toEqual([2, 2]);
  region.next('aus');
  expect(await prepare()).toBe(4);
});
