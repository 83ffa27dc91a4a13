import type { User } from '#/Account/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AccountDetailsViewModel } from './AccountDetailsViewModel';

const anna: User = { id: 1, first_name: 'Anna', last_name: 'Reed' };

async function open(user: User = anna) {
  const current = new Observable<User | null>(user);
  const saveUser = jest.fn(async (changes: Partial<User>) => current.next({ ...current.value!, ...changes }));
  const changePassword = jest.fn().mockResolvedValue(current);
  const importAvatar = jest.fn();
  const viewModel = new AccountDetailsViewModel(
    { execute: async () => current },
    { execute: saveUser },
    { execute: changePassword },
    { execute: (password) => password.length < 8 },
    { execute: importAvatar },
    { navigateToMembership: jest.fn().mockRejectedValue(new Error("Can't navigate to membership!")) } as never,
    { execute: () => new Observable(true) },
  );
  await Promise.resolve();
  return { viewModel, current, saveUser, changePassword, importAvatar };
}

test('a typed name stays while other things of the user change, and is saved', async () => {
  const { viewModel, current, saveUser } = await open();
  expect(viewModel.viewData).toMatchObject({ firstName: 'Anna', lastName: 'Reed', loading: false });
  viewModel.toggleName();
  viewModel.updateFirstName('Hanna');
  current.update({ preferences: { allow_mk_push_notification: true } });
  current.update({ last_name: 'Cole' });
  await viewModel.saveName();
  expect(saveUser).toHaveBeenCalledWith({ first_name: 'Hanna', last_name: 'Cole' });
  expect(viewModel.viewData).toMatchObject({ isOpenName: false, firstName: 'Hanna' });
});

test('nothing that one customer has typed is left for the next', async () => {
  const { viewModel, current } = await open();
  viewModel.togglePassword();
  viewModel.updateFirstName('Hanna');
  viewModel.updateOldPassword('secret');
  current.next({ id: 2, isAnonymous: true });
  const empty = { firstName: '', lastName: '', oldPassword: '', isOpenPassword: false };
  expect(viewModel.viewData).toMatchObject(empty);
  viewModel.togglePassword();
  expect(viewModel.viewData).toMatchObject(empty);
});

test('the server alone judges the old password, and the form closes once it has accepted the new one', async () => {
  const { viewModel, changePassword } = await open();
  viewModel.togglePassword();
  viewModel.updateOldPassword('four');
  viewModel.updateNewPassword('short');
  await viewModel.savePassword();
  expect(changePassword).not.toHaveBeenCalled();
  expect(viewModel.viewData).toMatchObject({ newPasswordError: true, oldPasswordError: false });

  viewModel.updateNewPassword('long enough');
  changePassword.mockRejectedValueOnce(new Error('The old password is wrong.'));
  await viewModel.savePassword();
  const typed = { oldPassword: 'four', newPassword: 'long enough', isOpenPassword: true };
  expect(viewModel.viewData).toMatchObject({ ...typed, error: 'The old password is wrong.' });

  await viewModel.savePassword();
  expect(changePassword).toHaveBeenLastCalledWith({
    oldPassword: 'four',
    newPassword: 'long enough',
    confirmPassword: '',
  });
  expect(viewModel.viewData).toMatchObject({ oldPassword: '', newPassword: '', isOpenPassword: false, error: '' });
});

test('a photo that cannot be uploaded says why; what the picker has told is not told again', async () => {
  const { viewModel, importAvatar } = await open();
  importAvatar.mockRejectedValueOnce(new Error('No camera'));
  await viewModel.savePhoto();
  expect(viewModel.viewData).toMatchObject({ avatarLoading: false, error: '' });

  importAvatar.mockImplementationOnce(async (onStart: () => void) => {
    onStart();
    expect(viewModel.viewData.avatarLoading).toBe(true);
    throw new Error('The file is larger than 10 MB.');
  });
  await viewModel.savePhoto();
  expect(viewModel.viewData).toMatchObject({ avatarLoading: false, error: 'The file is larger than 10 MB.' });
});

test('guests change neither name nor photo, and hear why there is no membership', async () => {
  const { viewModel, importAvatar } = await open({ id: 3, isAnonymous: true });
  viewModel.toggleName();
  await viewModel.savePhoto();
  expect(importAvatar).not.toHaveBeenCalled();
  expect(viewModel.viewData.isOpenName).toBe(false);
  await viewModel.navigateToMembership();
  expect(viewModel.viewData).toMatchObject({ loading: false, error: "Can't navigate to membership!" });
});
