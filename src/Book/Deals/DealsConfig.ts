import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const DealsConfig = { provider: { description: 'DealsProvider' }, moduleName: 'deals' } satisfies ModuleConfig;
