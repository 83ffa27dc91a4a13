import { NativeEventEmitter, NativeModules } from 'react-native';
import type { Subscription } from '../types';

/**
 * A copy as JSON has it. An error's message and stack are no fields, so they are added. What JSON refuses must not keep an
 * event back: a record that leads back to itself lacks that link, and the longest numbers become texts.
 */
function toPlain(record: object): unknown {
  /** The records around the present value, and what is written in place of each. */
  const around: Array<{ value: object; written: object }> = [];
  const text = JSON.stringify(record, function (this: object, _key, value: unknown) {
    if (typeof value === 'bigint') return String(value);
    if (typeof value !== 'object' || value === null) return value;
    while (around.length && around.at(-1)!.written !== this) around.pop();
    if (around.some((outer) => outer.value === value)) return undefined;
    const written =
      value instanceof Error ? { ...(value as object), message: value.message, stack: value.stack } : value;
    around.push({ value, written });
    return written;
  });
  return JSON.parse(text);
}

/**
 * Tells the program that this application is built into; without such a program nothing happens. React Native copies plain
 * records alone, and would hand on dates and errors as empty ones: that program reads them as JSON has them.
 */
export const sendHostEvent = (record: Record<string, unknown>): void => {
  NativeModules.EventsModule?.onEvent?.(toPlain(record));
};

/** What that program tells the application: its native module emits each record under the name "onEvent". */
export const onHostEvent = (listener: (record: Record<string, unknown>) => void): Subscription => {
  const { EventsModule } = NativeModules;
  if (!EventsModule) return { remove() {} };
  return new NativeEventEmitter(EventsModule).addListener('onEvent', (record) =>
    listener(record as Record<string, unknown>),
  );
};
