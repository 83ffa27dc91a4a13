import {
  AccountConfig,
  AccountModuleComponentFactory,
  IGetUserUseCaseType,
  ISaveUserLanguageUseCaseType,
} from '#/Account';
import {
  IChangePasswordUseCaseType,
  IDeleteAddressUseCaseType,
  IDeleteUserUseCaseType,
  IGetAccountSettingsUseCaseType,
  IGetDeleteChoiceItemsType,
  IImportAvatarUseCaseType,
  ISavePasswordUseCaseType,
  ISaveUserUseCaseType,
  ISetDefaultAddressUseCaseType,
  ISetDefaultPhoneUseCaseType,
  IValidatePasswordUseCaseType,
} from '#/Account/Domain/types';
import {
  IAccountRepositoryType,
  IGetContactsUseCaseType,
  ISaveAddressUseCaseType,
  ISavePhoneUseCaseType,
} from '#/Account/types';
import { AppConfig } from '#/App/AppConfig';
import { AppModuleComponentFactory } from '#/App/AppModuleComponentFactory';
import { ICoordinatorServiceType, IInitApplicationUseCaseType } from '#/App/Domain/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import type { Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { IAuthRepositoryType } from '#/Core/Frame/Contracts/session';
import { IValidationRepositoryType } from '#/Core/Frame/Contracts/validation';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { IImportUseCaseType } from '#/Core/Presentation/Navigation/PopUps/types';
import { network } from '#/Platform/Device/network';
import { files } from '#/Platform/Files/files';
import { secureStore } from '#/Platform/Storage/secureStore';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { order } from '../testClient';

// The account's classes as they are joined in the application, against the studio.

const app = createApp();
const pick = jest.fn(async () => [{ uri: 'file:///photo.jpg', width: 600, height: 600 }]);
/** What the host is told. */
const events: unknown[] = [];

const account = <T,>(token: Token<T>): T =>
  Application.providers.loadProvider(AccountConfig.provider)!.resolveSync(token)!;
const user = () => account(IAccountRepositoryType).user.value;
const received = async (path = ''): Promise<any[]> =>
  (await (await app.request(`/control/requests?path=${path}`)).json()).data;
const signIn = async (who: object) => fromCore(IAuthRepositoryType).setSID((await order(app, 'session', who)).sid);

beforeAll(async () => {
  jest.useRealTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  jest.spyOn(network, 'get').mockResolvedValue({ connected: true, type: 'wifi' });
  jest.spyOn(files, 'readText').mockRejectedValue(new Error('No such file'));
  jest.spyOn(files, 'writeText').mockResolvedValue();
  jest.spyOn(files, 'formPart').mockResolvedValue(new Blob(['photo'], { type: 'image/jpeg' }));
  Application.onEvent.subscribe((event) => event?.module !== 'core' && events.push(event));

  const settings = { api_url: 'http://localhost', namespace: 'client', application_token: APPLICATION_TOKEN };
  Application.updateState({ configuration: { application: { settings } } });
  fromCore(IConfigurationRepositoryType).setDefaultConfiguration();
  await fromCore(IValidationRepositoryType).preload();
  const core = Application.providers.loadProvider(CoreConfig.provider)!;
  core.bind(IImportUseCaseType).with(
    () =>
      class {
        execute = pick;
      },
  );
  AccountModuleComponentFactory.create();
});

beforeEach(async () => {
  await order(app, 'reset');
  events.length = 0;
});

test('a guest keeps addresses and numbers: the first is the default until another one is chosen', async () => {
  await signIn({ guest: true });
  const contacts = await account(IGetContactsUseCaseType).execute();
  expect(contacts.value).toMatchObject({ email: '', addresses: [], phones: [] });

  const lines = { address_line_two: '', postcode: 'E1 6AN' };
  const saveAddress = account(ISaveAddressUseCaseType);
  await saveAddress.execute({ ...lines, address_line_one: '14 Lamb Street', default: false });
  await saveAddress.execute({ ...lines, address_line_one: '2 Canal Reach', default: true });
  const marks = () => contacts.value.addresses.map((address) => [address.address_formatted, address.default]);
  expect(marks()).toEqual([
    ['14 Lamb Street, E1 6AN', true],
    ['2 Canal Reach, E1 6AN', false],
  ]);
  const [first, second] = contacts.value.addresses;
  const setDefault = account(ISetDefaultAddressUseCaseType);
  await setDefault.execute(first!.id);
  expect(await received('batch')).toEqual([]);
  await setDefault.execute(second!.id);
  expect(marks().map(([, isDefault]) => isDefault)).toEqual([false, true]);
  await expect(setDefault.execute(99)).rejects.toThrow('Address not found!');

  // What is changed keeps its place and its mark.
  await saveAddress.execute({ ...first, address_line_one: '16 Lamb Street', default: true });
  await saveAddress.execute({ ...second, address_line_two: 'Unit 4', default: false });
  expect(marks()).toEqual([
    ['16 Lamb Street, E1 6AN', false],
    ['Unit 4, 2 Canal Reach, E1 6AN', true],
  ]);

  await account(IDeleteAddressUseCaseType).execute(second!);
  expect(contacts.value.addresses).toHaveLength(1);
  await account(ISavePhoneUseCaseType).execute('+447700900555');
  await expect(account(ISavePhoneUseCaseType).execute('12')).rejects.toThrow('Please check your phone.');
  expect(contacts.value.phones).toMatchObject([{ value: '+447700900555', default: true }]);

  // The record of the server, and no other state of this device.
  await account(IGetUserUseCaseType).execute(true);
  expect(contacts.value).toMatchObject({ addresses: [{ default: true }], phones: [{ default: true }] });
  expect(user()).toMatchObject({ isAnonymous: true });
});

test('when a new default is refused the list is loaded anew all the same, and the caller hears why', async () => {
  await signIn({ email: 'anna@lumet.test' });
  await account(IGetUserUseCaseType).execute();
  await order(app, 'rule', { path: 'addresses/12', error: { code: 409, message: 'We do not come here any more.' } });
  await expect(account(ISetDefaultAddressUseCaseType).execute(12)).rejects.toThrow('We do not come here any more.');
  expect(await received('addresses')).toHaveLength(1);
  await expect(account(ISetDefaultPhoneUseCaseType).execute(99)).rejects.toThrow('Phone not found!');
});

test('a customer changes names, picture and language, and the server keeps them', async () => {
  await signIn({ email: 'anna@lumet.test' });
  await account(IGetUserUseCaseType).execute();
  await account(ISaveUserUseCaseType).execute({ first_name: 'Anne' });
  const language = await account(ISaveUserLanguageUseCaseType).execute('de');
  expect(language.value).toBe('de');

  const onEnd = jest.fn();
  await account(IImportAvatarUseCaseType).execute(undefined, onEnd);
  const uploads = (await received('files')).length;
  pick.mockResolvedValueOnce([]);
  await account(IImportAvatarUseCaseType).execute(undefined, onEnd);
  expect([onEnd.mock.calls.length, uploads, (await received('files')).length]).toEqual([2, 1, 1]);

  const changed = user();
  expect(changed).toMatchObject({ first_name: 'Anne', last_name: 'Reed', language: 'de', isAnonymous: false });
  expect(changed!.avatar!.url).toContain('/files/uploads/');
  await account(IGetUserUseCaseType).execute(true);
  expect(user()).toEqual(changed);
});

test('the server alone judges a new password, and the host hears of a changed one', async () => {
  await signIn({ email: 'anna@lumet.test' });
  const change = { oldPassword: 'Lumet-2024', newPassword: 'Green-tea-1', confirmPassword: 'Green-tea-1' };
  const changePassword = account(IChangePasswordUseCaseType);
  for (const [mistake, message] of [
    [{ oldPassword: 'Lumet' }, 'The old password is wrong.'],
    [{ confirmPassword: 'Green-tea-2' }, 'The two new passwords differ.'],
    [{ newPassword: 'tea', confirmPassword: 'tea' }, 'A password has at least eight characters.'],
  ] as const) {
    await expect(changePassword.execute({ ...change, ...mistake })).rejects.toThrow(message);
  }
  expect(events).toEqual([]);
  expect(['tea', '', 'Green-tea-1'].map((text) => account(IValidatePasswordUseCaseType).execute(text))).toEqual([
    true,
    true,
    false,
  ]);

  await changePassword.execute(change);
  const back = { oldPassword: 'Green-tea-1', newPassword: 'Lumet-2024', confirmPassword: 'Lumet-2024' };
  await account(ISavePasswordUseCaseType).execute(back);
  expect(events).toMatchObject([
    { module: 'change_password', event: 'did_change_password' },
    { module: 'account', event: 'did_change_password' },
  ]);
});

test('an accepted deletion request is told as accepted, also when the user cannot be loaded after it', async () => {
  const reasons = [{ label: 'Moved away' }, { label: 'Other', selected: true, requires_comment: true }];
  const components = { deletion: { please_specify: 'Tell us more', select_reason: { reasons } } };
  fromCore(IConfigurationRepositoryType).update({ account: { components } });
  const choices = await account(IGetDeleteChoiceItemsType).execute();
  expect(choices.value[1]!.choice_items![0]!.customize!.label).toBe('Tell us more');

  jest.spyOn(console, 'error').mockImplementation();
  await signIn({ email: 'anna@lumet.test' });
  const deletion = account(IDeleteUserUseCaseType);
  await expect(deletion.execute({ password: 'tea' })).rejects.toThrow('The password is wrong.');
  for (const isRefused of [true, false]) {
    if (isRefused) await order(app, 'rule', { path: 'user', error: { code: 503, message: 'Too busy' } });
    const reply = await deletion.execute({ password: 'Lumet-2024' });
    expect(reply).toEqual({ title: 'Success', message: 'We will delete your account within 30 days.' });
  }
  expect((await received('request_delete_account')).at(-1).data.comment).toBe('Other');
  expect(user()).toMatchObject({ delete_account_requested: true });
});

test.each([
  ['a customer', { email: 'anna@lumet.test' }, true],
  ['a guest', { guest: true }, false],
])('the settings show %s what is theirs, and no cards without payments', async (_, who, showUserDetails) => {
  await signIn(who);
  const settings = await account(IGetAccountSettingsUseCaseType).execute(true);
  expect(settings).toEqual({
    user: account(IAccountRepositoryType).user,
    canShowPaymentMethods: false,
    showUserDetails,
  });
});

test('a start asks once whose session it is, however slow the secure store is', async () => {
  const { sid } = await order(app, 'session', { email: 'anna@lumet.test' });
  fromCore(IAuthRepositoryType).setSID('');
  jest.spyOn(secureStore, 'get').mockImplementation(async () => {
    await waitTimeout(300);
    return sid;
  });
  AppModuleComponentFactory.create({ payload: { disable_auto_init: true } });
  const shell = Application.providers.loadProvider(AppConfig.provider)!;
  // There is no navigator for the first screen.
  const coordinator = shell.resolveSync(ICoordinatorServiceType)!;
  jest.spyOn(coordinator, 'init').mockResolvedValue(coordinator.getMenuOptionsSync());
  await shell.resolveSync(IInitApplicationUseCaseType)!.execute();
  expect(user()).toMatchObject({ first_name: 'Anna' });
  expect((await received('user')).map(({ headers }) => headers.authorization)).toEqual([sid]);
});
