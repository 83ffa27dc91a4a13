import { IGetUserUseCaseType, type IGetUserUseCase } from '#/Account/types';
import { IAuthCoordinatorServiceType, type IAuthCoordinatorService } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { ICoordinatorType, type ICoordinator } from '../types';
import type { IOpenSignInUseCase } from './types';

/** Whichever way the customer leaves the sign-in, they are back where they were. */
@injectable({ dependencies: [ICoordinatorType, IAuthCoordinatorServiceType, IGetUserUseCaseType] })
export class OpenSignInUseCase implements IOpenSignInUseCase {
  constructor(
    private readonly coordinator: ICoordinator,
    private readonly auth: IAuthCoordinatorService,
    private readonly getUser: IGetUserUseCase,
  ) {}

  execute(next?: () => Promise<unknown>, onDismiss?: () => Promise<unknown>, referral_code?: string): Promise<string> {
    // Going one step back would not do: where customers must sign in, the sign-in is the only screen left.
    const screens = this.coordinator.getRootState();
    const goBack = () => this.coordinator.resetState(screens);
    const leave = async () => {
      await goBack();
      // The customer may have signed in before: what failed then was to load who they are.
      this.getUser.execute().catch(reportError);
      await onDismiss?.();
    };
    const finish = async () => {
      await this.getUser.execute(true);
      await goBack();
      await next?.();
    };
    return referral_code
      ? this.auth.navigateToSignUp(leave, finish, { referral_code })
      : this.auth.navigateToSignIn(leave, finish);
  }
}
