/*
 * Checks the promo code and finishing use cases against hand-written fakes that log their calls in
 * the shared `steps` array. The fakes made by `write` add a name and an id, and answer with the
 * one `held` observable, so the tests can compare both the order of calls and the identity of the
 * result. The log is emptied before each test, and once more in the middle of the last one.
 */
import type { IBookingTransactionsRepository } from '#/Book/Data/types';
import type { Id } from '#/Book/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Checkout } from '../Checkout/types';
import type { IBookingTransactionService, ICoordinatorService } from '../types';
import { FinishBookingTransactionUseCase } from './FinishBookingTransactionUseCase';
import { ApplyPromoCodeUseCase, RemovePromoCodeUseCase } from './promoCodeUseCases';

const steps: string[] = [];
const held = new Observable({ id: 7 });
const write = (name: string) => async (id: Id) => {
  steps.push(`${name} ${id}`);
  return held;
};
const repository = {
  applyPromoCode: write('apply'),
  removePromoCode: write('remove'),
  // Logs nothing, so the final read of a finished booking does not show up in `steps`.
  getBookingTransaction: async () => held,
} as Partial<IBookingTransactionsRepository> as IBookingTransactionsRepository;

beforeEach(() => void (steps.length = 0));

test.each([
  ['apply', new ApplyPromoCodeUseCase(repository), ApplyPromoCodeUseCase],
  ['remove', new RemovePromoCodeUseCase(repository), RemovePromoCodeUseCase],
])('to %s a code changes the price, also when the payment can not show it yet', async (name, alone, UseCase) => {
  // Keeps the reported reload failure out of the test output, and lets the last expectation see
  // that it was reported.
  const error = jest.spyOn(console, 'error').mockImplementation();
  await expect(alone.execute(7, 'WELCOME10')).resolves.toBe(held);
  const update = { execute: ({ transaction_id }: { transaction_id: Id }) => write('reload')(transaction_id) };
  await new UseCase(repository, update).execute(7, 'WELCOME10');
  // The first entry comes from the use case without a reload, the other two from the one with it:
  // the code changes before the payment reloads.
  expect(steps).toEqual([`${name} 7`, `${name} 7`, 'reload 7']);
  const failing = { execute: () => Promise.reject(new Error('Offline')) };
  await expect(new UseCase(repository, failing).execute(7, 'WELCOME10')).resolves.toBe(held);
  expect(error).toHaveBeenCalled();
});

test('a booking is checked out once it is paid, and the customer is told', async () => {
  const coordinator = { navigateToFinish: write('tell') } as unknown as ICoordinatorService;
  const checkouts = {
    checkOut: async ({ booking: { id }, pay }: Checkout) => {
      // Paying comes before the log entry, so a refused payment leaves no `checkout` step.
      if (typeof pay === 'function') await pay();
      return (await write('checkout')(id)).value;
    },
  };
  const pay = { execute: async () => ({}) };
  const finish = new FinishBookingTransactionUseCase(
    { checkouts } as IBookingTransactionService,
    repository,
    coordinator,
    pay,
  );
  await expect(finish.execute(7)).resolves.toBe(held);
  // `splice(0)` returns the entries and empties the log, so the final check covers just the two
  // failing runs.
  expect(steps.splice(0)).toEqual(['checkout 7', 'tell 7']);
  const refuse = { execute: () => Promise.reject(new Error('Refused')) };
  const unpaid = new FinishBookingTransactionUseCase(
    { checkouts } as IBookingTransactionService,
    repository,
    coordinator,
    refuse,
  );
  await expect(unpaid.execute(7)).rejects.toThrow('Refused');
  const withoutPayments = new FinishBookingTransactionUseCase(
    { checkouts } as IBookingTransactionService,
    repository,
    coordinator,
  );
  await expect(withoutPayments.execute(7)).rejects.toThrow('Unable to complete payment!');
  expect(steps).toEqual([]);
});
