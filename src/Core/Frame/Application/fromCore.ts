import type { Token } from '../Container/types';
import { CoreConfig } from '../State/CoreConfig';
import { Application } from './Application';

/** For pages and tests, which use the core from outside. Classes declare what they depend on. */
export const fromCore = <T>(token: Token<T>): T =>
  Application.providers.getProvider(CoreConfig.provider)!.resolveSync(token)!;
