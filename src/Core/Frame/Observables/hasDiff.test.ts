import { hasDiff } from './hasDiff';

const animated = (value: number) => ({ value, __getValue: () => value });

test.each<[boolean, unknown, unknown]>([
  [true, 1, '1'],
  [true, NaN, NaN],
  [false, 0, -0],
  [true, null, undefined],
  [true, null, {}],
  [true, { a: 1 }, { a: 1, b: 2 }],
  [true, { a: 1, b: 2 }, { a: 1 }],
  [true, { a: { b: [1, { c: 2 }] } }, { a: { b: [1, { c: 3 }] } }],
  [true, [1, 2, 0], [1, 2]],
  [true, [1, 2], [1, 2, 0]],
  [true, [0], [null]],
  [true, [[]], [{ a: 1 }]],
  [true, [animated(1)], [{}]],
  [false, [animated(1)], [animated(2)]],
  [false, { a: 1 }, { a: 1, b: undefined }],
  [false, { a: 1, b: undefined }, { a: 1 }],
  [false, true, true],
  [true, true, false],
  [false, () => 1, () => 2],
  [false, { a: [1, { b: 'x' }] }, { a: [1, { b: 'x' }] }],
])('%s: %j and %j', (expected, a, b) => {
  expect(hasDiff(a, b)).toBe(expected);
});
