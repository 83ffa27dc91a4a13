import { AccessibilityInfo, Animated } from 'react-native';
import { repeat, run } from './motion';

const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

/** The numbers that a value goes through in the given time, without repetitions. */
async function follow(value: Animated.Value, time: number): Promise<number[]> {
  const seen: number[] = [];
  value.addListener(({ value: next }) => seen.push(next));
  await wait(time);
  value.removeAllListeners();
  return [...new Set(seen)];
}

const pulse = [0.5, 1].map((target) => ({ target, duration: 100 }));
const ring = [{ target: 360, duration: 100 }];

test('with reduced motion only rings turn, and whatever pulses by then comes to rest', async () => {
  const listen = jest.spyOn(AccessibilityInfo, 'addEventListener');
  const value = new Animated.Value(0);
  repeat(value, pulse);
  expect(await follow(value, 1000)).toContain(0.5);
  expect(Math.max(...(await follow(value, 1000)))).toBe(1);

  const setReduced = listen.mock.calls[0]![1] as unknown as (isReduced: boolean) => void;
  setReduced(true);
  expect(await follow(value, 1000)).toEqual([]);
  expect(JSON.stringify(value)).toBe('1');

  repeat(value, [{ target: 0 }, { target: 0.8 }]);
  expect(await follow(value, 1000)).toEqual([]);
  expect(JSON.stringify(value)).toBe('0.8');
  await expect(run(value, 0.3)).resolves.toBe(true);
  expect(JSON.stringify(value)).toBe('0.3');

  value.setValue(0);
  repeat(value, ring);
  expect((await follow(value, 1000)).length).toBeGreaterThan(3);
  value.stopAnimation();
  expect(jest.getTimerCount()).toBe(0);
});

test('what turns for ever is no interaction: lists would wait for its end with their next items', () => {
  const timing = jest.spyOn(Animated, 'timing');
  const value = new Animated.Value(0);
  repeat(value, ring);
  value.stopAnimation();
  expect(timing.mock.calls.map(([, { isInteraction }]) => isInteraction)).toEqual([false]);
});
