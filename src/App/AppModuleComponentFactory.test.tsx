import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccountConfig, AccountModuleComponentFactory } from '#/Account';
import { IAccountRepositoryType, IGetUserUseCaseType } from '#/Account/types';
import { AuthModuleComponentFactory } from '#/Auth';
import { IGetInvalidAuthorizationUseCaseType } from '#/Auth/types';
import { Application } from '#/Core/Frame/Application/Application';
import { asClass } from '#/Core/Frame/Container/asClass';
import { getInjectionRecord } from '#/Core/Frame/Container/injectable';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { IInstructionsServiceType } from '#/Core/Frame/Contracts/instructions';
import { getNavigationContainerRef } from '#/Core/Frame/Navigation/navigationContainer';
import { getRoutes, getScreenOptions } from '#/Core/Frame/Navigation/routeRegistry';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { IGetPlayedMediaUseCaseType } from '#/MediaLibrary/types';
import { showAlert } from '#/Platform/Display/alert';
import { AppConfig } from './AppConfig';
import { AppModuleComponentFactory } from './AppModuleComponentFactory';
import { OnboardingActionUseCase } from './Domain/ForModules/OnboardingActionUseCase';
import { modules } from './Modules/modules';
import { AppScreens } from './Presentation/AppScreens';
import { lateScreens } from './Presentation/lateScreens';
import { IRootScreenViewModelType } from './Presentation/Root/types';

jest.mock('#/Platform/Display/alert', () => ({ showAlert: jest.fn() }));

const RootView = AppModuleComponentFactory.create({ payload: { disable_auto_init: true } });
const app = Application.providers.loadProvider(AppConfig.provider)!;
const core = Application.providers.loadProvider(CoreConfig.provider)!;
const resolve = <T,>(token: Token<T>): T => app.resolveSync(token)!;

afterEach(() => jest.restoreAllMocks());

// The container gives nothing for a token without a binding, and the class would fail only when it is used.
test('every class of the shell can be made, and gets what it asks for', async () => {
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  const errors = jest.spyOn(console, 'error').mockImplementation();
  await lateScreens.load();
  const own = app.getRegistrations().filter(({ proxy }) => !proxy);
  const asked = own.flatMap(({ dependencyKey }) => {
    const instance = app.resolveSync(dependencyKey) as object;
    return getInjectionRecord(instance.constructor)?.dependencies ?? [];
  });
  expect(own.length).toBeGreaterThan(10);
  expect(asked.filter((token) => !app.getBinding(token)).map(({ description }) => description)).toEqual([]);
  expect(modules.flatMap(({ contracts }) => contracts).filter((type) => !app.resolveSync(type))).toEqual([]);
  expect(errors).not.toHaveBeenCalled();
});

test('what a module is given of others is there', () => {
  const given = modules.flatMap(({ payload = {} }) => Object.values<Partial<ProxyReference>>(payload));
  const references = given.filter((entry): entry is ProxyReference => !!entry.provider);
  expect(references.length).toBeGreaterThan(3);
  const isMissing = ({ provider, type }: ProxyReference) =>
    !Application.providers.loadProvider(provider)?.resolveSync(type);
  expect(references.filter(isMissing)).toEqual([]);
});

test('the account is released under the version of the sign-in', () => {
  expect(AccountModuleComponentFactory.version).toBe(AuthModuleComponentFactory.version);
});

test('the shell shares the classes of the core', () => {
  expect(resolve(IConfigurationRepositoryType)).toBe(core.resolveSync(IConfigurationRepositoryType));
});

test("the business's instructions find the shell's action", async () => {
  const action = await resolve(IInstructionsServiceType).getAction('onboarding');
  expect(action).toBeInstanceOf(OnboardingActionUseCase);
});

test('what the shell reads by itself has a true answer from the beginning: no user, and nothing plays', async () => {
  const { user } = resolve(IAccountRepositoryType);
  expect(user.value).toBeNull();
  await expect(resolve(IGetUserUseCaseType).execute()).resolves.toBe(user);
  expect(Application.providers.loadProvider(AccountConfig.provider)!.resolveSync(IAccountRepositoryType)!.user).toBe(
    user,
  );
  expect((await resolve(IGetPlayedMediaUseCaseType).execute()).value).toBeNull();
  expect(resolve(IGetInvalidAuthorizationUseCaseType).execute().value).toBeNull();
});

test('a second window of the same process goes on with what the shell knows', () => {
  expect(AppModuleComponentFactory.create()).toBe(RootView);
  expect(Application.providers.loadProvider(AppConfig.provider)).toBe(app);
});

test('a host that creates a module again takes nothing of it away from the application', () => {
  for (const module of modules) {
    const load = () => Application.providers.loadProvider(module.config.provider)!;
    const provider = load();
    const bindings = provider.getRegistrations();
    module.create({ payload: {} });
    expect(load()).toBe(provider);
    expect(provider.getRegistrations()).toEqual(bindings);
  }
});

test('why the application could not start is told once, above screens without headers of their own', () => {
  const viewModel = { viewData: { loading: false, error: 'The studio is closed' }, onDismissError: jest.fn() };
  app.bind(IRootScreenViewModelType).with(() => asClass(viewModel));
  render(<RootView />);
  const insets = { top: 0, right: 0, bottom: 0, left: 0 };
  fireEvent(screen.root, 'insetsChange', { nativeEvent: { insets, frame: { x: 0, y: 0, width: 390, height: 844 } } });
  expect(showAlert).toHaveBeenCalledTimes(1);
  const [{ message, buttons }] = jest.mocked(showAlert).mock.calls[0]!;
  expect(message).toBe('The studio is closed');
  buttons![0]!.onPress!();
  expect(viewModel.onDismissError).toHaveBeenCalled();

  expect(getNavigationContainerRef().value?.getCurrentRoute()?.name).toBe('splash');
  expect(getRoutes().value).toEqual(expect.arrayContaining(AppScreens.map(({ name }) => name)));
  expect(new Set(AppScreens.map(({ name }) => getScreenOptions(name).headerShown))).toEqual(new Set([false]));
});
