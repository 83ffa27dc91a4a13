import type { AuthHandler } from '#/Auth/types';
import type { ICoordinator, ICoordinatorService } from '../types';
import { LoginActionUseCase } from './LoginActionUseCase';
import { RegisterActionUseCase } from './RegisterActionUseCase';

test.each([
  ['sign-in', LoginActionUseCase],
  ['sign-up', RegisterActionUseCase],
])('the %s is over when it ends, and at once for customers who are signed in', async (_, Action) => {
  const open = jest.fn(async (onDismiss?: AuthHandler) => String(onDismiss!()));
  const execute = (isSignedIn: boolean) =>
    new Action(
      { navigateToSignIn: open, navigateToSignUp: open } as Partial<ICoordinatorService> as ICoordinatorService,
      { getCurrentRoute: () => 'home' } as ICoordinator,
      { execute: async () => isSignedIn },
    ).execute();
  expect(await execute(true)).toBe('home');
  expect(open).not.toHaveBeenCalled();
  expect(await execute(false)).toBe('home');
  expect(open).toHaveBeenCalled();
});
