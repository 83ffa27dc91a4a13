import { getInjectionRecord } from '#/Core/Frame/Container/injectable';
import type { Token } from '#/Core/Frame/Container/types';
import { ICoordinatorServiceType as ICoreCoordinatorServiceType } from '#/Core/Frame/Contracts/navigation';
import { CoordinatorService } from './CoordinatorService';
import { ILinkServiceType } from './Routing/types';

test('links of notifications lead here', async () => {
  const openDeepLink = jest.fn(async () => 'player');
  let onDeepLink: (link: string) => unknown = () => undefined;
  const parts = new Map<Token, object>([
    [ICoreCoordinatorServiceType, { setOnNavigateToDeepLink: (handler: typeof onDeepLink) => (onDeepLink = handler) }],
    [ILinkServiceType, { openDeepLink }],
  ]);
  const dependencies = getInjectionRecord(CoordinatorService)!.dependencies!.map((type) => parts.get(type));
  new CoordinatorService(...(dependencies as ConstructorParameters<typeof CoordinatorService>));
  await onDeepLink('screen=media&element_id=12');
  expect(openDeepLink).toHaveBeenCalledWith('screen=media&element_id=12');
});
