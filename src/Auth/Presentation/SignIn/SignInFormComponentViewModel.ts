import type { SignInRequest, SocialCredentials } from '#/Auth/Data/types';
import {
  ICoordinatorServiceType,
  IGetCanClaimAccountUseCaseType,
  IGetHasEmailAuthUseCaseType,
  IGetSocialProvidersUseCaseType,
  ILoginUseCaseType,
  INavigateToClaimAccountUseCaseType,
  type ICoordinatorService,
  type IGetCanClaimAccountUseCase,
  type IGetHasEmailAuthUseCase,
  type IGetSocialProvidersUseCase,
  type ILoginUseCase,
  type INavigateUseCase,
} from '#/Auth/Domain/types';
import { IValidateUseCaseType, type IValidateUseCase } from '#/Core/Data/Validation/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { unlessLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { ISignInFormComponentViewModel, SignInFormViewData } from './types';

@injectable({
  dependencies: [
    ILoginUseCaseType,
    IValidateUseCaseType,
    INavigateToClaimAccountUseCaseType,
    ICoordinatorServiceType,
    IGetCanClaimAccountUseCaseType,
    IGetSocialProvidersUseCaseType,
    IGetHasEmailAuthUseCaseType,
  ],
})
export class SignInFormComponentViewModel
  extends ViewModel<SignInFormViewData>
  implements ISignInFormComponentViewModel
{
  constructor(
    private readonly login: ILoginUseCase,
    private readonly validate: IValidateUseCase,
    private readonly navigateToClaimAccount: INavigateUseCase,
    private readonly coordinatorService: ICoordinatorService,
    getCanClaimAccount: IGetCanClaimAccountUseCase,
    getSocialProviders: IGetSocialProvidersUseCase,
    getHasEmailAuth: IGetHasEmailAuthUseCase,
  ) {
    super({
      hasEmailAuth: getHasEmailAuth.execute().value,
      hasSocialProviders: false,
      canClaimAccount: false,
      username: '',
      password: '',
      disabledSubmit: true,
      usernameError: false,
      loading: false,
      error: '',
    });
    getSocialProviders.execute().observe(this, ({ length }) => this.updateViewData({ hasSocialProviders: length > 0 }));
    getCanClaimAccount.execute().observe(this, (canClaimAccount) => this.updateViewData({ canClaimAccount }));
    getHasEmailAuth.execute().observe(this, (hasEmailAuth) => this.updateViewData({ hasEmailAuth }));
  }

  readonly updateUsername = (username: string): void => {
    // The complaint was about the former text. Taken back, it also shows anew when the next try has the same fault.
    this.updateViewData({ username, disabledSubmit: !username || !this.viewData.password, usernameError: false });
  };

  readonly updatePassword = (password: string): void =>
    this.updateViewData({ password, disabledSubmit: !this.viewData.username || !password });

  readonly submit = async (): Promise<void> => {
    const { loading, disabledSubmit, password } = this.viewData;
    if (loading || disabledSubmit) return;
    // Phones leave a blank behind an address that they have suggested.
    const username = this.viewData.username.trim();
    // The rules are those for new accounts. A password may be older than its rule, so the server alone judges it.
    const usernameError = this.validate.execute('register', { email: username }).email.error;
    this.updateViewData({ usernameError });
    if (!usernameError) await this.signIn({ username, password });
  };

  readonly submitSocial = (social: SocialCredentials): Promise<void> => this.signIn({ social });

  readonly signUp = (): void => {
    this.coordinatorService.navigateToSignUp().catch(this.onError);
  };

  readonly navigateToResetPassword = (): void => {
    this.coordinatorService.navigateToResetPassword().catch(this.onError);
  };

  readonly claimAccount = (): void => {
    this.navigateToClaimAccount.execute().catch(this.onError);
  };

  readonly onError = ({ message }: { message: string }): void => this.updateViewData({ error: message });

  readonly dismissError = (): void => this.updateViewData({ error: '' });

  /** Where the customer goes then is up to what has opened the sign-in. */
  private signIn(request: SignInRequest): Promise<void> {
    return unlessLoading(this, () => this.login.execute(request));
  }
}
