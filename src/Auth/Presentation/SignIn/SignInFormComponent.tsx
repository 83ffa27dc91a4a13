import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { getFormStyle, SignFormView } from '../Sign/SignFormView';
import type { SignFormProps } from '../Sign/types';
import { PasswordFormView } from './PasswordFormView';
import { ISignInFormComponentViewModelType, type ISignInFormComponentViewModel } from './types';

interface Props extends SignFormProps, BoundProps<typeof getFormStyle> {
  /** Whether there is no way from here to the sign-up. */
  disabledSignUp?: boolean;
  viewModel: ISignInFormComponentViewModel;
}

/** Signs customers in, by password or as one of the providers knows them. */
export const SignInFormComponent = authView(AuthConfiguration.ComponentNames.signInForm, getFormStyle, {
  viewModel: ISignInFormComponentViewModelType,
})((props: Props) => {
  const { viewModel, localization, light } = props;
  const signUp = {
    caption: localization.dont_have_an_account_yet || "Dont't have an account yet?",
    text: localization.sign_up || 'Sign up',
    onPress: viewModel.signUp,
  };
  return (
    <SignFormView
      {...props}
      context="sign_in"
      emailForm={<PasswordFormView viewModel={viewModel} localization={localization} light={light} />}
      otherForm={!props.disabledSignUp && signUp}
    />
  );
});
