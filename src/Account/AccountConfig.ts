import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const AccountConfig = {
  provider: { description: 'AccountProvider' },
  moduleName: 'account',
} satisfies ModuleConfig;
