import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import type { FieldHandle } from '#/Core/Presentation/Components/Fields/types';
import { AccountTertiaryButtonView } from '../Kit/AccountTertiaryButtonView';
import type { IPasswordForm } from './types';

interface Props {
  viewModel: IPasswordForm;
  localization: LocalizationTexts;
  /** The form's own texts, which come before the general ones. */
  texts?: LocalizationTexts;
}

/** The old password, and the new one twice. */
export function PasswordFormView({ viewModel, localization, texts = {} }: Props) {
  const { oldPassword, newPassword, confirmPassword, ...state } = viewModel.viewData;
  const handles = useRef<FieldHandle[]>([]);
  const fields = [
    {
      label: texts.old_password_input_label || localization.old_password || 'Old password',
      value: oldPassword,
      extError:
        state.oldPasswordError &&
        (texts.old_password_input_error || localization.invalid_old_password || 'Invalid old password!'),
      autoComplete: 'current-password',
      textContentType: 'password',
      onChangeText: (text: string) => viewModel.updateOldPassword(text),
    },
    {
      label: texts.new_password_input_label || localization.new_password || 'New password',
      value: newPassword,
      extError:
        state.newPasswordError &&
        (texts.new_password_input_error || localization.invalid_new_password || 'Invalid new password!'),
      ...chosen,
      onChangeText: (text: string) => viewModel.updateNewPassword(text),
    },
    {
      label: texts.confirm_new_password_input_label || localization.confirm_password || 'Confirm password',
      value: confirmPassword,
      extError:
        state.confirmPasswordError &&
        (texts.confirm_new_password_input_error ||
          localization.invalid_confirm_password ||
          'Invalid confirm password!'),
      ...chosen,
      onChangeText: (text: string) => viewModel.updateConfirmPassword(text),
    },
  ] as const;

  const save = () => {
    void viewModel.savePassword();
    // Nothing is sent while a field is marked.
    handles.current[fields.findIndex(({ extError }) => extError)]?.focus();
  };
  return (
    <View style={styles.form}>
      <View style={styles.fields}>
        {fields.map((field, place) => {
          const isLast = place === fields.length - 1;
          return (
            <InputView
              key={field.label}
              {...field}
              secureTextEntry
              getRef={(handle) => (handles.current[place] = handle)}
              returnKeyType={isLast ? 'done' : 'next'}
              onSubmitEditing={isLast ? save : () => handles.current[place + 1]?.focus()}
            />
          );
        })}
      </View>
      <AccountTertiaryButtonView
        bold
        text={texts.confirm_button_title || localization.save || 'Save'}
        wrapperStyle={styles.save}
        onPress={save}
      />
    </View>
  );
}

/** Lets password managers suggest a new password, and keep it. */
const chosen = { autoComplete: 'new-password', textContentType: 'newPassword' } as const;

const styles = StyleSheet.create({
  form: { gap: 15 },
  fields: { gap: 8 },
  save: { alignSelf: 'flex-start' },
});
