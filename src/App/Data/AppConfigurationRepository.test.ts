/*
 * Runs the repository on the StorageDataSource over fake key-value storage, with a fake network
 * and a configuration observable that the tests publish to by hand. A test publishes a tree, then
 * reads what the repository makes of it or what ended up in storage. The observable and both fakes
 * are shared by the whole file, so they are reset before a new repository is built for the next
 * test.
 */
import { StorageDataSource } from '#/Core/Data/Storage/StorageDataSource';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IImagesRepository } from '#/Core/Frame/Contracts/images';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { network } from '#/Platform/Device/fakes/network';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { AppConfigurationRepository } from './AppConfigurationRepository';

const configuration = new Observable<ConfigurationTree>({});
const images = { downloadImages: jest.fn() };
/**
 * Publishes a whole new tree, so settings from an earlier call are gone from it unless they are
 * named again.
 */
const configure = (settings: object) => configuration.next({ application: { settings } });

let repository: AppConfigurationRepository;

beforeEach(() => {
  keyValueStorage.reset();
  network.reset();
  configuration.next({});
  repository = new AppConfigurationRepository(
    new StorageDataSource(),
    { configuration } as IConfigurationRepository,
    images as unknown as IImagesRepository,
  );
});

test('counts stay as they were when a later configuration does not name them', () => {
  expect(repository.getImagePreloadParams()).toEqual({
    timeout: 15,
    sections: 3,
    itemsPerSection: 2,
    itemsOnBackground: 3,
  });
  // The 0 is a number and replaces the default 15, while 'yes' becomes true because any truthy
  // value asks for a login.
  configure({ preload_sections_count: 5, preload_images_timeout: 0, require_login: 'yes' });
  expect(repository.getIsLoginRequired().value).toBe(true);
  // The string '20' is not taken as a count, so the timeout stays 0, and the unnamed sections stay
  // 5. The login has no such memory: a tree without require_login sets it back to false.
  configure({ preload_images_timeout: '20' });
  expect(repository.getImagePreloadParams()).toMatchObject({ timeout: 0, sections: 5 });
  expect(repository.getIsLoginRequired().value).toBe(false);
});

// A row holds a limit and whether the thing is shown on three starts in a row. With 2 the stored
// count goes 0, 1, 2, and the third start finds 2 >= 2 and shows nothing. With 0 the first check
// is already 0 >= 0. The values -1, '3' and undefined are no limits and count as 1.
test.each<[limit: unknown, shownOnStarts: boolean[]]>([
  [0, [false, false, false]],
  [2, [true, true, false]],
  [-1, [true, false, false]],
  ['3', [true, false, false]],
  [undefined, [true, false, false]],
])('with the limit %j the intro and the membership are shown as often', async (limit, shownOnStarts) => {
  configure({ max_intro_open_times: limit, max_membership_open_times: limit });
  const shown: boolean[][] = [[], []];
  for (const _ of shownOnStarts) {
    shown[0]!.push(!(await repository.getIsPlayedIntro()));
    // The count goes up only after a showing, so it stops at the limit.
    if (shown[0]!.at(-1)) await repository.setIsPlayedIntro();
    // The membership is checked in between to prove that the two counts do not mix, as they lie
    // under separate keys.
    shown[1]!.push(!(await repository.getIsShowedMembership()));
    if (shown[1]!.at(-1)) await repository.setIsShowedMembership();
  }
  expect(shown).toEqual([shownOnStarts, shownOnStarts]);
});

test('a stored count that is none begins anew', async () => {
  // A bare 7 is not a record with times, so it reads as 0. The empty configuration gives a limit
  // of 1, and 0 >= 1 is false.
  await keyValueStorage.set('intro_is_played', '7');
  expect(await repository.getIsPlayedIntro()).toBe(false);
  expect(await repository.setIsPlayedIntro()).toBe(1);
  expect(await keyValueStorage.get('intro_is_played')).toBe('{"times":1}');
});

test('only the first start is the first one, and the permission step is passed until it is cleared', async () => {
  // Nothing is stored yet, so the count is 0. The two increases bring it to 1 and 2, and only
  // counts below 2 belong to the first start.
  expect(await repository.getIsFirstTimeLoad()).toBe(true);
  expect(await repository.increaseAppOpenCount()).toBe(true);
  expect(await repository.increaseAppOpenCount()).toBe(false);

  expect(await repository.getIsCheckedPermissions()).toBe(false);
  await repository.setIsCheckedPermissions();
  expect(await repository.getIsCheckedPermissions()).toBe(true);
  await repository.clearIsCheckedPermissions();
  expect(await repository.getIsCheckedPermissions()).toBe(false);
});

test('legal pages need an address first, then a connection', async () => {
  // The network is off from the beginning, yet the missing address is what gets reported, because
  // it is checked before the connection.
  network.set(false);
  await expect(repository.getLicenseAgreement()).rejects.toThrow('No license agreement url!');
  await expect(repository.getPrivacyPolicy()).rejects.toThrow('No privacy policy url!');
  configuration.next({ terms_and_conditions_url: 'https://studio.test/terms', privacy_policy_url: '/privacy' });
  await expect(repository.getLicenseAgreement()).rejects.toThrow('Network error!');
  // Only the connected flag decides; the type 'none' does not hold the page back.
  network.set({ connected: true, type: 'none' });
  expect(await repository.getLicenseAgreement()).toBe('https://studio.test/terms');
  // The address comes back as it was configured, and a relative one is not completed.
  expect(await repository.getPrivacyPolicy()).toBe('/privacy');
});

test('texts come from the business, else from the application', () => {
  const read = () => [
    repository.getAutomatedInfo(),
    repository.getOfflineAlertLocalization().title,
    repository.getLanguageTitle(),
    repository.getSuccessText(),
  ];
  const year = new Date().getFullYear();
  const own = { copyright: `© ${year} Halvern`, link: 'https://maker.test', logo: '', text: 'Automated by' };
  expect(read()).toEqual([{ ...own, brand: 'Halvern' }, 'Offline', 'Language', 'Success']);
  // The empty title under languages does not count as a text, so the customer's 'Sprache' is used.
  // 'GESCHAFFT' comes back with only its first letter in upper case.
  configuration.next({
    customer: { texts: { general: { language: 'Sprache', success: 'GESCHAFFT' } } },
    application: {
      settings: { automated_by_site_url: 'https://lumet.test' },
      texts: { automated_by: 'Made by', automated_brand: 'Lumet' },
      assets: { images: { automated_by_logo_url: 'logo.png' } },
      components: { offline_alert: { title: 'No network' }, languages: { title: '' } },
    },
  });
  const theirs = { copyright: `© ${year} Lumet`, link: 'https://lumet.test', logo: 'logo.png', text: 'Made by' };
  expect(read()).toEqual([{ ...theirs, brand: 'Lumet' }, 'No network', 'Sprache', 'Geschafft']);
});

test('there is an intro only with its film', async () => {
  await expect(repository.downloadIntroVideo()).rejects.toThrow('No intro video!');
  const film = { url: 'https://studio.test/intro.mp4', duration: 12 };
  configuration.next({ application: { assets: { videos: { get_started: film } } } });
  expect(repository.hasIntro()).toBe(true);
  // toBe asks for the very object from the configuration: no copy is made and no file is fetched.
  expect(await repository.downloadIntroVideo()).toBe(film);
});
