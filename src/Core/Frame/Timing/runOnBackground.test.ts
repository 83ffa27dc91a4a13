import { runOnBackground } from './runOnBackground';

test('lets the current turn end first, then hands on the result', async () => {
  const order: string[] = [];
  const result = runOnBackground(() => order.push('task'));
  await Promise.resolve();
  order.push('caller');

  await expect(result).resolves.toBe(2);
  expect(order).toEqual(['caller', 'task']);
});

test('passes a failure on', async () => {
  const failure = new Error('offline');
  await expect(runOnBackground(() => Promise.reject(failure))).rejects.toBe(failure);
});
