import { debounce } from './debounce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('runs once with the latest arguments and answers every caller of the burst', async () => {
  const search = jest.fn(async (text: string) => `found ${text}`);
  const debounced = debounce(search, 200);

  const first = debounced('m');
  jest.advanceTimersByTime(199);
  const second = debounced('massage');
  jest.advanceTimersByTime(199);
  expect(search).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);

  await expect(Promise.all([first, second])).resolves.toEqual(['found massage', 'found massage']);
  expect(search.mock.calls).toEqual([['massage']]);
});

test.each([
  [
    'thrown',
    () => {
      throw new Error('offline');
    },
  ],
  [
    'rejected',
    async () => {
      throw new Error('offline');
    },
  ],
])('hands a %s failure to every caller, and works again afterwards', async (_, fail) => {
  const run = jest.fn<unknown, []>(() => 'fine').mockImplementationOnce(fail);
  const debounced = debounce(run);

  const answers = Promise.allSettled([debounced(), debounced()]);
  jest.runAllTimers();
  expect((await answers).map(({ status }) => status)).toEqual(['rejected', 'rejected']);

  const next = debounced();
  jest.runAllTimers();
  await expect(next).resolves.toBe('fine');
});

test('a call while a run lasts begins a burst of its own', async () => {
  const ends: ((text: string) => void)[] = [];
  const debounced = debounce(() => new Promise<string>((resolve) => ends.push(resolve)));

  const first = debounced();
  jest.runAllTimers();
  const second = debounced();
  jest.runAllTimers();
  ends[1]?.('second');
  ends[0]?.('first');

  await expect(Promise.all([first, second])).resolves.toEqual(['first', 'second']);
});

test('a cancelled burst never runs', () => {
  const run = jest.fn();
  const debounced = debounce(run);
  void debounced();
  debounced.cancel();
  expect(jest.getTimerCount()).toBe(0);
  expect(run).not.toHaveBeenCalled();
});
