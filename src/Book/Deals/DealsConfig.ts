import type { ModuleConfig } from '#/Core/Frame/Application/types';

/** The business's offers, a small module beside the booking. Hosts alone open it. */
export const DealsConfig = { provider: { description: 'DealsProvider' }, moduleName: 'deals' } satisfies ModuleConfig;
