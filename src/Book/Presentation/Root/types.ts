import type { Token } from '#/Core/Frame/Container/types';

export interface RootScreenViewData {
  /** While the screen that the host has asked for opens. */
  loading: boolean;
  error: string;
}

export interface IRootScreenViewModel {
  readonly viewData: RootScreenViewData;
  readonly dismissError: () => void;
  /** Tells the host that the customer has left the booking. */
  readonly didDismiss: () => void;
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };
