import type { ModuleConfig } from '#/Core/Frame/Application/types';

export const BookConfig = { provider: { description: 'BookProvider' }, moduleName: 'book' } satisfies ModuleConfig;

/** The step of a start that the server orders: a booking. */
export const BookAction = 'book';
