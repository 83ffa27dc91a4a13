import { act, render } from '@testing-library/react-native';
import { AuthConfig, AuthModuleComponentFactory, IAuthorizeUseCaseType, ILogoutUseCaseType } from '#/Auth';
import { IAuthConfigurationRepositoryType, ISignRepositoryType } from '#/Auth/Data/types';
import {
  IAnonymousLoginUseCaseType,
  ICoordinatorServiceType,
  ICoordinatorType,
  ILoginUseCaseType,
  IRegisterUseCaseType,
} from '#/Auth/Domain/types';
import { AuthRoutes } from '#/Auth/Presentation/AuthRoutes';
import { IGetUserUseCaseType } from '#/Auth/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import type { Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType, type Instruction } from '#/Core/Frame/Contracts/configuration';
import { IInstructionsServiceType } from '#/Core/Frame/Contracts/instructions';
import { IAPIHTTPDataSourceType } from '#/Core/Frame/Contracts/server';
import { IAuthRepositoryType } from '#/Core/Frame/Contracts/session';
import { loading } from '#/Core/Presentation/Navigation/loading';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { network } from '#/Platform/Device/network';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order } from '../testClient';

// Whoever opens the sign-in hears how it ended, against the studio and with a navigator. The screens are blank: the test
// does what their buttons do.

const app = createApp();
const AccountType: Token = { description: 'AccountProvider' };
const Blank = () => null;
const routes = ['home', 'booking', AuthRoutes.Sign, AuthRoutes.SignModal, AuthRoutes.SignInOnly, AuthRoutes.SignUpOnly];
const screens = routes.map((name) => ({ name, component: Blank }));
const frame = { x: 0, y: 0, width: 390, height: 844 };
const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };

const auth = <T,>(token: Token<T>): T => Application.providers.loadProvider(AuthConfig.provider)!.resolveSync(token)!;
const api = fromCore(IAPIHTTPDataSourceType);
const session = fromCore(IAuthRepositoryType).getSID();
const whoIsThere = async () => (await api.get({ path: 'user' })).data;
const anna = { username: 'anna@lumet.test', password: 'Lumet-2024' };

const doing = <T,>(task: () => Promise<T>): Promise<T> => act(task);
/** What goes on until the test has done the customer's part. */
function begin<T>(task: () => Promise<T>): Promise<T> {
  let running: Promise<T>;
  act(() => {
    running = task();
  });
  return running!;
}
const path = () => auth(ICoordinatorType).getCurrentRouteParams().path;
const until = async (condition: () => boolean) => {
  for (let step = 0; !condition() && step < 100; step++) await act(() => new Promise((next) => setTimeout(next, 10)));
  expect(condition()).toBe(true);
};

beforeAll(() => {
  // They run by themselves, and none is left when the tests are done.
  jest.useFakeTimers({ advanceTimers: true });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  jest.spyOn(network, 'get').mockResolvedValue({ connected: true, type: 'wifi' });
  const settings = { api_url: 'http://localhost', namespace: 'client', application_token: APPLICATION_TOKEN };
  Application.updateState({ configuration: { application: { settings } } });
  fromCore(IConfigurationRepositoryType).setDefaultConfiguration();

  const account = Application.createProvider(AccountType);
  class GetUserUseCase {
    execute = async () => {
      const user = session.value ? await whoIsThere() : null;
      return { value: user && { isAnonymous: user.type_id === 1 } };
    };
  }
  account.bind(IGetUserUseCaseType).with(() => GetUserUseCase);
  Application.providers.setProvider(AccountType, { factory: () => account });
  AuthModuleComponentFactory.create({ payload: { getUser: { provider: AccountType, type: IGetUserUseCaseType } } });
});

beforeEach(async () => {
  await order(app, 'reset');
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>,
  );
  await doing(() => auth(IAnonymousLoginUseCaseType).execute());
  await doing(() => auth(ICoordinatorType).navigate('booking', { id: 5 }));
});

test('a booking that needs an account goes on once the guest has one, and the sign-up waits for it', async () => {
  const [onDismiss, order] = [jest.fn(), [] as string[]];
  let goOn = () => {};
  const onFinish = async () => {
    order.push('finish');
    await new Promise<void>((resolve) => (goOn = resolve));
    order.push('booked');
  };
  await doing(() => auth(IAuthorizeUseCaseType).execute(onDismiss, onFinish, { options: ['sign_up'] }));
  expect([path(), auth(IAuthorizeUseCaseType).getIsShowedAuthorized()]).toEqual(['sign-up-only?screen=sign-up', true]);

  const request = { first_name: 'Zoë', last_name: 'Ng', phone: '+447700900300', email: 'zoe@lumet.test' };
  const signUp = auth(IRegisterUseCaseType).execute({ ...request, password: 'Tea&cake1' });
  const whenUp = signUp.then(() => order.push('signed up'));
  await until(() => order.length > 0);
  expect(await whoIsThere()).toMatchObject({ username: request.email });
  expect(order).toEqual(['finish']);
  goOn();
  await whenUp;
  expect(order).toEqual(['finish', 'booked', 'signed up']);
  expect(auth(ISignRepositoryType).getInvalidAuthorization().value).toBeNull();
  expect(onDismiss).not.toHaveBeenCalled();

  // Nobody waits any more.
  await expect(auth(ILoginUseCaseType).execute(anna)).rejects.toThrow('No handler on login!');
  expect(await whoIsThere()).toMatchObject({ username: anna.username });
});

test('who signs out is a guest, or signs in anew and is back at the same screen', async () => {
  const isLoginRequired = auth(IAuthConfigurationRepositoryType).getApplicationRequireLogin();
  const signIn = () => auth(ISignRepositoryType).signIn(anna);
  await signIn();
  await auth(ILogoutUseCaseType).execute();
  expect(await whoIsThere()).toMatchObject({ type_id: 1 });
  expect(path()).toBe('booking?id=5');

  await signIn();
  isLoginRequired.next(true);
  let isOut = false;
  const whenOut = begin(() => auth(ILogoutUseCaseType).execute()).then(() => (isOut = true));
  expect(session.value).toBe('');
  await until(() => path() === 'sign?screen=sign-in');
  expect([auth(ICoordinatorType).canDismiss(), isOut]).toEqual([false, false]);
  await doing(() => auth(ILoginUseCaseType).execute({ username: 'ben@lumet.test', password: anna.password }));
  await whenOut;
  await until(() => path() === 'booking?id=5');
  isLoginRequired.next(false);
});

test('the start leads from the welcome to the next step, and covers nothing that the customer needs', async () => {
  const start = (steps: Instruction[]) =>
    begin(() => fromCore(IInstructionsServiceType).executeApplicationInstructions(steps));
  const whenStarted = start([{ action: 'welcome' }, { action: 'register' }]);
  await until(() => path() === 'sign?screen=welcome');
  await doing(() => auth(ICoordinatorServiceType).dismissAuth());
  await until(() => path() === 'sign?screen=sign-up');
  await until(() => loading.value === 0);
  await doing(() => auth(ICoordinatorServiceType).dismissAuth());
  await whenStarted;

  // The button that the business offers waits no longer than its form takes to open.
  const again = start([{ action: 'welcome', data: { interactions: [{ action: 'login', text: 'Sign in' }] } }]);
  await until(() => path() === 'sign?screen=welcome');
  const [button] = auth(IAuthConfigurationRepositoryType).getWelcomeInteractions().value;
  const pressed = begin(() => button!.onPress!());
  await until(() => path() === 'sign?screen=sign-in');
  await pressed;
  await doing(() => auth(ILoginUseCaseType).execute(anna));
  await again;
  // The sign-in is no use any more, and the next screen may take its time.
  expect(loading.value).toBe(1);
  await doing(() => auth(ICoordinatorType).navigate('home', {}, true));
  expect(loading.value).toBe(0);
});
