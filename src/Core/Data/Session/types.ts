import type { Token } from '../../Frame/Container/types';
import type { Observable } from '../../Frame/Observables/Observable';

export interface ISetSIDTokenUseCase {
  /** An empty text signs out. */
  execute(sid: string): Observable<string | undefined>;
}

export const ISetSIDTokenUseCaseType: Token<ISetSIDTokenUseCase> = { description: 'ISetSIDTokenUseCase' };
