import { exchange } from '#/Core/Data/Server/exchange';
import { loadInTurn } from './loadInTurn.web';

/** Something has come over the line, such as a picture. */
let arrive: () => void;

class Arrivals {
  constructor(tell: () => void) {
    arrive = tell;
  }
  observe(): void {}
  disconnect(): void {}
}

const setConnection = (connection?: object) =>
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { connection } });

const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { PerformanceObserver: Arrivals });
  setConnection();
});

/** Scripts that note when they are asked for, and come when `finish` is called. */
function createLoads(count: number) {
  const asked: number[] = [];
  let finish = (_error?: Error) => {};
  const loads = Array.from({ length: count }, (_, place) => () => {
    asked.push(place);
    return new Promise<void>((resolve, reject) => (finish = (error) => (error ? reject(error) : resolve())));
  });
  return { asked, loads, finish: (error?: Error) => finish(error) };
}

test('late scripts come one after the other, behind pictures and answers, and none after a failure', async () => {
  const { asked, loads, finish } = createLoads(3);
  const ended = loadInTurn(loads).catch(({ message }: Error) => message);
  await wait(150);
  arrive();
  await wait(150);
  expect(asked).toEqual([]);
  await wait(100);
  expect(asked).toEqual([0]);

  let answer!: (response: Response) => void;
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const pressed = exchange({ method: 'GET', url: 'https://studio.test/menus', headers: {} });
  finish();
  await wait(5000);
  expect(asked).toEqual([0]);
  answer(new Response('{}'));
  await pressed;
  await wait(500);
  expect(asked).toEqual([0, 1]);

  finish(new Error('No connection'));
  await expect(ended).resolves.toBe('No connection');
  expect(loads).toHaveLength(2);
});

test.each([
  ['Safari, which tells nothing', undefined, true],
  ['a fast line', { effectiveType: '4g', downlink: 10, saveData: false }, true],
  ['a fast line that answers late', { effectiveType: '3g', downlink: 5 }, true],
  ['a slow line', { effectiveType: '4g', downlink: 0.55 }, false],
  ['a customer who saves data', { downlink: 10, saveData: true }, false],
  ['a phone on its way', { downlink: 10, type: 'cellular' }, false],
])('%s: whether late scripts come ahead', async (_, connection, isLoaded) => {
  setConnection(connection);
  const { asked, loads } = createLoads(1);
  void loadInTurn(loads);
  await wait(1000);
  expect(asked).toHaveLength(isLoaded ? 1 : 0);
});
