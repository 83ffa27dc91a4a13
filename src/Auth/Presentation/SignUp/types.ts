import type { Token } from '#/Core/Frame/Container/types';
import type { ISignFormViewModel, SignFormViewData } from '../Sign/types';

/** What was wrong at the last try. Each is taken back when the customer changes what it is about. */
export interface SignUpFormErrors {
  firstNameError: boolean;
  lastNameError: boolean;
  emailError: boolean;
  passwordError: boolean;
  repeatPasswordError: boolean;
  phoneError: boolean;
  privacyPolicyError: boolean;
}

/** `loading` while an invitation is read or a sign-up is under way. */
export interface SignUpFormViewData extends SignFormViewData, SignUpFormErrors {
  firstName: string;
  lastName: string;
  email: string;
  password: string;
  repeatPassword: string;
  phone: string;
  /** The country that the phone field starts with, by its two letters. */
  countryCode: string;
  /** The business knows nothing of the invitation, or not any more. */
  isInvitationOver: boolean;
  /** Of the customer who has recommended the business. */
  referralCode: string;
  isOpenReferalCode: boolean;
  allowEmail: boolean;
  allowSms: boolean;
  privacyPolicyAgree: boolean;
}

export interface ISignUpFormComponentViewModel extends ISignFormViewModel {
  readonly viewData: SignUpFormViewData;
  readonly updateFirstName: (firstName: string) => void;
  readonly updateLastName: (lastName: string) => void;
  readonly updateEmail: (email: string) => void;
  readonly updatePassword: (password: string) => void;
  readonly updateRepeatPassword: (repeatPassword: string) => void;
  readonly updatePhone: (phone: string) => void;
  readonly updateReferralCode: (referralCode: string) => void;
  readonly updateAllowEmail: (allowEmail: boolean) => void;
  readonly updateAllowSms: (allowSms: boolean) => void;
  readonly updatePrivacyPolicyAgree: (privacyPolicyAgree: boolean) => void;
  readonly toggleReferalCode: () => void;
  /** Fills in what the business knows already of a customer whom it has invited. */
  readonly loadToken: (token: string) => Promise<void>;
  /** Does nothing while the form is `loading`. The token is that of an invitation. */
  readonly submit: (token?: string) => Promise<void>;
  readonly signIn: () => void;
  readonly navigateToPrivacyPolicy: () => void;
  readonly navigateToLicenseAgreements: () => void;
}

export const ISignUpFormComponentViewModelType: Token<ISignUpFormComponentViewModel> = {
  description: 'ISignUpFormComponentViewModel',
};
