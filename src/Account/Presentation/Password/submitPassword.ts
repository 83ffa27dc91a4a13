import type { PasswordChange } from '#/Account/types';
import type { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import type { PasswordViewData } from './types';

export const emptyPasswords: Omit<PasswordViewData, 'loading' | 'error'> = {
  oldPassword: '',
  newPassword: '',
  confirmPassword: '',
  oldPasswordError: false,
  newPasswordError: false,
  confirmPasswordError: false,
};

/** Sends what has been typed unless a field is marked, and then empties the fields. */
export async function submitPassword(
  viewModel: ViewModel<PasswordViewData>,
  change: (passwords: PasswordChange) => Promise<unknown>,
): Promise<void> {
  const { oldPassword, newPassword, confirmPassword, ...state } = viewModel.viewData;
  if (state.loading || state.oldPasswordError || state.newPasswordError || state.confirmPasswordError) return;
  await whileLoading(viewModel, async () => {
    await change({ oldPassword, newPassword, confirmPassword });
    viewModel.updateViewData(emptyPasswords);
  });
}
