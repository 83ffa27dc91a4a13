import type { ISignRepository, SocialProvider } from '#/Auth/Data/types';
import type { IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { providerSignIn } from '#/Platform/SignIn/providerSignIn';
import type { ICoordinator } from '../types';
import { GetSocialProvidersUseCase } from './GetSocialProvidersUseCase';

const provider = (type: string, data?: SocialProvider['data']) => ({ id: type, type, data }) as SocialProvider;

function create() {
  const providers = new Observable<SocialProvider[]>([]);
  const configuration = new Observable<object>({ website_url: 'https://lumet.test' });
  const getRedirectURL = (site: string, type: string) => (type === 'Facebook' ? undefined : `${type} at ${site}`);
  const useCase = new GetSocialProvidersUseCase(
    { getSocialProviders: () => providers } as ISignRepository,
    { configuration } as IConfigurationRepository,
    { getRedirectURL } as ICoordinator,
  );
  return { providers, configuration, socials: useCase.execute() };
}

afterEach(() => (providerSignIn.isAvailable = true));

test('the buttons get where a provider comes back to, whatever the server says', () => {
  const { providers, configuration, socials } = create();
  expect(socials.value).toEqual([]);

  configuration.next({});
  providers.next([
    provider('Google', { scopes: ['everything'], redirect_uri: 'https://elsewhere.test' }),
    provider('google'),
    provider('Facebook', { redirect_uri: 'https://elsewhere.test', app_id: 5 }),
    provider('OAuth2'),
  ]);
  const scopes = ['https://www.googleapis.com/auth/userinfo.email', 'https://www.googleapis.com/auth/userinfo.profile'];
  expect(socials.value).toEqual([
    provider('Google', { scopes, redirect_uri: 'Google at ' }),
    provider('Facebook', { app_id: 5 }),
    provider('OAuth2', { redirect_uri: 'OAuth2 at ' }),
  ]);
});

test('a browser offers only what works there', () => {
  providerSignIn.isAvailable = false;
  const { providers, socials } = create();
  providers.next(['Apple', 'OAuth2', 'Google', 'Facebook', 'Email'].map((type) => provider(type)));
  expect(socials.value.map(({ type }) => type)).toEqual(['OAuth2', 'Email']);
});

test.each<[what: string, sent: SocialProvider[], isOpen: boolean]>([
  ['alone', [provider('Email')], true],
  ['alone, since the other one does not work in a browser', [provider('Google'), provider('Email')], true],
  ['beside another one', [provider('OAuth2'), provider('Email')], false],
  ['alone, but the server wants it closed', [provider('Email', { expanded: false })], false],
])('the e-mail form is open or not: %s', (_, sent, isOpen) => {
  providerSignIn.isAvailable = false;
  const { providers, socials } = create();
  providers.next(sent);
  expect(socials.value.at(-1)!.data!.expanded).toBe(isOpen);
});
