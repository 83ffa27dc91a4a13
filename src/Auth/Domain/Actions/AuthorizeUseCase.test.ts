import type { IAuthConfigurationRepository } from '#/Auth/Data/types';
import type { AuthorizeOptions } from '#/Auth/types';
import type { ICoordinatorService } from '../types';
import { AuthorizeUseCase } from './AuthorizeUseCase';

const modal = { screen_type: 'modal' };

test.each<[options: AuthorizeOptions | undefined, isRequired: boolean, opened: unknown[]]>([
  [undefined, true, ['navigateToSignIn', false, undefined]],
  [{ required: false }, false, ['navigateToSignIn', false, undefined]],
  [{ default: 'sign_in', options: [] }, true, ['navigateToSignIn', false, modal]],
  [{ default: 'sign_up', options: ['sign_in', 'sign_up'] }, true, ['navigateToSignUp', modal]],
  [{ default: 'sign_up', options: ['sign_in'] }, true, ['navigateToSignInOnly']],
  [{ default: 'sign_in', options: ['sign_up'] }, true, ['navigateToSignUpOnly']],
  [{ default: 'sign_up', options: ['claim'] }, true, ['navigateToSignUp', modal]],
])('who asks for a sign-in with %j gets the right form', async (options, isRequired, [operation, ...rest]) => {
  const setIsLoginRequired = jest.fn();
  const configuration = { getApplicationRequireLogin: () => true, setIsLoginRequired };
  const open = jest.fn().mockResolvedValue('sign');
  const authorize = new AuthorizeUseCase(
    configuration as Partial<IAuthConfigurationRepository> as IAuthConfigurationRepository,
    { [operation as string]: open } as Partial<ICoordinatorService> as ICoordinatorService,
  );
  const handlers = [jest.fn(), jest.fn()] as const;
  expect(await authorize.execute(...handlers, options)).toBe('sign');
  expect(open.mock.calls).toEqual([[...handlers, ...rest]]);
  expect(setIsLoginRequired.mock.calls).toEqual([[isRequired]]);
});

test('a sign-in that one step requires is required no more when the customer goes back', async () => {
  const seen: unknown[] = [];
  const configuration = {
    getApplicationRequireLogin: () => false,
    setIsLoginRequired: (isRequired: boolean) => void seen.push(isRequired),
  };
  let goBack = () => {};
  const coordinatorService = {
    navigateToSignUp: async () => 'sign-modal',
    setWayBack: (onBack: () => void) => (goBack = onBack),
  };
  const authorize = new AuthorizeUseCase(
    configuration as Partial<IAuthConfigurationRepository> as IAuthConfigurationRepository,
    coordinatorService as Partial<ICoordinatorService> as ICoordinatorService,
  );
  const onBack = () => void seen.push('back');
  await authorize.execute(jest.fn(), jest.fn(), { required: true, default: 'sign_up', onBack });
  goBack();
  expect(seen).toEqual([true, false, 'back']);
});
