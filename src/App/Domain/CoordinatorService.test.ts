/*
 * Builds the coordinator service from a few fakes and checks what its constructor wires up: the
 * handler for links of notifications and the icon of the page.
 */
import { IAppConfigurationRepositoryType } from '#/App/Data/types';
import { getInjectionRecord } from '#/Core/Frame/Container/injectable';
import type { Token } from '#/Core/Frame/Container/types';
import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import { ICoordinatorServiceType as ICoreCoordinatorServiceType } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { CoordinatorService } from './CoordinatorService';
import { ILinkServiceType } from './Routing/types';
import { ICoordinatorType } from './types';

function setUp() {
  const configuration = new Observable<ConfigurationTree>({});
  const openDeepLink = jest.fn(async () => 'player');
  const setOnNavigateToDeepLink = jest.fn();
  const appendFavicon = jest.fn();
  const parts = new Map<Token, object>([
    [ICoreCoordinatorServiceType, { setOnNavigateToDeepLink }],
    [ICoordinatorType, { appendFavicon }],
    [
      IAppConfigurationRepositoryType,
      { configuration, getFavicon: () => configuration.value.meta_properties?.favicon_url },
    ],
    [ILinkServiceType, { openDeepLink }],
  ]);
  // Arguments follow the order of the injection record, so a reordered constructor needs no change
  // here. A token without a fake yields undefined, which works as long as neither the constructor
  // nor the tested path calls it.
  const dependencies = getInjectionRecord(CoordinatorService)!.dependencies!.map((type) => parts.get(type));
  new CoordinatorService(...(dependencies as ConstructorParameters<typeof CoordinatorService>));
  return { configuration, openDeepLink, setOnNavigateToDeepLink, appendFavicon };
}

test('links of notifications lead here', async () => {
  const { openDeepLink, setOnNavigateToDeepLink } = setUp();
  // The handler is the first argument of the first call, made while the service was constructed.
  await setOnNavigateToDeepLink.mock.calls[0][0]('screen=media&element_id=12');
  expect(openDeepLink).toHaveBeenCalledWith('screen=media&element_id=12');
});

test('the page takes the icon of each region', () => {
  const { configuration, appendFavicon } = setUp();
  // Two values in a row show that the service goes on observing after the first one.
  for (const favicon_url of ['/london.png', '/sydney.png']) {
    configuration.next({ meta_properties: { favicon_url } });
    expect(appendFavicon).toHaveBeenLastCalledWith(favicon_url);
  }
});
