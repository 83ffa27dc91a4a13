import { cancelled, stripe } from '#/Platform/Payment/fakes/stripe';
import type { StripeIntent } from '#/Platform/Payment/types';
import type { PaymentMethod, PaymentParams, PaymentSetup, Paymethod } from '../types';
import { PayUseCase } from './PayUseCase';
import type { IPaymentMethodsService } from './types';

const studio: PaymentMethod = { id: 'studio', title: 'At the studio', requires_paymethod: false };
const card: PaymentMethod = { id: 'card', title: 'Card', requires_paymethod: true };
const wallet: PaymentMethod = { ...card, id: 'wallet', vendor: 'apple_pay' };
const visa: Paymethod = { id: 'pm_1', payment_method_id: 'card', label: 'Visa', default: true };
const setup = (type: string): PaymentSetup => ({ type, payload: { client_secret: 'secret' } });
const provider = { submit: async () => ({ type: 'its own', token: 'proof' }) };

/** `offered`: what the booking can be paid with. The server gives a setup for cash, as it has not been asked before. */
const create = (offered: PaymentMethod[] = []) =>
  new PayUseCase({ getPaymentMethods: async () => offered } as unknown as IPaymentMethodsService, {
    execute: async () => setup('cash'),
  });
const pay = (params: Omit<PaymentParams, 'transaction'>, offered?: PaymentMethod[]) =>
  create(offered).execute({ transaction: '7', ...params });

beforeEach(() => stripe.reset());

test.each<[string, Omit<PaymentParams, 'transaction'>, PaymentMethod[], object]>([
  [
    'a saved card, whatever form is open',
    { paymethod: visa, paymentMethod: card, paymentSetup: setup('stripe_setup_create'), provider },
    [],
    { payment_method_id: 'card', paymethod: 'pm_1' },
  ],
  ['nothing to pay', {}, [], {}],
  ['the only method', {}, [studio], { payment_method_id: 'studio' }],
  ['a method without its setup', { paymentMethod: card }, [], { payment_method_id: 'card', type: 'cash' }],
  [
    'an open form, with the type that the checkout knows',
    { paymentMethod: card, paymentSetup: setup('stripe_payment_create'), provider },
    [],
    { payment_method_id: 'card', type: 'stripe_payment_create', token: 'proof', isTaken: true },
  ],
  [
    "Stripe's sheet, where no form is open",
    { paymentMethod: card, paymentSetup: setup('stripe_payment_create') },
    [],
    { payment_method_id: 'card', type: 'stripe_payment_create', token: 'pi_test', isTaken: true },
  ],
])('pays with %s', async (_, params, offered, expected) => {
  await expect(pay(params, offered)).resolves.toEqual({ transaction_id: '7', ...expected });
});

test.each<[string, Omit<PaymentParams, 'transaction'>, PaymentMethod[], object]>([
  ['Please choose payment method!', {}, [studio, card], {}],
  [
    'Payment method vendor apple_pay is not implemented!',
    { paymentMethod: wallet },
    [],
    { code: 'not_implemented', data: { transaction_id: '7', payment_method: wallet } },
  ],
  [
    'Payment type stripe_setup_create is not implemented!',
    { paymentMethod: card, paymentSetup: setup('stripe_setup_create') },
    [],
    {
      code: 'not_implemented',
      data: { transaction_id: '7', payment_method: card, setup: setup('stripe_setup_create') },
    },
  ],
])('fails with "%s"', async (message, params, offered, details) => {
  await expect(pay(params, offered)).rejects.toMatchObject({ message, ...details });
});

describe('with a saved card, after a payment in the sheet', () => {
  const bySheet = { transaction: 7, paymentMethod: card, paymentSetup: setup('stripe_payment_create') };
  const byCard = { ...bySheet, transaction: '7', paymethod: visa };
  const lost = { error: { code: 'Unknown', message: 'No connection' } };
  const open = { id: 'pi_1', status: 'RequiresPaymentMethod' } as const;
  const paid = { id: 'pi_1', status: 'Succeeded' } as const;

  test.each<[how: string, atTheEnd: StripeIntent, later: StripeIntent, outcome: object]>([
    ['that may have gone through and has', lost, paid, { type: 'stripe_payment_create', token: 'pi_1' }],
    ['that may have gone through and has not', lost, open, { paymethod: 'pm_1' }],
    ['that may have gone through, and nobody can tell', lost, lost, { code: 'outcome_unknown' }],
    ['that was cancelled', open, open, { paymethod: 'pm_1' }],
    ['that was cancelled, while the bank agreed a little later', open, paid, { token: 'pi_1' }],
    ['that was cancelled, before the connection broke', open, lost, { paymethod: 'pm_1' }],
  ])('%s', async (_, atTheEnd, later, outcome) => {
    const useCase = create();
    stripe.answers.presentSheet = cancelled;
    stripe.answers.retrieveIntent = atTheEnd;
    await expect(useCase.execute(bySheet)).rejects.toMatchObject({
      code: atTheEnd === lost ? 'outcome_unknown' : -2,
    });
    stripe.answers.retrieveIntent = later;
    expect(await useCase.execute(byCard).catch((failure: Error) => failure)).toMatchObject(outcome);
  });

  test('that never answered', async () => {
    const useCase = create();
    void useCase.execute({ ...bySheet, provider: { submit: () => new Promise(() => {}) } });
    await Promise.resolve();
    stripe.answers.retrieveIntent = paid;
    await expect(useCase.execute(byCard)).resolves.toMatchObject({ token: 'pi_1' });
  });
});
