/** Phones too load the player with the first recording or film: it would hold up the start. */
// eslint-disable-next-line typescript/no-require-imports -- a plain import would be evaluated at the start
export const loadPlayer = () => require('./player') as typeof import('./player');
