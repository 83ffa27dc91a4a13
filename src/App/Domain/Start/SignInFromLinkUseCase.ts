import { IAccountRepositoryType, type IAccountRepository, type User } from '#/Account/types';
import { IAppConfigurationRepositoryType, type IAppConfigurationRepository } from '#/App/Data/types';
import {
  IAutoLoginUseCaseType,
  IGetInvalidAuthorizationUseCaseType,
  type AuthUrlParams,
  type IAutoLoginUseCase,
  type IGetInvalidAuthorizationUseCase,
} from '#/Auth/types';
import { canBeHeader } from '#/Core/Data/Server/canBeHeader';
import { Turns } from '#/Core/Data/Storage/Turns';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { parseString } from '#/Core/Frame/Helpers/serverTexts';
import { outermostContainer } from '#/Core/Frame/Navigation/navigationContainer';
import { isSignedIn } from '../isSignedIn';
import { ICoordinatorType, type ICoordinator } from '../types';
import {
  IConfirmLinkUseCaseType,
  type IConfirmLinkUseCase,
  type ISignInFromLinkUseCase,
  type LinkReader,
} from './types';

/**
 * The link may be somebody else's: a forwarded mail, or one that is meant to make guests type into the account of its
 * sender. So they always read whose account it is, and whatever they have saved before goes there only with their consent.
 */
@injectable({
  type: 'singleton',
  dependencies: [
    IAutoLoginUseCaseType,
    IAccountRepositoryType,
    IGetInvalidAuthorizationUseCaseType,
    IConfirmLinkUseCaseType,
    ICoordinatorServiceType,
    ICoordinatorType,
    IAppConfigurationRepositoryType,
  ],
})
export class SignInFromLinkUseCase implements ISignInFromLinkUseCase {
  /** Who opens a second link is known only once the question about the first one is answered. */
  private readonly turns = new Turns();

  constructor(
    private readonly autoLogin: IAutoLoginUseCase,
    private readonly account: IAccountRepository,
    private readonly getInvalidAuthorization: IGetInvalidAuthorizationUseCase,
    private readonly confirm: IConfirmLinkUseCase,
    private readonly coordinatorService: ICoordinatorService,
    private readonly coordinator: ICoordinator,
    private readonly repository: IAppConfigurationRepository,
  ) {}

  execute(signIn?: AuthUrlParams): Promise<LinkReader> {
    return this.turns.take('', async () => {
      const reader = await this.getReader();
      if (!signIn || reader.isCustomer) return reader;
      try {
        return await this.signIn(signIn);
      } catch (error) {
        this.coordinatorService.showError({ description: (error as Error).message }).catch(reportError);
        return this.getReader();
      }
    });
  }

  private async signIn(signIn: AuthUrlParams): Promise<LinkReader> {
    const [email, hasSaved] = await this.whileLoading(Promise.all([this.findEmail(signIn), this.hasSaved()]));
    // The customer may have signed in by hand meanwhile.
    const reader = await this.getReader();
    if (reader.isCustomer) return reader;
    if (hasSaved && !(await this.confirm.execute('sign_in', email))) return { ...reader, hasDeclined: true };

    const user = await this.whileLoading(this.autoLogin.execute(signIn).then(() => this.loadUser(true)));
    this.tell(user?.username || email).catch(reportError);
    // The customer is signed in, also when the server can't send their record just now.
    return { isCustomer: true, hasSignedIn: true };
  }

  /** A mailed link names the address. Whose session it is knows the server alone. */
  private async findEmail({ authorization, email = '' }: AuthUrlParams): Promise<string> {
    if (!authorization) return email;
    const user = canBeHeader(authorization) ? await this.account.getUserOf(authorization) : null;
    // A guest's session is nobody's account.
    if (!isSignedIn(user) || !user.username) throw new Error("This link can't sign you in!");
    return user.username;
  }

  /** Unless the server says that there is nothing, there may be something. */
  private async hasSaved(): Promise<boolean> {
    try {
      const { value: guest } = await this.account.getUser(true);
      return !!(guest?.phones?.length || guest?.addresses?.length);
    } catch {
      return true;
    }
  }

  private async tell(email: string): Promise<void> {
    // The toast stays for some seconds only, and the start may still take longer.
    await this.coordinator.whenAppIsShowed();
    const text = parseString(this.repository.getLinkLocalization().signed_in, { email });
    await this.coordinatorService.showToast({ text, container: outermostContainer() });
  }

  private async whileLoading<T>(task: Promise<T>): Promise<T> {
    void this.coordinatorService.showLoading();
    return task.finally(() => this.coordinatorService.hideLoading());
  }

  private async getReader(): Promise<LinkReader> {
    const user = await this.loadUser();
    // The studio has ended the session of the customer whom the device remembers.
    if (this.getInvalidAuthorization.execute().value) return { isCustomer: false };
    return { isCustomer: user ? isSignedIn(user) : undefined };
  }

  private async loadUser(force?: boolean): Promise<User | null> {
    try {
      return (await this.account.getUser(force)).value;
    } catch {
      return null;
    }
  }
}
