import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import type { IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { ICacheDataSource } from '#/Core/Frame/Contracts/storage';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { keyValueStorage } from '#/Platform/Storage/fakes/keyValueStorage';
import { StorageDataSource } from '../Storage/StorageDataSource';
import { GetLanguagesUseCase } from './GetLanguagesUseCase';
import { GetLanguageUseCase } from './GetLanguageUseCase';
import { GetLocalizationUseCase } from './GetLocalizationUseCase';
import { LocalizationRepository } from './LocalizationRepository';
import { SetLanguageUseCase } from './SetLanguageUseCase';

const loadConfiguration = jest.fn();
const announce = jest.fn();
let configuration: Observable<ConfigurationTree>;
let localization: LocalizationRepository;

beforeEach(() => {
  jest.resetAllMocks();
  keyValueStorage.reset();
  configuration = new Observable<ConfigurationTree>({});
  localization = new LocalizationRepository(
    { configuration } as IConfigurationRepository,
    { setLanguage: announce } as unknown as IAPIHTTPDataSource,
    new StorageDataSource(),
    {} as ICacheDataSource,
  );
});

describe('texts of a component', () => {
  const tree: ConfigurationTree = {
    application: { texts: { a: 'application', b: 'application', c: 'application', d: 'application' } },
    customer: { texts: { general: { b: 'business', c: 'business', d: 'business' } } },
    tip: { texts: { c: 'module', d: 'module' }, components: { tip_screen: { d: 'component' }, list: ['wrong'] } },
    book: null,
    phone: '020',
  };
  const merged = { a: 'application', b: 'business', c: 'module', d: 'component' };
  const textsOf = (component: string) => new GetLocalizationUseCase(localization).execute('Tip', component);

  test('lie over those of module, business and application', () => {
    const early = textsOf('Tip_Screen');
    expect(early.value).toEqual({});
    configuration.next(tree);
    expect(early.value).toEqual(merged);
    expect(textsOf('tip_screen')).toBe(early);
    expect(textsOf('list').value).toEqual({});
  });

  test('come in the new language alone, and stay when a configuration lacks the component', () => {
    const changed = { tip: { components: { tip_screen: { d: 'neu' } } } };
    configuration
      .next(tree)
      .next(changed)
      .next({ tip: { components: {} } });
    const texts = textsOf('tip_screen');
    expect(texts.value).toEqual({ d: 'neu' });
    configuration.next(tree).next(changed).next({});
    expect(texts.value).toEqual({ d: 'neu' });
  });
});

test('core pop-ups have texts whatever the configuration lacks', () => {
  const question = 'where_do_you_want_to_get_photos_to_attach';
  const defaults = { camera: 'Camera', gallery: 'Gallery', cancel: 'Cancel' };
  expect(localization.getErrorPopUpLocalization()).toEqual({ title: 'Uh oh!' });
  expect(localization.getImportLocalization()).toEqual({
    ...defaults,
    description: 'Where do you want to get photos to attach?',
  });
  const general = { uh_oh: 'Oh', [question]: 'Where from?' };
  configuration.next({
    application: { texts: { title: 'no part in it' }, components: { error_pop_up: { title: '' } } },
    customer: { texts: { general } },
  });
  expect(localization.getErrorPopUpLocalization()).toEqual({ ...general, title: 'Oh' });
  expect(localization.getImportLocalization()).toEqual({ ...defaults, description: 'Where from?' });
});

test('dates follow the locale, and languages are offered as they come', () => {
  const [english, german] = [
    { code: 'en', title: 'English', selected: true },
    { code: 'de', title: 'Deutsch' },
  ];
  const locales: unknown[] = [];
  localization.getLocale().subscribe((locale) => locales.push([locale, Date.locale]));
  configuration.next({ application: { settings: { locale: 'en_GB', languages: [english, german, null] } } });
  const languages = new GetLanguagesUseCase(localization).execute();
  expect(languages.value).toEqual({ loading: false, data: [english, { ...german, selected: false }] });
  configuration.next({ application: { settings: { locale: 'zh_Hans_CN' } } });
  expect(languages.value.data).toEqual([]);
  configuration.next({});
  expect(locales).toEqual([
    [undefined, undefined],
    ['en_GB', 'en-GB'],
    ['zh_Hans_CN', 'zh-Hans-CN'],
    [undefined, undefined],
  ]);
});

describe('a change of language', () => {
  const change = (code: string) =>
    new SetLanguageUseCase(localization, { loadConfiguration } as unknown as IConfigurationRepository).execute(code);

  test('loads the configuration in the new language, once', async () => {
    const state = new GetLanguageUseCase(localization).execute();
    loadConfiguration.mockImplementation(async () => expect(announce).toHaveBeenLastCalledWith('de'));
    expect((await change('de')).value).toBe('de');
    await change('de');
    expect(loadConfiguration).toHaveBeenCalledTimes(1);
    expect(announce).toHaveBeenCalledTimes(1);
    expect(state.value.data).toBe('de');
    expect(await localization.getStorageLanguage()).toBe('de');
  });

  test('that fails puts everything back', async () => {
    localization.setLanguage('en');
    loadConfiguration.mockRejectedValue(new Error('offline'));
    await expect(change('de')).rejects.toThrow('offline');
    expect(localization.getLanguage().value).toBe('en');
    expect(announce).toHaveBeenLastCalledWith('en');
    expect(await localization.getStorageLanguage()).toBe('en');
  });
});
