import { IGetUserUseCaseType, type IGetUserUseCase, type User } from '#/Account/types';
import { IAutoLoginUseCaseType, type AuthUrlParams, type IAutoLoginUseCase } from '#/Auth/types';
import { Turns } from '#/Core/Data/Storage/Turns';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { IAuthRepositoryType, type IAuthRepository } from '#/Core/Frame/Contracts/session';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { isSignedIn } from '../isSignedIn';
import type { ISignInFromLinkUseCase } from './types';

/**
 * A link may carry a session that is over or was never one. A guest's own session is all that leads to their bookings, so
 * it comes back unless the server knows whose the new one is.
 */
@injectable({
  type: 'singleton',
  dependencies: [IAutoLoginUseCaseType, IGetUserUseCaseType, IAuthRepositoryType, ICoordinatorServiceType],
})
export class SignInFromLinkUseCase implements ISignInFromLinkUseCase {
  /** A second link must not take the session that the first one tries for the guest's own. */
  private readonly turns = new Turns();

  constructor(
    private readonly autoLogin: IAutoLoginUseCase,
    private readonly getUser: IGetUserUseCase,
    private readonly session: IAuthRepository,
    private readonly coordinatorService: ICoordinatorService,
  ) {}

  execute(signIn?: AuthUrlParams): Promise<User | null> {
    return this.turns.take('', async () => {
      const user = await this.loadUser();
      if (!signIn || isSignedIn(user)) return user;
      return (await this.trySession(signIn)) ?? (await this.loadUser()) ?? user;
    });
  }

  private async trySession(signIn: AuthUrlParams): Promise<User | null> {
    const own = this.session.getSID().value ?? '';
    let tried = own;
    try {
      await this.autoLogin.execute(signIn);
      tried = this.session.getSID().value ?? '';
      const { value: user } = await this.getUser.execute(true);
      if (user) return user;
      // Another caller has heard why.
      throw new Error("This link can't sign you in!");
    } catch (error) {
      this.coordinatorService.showError({ description: (error as Error).message }).catch(reportError);
    }
    // Meanwhile the customer may have signed in by hand.
    if (tried !== own && this.session.getSID().value === tried) this.session.setSID(own);
    return null;
  }

  private async loadUser(): Promise<User | null> {
    try {
      return (await this.getUser.execute()).value;
    } catch {
      return null;
    }
  }
}
