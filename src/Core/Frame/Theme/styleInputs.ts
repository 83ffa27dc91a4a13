/**
 * Styles are computed once and shared by all views that agree in what they are made of. This counter tells
 * whether they still hold: it grows with every change of the configuration, window size, colour scheme, screen
 * offsets, orientation or registered fonts.
 */
let version = 0;

export const styleVersion = (): number => version;

/** Call it before telling anybody of the change: whoever draws anew on hearing of it must find the old styles gone. */
export function raiseStyleVersion(): void {
  version++;
}
