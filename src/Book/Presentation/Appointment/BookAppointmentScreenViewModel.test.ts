import type { BookAppointmentInputs } from '#/Book/Domain/Appointment/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { BookAppointmentScreenViewModel } from './BookAppointmentScreenViewModel';

test('an appointment that is opened while the last one is being saved need not wait for it', () => {
  const get = <T>(value: T) => ({ execute: () => new Observable(value) });
  const search = { execute: async () => ({ values: [], page: 1, isEnd: true as const }) };
  const save = jest.fn(() => new Promise<never>(() => undefined));
  const inputs = new Observable<BookAppointmentInputs>({});
  const viewModel = new BookAppointmentScreenViewModel(
    get({}),
    get({}),
    { execute: save },
    get('GBP'),
    get([]),
    get([]),
    get([]),
    search,
    search,
    search,
    { navigateToNewClientOfAppointment: async () => '' },
    { execute: () => inputs },
  );
  void viewModel.submit();
  void viewModel.submit();
  expect([viewModel.viewData.loading, save.mock.calls.length]).toEqual([true, 1]);

  inputs.next({ comment: {} });
  expect(viewModel.viewData).toMatchObject({ loading: false, inputs: { comment: {} } });
  void viewModel.submit();
  expect(save).toHaveBeenCalledTimes(2);
});
