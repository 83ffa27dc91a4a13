/**
 * Styles are computed once and shared by all views that agree in what they are made of. This counter tells
 * whether they still hold: it grows with every change of the configuration, window size, colour scheme, screen
 * offsets, orientation or registered fonts.
 */
let version = 0;

export const styleVersion = (): number => version;

/** Call it before publishing the change: views that are drawn anew because of it must not find the old styles. */
export function raiseStyleVersion(): void {
  version++;
}
