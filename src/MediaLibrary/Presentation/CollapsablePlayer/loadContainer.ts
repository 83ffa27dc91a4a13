/**
 * The container's libraries begin to work as soon as they are loaded, so phones leave that to the first recording too.
 */
// eslint-disable-next-line typescript/no-require-imports -- a plain import would be evaluated at the start
export const loadContainer = () => require('./container') as typeof import('./container');
