import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';
import type { ImageReference } from './configuration';

/** The session id: an empty text means signed out. */
export interface IAuthRepository {
  getSID(): Observable<string | undefined>;
  setSID(sid: string): Observable<string | undefined>;
  getLastSID(): Observable<string | undefined>;
  setLastSID(sid: string): Observable<string | undefined>;
  /** Completes once the session id of an earlier run, if the device has stored one, is in force. Never fails. */
  whenRestored(): Promise<void>;
}

export const IAuthRepositoryType: Token<IAuthRepository> = { description: 'IAuthRepository' };

/** A region of the business. */
export interface Profile {
  keyword: string;
  title: string;
  image_url?: ImageReference;
}

/** The regions, and which one the requests are for: an empty keyword means none selected. */
export interface IProfileRepository {
  /** As the server last sent them. */
  readonly profiles: Observable<Profile[]>;
  getProfiles(): Promise<Observable<Profile[]>>;
  getProfile(): Observable<string>;
  setProfile(profile: Profile): Observable<string>;
  setProfileKeyword(keyword: string): Observable<string>;
  resetProfile(): Observable<string>;
  getProfileFromStorage(): Promise<string | null>;
  getCachedProfile(): Observable<string | undefined>;
}

export const IProfileRepositoryType: Token<IProfileRepository> = { description: 'IProfileRepository' };

export interface IGetProfilesUseCase {
  /** As the server last sent them, whichever class asked for them. */
  readonly profiles: Observable<Profile[]>;
  /** Asks the server. */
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
