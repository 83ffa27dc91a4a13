/*
 * Tests the legal pages, the language picker and the rights footer as drawn components, with use
 * cases and navigation partly replaced by mocks. One provider factory serves all tests, so each
 * test sets the answers of the mocks before it opens its screen. `open` draws a navigator on a
 * blank home screen and goes to the route, which lets a test prove that a screen has closed by
 * finding 'home' again. Window width is shared state, and several checks sit on both sides of the
 * step from 575 to 576.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppConfig } from '#/App/AppConfig';
import { AppProviderFactory } from '#/App/AppProviderFactory';
import { IGetLicenseAgreementUseCaseType, IGetPrivacyPolicyUseCaseType } from '#/App/Domain/Information/types';
import { ISelectLanguageUseCaseType } from '#/App/Domain/Options/types';
import { ICoordinatorServiceType, ICoordinatorType as IAppCoordinatorType } from '#/App/Domain/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { asClass } from '#/Core/Frame/Container/asClass';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType } from '#/Core/Frame/Contracts/localization';
import { ICoordinatorType } from '#/Core/Frame/Contracts/navigation';
import { IAPIHTTPDataSourceType } from '#/Core/Frame/Contracts/server';
import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { showAlert } from '#/Platform/Display/alert';
import { AppRoutes } from '../AppRoutes';
import { bind } from '../screens';
import { LanguagesScreenComponent } from './LanguagesScreenComponent';
import { LegalScreens } from './LegalScreens';
import { RightsFooterComponent } from './RightsFooterComponent';

// Alerts are caught here, so a test can read the message and press a button by calling its
// `onPress`.
jest.mock('#/Platform/Display/alert', () => ({ showAlert: jest.fn() }));

/**
 * The core's coordinator also stands behind the app's coordinator token and behind `dismiss`
 * below, so the route that a test reads is the one the screens really changed.
 */
const coordinator = fromCore(ICoordinatorType);
const getTerms = jest.fn<Promise<string>, []>();
const getPolicy = jest.fn<Promise<string>, []>();
const selectLanguage = jest.fn();
const navigateToPrivacyPolicy = jest.fn();

// The fakes are bound after `bind(provider)` and wrap the mocks above, so a test can change an
// answer without a new provider. The coordinator service has just two methods here; a test that
// presses the other legal link needs a third.
Application.providers.setProvider(AppConfig.provider, {
  factory: () => {
    const provider = AppProviderFactory.create();
    bind(provider);
    provider.bind(IGetLicenseAgreementUseCaseType).with(() => asClass({ execute: getTerms }));
    provider.bind(IGetPrivacyPolicyUseCaseType).with(() => asClass({ execute: getPolicy }));
    provider.bind(ISelectLanguageUseCaseType).with(() => asClass({ execute: selectLanguage }));
    provider
      .bind(ICoordinatorServiceType)
      .with(() => asClass({ dismiss: () => coordinator.dismiss(), navigateToPrivacyPolicy }));
    provider.bind(IAppCoordinatorType).with(() => asClass(coordinator));
    return provider;
  },
});

const frame = { x: 0, y: 0, width: 390, height: 844 };
const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };
const Home = () => null;
const screens = [
  { name: 'home', component: Home },
  ...LegalScreens,
  { name: AppRoutes.Languages, component: LanguagesScreenComponent },
];

/** React draws at the end of each step, and what covers a screen fades out only then. */
const wait = async () => {
  for (let step = 0; step < 2; step++) await act(() => jest.advanceTimersByTimeAsync(500));
};
const open = async (route: string) => {
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>,
  );
  await wait();
  // Navigation comes only after the first wait, when the navigator has been drawn and has settled
  // on the home screen.
  await act(() => coordinator.navigate(route));
  await wait();
};
const resize = async (width: number) => {
  act(() => updateWindowSize({ width, height: 844 }));
  await wait();
};
/**
 * Gives the options of the latest alert, and throws if none was shown since the mock was cleared.
 */
const getAlert = () => jest.mocked(showAlert).mock.lastCall![0];
const getPage = () => screen.UNSAFE_queryByType('WebView' as never);

beforeEach(async () => {
  jest.mocked(showAlert).mockClear();
  // Each screen is reported.
  jest.spyOn(fromCore(IAPIHTTPDataSourceType), 'post').mockResolvedValue({});
  // Sets the narrow width again, since the test before may have ended on a wide window.
  await resize(390);
});

// The way out tells the two frames apart: the plain route has a back button, the modal one a close
// button.
test.each<[route: string, wayOut: string]>([
  [AppRoutes.LicenseAgreement, 'Back'],
  [AppRoutes.PrivacyPolicyModal, 'Close'],
])('%s: a page that never comes is told of, and the screen closes with that', async (route, wayOut) => {
  getTerms.mockResolvedValue('https://studio.test/terms');
  getPolicy.mockResolvedValue('https://studio.test/privacy');
  await open(route);
  expect(getPage()!.props.source).toEqual({ uri: expect.stringContaining('https://studio.test/') });
  expect(screen.getAllByRole('button', { name: wayOut }).length).toBeGreaterThan(0);
  screen.getByRole('progressbar');

  // Both events are sent, the failure first, because the end of loading must take away the
  // progress bar without hiding the failure.
  act(() => {
    getPage()!.props.onError();
    getPage()!.props.onLoadEnd();
  });
  await wait();
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(getAlert().message).toBe('The page could not be loaded. Please try again later.');
  // Dismissing the message is what closes the screen, so the route is home again afterwards.
  await act(async () => getAlert().buttons![0]!.onPress!());
  expect(coordinator.getCurrentRoute()).toBe('home');
});

test('without the address of its page a screen says so, and closes', async () => {
  // Here the address itself fails. The use case's own message reaches the alert, and with the url
  // still empty no web view is drawn.
  getTerms.mockRejectedValue(new Error('No license agreement url!'));
  await open(AppRoutes.LicenseAgreement);
  expect(getAlert().message).toBe('No license agreement url!');
  expect(getPage()).toBeNull();
  await act(async () => getAlert().buttons![0]!.onPress!());
  expect(coordinator.getCurrentRoute()).toBe('home');
});

test('the languages stand in a dialog where there is room, and one that does not come leaves the old one marked', async () => {
  // Title and code are the same, so the radio for 'de' can be found by that name.
  const languages = ['en', 'de'].map((code) => ({ code, title: code }));
  act(() => void fromCore(IConfigurationRepositoryType).update({ application: { settings: { languages } } }));
  fromCore(ILocalizationRepositoryType).setLanguage('en');
  // One point below the step the picker is a plain screen without a close button; at 576 the same
  // open screen turns into a dialog that has one.
  await resize(575);
  await open(AppRoutes.Languages);
  expect(screen.queryAllByRole('button', { name: 'Close' })).toHaveLength(0);
  await resize(576);
  expect(screen.getAllByRole('button', { name: 'Close' }).length).toBeGreaterThan(0);

  // The choice is refused, so the language in use does not change and 'en' must still be the
  // checked radio.
  selectLanguage.mockRejectedValue(new Error('Network error!'));
  fireEvent.press(screen.getByRole('radio', { name: 'de' }));
  await wait();
  expect(selectLanguage).toHaveBeenCalledWith(languages[1]);
  expect(getAlert().message).toBe('Network error!');
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('en');
  // Another redraw while the error is still set must not show the same alert again, hence the
  // count of one.
  await resize(575);
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('the rights are told where there is room, and `onError` gets the failure of a page that cannot be opened', async () => {
  // The build information use case is not replaced here, so this checks the way from the
  // configured brand name to the footer's text.
  act(() => void fromCore(IConfigurationRepositoryType).update({ brand_name: 'Lumet Studio' }));
  const onError = jest.fn();
  await resize(575);
  render(<RightsFooterComponent onError={onError} />);
  await wait();
  // The footer is in the tree at this width too, with display 'none', so the query has to pass
  // over hidden elements.
  expect(screen.queryByText(/Lumet Studio/)).toBeNull();
  await resize(576);
  // The pattern takes any four digits as the year, so the test does not depend on the date it
  // runs.
  expect(screen.getByText(/^© \d{4} Lumet Studio\. All Rights Reserved$/)).toBeOnTheScreen();

  const error = new Error('No privacy policy url!');
  navigateToPrivacyPolicy.mockRejectedValue(error);
  fireEvent.press(screen.getByRole('link', { name: 'Privacy Policy' }));
  await wait();
  // The very same error object must arrive, through the props that the footer hands on as the
  // host.
  expect(onError).toHaveBeenCalledWith(error);
});
