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
  const [[onDismiss, onFinish, ...given]] = open.mock.calls;
  expect(given).toEqual(rest);
  expect(setIsLoginRequired.mock.calls).toEqual([[isRequired]]);
  // Later sign-ins are as the application wants them, however this one ends.
  for (const [place, end] of [onDismiss, onFinish].entries()) {
    end();
    expect(setIsLoginRequired.mock.calls.splice(0).at(-1)).toEqual([true]);
    expect(handlers[place]).toHaveBeenCalledTimes(1);
  }
});
