/*
 * Holds the state of the sign-up form and turns it into a request. Country, providers and two
 * flags flow in from observables, from the constructor on; the views change the rest through the
 * update methods, and those of a checked field also take back its error. `submit` looks for
 * errors, writes them to the view data and registers if there are none. `loading` is shared by
 * `submit`, `submitSocial` and `loadToken`, and the first two do not start while it is on. A page
 * that can't be opened ends in `error`.
 */
import type { SignUpRequest, SocialCredentials } from '#/Auth/Data/types';
import {
  ICoordinatorServiceType,
  IGetCanClaimAccountUseCaseType,
  IGetCountryCodeUseCaseType,
  IGetHasEmailAuthUseCaseType,
  IGetRegisterInfoUseCaseType,
  IGetSocialProvidersUseCaseType,
  ILoginUseCaseType,
  INavigateToClaimAccountUseCaseType,
  IRegisterUseCaseType,
  type ICoordinatorService,
  type IGetCanClaimAccountUseCase,
  type IGetCountryCodeUseCase,
  type IGetHasEmailAuthUseCase,
  type IGetRegisterInfoUseCase,
  type IGetSocialProvidersUseCase,
  type ILoginUseCase,
  type INavigateUseCase,
  type IRegisterUseCase,
} from '#/Auth/Domain/types';
import { IValidateUseCaseType, type IValidateUseCase } from '#/Core/Data/Validation/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading, whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ISignUpFormComponentViewModel, SignUpFormErrors, SignUpFormViewData } from './types';

const empty: SignUpFormViewData = {
  hasEmailAuth: false,
  hasSocialProviders: false,
  canClaimAccount: false,
  firstName: '',
  lastName: '',
  email: '',
  password: '',
  repeatPassword: '',
  phone: '',
  countryCode: '',
  isInvitationOver: false,
  referralCode: '',
  isOpenReferalCode: false,
  allowEmail: false,
  allowSms: false,
  privacyPolicyAgree: false,
  firstNameError: false,
  lastNameError: false,
  emailError: false,
  passwordError: false,
  repeatPasswordError: false,
  phoneError: false,
  privacyPolicyError: false,
  loading: false,
  error: '',
};

/**
 * The order is that of the constructor's parameters; change both together.
 */
@injectable({
  dependencies: [
    IRegisterUseCaseType,
    ILoginUseCaseType,
    IGetCountryCodeUseCaseType,
    IValidateUseCaseType,
    INavigateToClaimAccountUseCaseType,
    IGetCanClaimAccountUseCaseType,
    IGetSocialProvidersUseCaseType,
    IGetRegisterInfoUseCaseType,
    ICoordinatorServiceType,
    IGetHasEmailAuthUseCaseType,
  ],
})
export class SignUpFormComponentViewModel
  extends ViewModel<SignUpFormViewData>
  implements ISignUpFormComponentViewModel
{
  constructor(
    private readonly register: IRegisterUseCase,
    private readonly login: ILoginUseCase,
    getCountryCode: IGetCountryCodeUseCase,
    private readonly validate: IValidateUseCase,
    private readonly navigateToClaimAccount: INavigateUseCase,
    getCanClaimAccount: IGetCanClaimAccountUseCase,
    getSocialProviders: IGetSocialProvidersUseCase,
    private readonly getRegisterInfo: IGetRegisterInfoUseCase,
    private readonly coordinatorService: ICoordinatorService,
    getHasEmailAuth: IGetHasEmailAuthUseCase,
  ) {
    super(empty);
    getSocialProviders.execute().observe(this, ({ length }) => this.updateViewData({ hasSocialProviders: length > 0 }));
    // The default turns a country that is not known yet into an empty string, as `countryCode` is
    // never `undefined` in the view data.
    getCountryCode.execute().observe(this, (countryCode = '') => this.updateViewData({ countryCode }));
    getCanClaimAccount.execute().observe(this, (canClaimAccount) => this.updateViewData({ canClaimAccount }));
    getHasEmailAuth.execute().observe(this, (hasEmailAuth) => this.updateViewData({ hasEmailAuth }));
  }

  readonly updateFirstName = (firstName: string): void => this.updateViewData({ firstName, firstNameError: false });

  readonly updateLastName = (lastName: string): void => this.updateViewData({ lastName, lastNameError: false });

  readonly updateEmail = (email: string): void => this.updateViewData({ email, emailError: false });

  /**
   * Takes back the error of the repetition too, because that one is about both fields: the new
   * password may be just what was repeated.
   */
  readonly updatePassword = (password: string): void =>
    this.updateViewData({ password, passwordError: false, repeatPasswordError: false });

  readonly updateRepeatPassword = (repeatPassword: string): void =>
    this.updateViewData({ repeatPassword, repeatPasswordError: false });

  readonly updatePhone = (phone: string): void => this.updateViewData({ phone, phoneError: false });

  readonly updateReferralCode = (referralCode: string): void => this.updateViewData({ referralCode });

  readonly updateAllowEmail = (allowEmail: boolean): void => this.updateViewData({ allowEmail });

  readonly updateAllowSms = (allowSms: boolean): void => this.updateViewData({ allowSms });

  readonly updatePrivacyPolicyAgree = (privacyPolicyAgree: boolean): void =>
    this.updateViewData({ privacyPolicyAgree, privacyPolicyError: false });

  readonly toggleReferalCode = (): void => this.updateViewData({ isOpenReferalCode: !this.viewData.isOpenReferalCode });

  readonly loadToken = (token: string): Promise<void> =>
    whileLoading(this, async () => {
      const invited = await this.getRegisterInfo.execute(token);
      const { first_name, last_name, phone, email } = invited;
      // Read after the wait, so that what the customer has typed in the meantime is kept and not
      // what was there at the start.
      const { viewData } = this;
      // An answer without keys means that the invitation is over. `||` and not `??`, since an
      // empty string must not wipe out a field: with `last_name: ''` and "Moss" typed, "Moss"
      // stays. The flag is set at each successful reading, so a later token with an answer clears
      // it.
      this.updateViewData({
        isInvitationOver: Object.keys(invited).length === 0,
        firstName: first_name || viewData.firstName,
        lastName: last_name || viewData.lastName,
        phone: phone || viewData.phone,
        email: email || viewData.email,
      });
    });

  readonly submit = async (token?: string): Promise<void> => {
    // Comes before the search for errors, so that a second press during a sign-up changes nothing
    // in the form.
    if (this.viewData.loading) return;
    const errors = this.findErrors();
    // Writes the `false` flags as well, which clears what was wrong at the last try and is right
    // now. It has to come before the return, or the customer would not see why nothing is sent.
    this.updateViewData(errors);
    if (Object.values(errors).includes(true)) return;
    await whileLoading(this, () => this.register.execute(this.getRequest(token)));
  };

  /**
   * Goes through `login` and not `register`: what is typed in the form plays no part.
   */
  readonly submitSocial = (social: SocialCredentials): Promise<void> =>
    unlessLoading(this, () => this.login.execute({ social }));

  readonly signIn = (): void => this.open(this.coordinatorService.navigateToSignIn());

  readonly navigateToPrivacyPolicy = (): void => this.open(this.coordinatorService.navigateToPrivacyPolicy());

  readonly navigateToLicenseAgreements = (): void => this.open(this.coordinatorService.navigateToLicenseAgreements());

  readonly claimAccount = (): void => this.open(this.navigateToClaimAccount.execute());

  /**
   * An arrow function in a field, so that `open` can hand it to `catch` by itself without losing
   * `this`.
   */
  readonly onError = ({ message }: { message: string }): void => this.updateViewData({ error: message });

  readonly dismissError = (): void => this.updateViewData({ error: '' });

  /**
   * Nobody waits for the navigation, so a rejection has to be caught here or it would go
   * unhandled.
   */
  private open(opened: Promise<unknown>): void {
    opened.catch(this.onError);
  }

  private findErrors(): SignUpFormErrors {
    const { privacyPolicyAgree, repeatPassword } = this.viewData;
    const { first_name, last_name, phone, email, password } = this.getRequest();
    const fields = { email, password, first_name, last_name, repeat_password: repeatPassword, phone };
    const results = this.validate.execute('register', fields);
    // The repetition, compared to the letter, and the consent are judged here without the rules,
    // so both hold even when there are none.
    return {
      firstNameError: results.first_name.error,
      lastNameError: results.last_name.error,
      emailError: results.email.error,
      passwordError: results.password.error,
      repeatPasswordError: repeatPassword !== password,
      phoneError: results.phone.error,
      privacyPolicyError: !privacyPolicyAgree,
    };
  }

  /**
   * An empty token becomes `undefined`: `SignUpFormComponent` hands on an empty string when there
   * is no invitation.
   */
  private getRequest(register_token?: string): SignUpRequest {
    const { viewData } = this;
    return {
      register_token: register_token || undefined,
      first_name: viewData.firstName,
      last_name: viewData.lastName,
      phone: viewData.phone,
      // Phones leave a blank behind an address that they have suggested.
      email: viewData.email.trim(),
      password: viewData.password,
      referrer_code: viewData.referralCode,
      preferences: { allow_mk_sms: viewData.allowSms, allow_mk_email: viewData.allowEmail },
    };
  }
}
