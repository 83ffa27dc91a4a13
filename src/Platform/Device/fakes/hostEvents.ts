import { Listeners } from '#/Platform/listeners';

type HostRecord = Record<string, unknown>;

const listeners = new Listeners<HostRecord>();

/** What the application told its host, oldest first. */
export const hostEvents: HostRecord[] = [];

export const sendHostEvent = (record: HostRecord): void => void hostEvents.push(record);

export const onHostEvent = (listener: (record: HostRecord) => void) => listeners.add(listener);

/** The host tells the application something. */
export const emitHostEvent = (record: HostRecord): void => listeners.emit(record);

export const reset = (): void => {
  hostEvents.length = 0;
  listeners.clear();
};
