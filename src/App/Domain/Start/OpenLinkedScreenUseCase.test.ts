import type { ICoordinatorService as ICoreCoordinatorService, PopUpParams } from '#/Core/Frame/Contracts/navigation';
import { ScreenNotFoundError } from '../Routing/ScreenNotFoundError';
import type { ILinkService } from '../Routing/types';
import type { ICoordinator } from '../types';
import { OpenLinkedScreenUseCase } from './OpenLinkedScreenUseCase';
import type { IncomingAddress } from './types';

function setUp(failure?: Error) {
  const calls: string[] = [];
  let showApp = () => {};
  const appIsShowed = new Promise<void>((resolve) => (showApp = resolve));
  const useCase = new OpenLinkedScreenUseCase(
    { whenAppIsShowed: () => appIsShowed } as ICoordinator,
    {
      openNamed: async ({ screen, elementId }: IncomingAddress) => {
        calls.push(`${screen} ${elementId}`);
        if (failure) throw failure;
        return '';
      },
    } as unknown as ILinkService,
    {
      showError: async ({ description }: PopUpParams) => `${calls.push(`error: ${description}`)}`,
    } as unknown as ICoreCoordinatorService,
  );
  const open = (address: Partial<IncomingAddress>) => useCase.execute({ url: '', link: '', ...address });
  return { open, calls, showApp };
}

test('what a link names opens over the menus, however late a new customer comes to them', async () => {
  const { open, calls, showApp } = setUp();
  const opening = open({ screen: 'event', elementId: '701' });
  await new Promise(setImmediate);
  expect(calls).toEqual([]);
  showApp();
  await opening;
  expect(calls).toEqual(['event 701']);
});

test.each<[string, Partial<IncomingAddress>, Error | undefined, string[]]>([
  ['a shared recording', { shared: { mediaId: '12' } }, undefined, ['media 12']],
  ['nothing', {}, undefined, []],
  ['the sign-in', { screen: 'login' }, undefined, []],
  ['the sign-out', { screen: 'logout' }, undefined, []],
  ['a class that is over', { screen: 'event', elementId: '7' }, new Error('Over'), ['event 7', 'error: Over']],
  ['a dead line', { error: new Error('Connection error') }, undefined, ['error: Connection error']],
  ['the sign-up', { screen: 'register' }, new ScreenNotFoundError('register'), ['register undefined']],
])('with a link to %s', async (_, address, failure, expected) => {
  const { open, calls, showApp } = setUp(failure);
  showApp();
  await open(address);
  expect(calls).toEqual(expected);
});
