import { isRecord } from '#/Core/Frame/Helpers/isRecord';

/** A record of a request: anything else counts as an empty one. */
export const asRecord = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});
