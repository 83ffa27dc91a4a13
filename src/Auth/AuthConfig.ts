import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const AuthConfig = { provider: { description: 'AuthProvider' }, moduleName: 'auth' } satisfies ModuleConfig;

/** The tabs of the sign screen, as its route names them in `screen`. */
export const SignTabs = { Welcome: 'welcome', SignIn: 'sign-in', SignUp: 'sign-up' } as const;
