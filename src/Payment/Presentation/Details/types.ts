import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import type { PaymentMethod, PaymentProviderHandle, PaymentSetup, Paymethod } from '#/Payment/types';

export interface PaymentDetailsViewData extends LoadingViewData {
  paymethods: Paymethod[];
  /** The form for a new card is open. */
  isExpanded: boolean;
  /** What the new card is confirmed with. There while its form is open, as is `method`. */
  paymentSetup?: PaymentSetup;
  /** What the new card is added to. */
  method?: PaymentMethod;
}

/** None of its promises rejects: what went wrong stands in `error`. While it loads it does nothing. */
export interface IPaymentDetailsViewModel {
  readonly viewData: PaymentDetailsViewData;
  readonly setDefault: (paymethod: Paymethod) => Promise<void>;
  readonly delete: (paymethod: Paymethod) => Promise<void>;
  /** Opens the form for a new card. */
  readonly expand: () => Promise<void>;
  /** Adds the card. The texts are the component's. */
  readonly save: (localization: LocalizationTexts) => Promise<void>;
  readonly setFormRef: (formRef: PaymentProviderHandle) => void;
  readonly onDismissError: () => void;
}

export const IPaymentDetailsViewModelType: Token<IPaymentDetailsViewModel> = {
  description: 'IPaymentDetailsViewModel',
};
