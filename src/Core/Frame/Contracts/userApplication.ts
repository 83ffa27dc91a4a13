import type { Token } from '../Container/types';
import type { Observable } from '../Observables/Observable';

/** This installation as the server knows it. */
export interface UserApplication {
  version?: string;
  os?: string;
  /** The installation's own id: it stays the same for as long as the application is installed. */
  guid?: string;
  device?: string;
  bundle_version?: number | string;
  os_version?: number | string;
  build?: number | string;
  /** Empty once push notifications are stopped. */
  push_token?: string;
  [field: string]: unknown;
}

export interface IUserApplicationRepository {
  /** Begins to follow the application's state. */
  init(): void;
  get(): Observable<UserApplication>;
  /** A number whenever it can be read as one. */
  getApplicationBuild(): number | string | undefined;
  /** Sends the whole record with these changes. */
  updateUserApplication(changes?: UserApplication): Promise<Observable<UserApplication>>;
  updatePushToken(token: string): Promise<Observable<UserApplication>>;
}

export const IUserApplicationRepositoryType: Token<IUserApplicationRepository> = {
  description: 'IUserApplicationRepository',
};
