import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { FormView } from '../Kit/FormView';
import type { FormStyle } from '../Kit/sections';
import type { IPasswordForm } from './types';

interface Props {
  viewModel: IPasswordForm;
  localization: LocalizationTexts;
  /** The form's own texts, which come before the general ones. */
  texts?: LocalizationTexts;
  style: FormStyle;
}

/** Lets password managers suggest a new password, and keep it. */
const chosen = { secureTextEntry: true, autoComplete: 'new-password', textContentType: 'newPassword' } as const;

/** The old password, and the new one twice. */
export function PasswordFormView({ viewModel, localization, texts = {}, style }: Props) {
  const { viewData } = viewModel;
  const old = {
    label: texts.old_password_input_label || localization.old_password || 'Old password',
    value: viewData.oldPassword,
    extError:
      viewData.oldPasswordError &&
      (texts.old_password_input_error || localization.invalid_old_password || 'Invalid old password!'),
    secureTextEntry: true,
    autoComplete: 'current-password',
    textContentType: 'password',
    onChangeText: viewModel.updateOldPassword,
  } as const;
  const next = {
    label: texts.new_password_input_label || localization.new_password || 'New password',
    value: viewData.newPassword,
    extError:
      viewData.newPasswordError &&
      (texts.new_password_input_error || localization.invalid_new_password || 'Invalid new password!'),
    ...chosen,
    onChangeText: viewModel.updateNewPassword,
  };
  const confirmation = {
    label: texts.confirm_new_password_input_label || localization.confirm_password || 'Confirm password',
    value: viewData.confirmPassword,
    extError:
      viewData.confirmPasswordError &&
      (texts.confirm_new_password_input_error || localization.invalid_confirm_password || 'Invalid confirm password!'),
    ...chosen,
    onChangeText: viewModel.updateConfirmPassword,
  };
  return (
    <FormView
      rows={[[old], [next], [confirmation]]}
      saveText={texts.confirm_button_title || localization.save || 'Save'}
      style={style}
      onSave={() => void viewModel.savePassword()}
    />
  );
}
