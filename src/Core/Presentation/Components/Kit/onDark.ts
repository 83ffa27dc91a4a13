import { createMediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleFunction, StyleTheme } from '#/Core/Frame/Binding/types';
import type { StyleRecord } from '#/Core/Frame/Contracts/configuration';
import { getWindowSize } from '#/Core/Frame/Theme/screen';
import { styleVersion } from '#/Core/Frame/Theme/styleInputs';

/**
 * The look of a button on dark ground: its own style once more, light and without the theme's colours. Kept as long
 * as shared styles are. For styles that read nothing but `light` of the properties.
 */
export function onDark<S extends StyleRecord>(style: StyleFunction<S>): () => S {
  let made: { version: number; style: S } | undefined;
  return () => {
    const version = styleVersion();
    if (made?.version !== version) {
      const { window } = getWindowSize().value;
      made = { version, style: style({} as StyleTheme, createMediaQuery(window.width), window, { light: true }) };
    }
    return made.style;
  };
}
