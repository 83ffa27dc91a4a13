import type { Token } from '../Container/types';
import type { DebugRecord } from './server';

export interface IDebugRepository {
  /** Sends the record to the host while the configuration has debug on, with every secret masked. Returns it unchanged. */
  send<R extends DebugRecord>(record: R): R;
}

export const IDebugRepositoryType: Token<IDebugRepository> = { description: 'IDebugRepository' };

/** Does what the host asks of the core by events, and delivers the exception reports that were kept. */
export interface ICoreEventsService {
  /** From here on the host may change the session id. Completes without waiting for the delivery. */
  init(): Promise<void>;
}

export const ICoreEventsServiceType: Token<ICoreEventsService> = { description: 'ICoreEventsService' };
