import type { SocialCredentials, SocialProvider } from '#/Auth/Data/types';
import type { Token } from '#/Core/Frame/Container/types';

export interface SocialProvidersViewData {
  /** Those that work on this device, in their order. */
  socialProviders: SocialProvider[];
}

export interface ISocialProvidersComponentViewModel {
  readonly viewData: SocialProvidersViewData;
}

export const ISocialProvidersComponentViewModelType: Token<ISocialProvidersComponentViewModel> = {
  description: 'ISocialProvidersComponentViewModel',
};

/** What becomes of a sign-in with a provider. */
export interface ProviderHandlers {
  onSubmit?: (credentials: SocialCredentials) => unknown;
  onError?: (failure: Error) => unknown;
}

export interface ProviderButtonProps extends ProviderHandlers {
  provider: SocialProvider;
  /** Stands before the provider's name: "Sign in with". */
  text: string;
  /** On dark ground. */
  light?: boolean;
}
