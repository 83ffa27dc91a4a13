import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const MembershipConfig = {
  provider: { description: 'MembershipProvider' },
  moduleName: 'membership',
} satisfies ModuleConfig;
