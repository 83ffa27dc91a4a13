import type { ModuleConfig } from '#/Core/Frame/Application/types';
import type { ProxyReference, Token } from '#/Core/Frame/Container/types';

/** Names what a module does for others. Neither the module nor the class behind the token is loaded by that. */
export const contract = <T>({ provider }: ModuleConfig, type: Token<T>): ProxyReference<T> => ({ provider, type });
