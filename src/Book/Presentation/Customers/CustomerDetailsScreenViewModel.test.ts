import type { Client } from '#/Book/Data/Appointment/types';
import type { IValidateUseCase } from '#/Core/Data/Validation/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { CustomerDetailsScreenViewModel } from './CustomerDetailsScreenViewModel';

function setUp() {
  const client = new Observable<Client>({});
  const patches: Partial<Client>[] = [];
  const save = jest.fn(async () => client);
  const update = (patch: Partial<Client>) => {
    patches.push(patch);
    return client.update(patch);
  };
  const validate = (_path: string, { email }: { email: string }) => ({
    email: { error: !email.includes('@'), required: true },
  });
  const viewModel = new CustomerDetailsScreenViewModel(
    { execute: () => client },
    { execute: update },
    { execute: save },
    { execute: () => new Observable('gb') },
    { execute: validate } as IValidateUseCase,
  );
  return { viewModel, patches, save };
}

test('a field can be emptied, and is not changed by its first empty text', () => {
  const { viewModel, patches } = setUp();
  for (const city of ['', 'Leeds', '']) viewModel.update({ city });
  expect(patches).toEqual([{ city: 'Leeds' }, { city: '' }]);
});

test('"Save" sends one customer, whose address can be right', async () => {
  const { viewModel, save } = setUp();
  await viewModel.submit();
  expect(viewModel.viewData.validations.email?.error).toBe(true);
  expect(save).not.toHaveBeenCalled();

  viewModel.update({ email: 'anna@lumet.test' });
  await Promise.all([viewModel.submit(), viewModel.submit()]);
  expect(save).toHaveBeenCalledTimes(1);

  save.mockRejectedValueOnce(new Error('Offline'));
  await viewModel.submit();
  expect(viewModel.viewData).toMatchObject({
    loading: false,
    error: 'Offline',
    customerDetails: { email: 'anna@lumet.test' },
  });
});
