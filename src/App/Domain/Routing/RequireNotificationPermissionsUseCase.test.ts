import type { IAccountRepository, User } from '#/Account/types';
import type { ICoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { RequireNotificationPermissionsUseCase } from './RequireNotificationPermissionsUseCase';

const anna: User = { id: 1, preferences: { allow_mk_push_notification: false, allow_sms: true } };

async function setUp(known: User | null, next?: () => Promise<unknown>) {
  const user = new Observable(known);
  let answers: Array<(() => unknown) | undefined> = [];
  const screens = {
    showNotificationsPermissions: async (...given: typeof answers) => {
      answers = given;
      return 'notifications-permissions';
    },
    getIsShowedNotificationsPermissions: jest.fn(() => true),
    dismiss: jest.fn(),
    showError: jest.fn(),
  };
  const enable = jest.fn(async () => true);
  const disable = jest.fn(async () => false);
  await new RequireNotificationPermissionsUseCase(
    screens as unknown as ICoordinatorService,
    { execute: enable },
    { execute: disable },
    { user, updateLocalUser: (changes) => user.update(changes) } as IAccountRepository,
  ).execute(next);
  return { user, screens, enable, disable, allow: answers[0]!, decline: answers[1]! };
}

test('the answer closes the question and is kept, beside the other preferences', async () => {
  const { user, screens, allow, decline } = await setUp(anna);
  await allow();
  expect(screens.dismiss).toHaveBeenCalledTimes(1);
  expect(user.value?.preferences).toEqual({ allow_mk_push_notification: true, allow_sms: true });
  await decline();
  expect(user.value?.preferences).toEqual(anna.preferences);
});

test('an answer that comes late closes nothing else', async () => {
  const { screens, allow } = await setUp(anna);
  screens.getIsShowedNotificationsPermissions.mockReturnValue(false);
  await allow();
  expect(screens.dismiss).not.toHaveBeenCalled();
});

test('with nobody signed in the server is not asked: it would refuse', async () => {
  const { screens, enable, allow } = await setUp(null);
  await allow();
  expect(screens.dismiss).toHaveBeenCalled();
  expect(enable).not.toHaveBeenCalled();
});

test('an answer that cannot be kept is told', async () => {
  const { user, screens, enable, allow } = await setUp(anna);
  enable.mockRejectedValue(new Error('No connection'));
  await allow();
  expect(screens.showError).toHaveBeenCalledWith({ description: 'No connection' });
  expect(user.value).toBe(anna);
});

test('the answer is kept while the customer is still busy with what follows it', async () => {
  const { user, screens, allow } = await setUp(anna, () => new Promise(() => {}));
  void allow();
  await new Promise(setImmediate);
  expect(user.value?.preferences?.allow_mk_push_notification).toBe(true);
  expect(screens.dismiss).not.toHaveBeenCalled();
});

test('an answer that cannot be kept holds nobody up', async () => {
  const next = jest.fn(async () => undefined);
  const { enable, allow } = await setUp(anna, next);
  enable.mockRejectedValue(new Error('No connection'));
  await allow();
  expect(next).toHaveBeenCalled();
});
