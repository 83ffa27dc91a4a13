import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const TipConfig = {
  provider: { description: 'TipProvider' },
  /** The studio's configuration has the module's section under "tip". */
  moduleName: 'Tip',
} satisfies ModuleConfig;
