import type { User } from '#/Account/types';
import type { AuthHandler, IAuthCoordinatorService } from '#/Auth/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ICoordinator } from '../types';
import { OpenSignInUseCase } from './OpenSignInUseCase';

test.each([
  ['leaves', 0, ['back', 'get user', 'give up']],
  ['finishes', 1, ['reload user', 'back', 'go on']],
])('whoever %s the sign-in is back where they were', async (_, way, expected) => {
  const steps: string[] = [];
  let handlers: Array<AuthHandler | undefined> = [];
  const step = (name: string) => async () => steps.push(name);
  const screens = {};
  const openSignIn = new OpenSignInUseCase(
    {
      getRootState: () => screens,
      resetState: async (state: object) => steps.push(state === screens ? 'back' : 'lost'),
    } as unknown as ICoordinator,
    {
      navigateToSignIn: async (...given: typeof handlers) => {
        handlers = given;
        return 'sign-modal';
      },
    } as unknown as IAuthCoordinatorService,
    {
      execute: async (force) => {
        steps.push(force ? 'reload user' : 'get user');
        return new Observable<User | null>(null);
      },
    },
  );
  await expect(openSignIn.execute(step('go on'), step('give up'))).resolves.toBe('sign-modal');
  expect(steps).toEqual([]);
  await handlers[way]!();
  expect(steps).toEqual(expected);
});
