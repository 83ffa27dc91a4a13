import type { Payload } from '../Application/types';
import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

/** What each module was created with. */
export interface IPayloadRepository {
  getPayload(moduleName: string): Observable<Payload>;
  /** Replaces the whole record. */
  updatePayload(moduleName: string, value: Payload): Observable<Payload>;
  /** A host shows the module by itself: its payload ends with the answer, and comes back when it is placed again. */
  place(moduleName: string): () => void;
  getDisableFetchConfiguration(): boolean;
  getDisableAutoInit(): boolean;
}

export const IPayloadRepositoryType: Token<IPayloadRepository> = { description: 'IPayloadRepository' };
