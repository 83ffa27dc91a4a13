import type { Subscription } from '../types';

/**
 * Calls back soon after another tab of the browser has changed the text that is stored with that key. Phones have no
 * tabs.
 */
export const onOtherTab = (_key: string, _listener: () => void): Subscription => ({ remove: () => {} });
