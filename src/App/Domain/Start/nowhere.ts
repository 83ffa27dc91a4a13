import type { IncomingAddress } from './types';

/** The address of a start without a link. */
export const nowhere: IncomingAddress = { url: '', link: '' };
