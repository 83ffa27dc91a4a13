import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface RootScreenViewData extends LoadingViewData {
  /** The customer is through with the booking that the host has asked for: nothing of it can be pressed any more. */
  hasEnded: boolean;
}

export interface IRootScreenViewModel {
  /** It is loading while the screen opens that the host has asked for. */
  readonly viewData: RootScreenViewData;
  /** Opens what the host has asked for, once there is where to open it. */
  readonly open: () => Promise<void>;
  readonly dismissError: () => void;
  /** Tells the host that the customer has left the booking. */
  readonly didDismiss: () => void;
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };
