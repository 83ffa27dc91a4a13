import { NativeEventEmitter, NativeModules } from 'react-native';
import type { Subscription } from '../types';

/** An error's message and stack are no fields that could be copied. */
const toPlain = (_key: string, value: unknown): unknown =>
  value instanceof Error ? { ...(value as object), message: value.message, stack: value.stack } : value;

/**
 * Tells the program that this application is built into; without such a program nothing happens. React Native copies plain
 * records alone, and would hand on dates and errors as empty ones: that program reads them as JSON has them.
 */
export const sendHostEvent = (record: Record<string, unknown>): void => {
  NativeModules.EventsModule?.onEvent?.(JSON.parse(JSON.stringify(record, toPlain)));
};

/** What that program tells the application: its native module emits each record under the name "onEvent". */
export const onHostEvent = (listener: (record: Record<string, unknown>) => void): Subscription => {
  const { EventsModule } = NativeModules;
  if (!EventsModule) return { remove() {} };
  return new NativeEventEmitter(EventsModule).addListener('onEvent', (record) =>
    listener(record as Record<string, unknown>),
  );
};
