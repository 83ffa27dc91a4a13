import type { IPaymentsRepository } from '#/Payment/Data/types';
import type { PaymentMethod, PaymentSetup } from '#/Payment/types';
import type { ICoordinator, IPaymentsService } from '../types';
import { StartPaymentUseCase } from './StartPaymentUseCase';

const cash: PaymentMethod = { id: 'cash', title: 'Cash', requires_paymethod: false };
const card: PaymentMethod = { id: 'card', title: 'Card', requires_paymethod: true, paymethods: [] };
const visa = { id: 'visa', payment_method_id: 'card', label: 'Visa', default: false };

/** Tells the steps in their order, and how it ends. */
async function start(methods: PaymentMethod[], type = '', client_secret?: string, loadScreens = async () => {}) {
  const steps: string[] = [];
  const setup: PaymentSetup = { type, payload: { client_secret } };
  const useCase = new StartPaymentUseCase(
    { clearPaymentData: () => void steps.push('forget') } as unknown as IPaymentsRepository,
    {
      getPaymentMethods: async (id: string) => {
        steps.push(`methods of ${id}`);
        return methods;
      },
    } as unknown as IPaymentsService,
    {
      execute: async (id, methodId) => {
        steps.push(`setup of ${id} for ${methodId}`);
        return setup;
      },
    },
    { loadScreens } as ICoordinator,
  );
  const { transaction, ...outcome } = await useCase
    .execute('7')
    .catch(({ message, code }) => ({ transaction: '7', message, code }));
  expect([transaction, ...steps.splice(0, 2)]).toEqual(['7', 'forget', 'methods of 7']);
  return { outcome, loadsSetup: steps.length > 0, setup };
}

test.each<[string, PaymentMethod[], object]>([
  ['nothing to pay', [], { requireInteractions: false }],
  ['a choice', [cash, card], { requireInteractions: true }],
  ['a method that is enough', [cash], { requireInteractions: false, paymentMethod: cash }],
  ['a saved card', [{ ...card, paymethods: [visa] }], { requireInteractions: true }],
])('%s needs no setup', async (_, methods, expected) => {
  await expect(start(methods)).resolves.toMatchObject({ outcome: expected, loadsSetup: false });
});

test('forms that can not be loaded keep from paying only those who need them', async () => {
  const fail = () => Promise.reject(new Error('Please check your connection'));
  const free = await start([], '', undefined, fail);
  expect(free.outcome).toEqual({ requireInteractions: false });
  const choice = await start([cash, card], '', undefined, fail);
  expect(choice.outcome).toEqual({ message: 'Please check your connection' });
});

const missing = { message: 'Unable to load provider (some parameters are missing!)', code: undefined };

test.each<[string, string | undefined, boolean | object]>([
  ['stripe_payment_create', 'secret', false],
  ['stripe_payment_create', undefined, missing],
  ['stripe_setup_create', 'secret', true],
  ['stripe_setup_create', '', missing],
  ['accesspaysuite_payment_create', undefined, missing],
  ['accesspaysuite_setup_create', undefined, missing],
  ['stripe_payment_validate', undefined, true],
  ['gocardless_payment_create', undefined, true],
  ['cash', undefined, true],
  ['barter', 'secret', { message: expect.stringContaining('update'), code: -3 }],
])('a single method of %s with the secret %s', async (type, secret, expected) => {
  const { outcome, setup } = await start([card], type, secret);
  const result = { requireInteractions: expected, paymentMethod: card, paymentSetup: setup };
  expect(outcome).toEqual(typeof expected === 'object' ? expected : result);
});
