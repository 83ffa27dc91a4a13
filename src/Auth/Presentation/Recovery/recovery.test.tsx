import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AuthConfig } from '#/Auth';
import { AuthProviderFactory } from '#/Auth/AuthProviderFactory';
import { ISignRepositoryType, type ISignRepository } from '#/Auth/Data/types';
import { ICoordinatorServiceType } from '#/Auth/Domain/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { asClass } from '#/Core/Frame/Container/asClass';
import { ICoordinatorType } from '#/Core/Frame/Contracts/navigation';
import { IAPIHTTPDataSourceType } from '#/Core/Frame/Contracts/server';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { showAlert } from '#/Platform/Display/alert';
import { AuthRoutes } from '../AuthRoutes';
import { AuthScreens } from '../AuthScreens';

jest.mock('#/Platform/Display/alert', () => ({ showAlert: jest.fn() }));

const coordinator = fromCore(ICoordinatorType);
const repository = {
  claimAccount: jest.fn(),
  resetPassword: jest.fn(),
  requestAutoLoginToken: jest.fn(),
  recoverPassword: jest.fn(),
} satisfies Partial<Record<keyof ISignRepository, jest.Mock>>;
const navigateToSignIn = jest.fn().mockResolvedValue('sign');

Application.providers.setProvider(AuthConfig.provider, {
  factory: () => {
    const provider = AuthProviderFactory.create();
    provider.bind(ISignRepositoryType).with(() => asClass(repository));
    provider.bind(ICoordinatorServiceType).with(() => asClass({ navigateToSignIn }));
    return provider;
  },
});

const frame = { x: 0, y: 0, width: 390, height: 844 };
const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };
const Home = () => null;
const screens = [{ name: 'home', component: Home }, ...AuthScreens];

/** React draws at the end of each step, and what covers a screen fades out only then. */
const wait = async () => {
  for (let step = 0; step < 3; step++) await act(() => jest.advanceTimersByTimeAsync(500));
};
const open = async (route: string, params?: object) => {
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>,
  );
  await wait();
  await act(() => coordinator.navigate(route, params));
  await wait();
};
const field = (name: string) => screen.getByLabelText(name, { includeHiddenElements: true });
const type = (name: string, text: string) => fireEvent.changeText(field(name), text);
const enter = async (name: string) => {
  fireEvent(field(name), 'submitEditing');
  await wait();
};
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait();
};
const lastMessage = () => jest.mocked(showAlert).mock.lastCall![0].message;
const dismissMessage = () => act(async () => jest.mocked(showAlert).mock.lastCall![0].buttons![0]!.onPress!());

beforeEach(() => {
  jest.clearAllMocks();
  // Each screen is reported.
  jest.spyOn(fromCore(IAPIHTTPDataSourceType), 'post').mockResolvedValue({});
});

test.each([
  [AuthRoutes.ClaimAccount, repository.claimAccount, 'Claim my account', 'Claim account'],
  [AuthRoutes.ResetPassword, repository.resetPassword, 'Forgot your password? Reset it here.', 'Send reset link'],
  [AuthRoutes.RequestAutoLoginToken, repository.requestAutoLoginToken, 'Request auto login token', 'Request token'],
])(
  '%s: has a link mailed to the address as typed, which a refusal leaves there',
  async (route, request, title, button) => {
    await open(route);
    screen.getByRole('heading', { name: title });
    await enter('Email');
    expect(screen.getByRole('button', { name: button })).toBeDisabled();
    expect(request).not.toHaveBeenCalled();

    const email = ' Frank@lumet.test ';
    type('Email', email);
    request.mockRejectedValueOnce(new Error('Connection error'));
    await press(button);
    expect(lastMessage()).toBe('Connection error');
    await dismissMessage();
    expect(field('Email').props.value).toBe(email);

    let answer: (sent: object) => void;
    request.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    await enter('Email');
    // The phone's keyboard stays while the request is on its way.
    await enter('Email');
    expect(request.mock.calls).toEqual([[email], [email]]);
    await act(async () => answer({}));
    await wait();
    screen.getByText("We've sent an e-mail");
    screen.getByText(email);
    expect(screen.queryByLabelText('Email')).toBeNull();
  },
);

test('a link that is refused leads to the sign-in, and loses nothing that was typed', async () => {
  await open(AuthRoutes.RecoverPassword, { token: 'used' });
  expect(screen.queryByRole('button', { name: 'Sign in' })).toBeNull();
  type('New password', 'Tea&cake1');
  await enter('New password');
  expect(repository.recoverPassword).not.toHaveBeenCalled();
  type('Confirm password', 'Tea&cake2');

  repository.recoverPassword.mockRejectedValueOnce(new Error('This link has been used already.'));
  await enter('Confirm password');
  expect(repository.recoverPassword).toHaveBeenCalledWith('used', 'Tea&cake1', 'Tea&cake2');
  expect(lastMessage()).toBe('This link has been used already.');
  await dismissMessage();
  expect(field('New password').props.value).toBe('Tea&cake1');
  await press('Sign in');
  expect(navigateToSignIn).toHaveBeenCalledWith(undefined, undefined, true);
});

test.each([
  ['frank@lumet.test', 'frank@lumet.test, you have successfully reset your password!'],
  ['', 'you have successfully reset your password!'],
])('a changed password of "%s" is told of, with the way to the sign-in', async (email, text) => {
  await open(AuthRoutes.RecoverPassword, { token: 'new' });
  repository.recoverPassword.mockResolvedValueOnce({ email });
  await press('Reset password');
  screen.getByText(text);
  await press('Sign in');
  expect(navigateToSignIn).toHaveBeenCalledTimes(1);
});

test('a link without a token asks for no password', async () => {
  await open(AuthRoutes.RecoverPassword);
  expect(screen.queryByLabelText('New password')).toBeNull();
  await press('Sign in');
  expect(navigateToSignIn).toHaveBeenCalledTimes(1);
});
