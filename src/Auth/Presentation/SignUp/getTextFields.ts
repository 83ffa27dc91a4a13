/*
 * Builds the props of the text inputs from the view data and the texts, without drawing anything.
 * `RegistrationFormView` calls it to draw the form, and again after a submit to see which
 * `extError` is set. The focus then goes to a field by its index here, so the order of the array
 * has to stay that of the screen.
 */
import type { InputProps } from '#/Core/Presentation/Components/Fields/types';
import type { RegistrationFormProps } from './RegistrationFormView';

/** The fields before the phone number, in their order. */
export function getTextFields({ viewModel, localization }: RegistrationFormProps) {
  // Read at each call, so that a call after the submit sees the new errors. An `extError` is
  // `false` or a text: with `firstNameError` set and neither of its two keys translated, it is
  // "Please enter a valid first name!". As `||` also passes over an empty translation, a flag that
  // is set never ends in an empty text.
  const { viewData } = viewModel;
  return [
    {
      label: localization.first_name || 'First name',
      value: viewData.firstName,
      extError:
        viewData.firstNameError &&
        (localization.first_name_error ||
          localization.please_enter_a_valid_first_name ||
          'Please enter a valid first name!'),
      autoComplete: 'given-name',
      autoCapitalize: 'words',
      onChangeText: viewModel.updateFirstName,
    },
    {
      label: localization.last_name || 'Last name',
      value: viewData.lastName,
      extError:
        viewData.lastNameError &&
        (localization.last_name_error ||
          localization.please_enter_a_valid_last_name ||
          'Please enter a valid last name!'),
      autoComplete: 'family-name',
      autoCapitalize: 'words',
      onChangeText: viewModel.updateLastName,
    },
    {
      label: localization.email || 'Email',
      value: viewData.email,
      extError:
        viewData.emailError &&
        (localization.email_error || localization.please_enter_a_valid_email || 'Please enter a valid email!'),
      autoComplete: 'email',
      keyboardType: 'email-address',
      onChangeText: viewModel.updateEmail,
    },
    {
      label: localization.password || 'Password',
      value: viewData.password,
      extError: viewData.passwordError && (localization.password_error || 'Please enter a valid password!'),
      autoComplete: 'new-password',
      secureTextEntry: true,
      onChangeText: viewModel.updatePassword,
    },
    {
      label: localization.repeat_password || 'Repeat password',
      value: viewData.repeatPassword,
      extError: viewData.repeatPasswordError && (localization.repeat_password_error || 'Passwords not match!'),
      // A password manager fills in both: nobody can repeat by hand what it has thought up.
      autoComplete: 'new-password',
      secureTextEntry: true,
      onChangeText: viewModel.updateRepeatPassword,
    },
  ] satisfies InputProps[];
}
