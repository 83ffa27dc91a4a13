import type { Token } from '../Container/types';

import type { DebugRecord } from './server';

export interface IDebugRepository {
  /** Sends the record to the host while the configuration has debug on, with every secret masked. Returns it unchanged. */
  send<R extends DebugRecord>(record: R): R;
}

export const IDebugRepositoryType: Token<IDebugRepository> = { description: 'IDebugRepository' };
