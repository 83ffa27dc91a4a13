import type { Token } from '../Container/types';

/** The installation as the server knows it. */
export interface IUserApplicationRepository {
  /** A number whenever it can be read as one. */
  getApplicationBuild(): number | string | undefined;
}

export const IUserApplicationRepositoryType: Token<IUserApplicationRepository> = {
  description: 'IUserApplicationRepository',
};
