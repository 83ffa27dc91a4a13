import { createApp } from '../app';
import { ask, openSession } from '../testClient';

const app = createApp();

test('a place is taken once, given back, and gone when the class is full', async () => {
  const open = async (person: object) => {
    const headers = await openSession(app, person);
    return async (request: string) => {
      const { data, error } = await ask(app, request, { headers });
      return error ? error[0].code : [data?.participants_count, data?.cta_button?.action.type];
    };
  };
  const ben = await open({ email: 'ben@lumet.test' });
  const guest = await open({ guest: true });
  expect(await ben('GET events/701')).toEqual([11, 'enroll']);
  expect(await guest('POST events/701/enroll')).toBe(403);
  expect(await ben('POST events/701/enroll')).toEqual([12, 'unenroll']);
  expect(await ben('POST events/701/enroll')).toBe(409);
  expect(await guest('GET events/701')).toEqual([12, 'enroll']);
  expect(await ben('POST events/701/unenroll')).toEqual([11, 'enroll']);
  expect(await ben('POST events/701/unenroll')).toBe(409);
  expect(await ben('GET events/704')).toEqual([20, undefined]);
  expect(await ben('POST events/704/enroll')).toBe(409);
  expect(await ben('POST events/799/enroll')).toBe(404);
});
