import { IAuthConfigurationRepositoryType, type IAuthConfigurationRepository } from '#/Auth/Data/types';
import type { AuthHandler, AuthorizeOptions, IAuthorizeUseCase } from '#/Auth/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { ICoordinatorServiceType, type ICoordinatorService } from '../types';

@injectable({ dependencies: [IAuthConfigurationRepositoryType, ICoordinatorServiceType] })
export class AuthorizeUseCase implements IAuthorizeUseCase {
  constructor(
    private readonly configuration: IAuthConfigurationRepository,
    private readonly coordinatorService: ICoordinatorService,
  ) {}

  execute(onDismiss: AuthHandler, onFinish: AuthHandler, wanted: AuthorizeOptions = {}): Promise<string> {
    const { configuration } = this;
    const { required, onBack } = wanted;
    const isRequired = typeof required === 'boolean' ? required : configuration.getApplicationRequireLogin();
    configuration.setIsLoginRequired(isRequired);
    // What one step requires holds for no later sign-in, and for no sign-out.
    const andForget = (handler: AuthHandler) => () => {
      configuration.setIsLoginRequired(configuration.getApplicationRequireLogin());
      return handler();
    };
    const opening = this.open(andForget(onDismiss), andForget(onFinish), wanted);
    // Each opening forgets the one of the sign-in before.
    if (onBack) this.coordinatorService.setWayBack(onBack);
    return opening;
  }

  getIsShowedAuthorized(): boolean {
    return this.coordinatorService.getIsShowedSign();
  }

  beginAsGuest(): Promise<void> {
    return this.coordinatorService.anonymousAuthorize();
  }

  private open(
    onDismiss: AuthHandler,
    onFinish: AuthHandler,
    { options = [], default: form }: AuthorizeOptions,
  ): Promise<string> {
    const only = options.length === 1 ? options[0] : undefined;
    if (only === 'sign_in') return this.coordinatorService.navigateToSignInOnly(onDismiss, onFinish);
    if (only === 'sign_up') return this.coordinatorService.navigateToSignUpOnly(onDismiss, onFinish);

    const modal = { screen_type: 'modal' } as const;
    if (form === 'sign_up') return this.coordinatorService.navigateToSignUp(onDismiss, onFinish, modal);
    return this.coordinatorService.navigateToSignIn(onDismiss, onFinish, false, form && modal);
  }
}
