import type { Token } from '#/Core/Frame/Container/types';
import type { ISignFormViewModel, SignFormViewData } from '../Sign/types';

export interface SignInFormViewData extends SignFormViewData {
  /** The e-mail address. */
  username: string;
  password: string;
  disabledSubmit: boolean;
  /** The address was none at the last try. */
  usernameError: boolean;
}

export interface ISignInFormComponentViewModel extends ISignFormViewModel {
  readonly viewData: SignInFormViewData;
  readonly updateUsername: (username: string) => void;
  readonly updatePassword: (password: string) => void;
  /** With what is typed. Does nothing while a sign-in is under way, and as long as a field is empty. */
  readonly submit: () => Promise<void>;
  readonly signUp: () => void;
  readonly navigateToResetPassword: () => void;
}

export const ISignInFormComponentViewModelType: Token<ISignInFormComponentViewModel> = {
  description: 'ISignInFormComponentViewModel',
};
