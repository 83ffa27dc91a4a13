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

/** Its own operations are handed on as plain functions. */
export interface ISignUpFormComponentViewModel extends ISignFormViewModel {
  readonly viewData: SignUpFormViewData;
  updateFirstName: (firstName: string) => void;
  updateLastName: (lastName: string) => void;
  updateEmail: (email: string) => void;
  updatePassword: (password: string) => void;
  updateRepeatPassword: (repeatPassword: string) => void;
  updatePhone: (phone: string) => void;
  updateReferralCode: (referralCode: string) => void;
  updateAllowEmail: (allowEmail: boolean) => void;
  updateAllowSms: (allowSms: boolean) => void;
  updatePrivacyPolicyAgree: (privacyPolicyAgree: boolean) => void;
  toggleReferalCode: () => void;
  /** Fills in what the business knows already of a customer whom it has invited. */
  loadToken: (token: string) => Promise<void>;
  /** Does nothing while the form is `loading`. The token is that of an invitation. */
  submit: (token?: string) => Promise<void>;
  signIn: () => void;
  navigateToPrivacyPolicy: () => void;
  navigateToLicenseAgreements: () => void;
}

export const ISignUpFormComponentViewModelType: Token<ISignUpFormComponentViewModel> = {
  description: 'ISignUpFormComponentViewModel',
};
