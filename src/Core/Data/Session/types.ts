import type { Token } from '../../Frame/Container/types';
import type { Profile } from '../../Frame/Contracts/session';
import type { Observable } from '../../Frame/Observables/Observable';

export interface ISetSIDTokenUseCase {
  /** An empty text signs out. */
  execute(sid: string): Observable<string | undefined>;
}

export const ISetSIDTokenUseCaseType: Token<ISetSIDTokenUseCase> = { description: 'ISetSIDTokenUseCase' };

/** Asks the server. */
export interface IGetProfilesUseCase {
  execute(): Promise<Observable<Profile[]>>;
}

export const IGetProfilesUseCaseType: Token<IGetProfilesUseCase> = { description: 'IGetProfilesUseCase' };

/** The keyword. */
export interface IGetSelectedProfileUseCase {
  execute(): Observable<string>;
}

export const IGetSelectedProfileUseCaseType: Token<IGetSelectedProfileUseCase> = {
  description: 'IGetSelectedProfileUseCase',
};

export interface ISetProfileUseCase {
  execute(profile: Profile): Observable<string>;
}

export const ISetProfileUseCaseType: Token<ISetProfileUseCase> = { description: 'ISetProfileUseCase' };
