import type { Token } from '../Container/types';

export interface IApplicationRepository {
  /** Adds the name to the list of registered modules, once. */
  registerModule(moduleName: string): void;
}

export const IApplicationRepositoryType: Token<IApplicationRepository> = { description: 'IApplicationRepository' };
