import { createApp } from '../app';
import { ask, openSession } from '../testClient';

const [TENTH, OWN, AMOUNT] = [101620, 101623, 101624];

test('a bought booking takes one tip, and a further one where the studio allows it', async () => {
  const app = createApp();
  const anna = await openSession(app, { email: 'anna@lumet.test' });
  const read = async (id: number, headers = anna) =>
    (await ask(app, `GET bookings/${id}/tip_choice`, { headers })).data;
  const give = async (id: number, choice: object) => {
    const answer = await ask(app, `POST bookings/${id}/tip`, { headers: anna, data: { choice_items: [choice] } });
    return answer.error?.[0].code ?? answer.success[0].message;
  };
  const own = (value: number) => ({ id: OWN, value: 1, choice_items: [{ id: AMOUNT, value }] });

  expect(await read(9001)).toMatchObject({
    type: 'tip',
    customize: { tipped: false },
    payload: { units: [{ name: 'Mia Hart' }] },
  });
  expect([await give(9001, own(0.5)), await give(9001, { id: TENTH, value: 0 })]).toEqual([400, 400]);
  expect([await give(9001, { id: TENTH, value: 1 }), await give(9001, own(5))]).toEqual([
    'Thank you! They will be glad.',
    409,
  ]);
  expect(await read(9001)).toMatchObject({ customize: { tipped: true, status: 'success' } });

  expect((await read(9002)).customize).toMatchObject({ tipped: true, can_add_tip: true });
  await give(9002, { id: TENTH, value: 1 });
  expect(await give(9002, own(20))).toBe('Thank you! They will be glad.');
  const chosen = (await read(9002)).choice_items.filter(({ value }: { value: number }) => value);
  expect(chosen).toMatchObject([{ id: OWN, choice_items: [{ value: 20 }] }]);

  // Not paid yet, and somebody else's.
  expect([await read(9003), await give(9003, own(5))]).toEqual([null, 404]);
  expect(await read(9001, await openSession(app, { email: 'ben@lumet.test' }))).toBeNull();
});
