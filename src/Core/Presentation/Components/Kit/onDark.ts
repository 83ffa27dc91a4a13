import { createMediaQuery } from '../../../Frame/Binding/createMediaQuery';
import type { StyleFunction, StyleTheme } from '../../../Frame/Binding/types';
import type { StyleRecord } from '../../../Frame/Contracts/configuration';
import { getColorScheme } from '../../../Frame/Theme/colorScheme';
import { getWindowSize } from '../../../Frame/Theme/screen';

/**
 * The look of a button on dark ground: its own style once more, light and without the theme's colours. Kept until the
 * colour scheme changes. For styles that read nothing but `light` of the properties.
 */
export function onDark<S extends StyleRecord>(style: StyleFunction<S>): () => S {
  let made: { scheme: object; style: S } | undefined;
  return () => {
    const scheme = getColorScheme().value;
    if (made?.scheme !== scheme) {
      const { window } = getWindowSize().value;
      made = { scheme, style: style({} as StyleTheme, createMediaQuery(window.width), window, { light: true }) };
    }
    return made.style;
  };
}
