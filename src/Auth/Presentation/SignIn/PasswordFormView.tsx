import { StyleSheet, View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { DenseButtonView } from '#/Core/Presentation/Components/Buttons/DenseButtonView';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { useFieldOrder } from '#/Core/Presentation/Components/Fields/useFieldOrder';
import type { ISignInFormComponentViewModel } from './types';

interface Props {
  viewModel: ISignInFormComponentViewModel;
  localization: LocalizationTexts;
  light?: boolean;
}

/** E-mail address and password, and the way out for those who have forgotten it. */
export function PasswordFormView({ viewModel, localization, light }: Props) {
  const { username, usernameError, password, disabledSubmit } = viewModel.viewData;
  const { getField, getOrderProps } = useFieldOrder();
  const submit = async (): Promise<void> => {
    await viewModel.submit();
    if (viewModel.viewData.usernameError) getField(0)?.focus();
  };
  return (
    <View style={styles.form}>
      <View style={styles.fields}>
        <InputView
          {...getOrderProps(0)}
          label={localization.email || 'Email'}
          value={username}
          autoComplete="email"
          textContentType="emailAddress"
          keyboardType="email-address"
          extError={usernameError && (localization.email_error || 'Please enter valid email!')}
          onChangeText={viewModel.updateUsername}
        />
        <InputView
          {...getOrderProps(1, () => void submit())}
          label={localization.password || 'Password'}
          value={password}
          secureTextEntry
          autoComplete="current-password"
          textContentType="password"
          onChangeText={viewModel.updatePassword}
        />
      </View>
      <PrimaryButtonView
        light={light}
        text={localization.log_in || 'Log in'}
        disabled={disabledSubmit}
        onPress={() => void submit()}
      />
      <DenseButtonView
        text={localization.forgot_password || 'Forgot password?'}
        textStyle={light && styles.light}
        wrapperStyle={styles.forgotten}
        onPress={viewModel.navigateToResetPassword}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 15 },
  fields: { gap: 8 },
  light: { color: '#fff' },
  forgotten: { alignSelf: 'flex-start' },
});
