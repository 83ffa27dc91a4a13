import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';
import type { Handle } from '../Observables/ownership';
import type { ImageReference } from './configuration';

/** The server's code for a session id that it does not accept, or not any more. */
export const INVALID_AUTHORIZATION = 5142;

/**
 * The session id, where an empty text means signed out, and what belongs to the session alone.
 *
 * A session ends when its id changes: with a sign-in, a sign-out or a link. Then three things keep its customer apart from
 * the next one. What the server still answers to it fails with `SessionEnded` (see `APIRequest`), classes that keep
 * something of the customer give it up in `onSessionChange`, and the copies of `keepCopy` are gone from the device.
 *
 * The tabs of a browser share the session that the device has stored: who signs out in one is signed out in all. Only a tab
 * whose host has given it a session keeps that.
 */
export interface IAuthRepository {
  getSID(): Observable<string | undefined>;
  /** `isOfHost`: the session is for this tab. */
  setSID(sid: string, isOfHost?: boolean): Observable<string | undefined>;
  getLastSID(): Observable<string | undefined>;
  setLastSID(sid: string): Observable<string | undefined>;
  /** Completes once the session id of an earlier run, if the device has stored one, is in force. Never fails. */
  whenRestored(): Promise<void>;
  /** Calls back when the session has changed in another tab of the browser. `goOn` takes the new one over in this tab. */
  followOtherTabs(follow: (goOn: () => void) => void): void;
  /**
   * Calls back before the observers of the id, when requests are those of the next session already. `hasEnded` is false
   * where there was no session before: what was loaded then is meant for all, but may lack what the customer has marked.
   */
  onSessionChange(owner: object, forget: (hasEnded: boolean) => void): Handle;
  /**
   * For what goes on after a wait of its own, such as for a form: the answer fails with `SessionEnded` when it is called
   * after the present session has ended.
   */
  createSessionCheck(): () => void;
  /** Keeps it in the device's cache, for a start without a connection. */
  keepCopy(key: string, value: unknown): void;
  getCopy<T>(key: string): T | undefined;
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
  /** As the server last sent them; nothing before its first answer. */
  readonly profiles: Observable<Profile[] | undefined>;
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
  /** As the server last sent them, whichever class asked for them; nothing before its first answer. */
  readonly profiles: Observable<Profile[] | undefined>;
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
