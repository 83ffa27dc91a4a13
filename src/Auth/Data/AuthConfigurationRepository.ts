import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AuthConfig } from '../AuthConfig';
import type { IAuthConfigurationRepository, WelcomeInteraction } from './types';

/** What the business's configuration says to the sign-in, and the buttons of its welcome screen. */
@injectable({ type: 'singleton', dependencies: [IConfigurationRepositoryType] })
export class AuthConfigurationRepository implements IAuthConfigurationRepository {
  private readonly canClaimAccount = new Observable(false);
  private readonly isRequiredLogin = new Observable(false);
  private readonly hasEmailAuth = new Observable(true);
  private readonly splashVideoUrl = new Observable('');
  private readonly welcomeInteractions = new Observable<WelcomeInteraction[]>([]);

  constructor({ configuration }: IConfigurationRepository) {
    configuration.observe(this, ({ application, [AuthConfig.moduleName]: auth }) => {
      this.canClaimAccount.next(Boolean(application?.settings?.claim_account));
      this.isRequiredLogin.next(Boolean(application?.settings?.require_login));
      this.hasEmailAuth.next(!auth?.settings?.disable_email_authorization);
      this.splashVideoUrl.next(auth?.assets?.videos?.splash_video_url || '');
    });
  }

  getCanClaimAccount(): Observable<boolean> {
    return this.canClaimAccount;
  }

  getApplicationRequireLogin(): Observable<boolean> {
    return this.isRequiredLogin;
  }

  getHasEmailAuth(): Observable<boolean> {
    return this.hasEmailAuth;
  }

  getSplashVideoUrl(): Observable<string> {
    return this.splashVideoUrl;
  }

  getWelcomeInteractions(): Observable<WelcomeInteraction[]> {
    return this.welcomeInteractions;
  }

  setWelcomeInteractions(interactions: WelcomeInteraction[]): void {
    this.welcomeInteractions.next(interactions);
  }
}
