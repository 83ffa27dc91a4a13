import type { ModuleConfig } from '#/Core/Frame/Application/types';

/** Shares texts, looks and events with the account. */
export const PreferencesConfig = {
  provider: { description: 'PreferencesProvider' },
  moduleName: 'account',
} satisfies ModuleConfig;
