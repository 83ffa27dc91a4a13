import { CLEAR } from './shades';
import type { ButtonBackgrounds } from './types';

/** Where the background is in each state; its colour is blended on the way from one to the next. */
export const positions = { inactive: -2, disabled: -1, default: 0, hover: 1, press: 2 } as const;

/** A button that has nothing but its usual colour to be disabled in is paler then. */
const paleWhenSame = (color: string | undefined, usual: string | undefined): string | undefined =>
  color !== undefined && color === usual && color.startsWith('rgb(')
    ? color.replace('rgb', 'rgba').replace(')', ', 0.4)')
    : color;

/** The colour of each state, in the order of their positions. `own` is that of the row's style, which goes before the default. */
export function readBackgrounds(given: ButtonBackgrounds, own?: string): Record<keyof typeof positions, string> {
  const { defaultBackground: usual, hoverBackground, pressBackground, inactiveBackground, disableBackground } = given;
  const fallback = usual || CLEAR;
  return {
    inactive: inactiveBackground || fallback,
    disabled: paleWhenSame(disableBackground, usual) || fallback,
    default: own || fallback,
    hover: hoverBackground || own || fallback,
    press: pressBackground || fallback,
  };
}
