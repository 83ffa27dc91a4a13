/**
 * Answers with a promise, as the screens are imported when called.
 */
export const loadScreens = () => import('./screens');
