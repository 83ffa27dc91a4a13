import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { MediaConfiguration } from './MediaConfiguration';

const create = (media_library: object, general?: Record<string, string>) => {
  const tree: ConfigurationTree = { media_library, customer: { texts: { general } } };
  return new MediaConfiguration({ configuration: new Observable(tree) } as unknown as IConfigurationRepository);
};

test.each([
  [{}, 5000, false, 15000],
  [{ media_actions_visibility_duration: 2, legacy_player: 1, preload_timeout: 3 }, 2000, true, 3000],
  [{ media_actions_visibility_duration: '2', legacy_player: '', preload_timeout: '3' }, 5000, false, 15000],
  [{ media_actions_visibility_duration: 0, preload_timeout: 0 }, 0, false, 0],
])('settings %j', (settings, visibility_duration, legacy_player, timeout) => {
  const configuration = create({ settings });
  expect(configuration.getMediaPlayerConfiguration()).toEqual({ visibility_duration, legacy_player });
  expect(configuration.getPreloadTimeout()).toBe(timeout);
});

test('pictures that the business leaves out are not loaded ahead', () => {
  const images = { wave_url: 'wave.png', heart_url: 'heart.png', heart_full_url: '' };
  const configuration = create({ assets: { images } });
  expect(configuration.getMediaAssets()).toEqual(['wave.png', 'heart.png', '']);
  expect(configuration.getCollectionAssets()).toEqual(['heart.png']);
  expect([create({}).getMediaAssets(), create({}).getCollectionAssets()]).toEqual([[], []]);
});

test("a dialog takes its own texts, then the business's general ones, then ours", () => {
  const components = {
    download_item: { title: '', listen_offline: 'Take it along?', cancel: 'Not now' },
    unknown_error_pop_up: { close: 'Leave it' },
  };
  const configuration = create({ components }, { ok: 'Fine', cancel: 'Never mind' });
  expect(configuration.getDownloadItemLocalization()).toEqual({
    title: 'Take it along?',
    description: 'Download file and listen when offline.',
    ok: 'Fine',
    cancel: 'Not now',
  });
  expect(configuration.getRemoveDownloadedItemLocalization()).toMatchObject({ title: 'Delete file', ok: 'Fine' });
  expect(configuration.getDownloadErrorLocalization()).toMatchObject({ close: 'Leave it', try_again: 'Try again' });
});
