import { injectable } from '#/Core/Frame/Container/injectable';
import {
  IConfigurationRepositoryType,
  type ConfigurationTree,
  type IConfigurationRepository,
} from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AuthConfig } from '../AuthConfig';
import type { IAuthConfigurationRepository, WelcomeInteraction } from './types';

/** What the business's configuration says to the sign-in, and the buttons of its welcome screen. */
@injectable({ type: 'singleton', dependencies: [IConfigurationRepositoryType] })
export class AuthConfigurationRepository implements IAuthConfigurationRepository {
  private readonly configuration: Observable<ConfigurationTree>;
  private readonly canClaimAccount = new Observable(false);
  private readonly isRequiredLogin = new Observable(false);
  private readonly hasEmailAuth = new Observable(true);
  private readonly splashVideoUrl = new Observable('');
  private readonly welcomeInteractions = new Observable<WelcomeInteraction[]>([]);

  constructor({ configuration }: IConfigurationRepository) {
    this.configuration = configuration;
    configuration.observe(this, ({ application, [AuthConfig.moduleName]: auth }) => {
      this.canClaimAccount.next(Boolean(application?.settings?.claim_account));
      this.isRequiredLogin.next(this.getApplicationRequireLogin());
      this.hasEmailAuth.next(!auth?.settings?.disable_email_authorization);
      this.splashVideoUrl.next(auth?.assets?.videos?.splash_video_url || '');
    });
  }

  getCanClaimAccount(): Observable<boolean> {
    return this.canClaimAccount;
  }

  getIsLoginRequired(): Observable<boolean> {
    return this.isRequiredLogin;
  }

  setIsLoginRequired(isRequired: boolean): void {
    this.isRequiredLogin.next(isRequired);
  }

  getApplicationRequireLogin(): boolean {
    return Boolean(this.configuration.value.application?.settings?.require_login);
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
