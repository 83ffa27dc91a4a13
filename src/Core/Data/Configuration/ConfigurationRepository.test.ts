import type { Typeface } from '#/Core/Frame/Contracts/application';
import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import { styleVersion } from '#/Core/Frame/Theme/styleInputs';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { hostEvents, reset as resetHostEvents } from '#/Platform/Device/fakes/hostEvents';
import { network } from '#/Platform/Device/fakes/network';
import { files } from '#/Platform/Files/fakes/files';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { ApplicationRepository } from '../Application/ApplicationRepository';
import { EventsDataSource } from '../Events/EventsDataSource';
import { CacheDataSource } from '../Storage/CacheDataSource';
import { StorageDataSource } from '../Storage/StorageDataSource';
import { ConfigurationRepository } from './ConfigurationRepository';

const defaults = (): ConfigurationTree => ({
  application: {
    settings: { api_url: 'https://studio.test', namespace: 'client', api_version: 'v2.3' },
    assets: { images: { logo_url: 7, intro_url: 'https://studio.test/intro.png' } },
    theme: {
      fonts: { primary: 'Montserrat' },
      colors: { primary_color: '#3c0e5b' },
      layouts: { section: { button: { height: 35 } } },
    },
  },
  book: { texts: { title: 'Book' } },
});

/** A data source that notes what it is told. */
const createApi = () => {
  const settings: Record<string, unknown> = {};
  const note = (name: string) => (value: unknown) => void (settings[name] = value);
  const api = {
    get: jest.fn(),
    addInterceptor: () => () => {},
    mock: () => note('mocked')(true),
    unmock: () => note('mocked')(false),
    setServerURL: note('url'),
    setApplicationToken: note('token'),
    setAPIVersion: note('version'),
    setNamespace: note('namespace'),
    setBehavior: note('behavior'),
  };
  return { settings, get: api.get, api: api as unknown as IAPIHTTPDataSource };
};

const start = async (initial = defaults()) => {
  const cache = new CacheDataSource();
  cache.updateMany({ configuration: initial });
  await cache.preloadCache();
  const [current, legacy] = [createApi(), createApi()];
  const application = new ApplicationRepository(cache, current.api);
  const repository = new ConfigurationRepository(
    current.api,
    legacy.api,
    cache,
    new EventsDataSource(),
    application,
    new StorageDataSource(),
  );
  repository.setDefaultConfiguration();
  const load = async (data: unknown) => {
    current.get.mockResolvedValueOnce({ data });
    return (await repository.loadConfiguration()).value;
  };
  return { repository, application, current, legacy, load };
};

afterEach(() => jest.restoreAllMocks());

const logged = () => hostEvents.filter(({ event }) => event === 'log').map(({ data }) => data);

beforeEach(() => {
  files.reset();
  keyValueStorage.reset();
  network.reset();
  resetHostEvents();
});

test('on the first start a layout keeps the fonts that are about to be registered, and no others', async () => {
  const { repository, application, load } = await start();
  const typefaces: Typeface[] = [{ name: 'Lato', bold: 'file:///lato.otf' }];
  application.setInitParams({ fonts: [{ name: 'montserrat', light: 3 }] });
  const layouts = {
    tip: {
      title: { font: 'lato_bold', fontSize: 20 },
      text: { fontFamily: 'montserrat_light' },
      amount: { fontFamily: 'fonts.bold' },
      note: { font: 'lato_light', fontSize: 10 },
      hint: { fontFamily: 'arial', fontSize: 11 },
    },
  };
  const tree = await load({ application: { theme: { typefaces, fonts: { primary: 'LATO' }, layouts } } });

  expect(tree.application!.theme!.layouts!.tip).toEqual({
    title: { fontFamily: 'lato_bold', fontSize: 20 },
    text: { fontFamily: 'montserrat_light' },
    amount: { fontFamily: 'fonts.bold' },
    note: { fontSize: 10 },
    hint: { fontSize: 11 },
  });
  expect(logged()).toEqual([{ error: 'Font lato_light is not loaded!' }, { error: 'Font arial is not loaded!' }]);

  const version = styleVersion();
  await application.preloadFonts(await repository.getFonts());
  repository.loadConfigurationFonts(repository.configuration.value);
  expect(tree.application!.theme!.fonts).toEqual({ primary: 'lato', bold: 'lato_bold' });
  expect(styleVersion()).toBeGreaterThan(version);
});

test('a converted tree is converted already', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { repository, application } = await start();
  await application.preloadFonts([{ name: 'Montserrat', light: 'a', regular: 'b', bold: 'c' }]);
  const tree = (): ConfigurationTree => ({
    brand_name: 'Lumet',
    tip: {
      theme: {
        fonts: { primary: 'Montserrat', bold: 'Own_Bold' },
        colors: { a: '#fff', b: '#213ff9', c: 'transparent', d: 'rgba(1, 2, 3, 0.5)', gradient: ['#fff', '#000'] },
        layouts: { amount: { text: { font: 'montserrat_bold' }, flag: true, reference: 'colors.a' }, empty: null },
      },
    },
  });
  const once = repository.convert(tree(), true);
  expect(once).toEqual({
    brand_name: 'Lumet',
    tip: {
      theme: {
        fonts: { primary: 'montserrat', light: 'montserrat_light', regular: 'montserrat_regular', bold: 'own_bold' },
        colors: {
          a: 'rgb(255, 255, 255)',
          b: 'rgb(33, 63, 249)',
          c: 'rgba(0, 0, 0, 0)',
          d: 'rgba(1, 2, 3, 0.5)',
          gradient: ['#fff', '#000'],
        },
        layouts: {
          amount: { text: { fontFamily: 'montserrat_bold' }, flag: true, reference: 'colors.a' },
          empty: null,
        },
      },
    },
  });
  expect(repository.convert(structuredClone(once), true)).toEqual(once);
});

test('each answer is laid over untouched defaults, so nothing of the language before remains', async () => {
  const initial = defaults();
  const { repository, application, load } = await start(initial);
  application.registerModule('Book');
  application.registerModule('Tip');
  await application.preloadFonts([
    { name: 'Montserrat', bold: 'a' },
    { name: 'Lato', bold: 'b' },
  ]);
  // As after a failed load: the published defaults now name the styles of their own family.
  repository.loadConfigurationFonts(repository.configuration.value);

  await load({
    application: {
      texts: { welcome: 'Welcome' },
      theme: { fonts: { primary: 'Lato' }, layouts: { section: { button: { width: 20 } } } },
    },
    book: { texts: { subtitle: 'A quiet hour' } },
    tip: { texts: { title: 'Tip' } },
    deals: { title: 'Deals' },
  });
  expect(repository.configuration.value.application!.theme!.fonts).toEqual({ primary: 'lato', bold: 'lato_bold' });

  const tree = await load({ application: { texts: { goodbye: 'Tschüss' } }, book: null });
  expect(tree.application!.texts).toEqual({ goodbye: 'Tschüss' });
  expect(tree.application!.theme!.layouts!.section).toEqual({ button: { height: 35 } });
  expect(tree.book).toEqual({ texts: { title: 'Book', subtitle: 'A quiet hour' } });
  expect(tree.deals).toEqual({ title: 'Deals' });
  expect(initial).toEqual(defaults());
});

test.each([
  ['nothing', undefined],
  ['null', null],
  ['a page', '<html></html>'],
  ['a list', [{ application: {} }]],
])('%s in place of a configuration fails the load and leaves the last good one', async (_name, answer) => {
  const { repository, load } = await start();
  const good = await load({ brand_name: 'Lumet' });
  await expect(load(answer)).rejects.toThrow('The server sent no configuration!');
  expect(repository.configuration.value).toBe(good);
  expect(repository.getCachedConfiguration()).toEqual(good);
  expect(logged()).toHaveLength(1);
});

test('a value of another type than the application reads changes nothing', async () => {
  const { repository, load } = await start();
  const before = structuredClone(repository.configuration.value);
  const theme = {
    fonts: { primary: ['Lato'] },
    colors: { primary_color: {} },
    layouts: { section: 5 },
    typefaces: 'L',
  };
  const application = { settings: 'on', theme, assets: { images: { intro_url: null } }, components: { tip: 'Tip' } };
  const tree = await load({ application, customer: [], brand_name: { en: 'Lumet' } });
  expect(tree).toEqual({ ...before, application: { ...before.application, components: {} } });
  expect(await load({ application: 'closed' })).toEqual(tree);
  // Numbers can be read as texts.
  expect(await load({ phone: 442079460100 })).toMatchObject({ phone: '442079460100' });
});

test('a colour that cannot be read leaves the default, and so does a gradient with one', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { load } = await start();
  const getColors = async (colors: object) =>
    (await load({ application: { theme: { colors } } })).application!.theme!.colors;
  const primary_color = 'rgb(60, 14, 91)';
  const unreadable = { primary_color: 'rgb(70%, 30%, 16%)', gradient: ['#fff', 'tomatto'] };
  expect(await getColors({ ...unreadable, background_color: 'transparent' })).toEqual({ primary_color });
  expect(await getColors({ text_color: 'rgba(180,83,42)', gradient: ['#fff', 'tomato'], places: [0, 1] })).toEqual({
    primary_color,
    text_color: 'rgb(180, 83, 42)',
    gradient: ['rgb(255, 255, 255)', 'rgb(255, 99, 71)'],
    places: [0, 1],
  });
});

test('"UK" stands for the country that is "GB" by the standard', async () => {
  const { repository, load } = await start();
  const settings = { country_code: 'UK' };
  expect(await load({ application: { settings }, customer: { settings } })).toMatchObject({
    application: { settings: { country_code: 'GB' } },
  });
  expect(repository.getCountryCode().value).toBe('GB');
});

test('an answer that a later load has overtaken is dropped', async () => {
  const { repository, current } = await start();
  const answers: Array<(answer: object) => void> = [];
  current.get.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const loads = [repository.loadConfiguration(), repository.loadConfiguration()];
  await waitTimeout(0);
  answers[1]!({ data: { brand_name: 'Deutsch' } });
  await loads[1];
  answers[0]!({ data: { brand_name: 'English' } });
  expect((await loads[0])!.value.brand_name).toBe('Deutsch');
});

test('offline nothing is asked for, and a later load still counts as the first', async () => {
  const { repository, current, load } = await start();
  network.set({ connected: true, type: 'none' });
  expect(await repository.loadConfiguration()).toBe(repository.configuration);
  expect(current.get).not.toHaveBeenCalled();
  expect(repository.isLoadedConfiguration.value).toBe(false);
  network.set(true);
  await load({});
  expect(repository.isLoadedConfiguration.value).toBe(true);
});

test('the copy on the device names no packaged file: the next build puts in its own', async () => {
  const { load } = await start();
  const tree = await load({ brand_name: 'Lumet', application: { settings: { refresh_time: 900 } } });
  expect(tree.application!.assets!.images!.logo_url).toBe(7);
  await waitTimeout(0);

  const nextBuild = defaults();
  nextBuild.application!.assets!.images!.logo_url = 12;
  const { repository } = await start(nextBuild);
  const expected = structuredClone(tree);
  expected.application!.assets!.images!.logo_url = 12;
  expect(repository.getCachedConfiguration()).toEqual(expected);
});

test('the settings of each tree reach both data sources, and stay where the next tree has none', async () => {
  const { repository, application, current, legacy } = await start();
  repository.setConfiguration({
    website_url: 'https://lumet.test/',
    customer: { settings: { country_code: 'GB' } },
    application: {
      components: { tip: { title: 'Tip' } },
      settings: {
        api_url: 'https://a.test',
        mock: true,
        application_token: 'token',
        api_version: 3,
        min_app_version: 8,
      },
    },
  });
  expect(repository.getCountryCode().value).toBe('GB');
  expect(application.getApplicationToken().value).toBe('token');
  expect(application.shareLinkConfiguration).toEqual({ website: 'https://lumet.test', minAppVersion: '8' });

  await repository.setServerURL('https://b.test');
  const settings = { url: 'https://b.test', mocked: true, token: 'token', version: '3', namespace: 'client' };
  expect([current.settings, legacy.settings]).toEqual([settings, settings]);
  expect(repository.configuration.value.application!.components).toEqual({ tip: { title: 'Tip' } });

  repository.setConfiguration({});
  expect(current.settings).toEqual({ ...settings, mocked: false });
});

test('texts of push notifications: the component wins over the general ones, those over the built-in', async () => {
  const { repository } = await start();
  repository.setConfiguration({
    customer: { texts: { general: { the_notification_has_been_expired: 'Too late', ok: 'OK' } } },
    application: { components: { push_notification: { ok: 'Fine' } } },
  });
  expect(repository.getPushNotificationLocalization()).toEqual({
    the_notification_has_been_expired: 'Too late',
    deep_link_is_missing_in_push_notification: 'Deep link is missing in push notification!',
    ok: 'Fine',
  });
});

test('the behaviour of a link outlives the process', async () => {
  const { repository, current, legacy } = await start();
  expect(await repository.getBehaviorFromStorage()).toBeNull();
  expect(await repository.setBehavior('kiosk')).toBe('kiosk');
  expect([current.settings.behavior, legacy.settings.behavior]).toEqual(['kiosk', undefined]);
  expect(await (await start()).repository.getBehaviorFromStorage()).toBe('kiosk');
});
