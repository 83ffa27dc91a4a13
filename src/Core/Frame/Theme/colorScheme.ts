import { Observable } from '../Observables/Observable';
import { checkColorType } from './colors';
import { raiseStyleVersion } from './styleInputs';
import type { BorderStyle, ColorScheme, ColorSchemeChange, Scheme, SchemeColors } from './types';

const DEFAULT_COLORS: SchemeColors = {
  empty_background_color: '#f1f4f5',
  default_text: '#394e66',
  text: '#394e66',
  background: '#fff',
  primary: '#db007d',
  secondary: '#1155cc',
};

const store = new Observable<ColorScheme>({ scheme: 'default', status_bar_color: 'dark', colors: DEFAULT_COLORS });

/** The colours of the whole application. Style functions read the `value`; views that are not bound take `useColorScheme`. */
export const getColorScheme = (): Observable<ColorScheme> => store;

function schemeColors({ scheme, colors = {} }: ColorSchemeChange): SchemeColors {
  const given = Object.entries(colors).filter(([, color]) => color);
  const result: SchemeColors = { ...DEFAULT_COLORS, ...Object.fromEntries(given) };
  if (scheme === 'light') result.text = '#000';
  if (scheme === 'dark') {
    result.text = '#fff';
    if (!colors.empty_background_color) result.empty_background_color = '#63788f';
  }
  return result;
}

/** A colour left out returns to its default: nothing is kept of the scheme before. */
export function setColorScheme(change: ColorSchemeChange): Observable<ColorScheme> {
  const next: ColorScheme = {
    scheme: change.scheme || 'default',
    status_bar_color: checkColorType(change.colors?.background || DEFAULT_COLORS.background),
    colors: schemeColors(change),
  };
  if (JSON.stringify(next) === JSON.stringify(store.value)) return store;
  raiseStyleVersion();
  return store.next(next);
}

export const borderStyleOf = ({ scheme }: Scheme): BorderStyle =>
  scheme === 'dark'
    ? { borderBottomWidth: 0, borderBottomColor: '#63788f', borderStyle: 'solid' }
    : { borderBottomWidth: 1, borderBottomColor: '#F0EFEF', borderStyle: 'solid' };

/** The line below the rows of a list. */
export const getBorderStyle = (): BorderStyle => borderStyleOf(store.value);
