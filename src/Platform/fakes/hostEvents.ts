/** What the application told its host, oldest first. */
export const hostEvents: Record<string, unknown>[] = [];

export const sendHostEvent = (record: Record<string, unknown>): void => void hostEvents.push(record);

export const reset = (): void => void (hostEvents.length = 0);
