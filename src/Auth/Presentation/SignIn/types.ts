import type { SocialCredentials } from '#/Auth/Data/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { LoadingViewData } from '#/Core/Presentation/Navigation/Screens/whileLoading';

export interface SignInFormViewData extends LoadingViewData {
  hasEmailAuth: boolean;
  /** The e-mail entry counts. */
  hasSocialProviders: boolean;
  canClaimAccount: boolean;
  /** The e-mail address. */
  username: string;
  password: string;
  disabledSubmit: boolean;
  /** The address was none at the last try. */
  usernameError: boolean;
}

export interface ISignInFormComponentViewModel {
  readonly viewData: SignInFormViewData;
  updateUsername(username: string): void;
  updatePassword(password: string): void;
  /** With what is typed. Does nothing while a sign-in is under way, and as long as a field is empty. */
  submit(): Promise<void>;
  submitSocial(social: SocialCredentials): Promise<void>;
  signUp(): void;
  navigateToResetPassword(): void;
  claimAccount(): void;
  onError(failure: { message: string }): void;
  dismissError(): void;
}

export const ISignInFormComponentViewModelType: Token<ISignInFormComponentViewModel> = {
  description: 'ISignInFormComponentViewModel',
};
