import type { IDebugRepository } from '#/Core/Frame/Contracts/debug';
import type { DebugRecord } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { IPaymentsRepository } from '#/Payment/Data/types';
import type { PaymentMethod, PaymentSetup } from '#/Payment/types';
import type { ICoordinator, IPaymentsService } from '../types';
import { CanUsePaymentDetailsUseCase } from './CanUsePaymentDetailsUseCase';
import { GetDefaultUserPaymethodSetupUseCase } from './GetDefaultUserPaymethodSetupUseCase';
import { CreateUserPaymethodUseCase } from './paymethodUseCases';

const method = (id: string, changes: Partial<PaymentMethod> = {}): PaymentMethod => ({
  id,
  title: id,
  requires_paymethod: true,
  ...changes,
});

const debit = method('debit');
const card = method('card', { default: true });
const cash = method('cash', { requires_paymethod: false });

/** By the method's id. */
const setups: Record<string, PaymentSetup> = {
  card: { type: 'stripe_setup_create', payload: { client_secret: 'secret' } },
  later: { type: 'stripe_setup_create', payload: {} },
  debit: { type: 'accesspaysuite_setup_create', payload: {} },
};

const loaded = { loadScreens: async () => {} } as ICoordinator;

test.each<[string, PaymentMethod[] | Error, boolean, string | PaymentMethod]>([
  ['the default method', [debit, card], true, card],
  ['the first method', [method('card'), debit], true, method('card')],
  ['a method without cards', [debit], false, 'Unable to add card for provider accesspaysuite_setup_create!'],
  ['a method without a setup', [method('voucher')], false, 'Unable to add card for provider !'],
  ['a method whose setup has no secret', [method('later')], true, 'Unable to load provider!'],
  ['a method that needs nothing', [cash], false, 'Unable to add card!'],
  ['no method', [], false, 'No default payment method!'],
  ['a server that fails', new Error('Too busy'), false, 'Too busy'],
])('cards are saved for %s', async (_, methods, canSave, expected) => {
  const told: DebugRecord[] = [];
  const repository = {
    getUserPaymentMethods: async () => {
      if (methods instanceof Error) throw methods;
      return new Observable(methods);
    },
    getUserPaymethodSetup: async (id: string) => setups[id],
    clearCachedUserPaymentSetup: () => {},
  } as unknown as IPaymentsRepository;
  const payments = { getIsCardProvider: (type: string) => type.startsWith('stripe_') } as IPaymentsService;
  const debug = { send: (record: DebugRecord) => void told.push(record) } as unknown as IDebugRepository;

  const canUse = new CanUsePaymentDetailsUseCase(repository, payments, debug, loaded);
  await expect(canUse.execute()).resolves.toBe(canSave);
  expect(told).toEqual(methods instanceof Error ? [{ type: 'can_use_payment_details', data: { error: methods } }] : []);
  const setup = new GetDefaultUserPaymethodSetupUseCase(repository, payments).execute();
  await expect(setup.then((found) => found.method).catch(({ message }) => message)).resolves.toEqual(expected);
});

test('account settings open without the cards when these can not be loaded', async () => {
  const repository = {
    getUserPaymentMethods: async () => new Observable([card]),
    getUserPaymethodSetup: async () => setups.card,
  } as unknown as IPaymentsRepository;
  const payments = { getIsCardProvider: (_type: string) => true } as IPaymentsService;
  const debug = { send: (record) => record } as IDebugRepository;
  const offline = { loadScreens: () => Promise.reject(new Error('No connection')) } as unknown as ICoordinator;
  await expect(new CanUsePaymentDetailsUseCase(repository, payments, debug, offline).execute()).resolves.toBe(false);
});

test.each([['saved'], ['refused']])('a card that is %s has used its setup up', async (outcome) => {
  const steps: string[] = [];
  const repository = {
    createUserPaymethod: async () => {
      steps.push(outcome);
      if (outcome === 'refused') throw new Error('Refused');
      return new Observable([]);
    },
    clearCachedUserPaymentSetup: () => void steps.push('forget the setup'),
  } as unknown as IPaymentsRepository;
  const card = { id: 'card', type: 'stripe_setup_create', token: 'pm_1', confirmedWith: setups.card! };
  await new CreateUserPaymethodUseCase(repository).execute(card).catch(({ message }) => steps.push(message));
  expect(steps).toEqual([outcome, 'forget the setup', ...(outcome === 'refused' ? ['Refused'] : [])]);
});
