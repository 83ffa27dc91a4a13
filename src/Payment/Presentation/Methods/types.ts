import type { Token } from '#/Core/Frame/Container/types';
import type { PaymentMethod, PaymentProviderHandle, PaymentSetup, Paymethod, TransactionId } from '#/Payment/types';

/** One tab. */
export interface PaymentMethodOption {
  id: string;
  payload: PaymentMethod;
  /** Whether it is the chosen one. */
  value: boolean;
}

export interface PaymentMethodsViewData {
  options: PaymentMethodOption[];
  /** The customer's saved cards that the chosen method takes. */
  paymethods: Paymethod[];
  /** The chosen card, or the row for another one. Absent when there is none to choose. */
  paymethod?: Paymethod;
  /** What the provider's form is drawn from. Absent for methods that need none. */
  paymentSetup?: PaymentSetup;
  /** Placeholders stand for the methods. */
  initLoading: boolean;
  /** While a provider's form loads, another method would take it away. */
  tabsDisabled: boolean;
  showCompleteButton: boolean;
  /** A payment by the picker's own button is under way. */
  isPaying: boolean;
}

export interface IPaymentMethodsViewModel {
  readonly viewData: PaymentMethodsViewData;
  readonly init: (transactionID: TransactionId) => Promise<void>;
  /** Completes when the method's data is shown, or another tab has been pressed meanwhile. */
  readonly onPress: (option: PaymentMethodOption) => Promise<void>;
  readonly onItemPress: (paymethod: Paymethod) => Promise<void>;
  /** Pays with what is chosen. */
  readonly onSubmit: () => Promise<void>;
  readonly setPaymentProvider: (provider: PaymentProviderHandle) => void;
  readonly onStartProviderLoading: () => void;
  readonly onEndProviderLoading: () => void;
}

export const IPaymentMethodsViewModelType: Token<IPaymentMethodsViewModel> = {
  description: 'IPaymentMethodsViewModel',
};
