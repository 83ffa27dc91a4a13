import { NativeEventEmitter, NativeModules } from 'react-native';
import type { Subscription } from '../types';

/** Tells the program that this application is built into; without such a program nothing happens. */
export const sendHostEvent = (record: Record<string, unknown>): void => {
  NativeModules.EventsModule?.onEvent?.(record);
};

/** What that program tells the application: its native module emits each record under the name "onEvent". */
export const onHostEvent = (listener: (record: Record<string, unknown>) => void): Subscription => {
  const { EventsModule } = NativeModules;
  if (!EventsModule) return { remove() {} };
  return new NativeEventEmitter(EventsModule).addListener('onEvent', (record) =>
    listener(record as Record<string, unknown>),
  );
};
