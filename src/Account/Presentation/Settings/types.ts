import type { User } from '#/Account/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface AccountSettingsViewData extends LoadingViewData {
  /** Nothing shows without one. */
  user?: User | null;
  canShowPaymentMethods: boolean;
  /** False for guests, who have the account details alone. */
  showUserDetails: boolean;
}

export interface IAccountSettingsScreenViewModel {
  readonly viewData: AccountSettingsViewData;
  readonly onErrorDismiss: () => void;
  /** For the payments, whose card asks the server by itself. */
  readonly onStartLoading: () => void;
  readonly onEndLoading: () => void;
  /** Takes over what the preferences have saved already. */
  readonly updateUser: (changes: Partial<User>) => void;
}

export const IAccountSettingsScreenViewModelType: Token<IAccountSettingsScreenViewModel> = {
  description: 'IAccountSettingsScreenViewModel',
};
