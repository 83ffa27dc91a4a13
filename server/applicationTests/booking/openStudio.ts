import type { Hono } from 'hono';
import { createApp } from '../../app';
import { order } from '../../testClient';

/** A Monday, half an hour before the studio opens. Only the date stands still: requests take their time. */
const NOW = new Date('2027-03-01T08:30');
const TIMERS = [
  'setTimeout',
  'clearTimeout',
  'setInterval',
  'clearInterval',
  'setImmediate',
  'clearImmediate',
] as const;

/** A fresh studio for each test, in which there are free times. */
export function openStudio() {
  const app = createApp();
  beforeEach(async () => {
    jest.useFakeTimers({ now: NOW, doNotFake: [...TIMERS, 'hrtime', 'nextTick', 'performance', 'queueMicrotask'] });
    await order(app, 'reset');
  });
  afterEach(() => jest.useRealTimers());
  return app;
}

/** Yoga at home then asks for the address before all else, and not again at the summary, which takes it with the contact. */
export async function askForAddressOnce(app: Hono): Promise<void> {
  const record = { kind: 'service', id: 102 };
  const { choices } = await order(app, 'record', record);
  choices[0].positions = ['init'];
  await order(app, 'record', { ...record, patch: { choices } });
}
