import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, type ViewProps } from 'react-native';
import { AuthConfig, AuthModuleComponentFactory } from '#/Auth';
import { IAuthConfigurationRepositoryType, ISignRepositoryType, type ISignRepository } from '#/Auth/Data/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { ICoordinatorType } from '#/Core/Frame/Contracts/navigation';
import { SafeAreaProviderView } from '#/Core/Frame/Navigation/SafeAreaProviderView';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { AuthRoutes } from '../AuthRoutes';

// The module as a host opens it that has none of its screens.
const RootScreenView = AuthModuleComponentFactory.create();
const provider = Application.providers.loadProvider(AuthConfig.provider)!;
const email = { id: 1, type: 'Email', name: 'E-mail', sort: 1, data: { expanded: true } } as const;
provider.bind(ISignRepositoryType).with(
  () =>
    class {
      getSocialProviders = () => new Observable([email]);
    } as unknown as new () => ISignRepository,
);

const frame = { x: 0, y: 0, width: 390, height: 844 };
const initialMetrics = { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } };

const wait = async () => {
  for (let step = 0; step < 3; step++) await act(() => jest.advanceTimersByTimeAsync(500));
};
const open = async (route: string, tab: string) => {
  await act(() => fromCore(ICoordinatorType).navigate(route, { screen: tab }));
  await wait();
};
const tabs = () => screen.queryAllByRole('tab').map((tab) => tab.props.testID);
const close = () => screen.queryByRole('button', { name: 'Close' });

beforeEach(async () => {
  render(
    <SafeAreaProviderView initialMetrics={initialMetrics}>
      <RootScreenView />
    </SafeAreaProviderView>,
  );
  await wait();
});

test.each([
  [AuthRoutes.Sign, 'sign-in', ['tab-sign-in', 'tab-sign-up']],
  [AuthRoutes.SignInOnly, 'sign-in', ['tab-sign-in']],
  [AuthRoutes.SignUpOnly, 'sign-up', ['tab-sign-up']],
])('"%s" has the forms that it is for', async (route, tab, expected) => {
  await open(route, tab);
  expect(tabs()).toEqual(expected);
});

test('a customer who comes back from the welcome begins with an empty form', async () => {
  await open(AuthRoutes.Sign, 'sign-in');
  fireEvent.changeText(screen.getByLabelText('Email'), 'anna');
  await open(AuthRoutes.Sign, 'welcome');
  expect(tabs()).toEqual([]);
  await open(AuthRoutes.Sign, 'sign-in');
  expect(screen.getByLabelText('Email').props.value).toBe('');
});

test('the way out goes as soon as the customer must sign in', async () => {
  await open(AuthRoutes.Sign, 'sign-in');
  expect(close()).toBeTruthy();
  const isLoginRequired = provider.resolveSync(IAuthConfigurationRepositoryType)!.getApplicationRequireLogin();
  act(() => void isLoginRequired.next(true));
  expect(close()).toBeNull();
});

test('phones lead screen readers to the consent that a sign-up lacks, in a view that they do not leave out', async () => {
  const lead = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  await open(AuthRoutes.SignUpOnly, 'sign-up');
  const texts = {
    'First name': 'Anna',
    'Last name': 'Reed',
    Email: 'anna@lumet.test',
    Password: 'Lumet-2024',
    'Repeat password': 'Lumet-2024',
    Phone: '07700 900123',
  };
  for (const [label, text] of Object.entries(texts)) fireEvent.changeText(screen.getByLabelText(label), text);
  fireEvent.press(screen.getByRole('button', { name: 'Register' }));
  await wait();
  const consent = lead.mock.lastCall![0] as unknown as { props: ViewProps };
  expect(consent.props.collapsable).toBe(false);
});
