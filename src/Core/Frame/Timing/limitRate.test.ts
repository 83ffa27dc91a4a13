import { limitRate } from './limitRate';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('calls without a pause get through, at most one in each wait, and the last one always', () => {
  const run = jest.fn();
  const limited = limitRate(run, 100);
  for (let time = 0; time < 250; time += 10) {
    limited(time);
    jest.advanceTimersByTime(10);
  }
  expect(run.mock.calls).toEqual([[0], [90], [190]]);
  jest.runAllTimers();
  expect(run.mock.calls.slice(3)).toEqual([[240]]);
  limited(1000);
  expect(run).toHaveBeenLastCalledWith(1000);
});
