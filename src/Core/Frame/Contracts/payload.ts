import type { Payload } from '../Application/types';
import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

/** What each module was created with. */
export interface IPayloadRepository {
  getPayload(moduleName: string): Observable<Payload>;
  /** Replaces the whole record. */
  updatePayload(moduleName: string, value: Payload): Observable<Payload>;
  getDisableFetchConfiguration(): boolean;
  getDisableAutoInit(): boolean;
}

export const IPayloadRepositoryType: Token<IPayloadRepository> = { description: 'IPayloadRepository' };
