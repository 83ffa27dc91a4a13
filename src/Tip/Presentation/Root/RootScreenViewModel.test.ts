import { createTestSession } from '#/Core/Data/Session/testSession';
import { release } from '#/Core/Frame/Observables/ownership';
import type { ITipPayloadRepository } from '#/Tip/Data/types';
import type { ICoordinatorService } from '#/Tip/Domain/types';
import { RootScreenViewModel } from './RootScreenViewModel';

test('an open tip begins anew for the customer who signs in, and not after a sign-out', () => {
  const session = createTestSession('anna');
  const init = jest.fn(async () => {});
  const service = { init } as Partial<ICoordinatorService> as ICoordinatorService;
  const payload = { getOpening: () => ({}) } as Partial<ITipPayloadRepository> as ITipPayloadRepository;
  const viewModel = new RootScreenViewModel(service, payload, session);
  session.setSID('');
  expect(init).not.toHaveBeenCalled();
  session.setSID('ben');
  expect(init).toHaveBeenCalledTimes(1);
  release(viewModel);
  session.setSID('eve');
  expect(init).toHaveBeenCalledTimes(1);
});
