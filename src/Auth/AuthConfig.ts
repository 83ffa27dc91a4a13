import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const AuthConfig = { provider: { description: 'AuthProvider' }, moduleName: 'auth' } satisfies ModuleConfig;
