import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const BookConfig = { provider: { description: 'BookProvider' }, moduleName: 'book' } satisfies ModuleConfig;

/** The name by which the server can order a booking as a step of the start. */
export const BookAction = 'book';
