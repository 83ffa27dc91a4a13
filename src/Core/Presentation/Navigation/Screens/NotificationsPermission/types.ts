import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface INotificationsPermissionScreenViewModel {
  readonly viewData: LoadingViewData;
  /** The customer wants notifications. The caller that opened the screen is told how it ended, and closes it. */
  readonly ok: () => Promise<void>;
  readonly close: () => Promise<void>;
  readonly cancel: () => Promise<void>;
  readonly dismissError: () => void;
}

export const INotificationsPermissionScreenViewModelType: Token<INotificationsPermissionScreenViewModel> = {
  description: 'INotificationsPermissionScreenViewModel',
};
