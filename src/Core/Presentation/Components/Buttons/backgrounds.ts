import type { ButtonBackgrounds } from './types';

export type ButtonState = 'inactive' | 'disabled' | 'default' | 'hover' | 'press';

/** Where each state lies on the way of the background's colour. */
export const positions: Record<ButtonState, number> = { inactive: -2, disabled: -1, default: 0, hover: 1, press: 2 };

export const CLEAR = 'rgba(0, 0, 0, 0)';

/** A button that only has the colour of its default to be disabled in is paler then. */
const paleWhenSame = (color: string | undefined, usual: string | undefined): string | undefined =>
  color !== undefined && color === usual && color.startsWith('rgb(')
    ? color.replace('rgb', 'rgba').replace(')', ', 0.4)')
    : color;

/** The colour of each state. `own` is that of the row's style, which goes before the default. */
export function readBackgrounds(given: ButtonBackgrounds, own?: string): Record<ButtonState, string> {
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
