import * as splash from '#/Platform/Display/fakes/splash';
import { Coordinator } from './Coordinator';

// They draw with React Native, which plain tests cannot load.
jest.mock('./lateScreens', () => ({}));

test('the splash screen goes once, and only after the sign-in has come in behind it', async () => {
  jest.useFakeTimers();
  const hide = jest.spyOn(splash, 'hideSplash').mockRejectedValueOnce(new Error('still there'));
  const navigateToWelcome = jest.fn(async (_reset?: boolean) => 'sign');
  const coordinator = new Coordinator({ navigateToWelcome });
  await expect(coordinator.hideNativeSplashscreen()).rejects.toThrow('still there');

  const opened = coordinator.navigateToAuth(true);
  await jest.advanceTimersByTimeAsync(999);
  expect([navigateToWelcome.mock.calls, hide.mock.calls.length]).toEqual([[[true]], 1]);
  await jest.advanceTimersByTimeAsync(1);
  await expect(opened).resolves.toBe('sign');
  await expect(coordinator.navigateToAuth(false)).resolves.toBe('sign');
  await coordinator.hideNativeSplashscreen();
  expect(hide).toHaveBeenCalledTimes(2);
});

test.each([
  ['?qv_screen=privacy-policy', true, 'privacy-policy'],
  ['?from=a?qv_screen=terms-and-conditions', true, 'license-agreement'],
  ['?qv_screen=constructor', false, undefined],
  ['', false, undefined],
  // Addresses below "app" lead into the application, which opens more than its public pages.
  ['app?qv_screen=privacy-policy', false, 'privacy-policy'],
  ['app/?qv_screen=privacy-policy', false, 'privacy-policy'],
])('the link "%s" names a public page: %s', async (rest, isPublic, route) => {
  const coordinator = new Coordinator({ navigateToWelcome: jest.fn() });
  jest.spyOn(coordinator, 'navigate').mockImplementation(async (opened) => opened);
  const link = `https://lumet.test/${rest}`;
  expect(coordinator.canNavigateToPublicPage(link)).toBe(isPublic);
  const outcome = await coordinator.navigateToPublicPage(link).catch((error: Error) => error.message);
  expect(outcome).toBe(route ?? `Unable to navigate to ${link}!`);
});
