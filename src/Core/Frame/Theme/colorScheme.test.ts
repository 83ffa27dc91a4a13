import { getColorScheme, setColorScheme } from './colorScheme';
import { styleVersion } from './styleInputs';

const defaults = getColorScheme().value;

afterEach(() => void setColorScheme({}));

test.each([
  ['nothing', {}, defaults],
  [
    'dark',
    { scheme: 'dark' },
    // The status bar goes by the background, not by the scheme.
    { status_bar_color: 'dark', colors: { text: '#fff', background: '#fff', empty_background_color: '#63788f' } },
  ],
  [
    'dark, with colours of its own',
    { scheme: 'dark', colors: { empty_background_color: '#111', background: '#000' } },
    { status_bar_color: 'light', colors: { empty_background_color: '#111', background: '#000' } },
  ],
  [
    'light',
    { scheme: 'light', colors: { text: 'rgb(10, 10, 10)', default_text: 'rgb(10, 10, 10)' } },
    { colors: { text: '#000', default_text: 'rgb(10, 10, 10)' } },
  ],
  ['empty texts', { scheme: '', colors: { primary: '', background: '' } }, defaults],
] as const)('the scheme made of %s', (_, change, scheme) => {
  expect(setColorScheme(change).value).toMatchObject(scheme);
});

test('a colour left out the second time returns to its default', () => {
  setColorScheme({ colors: { primary: '#123456' } });
  expect(setColorScheme({ colors: { secondary: '#654321' } }).value.colors.primary).toBe(defaults.colors.primary);
});

test('the same scheme again is not published; another one ends the shared styles first', () => {
  const versions: number[] = [];
  const before = styleVersion();
  const handle = getColorScheme().subscribe(() => versions.push(styleVersion()));
  setColorScheme({ scheme: 'dark' });
  setColorScheme({ scheme: 'dark' });
  handle.unsubscribe();
  expect(versions).toEqual([before, before + 1]);
});
