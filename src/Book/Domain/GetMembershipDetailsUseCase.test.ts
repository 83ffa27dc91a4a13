import { Observable } from '#/Core/Frame/Observables/Observable';
import type { BookingMembershipDetails, IBookingTransactionsRepository } from '../Data/types';
import { GetMembershipDetailsUseCase } from './GetMembershipDetailsUseCase';

test('the offer of one booking is shown until that of the next has come, and a failure ends the loading', async () => {
  const held = new Observable<BookingMembershipDetails | null>(null);
  const load = jest.fn(async (transaction_id) => held.next({ transaction_id }));
  const useCase = new GetMembershipDetailsUseCase({
    getMembershipDetails: load,
    getMembershipDetailsSync: () => held,
  } as Partial<IBookingTransactionsRepository> as IBookingTransactionsRepository);

  const state = useCase.execute(5);
  expect(state.value).toEqual({ loading: true, data: null });
  await state.when(({ loading }) => !loading);
  expect(state.value).toMatchObject({ data: { transaction_id: 5 } });

  useCase.execute(6);
  expect(state.value).toEqual({ loading: true, data: { transaction_id: 5 } });
  await state.when(({ loading }) => !loading);
  expect(state.value).toMatchObject({ data: { transaction_id: 6 } });

  load.mockRejectedValueOnce(new Error('Too busy'));
  useCase.execute(6, true);
  await state.when(({ loading }) => !loading);
  expect(state.value).toMatchObject({ data: { transaction_id: 6 }, error: new Error('Too busy') });

  held.next(null);
  expect(state.value.data).toBeNull();
});
