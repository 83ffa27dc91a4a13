import * as splash from '../../Platform/fakes/splash';
import { Coordinator } from './Coordinator';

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
