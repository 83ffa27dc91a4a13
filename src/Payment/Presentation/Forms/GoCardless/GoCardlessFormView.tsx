import type { ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PaymentsConfiguration } from '#/Payment/Presentation/PaymentsConfiguration';
import { paymentView } from '#/Payment/Presentation/paymentView';
import { GlobalPaymentErrorsDTO } from '#/Payment/types';
import { GOCARDLESS_URL } from '#/Platform/Device/environment';
import type { ProviderFormProps } from '../types';
import { useFormHandle } from '../useFormHandle';
import { DropinWindow } from './DropinWindow';
import { useDropin } from './useDropin';

const NOT_IN_BROWSER =
  'Payments from your bank cannot be made in the browser. Please use the application on your phone.';

const getStyle = () => ({
  modal: {} as ViewStyle,
  container: {
    flex: 1,
    paddingTop: getScreenOffset().value.top + 10,
    backgroundColor: 'rgba(28, 27, 24, 0.9)',
  } as ViewStyle,
  content: { flex: 1, backgroundColor: 'transparent' } as ViewStyle,
});

/** Draws nothing until the customer pays. Then GoCardless covers the whole window. Where it can't, it says so beforehand. */
export const GoCardlessFormView = paymentView(
  PaymentsConfiguration.ComponentNames.goCardlessForm,
  getStyle,
)(({ onPaymentProvider, style, localization }: ProviderFormProps & BoundProps<typeof getStyle>) => {
  const { submit, dropin } = useDropin(localization, (payment, onEnd) => (
    <DropinWindow {...{ payment, style, localization, onEnd }} />
  ));
  const refusal = localization.not_in_browser || NOT_IN_BROWSER;
  const refuse = async () => {
    throw Object.assign(new Error(refusal), { code: GlobalPaymentErrorsDTO.Unsupported });
  };
  useFormHandle(onPaymentProvider, GOCARDLESS_URL ? submit : refuse);
  return GOCARDLESS_URL ? dropin : <ParagraphView>{refusal}</ParagraphView>;
});
