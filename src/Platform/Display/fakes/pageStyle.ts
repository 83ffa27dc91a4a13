/*
 * Collects the page style in one object that tests can read; later calls overwrite only the
 * entries they name.
 */
import type { PageStyle } from '../types';

export const pageStyle: PageStyle = {};

export const setPageStyle = (style: PageStyle): void => void Object.assign(pageStyle, style);

export const setPageIcon = (_address: string): void => {};
