/*
 * Checks the widths around each step, such as 599 and 600, the limit of three columns, and rows
 * that are short or absent.
 */
import { getColumnCount, toRows } from './layOut';

test.each([
  [1, 1],
  [599, 1],
  [600, 2],
  [899, 2],
  [900, 3],
  [1500, 3],
])('a list of %d points has %d columns', (width, columns) => {
  expect(getColumnCount(width)).toBe(columns);
});

test('the last row may be shorter, and before the columns are known there is none', () => {
  expect(toRows([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect([toRows([1], 0), toRows([], 3)]).toEqual([[], []]);
});
