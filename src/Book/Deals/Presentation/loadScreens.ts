/*
 * Returns the screens directly, as the import has already loaded them.
 */
import * as screens from './screens';

export const loadScreens = () => screens;
