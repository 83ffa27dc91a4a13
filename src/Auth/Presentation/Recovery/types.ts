import type { LoadingViewData } from '#/Core/Frame/Binding/whileLoading';
import type { Token } from '#/Core/Frame/Container/types';

export interface MailRequestViewData extends LoadingViewData {
  /** As typed. */
  email: string;
  isSent: boolean;
}

/** What the screens have in common on which a customer has a link mailed. */
export interface IMailRequestScreenViewModel {
  readonly viewData: MailRequestViewData;
  readonly updateEmail: (email: string) => void;
  readonly submit: () => Promise<void>;
  readonly onErrorDismiss: () => void;
}

export const IClaimAccountScreenViewModelType: Token<IMailRequestScreenViewModel> = {
  description: 'IClaimAccountScreenViewModel',
};

export const IResetPasswordScreenComponentViewModelType: Token<IMailRequestScreenViewModel> = {
  description: 'IResetPasswordScreenComponentViewModel',
};

export const IRequestAutoLoginTokenScreenViewModelType: Token<IMailRequestScreenViewModel> = {
  description: 'IRequestAutoLoginTokenScreenViewModel',
};

export interface RecoverPasswordViewData extends LoadingViewData {
  /** Of the account, as the server names it once the password is changed. */
  email: string;
  password: string;
  confirm_password: string;
  isChanged: boolean;
  /** The link may be of no use any more: only a new one helps then. */
  isRefused: boolean;
}

export interface IRecoverPasswordScreenViewModel {
  readonly viewData: RecoverPasswordViewData;
  readonly onPassword: (password: string) => void;
  readonly onConfirmPassword: (confirm_password: string) => void;
  readonly onSubmit: (token: string) => Promise<void>;
  readonly onErrorDismiss: () => void;
  readonly onSignIn: () => Promise<string>;
}

export const IRecoverPasswordScreenViewModelType: Token<IRecoverPasswordScreenViewModel> = {
  description: 'IRecoverPasswordScreenViewModel',
};
