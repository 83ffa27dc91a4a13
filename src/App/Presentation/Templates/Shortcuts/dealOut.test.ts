/*
 * Checks the order in which items are dealt out to rows.
 */
import { dealOut } from './dealOut';

const items = [0, 1, 2, 3, 4, 5, 6];

// Missing or zero rows count as one, and nine shrink to seven, one for each item.
test.each([
  [
    3,
    [
      [0, 3, 6],
      [1, 4],
      [2, 5],
    ],
  ],
  [
    2,
    [
      [0, 2, 4, 6],
      [1, 3, 5],
    ],
  ],
  [undefined, [items]],
  [0, [items]],
  [9, items.map((item) => [item])],
])('deals seven items out to %p rows', (rows, expected) => {
  expect(dealOut(items, rows)).toEqual(expected);
});

test('nothing makes no row', () => {
  expect(dealOut([], 3)).toEqual([]);
});
