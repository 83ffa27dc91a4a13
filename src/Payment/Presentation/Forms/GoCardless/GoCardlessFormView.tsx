import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { DenseButtonView } from '#/Core/Presentation/Components/Buttons/DenseButtonView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { WindowModal } from '#/Core/Presentation/Components/Overlays/WindowModal';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PaymentsConfiguration } from '#/Payment/Presentation/PaymentsConfiguration';
import { paymentView } from '#/Payment/Presentation/paymentView';
import { GlobalPaymentErrorsDTO } from '#/Payment/types';
import { GOCARDLESS_URL } from '#/Platform/Device/environment';
import type { ProviderFormProps } from '../types';
import { useFormHandle } from '../useFormHandle';
import { DropinPageView } from './DropinPageView';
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
  const { script, submit, receive, leave } = useDropin(localization);
  const refusal = localization.not_in_browser || NOT_IN_BROWSER;
  const refuse = async () => {
    throw Object.assign(new Error(refusal), { code: GlobalPaymentErrorsDTO.Unsupported });
  };
  useFormHandle(onPaymentProvider, GOCARDLESS_URL ? submit : refuse);
  if (!GOCARDLESS_URL) return <ParagraphView>{refusal}</ParagraphView>;
  return (
    <WindowModal visible={!!script} aria-label="GoCardless">
      <View style={[style.modal, style.container]}>
        {/* GoCardless has one of its own, which a page that does not load never shows. */}
        <DenseButtonView
          aria-label={localization.close || 'Close'}
          testID="close"
          containerStyle={styles.close}
          wrapperStyle={styles.corner}
          onPress={leave}
        >
          <IconComponent name="kq-close-cancel" size={16} color="#fff" />
        </DenseButtonView>
        {!!script && <DropinPageView script={script} style={style.content} onMessage={receive} />}
      </View>
    </WindowModal>
  );
});

const styles = StyleSheet.create({
  corner: { alignSelf: 'flex-end' },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
