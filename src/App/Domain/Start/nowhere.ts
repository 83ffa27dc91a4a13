import type { IncomingAddress } from './types';

/** As if no link had been opened. */
export const nowhere: IncomingAddress = { url: '', link: '' };
