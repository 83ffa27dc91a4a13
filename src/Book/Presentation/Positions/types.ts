import type { BookingTransaction, Id } from '#/Book/types';
import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { CheckoutActions } from '../CheckoutView';

export interface PositionViewData extends LoadingViewData {
  /** Absent until it is loaded. */
  bookingTransaction?: BookingTransaction;
}

export interface IPositionScreenViewModel {
  readonly viewData: PositionViewData;
  /** Loads the booking, and follows it from then on. */
  readonly init: (id: Id) => Promise<void>;
  /** Saves the booking as it is. */
  readonly onSubmit: () => Promise<void>;
  readonly onDismiss: () => void;
  readonly onDismissError: () => void;
}

/** For all positions before the summary. */
export const IPositionScreenViewModelType: Token<IPositionScreenViewModel> = {
  description: 'IPositionScreenViewModel',
};

export interface OnSummaryViewData extends PositionViewData {
  /** The customer has left the payment: what `error` tells is no failure. */
  isCanceled: boolean;
  privacyPolicyAgree: boolean;
  /** The customer has pressed on without agreeing. */
  privacyPolicyAgreeError: boolean;
  /** The payment methods have loaded, or failed to. */
  canPay: boolean;
}

export interface IOnSummaryScreenViewModel extends IPositionScreenViewModel, CheckoutActions {
  readonly viewData: OnSummaryViewData;
  /** Pays and books, once however often it is called. What it fails with is shown, but for a missing consent. */
  readonly onSubmit: () => Promise<void>;
  readonly onApplyPromoCode: (code: string) => Promise<void>;
  readonly onRemovePromoCode: () => Promise<void>;
}

export const IOnSummaryScreenViewModelType: Token<IOnSummaryScreenViewModel> = {
  description: 'IOnSummaryScreenViewModel',
};
