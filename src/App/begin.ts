import { Application } from '../Core/Frame/Application/Application';
import type { Token } from '../Core/Frame/Container/types';
import { startCore } from '../Core/Frame/StartUp/startCore';
import { CoreConfig } from '../Core/Frame/State/CoreConfig';

export function core<T>(token: Token<T>): T {
  return Application.providers.getProvider(CoreConfig.provider)!.resolveSync(token)!;
}

/** Shows what the device remembers at once, then what the server says. */
export const begin = (): Promise<boolean> => startCore({ analytics: true });
