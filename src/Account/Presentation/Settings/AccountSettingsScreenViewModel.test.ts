import type { ICoordinatorService } from '#/Account/Domain/types';
import { GetAccountSettingsUseCase } from '#/Account/Domain/User/GetAccountSettingsUseCase';
import type { IAccountRepository, User } from '#/Account/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AccountSettingsScreenViewModel } from './AccountSettingsScreenViewModel';

const anna: User = { id: 1, isAnonymous: false };
const guest: User = { id: 8, isAnonymous: true };

const settle = async () => {
  for (let turn = 0; turn < 20; turn++) await Promise.resolve();
};

async function open(getUser: (user: Observable<User | null>) => Promise<Observable<User | null>>) {
  const user = new Observable<User | null>(anna);
  const repository = { getUser: () => getUser(user) } as unknown as IAccountRepository;
  const payments = { execute: jest.fn(async () => user.value?.id === anna.id) };
  const dismiss = jest.fn();
  const viewModel = new AccountSettingsScreenViewModel(
    new GetAccountSettingsUseCase(repository, payments),
    { dismiss } as unknown as ICoordinatorService,
    { execute: (changes) => user.update(changes) },
  );
  await settle();
  return { user, viewModel, payments, dismiss };
}

test('the cards follow the user, and never show one with what another may see', async () => {
  const { user, viewModel, payments } = await open(async (held) => held);
  const member = { canShowPaymentMethods: true, showUserDetails: true, loading: false };
  const visitor = { canShowPaymentMethods: false, showUserDetails: false, loading: false };
  expect(viewModel.viewData).toMatchObject({ user: anna, ...member });
  viewModel.updateUser({ preferences: { allow_mk_sms: true } });
  expect(viewModel.viewData.user?.preferences).toEqual({ allow_mk_sms: true });
  expect(payments.execute).toHaveBeenCalledTimes(1);

  user.next(guest);
  expect(viewModel.viewData.user).toBeNull();
  await settle();
  expect(viewModel.viewData).toMatchObject({ user: guest, ...visitor });

  user.next(null);
  expect(viewModel.viewData.user).toBeNull();
  user.next(anna);
  await settle();
  expect(viewModel.viewData).toMatchObject({ user: anna, ...member });
});

test('settings that cannot be loaded say why, and close with that', async () => {
  const { viewModel, dismiss } = await open(() => Promise.reject(new Error('Connection error')));
  expect(viewModel.viewData).toMatchObject({ loading: false, error: 'Connection error' });
  viewModel.onErrorDismiss();
  expect(viewModel.viewData.error).toBe('');
  expect(dismiss).toHaveBeenCalled();
});
