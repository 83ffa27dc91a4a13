import type { SocialProvider } from '#/Auth/Data/types';
import type { ICoordinatorService } from '#/Auth/Domain/types';
import type { IValidateUseCase } from '#/Core/Data/Validation/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { SignInFormComponentViewModel } from './SignInFormComponentViewModel';

const setUp = () => {
  const login = jest.fn((_request: object) => Promise.resolve(new Observable<string | undefined>('sid')));
  /** Accepts whatever has an "@", and passwords of eight characters. */
  const validate = (_path: string, { email = '@', password = '12345678' }: Record<string, string | undefined>) => ({
    email: { error: !email.includes('@'), required: true },
    password: { error: password.length < 8, required: true },
  });
  const service = { navigateToResetPassword: jest.fn(() => Promise.reject(new Error('No such screen'))) };
  const viewModel = new SignInFormComponentViewModel(
    { execute: login },
    { execute: validate } as unknown as IValidateUseCase,
    { execute: () => Promise.resolve('') },
    service as unknown as ICoordinatorService,
    { execute: () => new Observable(true) },
    { execute: () => new Observable<SocialProvider[]>([]) },
    { execute: () => new Observable(true) },
  );
  const fill = (username: string, password: string) => {
    viewModel.updateUsername(username);
    viewModel.updatePassword(password);
  };
  return { viewModel, login, fill };
};

test('nothing is sent before both fields are filled', async () => {
  const { viewModel, login, fill } = setUp();
  for (const [username, password] of [
    ['', ''],
    ['anna@lumet.test', ''],
    ['', 'Lumet-2024'],
  ] as const) {
    fill(username, password);
    expect(viewModel.viewData.disabledSubmit).toBe(true);
    await viewModel.submit();
  }
  expect(login).not.toHaveBeenCalled();
});

test('the address is checked before it is sent; a password older than its rule is left to the server', async () => {
  const { viewModel, login, fill } = setUp();
  fill('anna', 'abcd');
  await viewModel.submit();
  expect(viewModel.viewData).toMatchObject({ usernameError: true, loading: false });
  expect(login).not.toHaveBeenCalled();
  viewModel.updateUsername('anna@lumet.test ');
  expect(viewModel.viewData.usernameError).toBe(false);
  await viewModel.submit();
  expect(login).toHaveBeenCalledWith({ username: 'anna@lumet.test', password: 'abcd' });
});

test('a form that is sent twice signs in once', async () => {
  const { viewModel, login, fill } = setUp();
  fill('anna@lumet.test', 'Lumet-2024');
  const first = viewModel.submit();
  expect(viewModel.viewData.loading).toBe(true);
  await Promise.all([viewModel.submit(), viewModel.submitSocial({ social_provider_id: 2 }), first]);
  expect(login).toHaveBeenCalledTimes(1);
  expect(viewModel.viewData.loading).toBe(false);
});

test.each<[string, (viewModel: SignInFormComponentViewModel) => Promise<void>]>([
  ['by password', (viewModel) => viewModel.submit()],
  ['by a provider', (viewModel) => viewModel.submitSocial({ social_provider_id: 2, oauth_id: 'code' })],
])('a refusal of a sign-in %s is told at each try, and nothing typed is lost', async (_, signIn) => {
  const { viewModel, login, fill } = setUp();
  const typed = { username: 'anna@lumet.test', password: 'guessed' };
  fill(typed.username, typed.password);
  login.mockRejectedValue(new Error('E-mail or password is wrong.'));
  for (let time = 0; time < 2; time++) {
    await signIn(viewModel);
    expect(viewModel.viewData).toMatchObject({ ...typed, loading: false, error: 'E-mail or password is wrong.' });
    viewModel.dismissError();
    expect(viewModel.viewData.error).toBe('');
  }
});

test('a screen that cannot be opened is told as well', async () => {
  const { viewModel } = setUp();
  viewModel.navigateToResetPassword();
  await Promise.resolve();
  await Promise.resolve();
  expect(viewModel.viewData.error).toBe('No such screen');
});
