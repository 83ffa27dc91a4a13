import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface IRootScreenViewModel {
  /** It is loading while the screen opens that the host has asked for. */
  readonly viewData: LoadingViewData;
  /** Opens what the host has asked for. */
  readonly open: () => Promise<void>;
  readonly dismissError: () => void;
  /** Tells the host that the customer has left the booking. */
  readonly didDismiss: () => void;
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };
