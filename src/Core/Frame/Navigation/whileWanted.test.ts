import { waitTimeout } from '../Timing/waitTimeout';
import { whileWanted } from './whileWanted';

test('a slow screen of one module gives way to what is pressed next in another one', async () => {
  const createCoordinator = () => ({ onLeave: () => () => {} });
  const slow = whileWanted(
    createCoordinator(),
    waitTimeout(5).then(() => 'collection'),
  );
  const next = whileWanted(createCoordinator(), Promise.resolve('recording'));
  expect(await Promise.all([slow, next])).toEqual([undefined, 'recording']);
});
