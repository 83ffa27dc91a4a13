import '#/Core';
import { Application } from '#/Core/Frame/Application/Application';
import { getInjectionRecord } from '#/Core/Frame/Container/injectable';
import type { Token } from '#/Core/Frame/Container/types';
import { ICoordinatorServiceType as ICoreCoordinatorServiceType } from '#/Core/Frame/Contracts/navigation';
import { IMediaRepositoryType } from './Data/types';
import { ICoordinatorServiceType, ICoordinatorType } from './Domain/types';
import { MediaLibraryConfig } from './MediaLibraryConfig';
import { MediaLibraryModuleComponentFactory } from './MediaLibraryModuleComponentFactory';
import { MediaLibraryProviderFactory } from './MediaLibraryProviderFactory';
import * as player from './Presentation/player';
import * as screens from './Presentation/screens';
import {
  IAuthorizeUseCaseType,
  IGetUserUseCaseType,
  IUpdateFavouritesUseCaseType,
  type MediaLibraryPayload,
} from './types';

const contracts: Token<any>[] = [IGetUserUseCaseType, IUpdateFavouritesUseCaseType, IAuthorizeUseCaseType];

test('the module is built once, with all that its classes ask for, of others too', () => {
  const errors = jest.spyOn(console, 'error').mockImplementation();
  MediaLibraryModuleComponentFactory.create();
  const provider = Application.providers.loadProvider(MediaLibraryConfig.provider)!;
  expect(Application.providers.loadProvider(MediaLibraryConfig.provider)).toBe(provider);
  screens.bind(provider);
  player.bind(provider);
  const own = provider.getRegistrations().filter(({ proxy }) => !proxy);
  const asked = own.flatMap(({ dependencyKey }) => {
    const instance = provider.resolveSync(dependencyKey) as object;
    return getInjectionRecord(instance.constructor)?.dependencies ?? [];
  });
  expect(own.length).toBeGreaterThan(15);
  expect(new Set(asked.filter((token) => !provider.getBinding(token)))).toEqual(new Set(contracts));
  expect(errors).not.toHaveBeenCalled();

  const resolveTwice = (token: Token<any>) => [provider.resolveSync(token), provider.resolveSync(token)];
  const [repository, sameRepository] = resolveTwice(IMediaRepositoryType);
  expect(repository).toBe(sameRepository);
  const [coordinator, otherCoordinator] = resolveTwice(ICoordinatorType);
  expect(coordinator).not.toBe(otherCoordinator);
  // Two keys of one name.
  expect(provider.resolveSync(ICoordinatorServiceType)).toHaveProperty('navigateToMediaPlayer');
  expect(provider.resolveSync(ICoreCoordinatorServiceType)).toHaveProperty('showPopUp');
});

test('what the host leaves out stays without a binding', () => {
  const authorize = { provider: { description: 'AuthProvider' }, type: { description: 'IAuthorizeUseCase' } };
  const bound = (payload?: MediaLibraryPayload) => {
    const provider = MediaLibraryProviderFactory.create(payload);
    return contracts.filter((token) => provider.getBinding(token));
  };
  expect([bound(), bound({ authorize })]).toEqual([[], [IAuthorizeUseCaseType]]);
});
