import { createContext, useContext } from 'react';
import { useObservable } from '../Observables/useObservable';
import { borderStyleOf, getColorScheme } from './colorScheme';
import type { BorderStyle, ColorScheme, Scheme, SchemeName } from './types';

/** The scheme of everything below: one section may be light on dark while the rest of the application is not. */
export const ThemeContext = createContext<Scheme>({ scheme: 'default' });

/** For what stands on a ground that is bright in the dark look too. */
export const LIGHT: Scheme = { scheme: 'light' };

export const useColorSchemeContext = (): Scheme => useContext(ThemeContext);

/**
 * What holds where the view stands: the scheme of its section, else that of the application. For bound views, which are
 * drawn anew when the latter changes.
 */
export const useNearestScheme = (): SchemeName => getNearestScheme(useColorSchemeContext());

/** The same for class components, which have the scheme of their section as their context. */
export const getNearestScheme = ({ scheme }: Scheme): SchemeName =>
  scheme === 'default' ? getColorScheme().value.scheme : scheme;

/** For views that are not bound; bound ones are drawn anew anyway and read `getColorScheme().value`. */
export const useColorScheme = (): ColorScheme => useObservable(getColorScheme());

export const useBorderStyle = (): BorderStyle => borderStyleOf(useColorScheme());
