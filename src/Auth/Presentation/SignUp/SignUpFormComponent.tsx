import { useEffect } from 'react';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { getFormStyle, SignFormView } from '../Sign/SignFormView';
import type { SignFormProps } from '../Sign/types';
import { RegistrationFormView } from './RegistrationFormView';
import { ISignUpFormComponentViewModelType, type ISignUpFormComponentViewModel } from './types';

interface Props extends SignFormProps, BoundProps<typeof getFormStyle> {
  /** Of the customer who has recommended the business. */
  code?: string;
  /** Of an invitation. */
  mergeToken?: string;
  /** Whether there is no way from here to the sign-in. */
  disabledSignIn?: boolean;
  viewModel: ISignUpFormComponentViewModel;
}

/** Makes an account, by e-mail or with that of one of the providers. */
export const SignUpFormComponent = authView(AuthConfiguration.ComponentNames.signUpForm, getFormStyle, {
  viewModel: ISignUpFormComponentViewModelType,
})((props: Props) => {
  const { code = '', mergeToken = '', viewModel, localization, light } = props;

  useEffect(() => {
    viewModel.updateReferralCode(code);
    if (viewModel.viewData.isOpenReferalCode !== Boolean(code)) viewModel.toggleReferalCode();
  }, [viewModel, code]);
  useEffect(() => {
    if (mergeToken) void viewModel.loadToken(mergeToken);
  }, [viewModel, mergeToken]);

  const signIn = {
    caption: localization.already_have_an_account || 'Already have an account?',
    text: localization.sign_in || 'Sign in',
    onPress: viewModel.signIn,
  };
  // With the token of an invitation that is over, the business would refuse every sign-up.
  const validToken = viewModel.viewData.isInvitationOver ? undefined : mergeToken;
  const form = { viewModel, localization, light, mergeToken: validToken };
  return (
    <SignFormView
      {...props}
      context="sign_up"
      forceExpandEmail={Boolean(code || mergeToken)}
      emailForm={<RegistrationFormView {...form} />}
      otherForm={!props.disabledSignIn && signIn}
    />
  );
});
