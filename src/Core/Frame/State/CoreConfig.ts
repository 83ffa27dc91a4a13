import type { ModuleConfig } from '../Application/types';

export const CoreConfig = {
  provider: { description: 'Core' },
  moduleName: 'application',
} satisfies ModuleConfig;
