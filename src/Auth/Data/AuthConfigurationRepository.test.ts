import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AuthConfigurationRepository } from './AuthConfigurationRepository';

test('the settings follow the configuration, and a flow may set aside that a sign-in is required', () => {
  const configuration = new Observable<ConfigurationTree>({});
  const repository = new AuthConfigurationRepository({ configuration } as IConfigurationRepository);
  const read = () => [
    repository.getCanClaimAccount().value,
    repository.getIsLoginRequired().value,
    repository.getHasEmailAuth().value,
    repository.getSplashVideoUrl().value,
  ];
  expect(read()).toEqual([false, false, true, '']);

  configuration.next({
    application: { settings: { claim_account: 1, require_login: true } },
    auth: { settings: { disable_email_authorization: true }, assets: { videos: { splash_video_url: '/waves.mp4' } } },
  });
  expect(read()).toEqual([true, true, false, '/waves.mp4']);

  repository.setIsLoginRequired(false);
  expect([repository.getIsLoginRequired().value, repository.getApplicationRequireLogin()]).toEqual([false, true]);
  configuration.next({ application: { settings: { require_login: true } } });
  expect(read()).toEqual([false, true, true, '']);
});
