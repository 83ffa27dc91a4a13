import type { AuthHandler, AuthorizeOptions, IAuthorizeUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, ICoordinatorType, type ICoordinator, type ICoordinatorService } from '../types';

@injectable({ dependencies: [ICoordinatorServiceType, ICoordinatorType] })
export class AuthorizeUseCase implements IAuthorizeUseCase {
  constructor(
    private readonly coordinatorService: ICoordinatorService,
    private readonly coordinator: ICoordinator,
  ) {}

  execute(onDismiss: AuthHandler, onFinish: AuthHandler, wanted: AuthorizeOptions = {}): Promise<string> {
    const { options = [], default: form } = wanted;
    this.coordinatorService.setAuthHandlers(onDismiss, onFinish, wanted);
    const only = options.length === 1 ? options[0] : undefined;
    if (only === 'sign_in') return this.coordinator.navigateToSignInOnly();
    if (only === 'sign_up') return this.coordinator.navigateToSignUpOnly();

    if (form === 'sign_up') return this.coordinator.navigateToSignUp(undefined, 'modal');
    return this.coordinatorService.navigateToSignIn(undefined, undefined, true, form && 'modal');
  }

  getIsShowedAuthorized(): boolean {
    return this.coordinatorService.getIsShowedSign();
  }

  beginAsGuest(): Promise<void> {
    return this.coordinatorService.anonymousAuthorize();
  }
}
