import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { PaymentFailure } from '#/Payment/types';

export interface RootScreenViewData {
  /** Whether the customer has something to do. */
  require_interactions: boolean;
  error: string;
}

export interface IRootScreenViewModel {
  readonly viewData: RootScreenViewData;
  /** Begins what the host asks for. */
  readonly init: () => Promise<void>;
  readonly onErrorDismiss: () => void;
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };

interface ILoadingScreenViewModel {
  readonly onStartLoading: () => void;
  readonly onEndLoading: () => void;
}

export interface IPaymentDetailsScreenViewModel extends ILoadingScreenViewModel {
  readonly viewData: LoadingViewData;
}

export const IPaymentDetailsScreenViewModelType: Token<IPaymentDetailsScreenViewModel> = {
  description: 'IPaymentDetailsScreenViewModel',
};

export interface PaymentFormScreenViewData extends LoadingViewData {
  /** Absent until the host's booking is known. */
  transactionId?: string;
  /** The customer has left the payment: what `error` tells is no failure. */
  isCanceled?: boolean;
}

export interface IPaymentFormScreenViewModel extends ILoadingScreenViewModel {
  readonly viewData: PaymentFormScreenViewData;
  readonly onError: (error: PaymentFailure) => void;
  readonly onErrorDismiss: () => void;
}

export const IPaymentFormScreenViewModelType: Token<IPaymentFormScreenViewModel> = {
  description: 'IPaymentFormScreenViewModel',
};
