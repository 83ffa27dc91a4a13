import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AuthConfigurationRepository } from './AuthConfigurationRepository';

test('the settings follow the configuration', () => {
  const configuration = new Observable<ConfigurationTree>({});
  const repository = new AuthConfigurationRepository({ configuration } as IConfigurationRepository);
  const read = () => [
    repository.getCanClaimAccount().value,
    repository.getApplicationRequireLogin().value,
    repository.getHasEmailAuth().value,
    repository.getSplashVideoUrl().value,
  ];
  expect(read()).toEqual([false, false, true, '']);

  configuration.next({
    application: { settings: { claim_account: 1, require_login: true } },
    auth: { settings: { disable_email_authorization: true }, assets: { videos: { splash_video_url: '/waves.mp4' } } },
  });
  expect(read()).toEqual([true, true, false, '/waves.mp4']);
  configuration.next({ application: { settings: { require_login: true } } });
  expect(read()).toEqual([false, true, true, '']);
});
