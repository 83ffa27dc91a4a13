import type { PageStyle } from './types';

/** Phones draw alerts in the system's own look. */
export const setPageStyle = (_style: PageStyle): void => {};

export const setPageIcon = (_address: string): void => {};
