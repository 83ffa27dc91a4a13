import { canTake, listSlots, minuteOf, type Plan, readMinute } from './slots';

// A Monday.
const DAY = '2027-03-01';
const plan = (changes: Partial<Plan> = {}, minutes = 60): Plan => ({
  visit: { minutes, price: 1800, member_price: 1200 },
  who: 105,
  now: readMinute(DAY, '07:00'),
  busy: [],
  ...changes,
});
const timesOf = (one: Plan, from = DAY, to = from) =>
  listSlots(one, readMinute(from), readMinute(to)).map(({ date, timeslots = [] }) =>
    [date.slice(-2), ...timeslots.filter(({ available }) => available).map(({ time }) => time.slice(0, 2))].join(' '),
  );

test.each([
  ['a whole day', plan(), '01 09 10 11 13 14 16 17'],
  ['what begins now is over', plan({ now: readMinute(DAY, '14:00') }), '01 16 17'],
  ['long visits end in time', plan({}, 120), '01 09 10 13 16'],
  [
    'nobody is in two places',
    plan({ busy: [{ start: readMinute(DAY, '10:30'), minutes: 60, who: 105 }] }),
    '01 09 13 14 16 17',
  ],
  [
    'others may be there',
    plan({ busy: [{ start: readMinute(DAY, '10:00'), minutes: 60, who: 3 }] }),
    '01 09 10 11 13 14 16 17',
  ],
  [
    'what is sold is sold for all',
    plan({ busy: [{ start: readMinute(DAY, '09:00'), minutes: 60 }] }),
    '01 10 11 13 14 16 17',
  ],
])('times: %s', (_, one, times) => {
  expect(timesOf(one)).toEqual([times]);
});

test('a day without times is left out, the last one asked for is not', () => {
  const days = timesOf(plan({ now: readMinute(DAY, '18:00') }), DAY, '2027-03-08').map((day) => day.slice(0, 2));
  expect(days).toEqual(['02', '03', '04', '05', '06', '08']);
});

test('the members have the last hour for themselves until the one before it begins', () => {
  const lastOf = (now: string) => {
    const one = plan({ members_hour: true, now: readMinute(DAY, now) });
    const { choices, tags } = listSlots(one, readMinute(DAY), readMinute(DAY))[0]!.timeslots!.at(-1)!;
    const items = choices![0]!.choice_items!;
    return [tags, ...items.map((item) => [item.display_price, item.tags, canTake(one, Number(item.id))])];
  };
  expect(lastOf('15:59')).toEqual([
    ['members_only'],
    ['£18.00', ['regular_price', 'members_only'], false],
    ['£12.00', ['member_price'], true],
  ]);
  expect(lastOf('16:00')).toEqual([[], ['£18.00', ['regular_price'], true], ['£12.00', ['member_price'], true]]);
});

test('what costs all the same has one price, at which members take it, too', () => {
  const tour = plan({ visit: { minutes: 60, price: 0, member_price: 0 } });
  const [first] = listSlots(tour, readMinute(DAY), readMinute(DAY))[0]!.timeslots!;
  expect(first!.choices).toMatchObject([{ choice_items: [{ display_price: 'Free', tags: ['regular_price'] }] }]);
});

test('the ids of times differ over all days, and summer time moves none', () => {
  const ids = listSlots(plan(), readMinute('2027-03-20'), readMinute('2027-04-03')).flatMap(({ timeslots }) =>
    timeslots!.flatMap(({ choices }) => choices![0]!.choice_items!.map(({ id }) => Number(id))),
  );
  expect(new Set(ids).size).toBe(ids.length);
  const day = (Date.UTC(2027, 2, 29) - Date.UTC(2020, 0, 1)) / 86_400_000;
  expect(ids).toContain(day * 100_000 + 9 * 600 + 1);
  expect(minuteOf(new Date(2027, 2, 29, 9).getTime())).toBe(readMinute('2027-03-29', '09:00'));
});
