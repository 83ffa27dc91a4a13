import type { IAuthConfigurationRepository } from '#/Auth/Data/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { GetSplashVideoURLUseCase } from './GetSplashVideoURLUseCase';

test.each([
  ['host.mp4', 'host.mp4'],
  ['', 'studio.mp4'],
])('of the films "%s" of the host and "studio.mp4" the customer sees "%s"', (given, seen) => {
  const configuration = { getSplashVideoUrl: () => new Observable('studio.mp4') } as IAuthConfigurationRepository;
  const useCase = new GetSplashVideoURLUseCase(configuration, { getSplashVideoURL: () => new Observable(given) });
  expect(useCase.execute().value).toBe(seen);
});
