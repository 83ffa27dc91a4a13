import type { Token } from '#/Core/Frame/Container/types';
import type { Observable } from '#/Core/Frame/Observables/Observable';

export interface ISetSIDTokenUseCase {
  /** An empty text signs out. */
  execute(sid: string): Observable<string | undefined>;
}

export const ISetSIDTokenUseCaseType: Token<ISetSIDTokenUseCase> = { description: 'ISetSIDTokenUseCase' };
