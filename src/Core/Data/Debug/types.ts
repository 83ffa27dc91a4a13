import type { Token } from '../../Frame/Container/types';

/** Does what the host asks of the core by events, and delivers the exception reports that were kept. */
export interface ICoreEventsService {
  /** From here on the host may change the session id. Completes without waiting for the delivery. */
  init(): Promise<void>;
}

export const ICoreEventsServiceType: Token<ICoreEventsService> = { description: 'ICoreEventsService' };
