import type { BoundProps } from '#/Core/Frame/Binding/types';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { getPaymentType } from '#/Payment/paymentTypes';
import { PaymentsConfiguration } from '#/Payment/Presentation/PaymentsConfiguration';
import { paymentView } from '#/Payment/Presentation/paymentView';
import type { ProviderFormProps } from '../types';
import { getSheetStyle } from './sheetStyle';
import { StripeCreatePaymentView } from './StripeCreatePaymentView';
import { StripeSetupView } from './StripeSetupView';

/** Takes a card to save, or pays in Stripe's own sheet. */
export const StripeFormView = paymentView(
  PaymentsConfiguration.ComponentNames.stripeForm,
  getSheetStyle,
)(({ value, onPaymentProvider, style, localization }: ProviderFormProps & BoundProps<typeof getSheetStyle>) => {
  if (!value.payload.client_secret) {
    return <SmallView textStyle={styles.missing}>{localization.not_loaded || 'Unable to load provider!'}</SmallView>;
  }
  if (getPaymentType(value.type)?.form === 'card_field') {
    return <StripeSetupView value={value} onPaymentProvider={onPaymentProvider} />;
  }
  return <StripeCreatePaymentView value={value} onPaymentProvider={onPaymentProvider} style={style} />;
});

const styles = { missing: { margin: 5, textAlign: 'center' } } as const;
