import { NativeModules } from 'react-native';

/** Tells the program that this application is built into; without one nobody listens. */
export const sendHostEvent = (record: Record<string, unknown>): void => {
  NativeModules.EventsModule?.onEvent(record);
};
