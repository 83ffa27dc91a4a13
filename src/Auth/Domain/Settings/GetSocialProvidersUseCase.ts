import { ISignRepositoryType, type ISignRepository, SocialProviderType, type SocialProvider } from '#/Auth/Data/types';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IConfigurationRepositoryType, type IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { providerSignIn } from '#/Platform/SignIn/providerSignIn';
import { ICoordinatorType, type ICoordinator, type IGetSocialProvidersUseCase } from '../types';

const { Google, Apple, Facebook, OAuth2, Email } = SocialProviderType;

/** What the business learns of a customer who comes by Google. */
const googleScopes = ['email', 'profile'].map((name) => `https://www.googleapis.com/auth/userinfo.${name}`);

const canBeUsed = ({ type }: SocialProvider): boolean => {
  const byLibrary: SocialProviderType[] = [Google, Apple, Facebook];
  return type === OAuth2 || type === Email || (byLibrary.includes(type) && providerSignIn.isAvailable);
};

/** The ways to sign in that work on this device, with all that their buttons need. */
@injectable({ dependencies: [ISignRepositoryType, IConfigurationRepositoryType, ICoordinatorType] })
export class GetSocialProvidersUseCase implements IGetSocialProvidersUseCase {
  private readonly socials = new Observable<SocialProvider[]>([]);
  private isFollowing = false;

  constructor(
    private readonly repository: ISignRepository,
    private readonly configuration: IConfigurationRepository,
    private readonly coordinator: ICoordinator,
  ) {}

  execute(): Observable<SocialProvider[]> {
    // Each call asks again: the server may have been out of reach.
    const providers = this.repository.getSocialProviders();
    if (this.isFollowing) return this.socials;
    this.isFollowing = true;
    providers.observe(this, (all) => {
      const usable = all.filter(canBeUsed);
      this.socials.next(usable.map((provider) => this.complete(provider, usable.length === 1)));
    });
    return this.socials;
  }

  private complete(provider: SocialProvider, isOnly: boolean): SocialProvider {
    const { website_url = '' } = this.configuration.configuration.value;
    const data = (provider.data ??= {});
    data.redirect_uri = this.coordinator.getRedirectURL(website_url, provider.type);
    if (provider.type === Google) data.scopes = googleScopes;
    // Where it is the only way to sign in, the e-mail form is open from the start: a lone button that only opens it
    // would be a press too many. The server may decide otherwise.
    if (provider.type === Email) data.expanded ??= isOnly;
    return provider;
  }
}
