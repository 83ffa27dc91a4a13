/*
 * Checks when the account settings open and when the membership is offered, with a stubbed
 * coordinator that records the opening and a stubbed use case that loads the settings.
 */
import { CoordinatorService } from './CoordinatorService';
import type { AccountSettings, ICoordinator, IGetAccountSettingsUseCase } from './types';

const openSettings = jest.fn<Promise<string>, [string?]>(async () => 'account-settings');
/**
 * Holds the callback that the service's waiting registers, so that a test can play the customer
 * leaving the screen.
 */
let leave = () => {};
const coordinator = {
  onLeave: (callback: () => void) => {
    leave = callback;
    return () => {};
  },
  loadScreens: async () => {},
  navigateToAccountSettings: openSettings,
  getCurrentRoute: () => 'account-settings',
} as unknown as ICoordinator;

const getSettings = jest.fn(async () => ({}) as AccountSettings);
const settings: IGetAccountSettingsUseCase = { execute: getSettings };

test('the settings open with what the server knows now, and not without it', async () => {
  const service = new CoordinatorService(coordinator, settings);
  getSettings.mockRejectedValueOnce(new Error('Connection error'));
  await expect(service.navigateToAccountSettings('Account')).rejects.toThrow('Connection error');
  expect(openSettings).not.toHaveBeenCalled();

  await service.navigateToAccountSettings('Account');
  // Without `isLoaded` the settings are asked for with `true`.
  expect(getSettings).toHaveBeenLastCalledWith(true);
  expect(openSettings).toHaveBeenCalledWith('Account');
});

test('customers who have gone elsewhere while the settings were loading stay there', async () => {
  // The test before has opened the settings, and that call must not count here.
  openSettings.mockClear();
  // Never settles, so only `leave()` can end the waiting.
  getSettings.mockReturnValueOnce(new Promise(() => {}));
  const opened = new CoordinatorService(coordinator, settings).navigateToAccountSettings('Account');
  leave();
  await opened;
  expect(openSettings).not.toHaveBeenCalled();
});

// The first service gets no membership use case and rejects. The second has one, and answers with
// the current route.
test('the membership is offered where there is one', async () => {
  await expect(new CoordinatorService(coordinator, settings).navigateToMembership()).rejects.toThrow(
    "Can't navigate to membership!",
  );
  const offer = { execute: async () => {} };
  await expect(new CoordinatorService(coordinator, settings, offer).navigateToMembership()).resolves.toBe(
    'account-settings',
  );
});
