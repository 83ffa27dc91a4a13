import { Keyboard, StyleSheet, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H6View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PaymentConfig } from '#/Payment/PaymentConfig';
import { PaymentsConfiguration } from '#/Payment/Presentation/PaymentsConfiguration';
import { paymentView } from '#/Payment/Presentation/paymentView';
import type { PaymentSetup } from '#/Payment/types';
import type { ProviderFormProps } from '../types';
import { useFormHandle } from '../useFormHandle';
import { fields } from './fields';
import { getClaims } from './formState';
import { signToken } from './signToken';
import { useFormState } from './useFormState';

const style = { container: {} as ViewStyle };
const { pci_dss, access_pay_suite_form_url } = PaymentConfig.default_images;

/** Takes the customer's bank account for a direct debit in the United Kingdom. */
export const AccessPaySuiteFormView = paymentView(
  PaymentsConfiguration.ComponentNames.accessPaySuiteForm,
  style,
)((props: ProviderFormProps & BoundProps<typeof style>) => {
  const { value, onPaymentProvider, localization, assets } = props;
  const { state, inputs, change, getLatest } = useFormState();

  const submit = async ({ type, payload }: PaymentSetup) => {
    const latest = getLatest();
    if (!latest.valid) throw new Error(localization.payment_form_is_invalid || INVALID);
    const { client_secret } = payload;
    // Anybody could sign with an empty key.
    if (!client_secret) throw new Error(localization.not_loaded || 'Unable to load provider!');
    return { type, token: signToken(getClaims(latest), client_secret) };
  };
  useFormHandle(onPaymentProvider, submit, value);

  const { scheme, colors } = getColorScheme().value;
  return (
    <CardView containerStyles={[props.style.container, props.containerStyle]}>
      <View style={styles.provider}>
        <AnimatedImageView
          image={assets.images?.access_pay_suite_form_url}
          fallbackImage={access_pay_suite_form_url}
          color={scheme === 'dark' ? colors.text : undefined}
          containerStyle={styles.logo}
        />
      </View>
      {fields.map(({ key, textKey = key, label, error, input }, index) => (
        <InputView
          key={key}
          {...input}
          testID={key}
          label={localization[textKey] || label}
          value={state.values[key]}
          extError={state.status[key] === 'invalid' && (localization[`${textKey}_error`] || error)}
          containerStyle={styles.field}
          getRef={(handle) => {
            inputs.current[key] = handle;
          }}
          onChangeText={(text) => change(key, text)}
          onSubmitEditing={() => {
            const next = fields[index + 1];
            if (next) inputs.current[next.key]?.focus();
            else Keyboard.dismiss();
          }}
        />
      ))}
      <View style={styles.security}>
        <View style={styles.word}>
          <H6View aria-level={2} textStyle={styles.line}>
            {localization.secure_payment || 'Secure Card Payment'}
          </H6View>
          <ParagraphView textStyle={styles.line}>
            {localization.secure_payment_note || 'This is a secure 2048-bit SSL encrypted payment.'}
          </ParagraphView>
        </View>
        <AnimatedImageView image={pci_dss} containerStyle={styles.badge} />
      </View>
    </CardView>
  );
});

const INVALID =
  'Payment form is invalid! Please enter account number with eight numerical characters and sort code with six numerical characters.';

const styles = StyleSheet.create({
  provider: { marginBottom: 10, alignItems: 'flex-end' },
  logo: { width: 105, height: 30 },
  field: { marginBottom: 10 },
  security: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 10 },
  word: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  line: { marginBottom: 0 },
  badge: { width: 75, height: 42 },
});
