import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const BookConfig = { provider: { description: 'BookProvider' }, moduleName: 'book' } satisfies ModuleConfig;
