import type { StyleRecord } from '#/Core/Frame/Contracts/configuration';
import { loadStripe } from '#/Payment/Domain/Stripe/loadStripe';
import { payBySheet } from '#/Payment/Domain/Stripe/payBySheet';
import type { PaymentSetup } from '#/Payment/types';
import type { ProviderFormProps } from '../types';
import { useFormHandle } from '../useFormHandle';
import { getAppearance } from './sheetStyle';

interface Props extends ProviderFormProps {
  style: StyleRecord;
}

/** Draws nothing: Stripe's sheet comes when the customer pays. */
export function StripeCreatePaymentView({ value, onPaymentProvider, style }: Props) {
  const pay = async (setup: PaymentSetup) => {
    await loadStripe(setup);
    return payBySheet(setup, getAppearance(style));
  };
  useFormHandle(onPaymentProvider, pay, value);
  return null;
}
