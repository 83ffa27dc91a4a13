import type { IApplicationRepository } from '#/Core/Frame/Contracts/application';
import type { ConfigurationTree, IConfigurationRepository } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { raiseStyleVersion } from '#/Core/Frame/Theme/styleInputs';
import { GetAssetsUseCase } from './GetAssetsUseCase';
import { GetColorSchemeUseCase } from './GetColorSchemeUseCase';
import { GetThemeUseCase } from './GetThemeUseCase';
import { getLayoutGround } from './readLayout';
import { ThemeRepository } from './ThemeRepository';

const application = { hasFont: (name: string): boolean => name === 'lato_bold' } as IApplicationRepository;
const colors = { primary_color: 'rgb(1, 2, 3)', hex: '#000', gradient: ['rgb(1, 2, 3)'] };

let configuration: Observable<ConfigurationTree>;
let themes: ThemeRepository;
let getTheme: GetThemeUseCase;

const withTipLayout = (layout: object): ConfigurationTree => ({
  application: { theme: { colors } },
  tip: { theme: { colors: { primary_color: 'rgb(9, 9, 9)' }, layouts: { tip_screen: layout } } },
});

beforeEach(() => {
  configuration = new Observable<ConfigurationTree>({});
  themes = new ThemeRepository({ configuration } as IConfigurationRepository);
  getTheme = new GetThemeUseCase(themes, application);
});

test.each<[string, unknown, string, unknown]>([
  ['backgroundColor', 'colors.primary_color', 'the application’s colour', 'rgb(1, 2, 3)'],
  ['backgroundColor', 'colors . hex', 'a colour that is converted', 'rgb(0, 0, 0)'],
  ['color', '#fff', 'a converted colour', 'rgb(255, 255, 255)'],
  ['borderTopColor', 'tomato', 'a converted colour', 'rgb(255, 99, 71)'],
  ['tintColor', 'hsla(0, 100%, 50%, 0.5)', 'a converted colour', 'rgba(255, 0, 0, 0.5)'],
  ['color', 'light', 'the word', 'light'],
  ['source', 'https://a.example/b.png', 'the address', 'https://a.example/b.png'],
  ['shadowColor', 'rgba(0, 0, 0, 0.5)', 'the text', 'rgba(0, 0, 0, 0.5)'],
  ['colors', ['colors.primary_color', '#fff'], 'a list', ['rgb(1, 2, 3)', '#fff']],
  ['hover', { color: '#fff' }, 'a record with colours converted', { color: 'rgb(255, 255, 255)' }],
  ['margin', 0, 'zero', 0],
  ['margin', false, 'the component’s value', 'own'],
  ['margin', '', 'the component’s value', 'own'],
  ['color', 'colors.missing.deep', 'the component’s value', 'own'],
  ['color', '#nothex', 'the component’s value', 'own'],
  ['borderColor', 'tomatto', 'the component’s value', 'own'],
  ['borderColor', 'light', 'the component’s value', 'own'],
  ['backgroundColor', 'colors.gradient', 'the component’s value', 'own'],
])('an override of %s with %j gives %s', (property, value, _, expected) => {
  jest.spyOn(console, 'log').mockImplementation();
  configuration.next(withTipLayout({ title: { [property]: value } }));
  const style = getTheme.execute({ title: { [property]: 'own', flex: 1 } }, 'Tip', 'tip_screen');
  expect(style).toEqual({ title: { [property]: expected, flex: 1 } });
});

test('what stands on the ground of a layout knows it, unless it cannot be read', () => {
  jest.spyOn(console, 'log').mockImplementation();
  const groundOf = (backgroundColor: string) =>
    getLayoutGround({ colors, layouts: { base_screen: { header: { backgroundColor } } } }, 'base_screen', 'header');
  expect(groundOf('colors.primary_color')).toBe('rgb(1, 2, 3)');
  expect(groundOf('black')).toBe('rgb(0, 0, 0)');
  expect(groundOf('transparent')).toBeUndefined();
  expect(groundOf('tomatto')).toBeUndefined();
  expect(getLayoutGround({}, 'base_screen', 'header')).toBeUndefined();
});

test('a component gets its own style back when the configuration drops its overrides', () => {
  const style = { title: { color: 'red' }, row: { fontFamily: 'unknown', flex: 1 }, text: { fontFamily: 'lato_bold' } };
  const own = { ...style, row: { fontFamily: undefined, flex: 1 } };
  const draw = () => getTheme.execute(style, 'tip', 'tip_screen');
  expect(draw()).toEqual(own);
  configuration.next(withTipLayout({ title: { left: 1 }, row: { flex: 2 }, added: { top: 1 }, text: 'wrong' }));
  expect(draw()).toEqual({ ...own, title: { color: 'red', left: 1 }, row: { flex: 2 }, added: { top: 1 } });
  configuration.next({ tip: { theme: null, settings: 'wrong' } });
  expect(draw()).toEqual(own);
});

test('references follow fonts that are registered later, without a new configuration', () => {
  const tree = withTipLayout({ title: { fontFamily: 'fonts.bold' } });
  const draw = () => getTheme.execute({ title: { flex: 1 } }, 'tip', 'tip_screen');
  configuration.next(tree);
  expect(draw()).toEqual({ title: { flex: 1 } });
  tree.application!.theme!.fonts = { bold: 'lato_bold' };
  raiseStyleVersion();
  expect(draw()).toEqual({ title: { flex: 1, fontFamily: 'lato_bold' } });
});

test('a screen’s scheme comes from its layout', () => {
  const getScheme = new GetColorSchemeUseCase(themes);
  expect(getScheme.execute('Tip', 'tip_screen')).toEqual({ scheme: 'default' });
  configuration.next(withTipLayout({ theme: { color: 'light' } }));
  expect(getScheme.execute('Tip', 'tip_screen')).toEqual({ color: 'light' });
});

test('the header’s followers hear of changes alone', () => {
  const seen: boolean[] = [];
  themes.getTransparentHeader().subscribe((isTransparent) => seen.push(isTransparent));
  for (const flag of [undefined, true, true, false]) {
    configuration.next({ application: { theme: { transparent_header: flag } } });
  }
  expect(seen).toEqual([false, true, false]);
});

describe('pictures', () => {
  const tree = {
    application: { assets: { images: { logo_url: 'A' } } },
    tip: { assets: { images: { logo_url: 'B', share_url: 'C' } } },
  };
  const follow = (moduleName: string) => {
    const useCase = new GetAssetsUseCase({ configuration } as IConfigurationRepository);
    const seen: unknown[] = [];
    useCase.execute(moduleName).subscribe(({ images }) => seen.push(images));
    return { useCase, seen };
  };

  test('a module’s own lie over the application’s, which stay as they are', () => {
    const [tip, core] = [follow('Tip'), follow('application')];
    configuration.next(tree);
    configuration.next(structuredClone(tree));
    expect(tip.seen).toEqual([undefined, { logo_url: 'B', share_url: 'C' }]);
    expect(core.seen).toEqual([undefined, { logo_url: 'A' }]);
  });

  test('asked for another module it forgets the first', () => {
    const { useCase, seen } = follow('tip');
    useCase.execute('book');
    configuration.next(tree);
    expect(seen).toEqual([undefined, { logo_url: 'A' }]);
  });
});
