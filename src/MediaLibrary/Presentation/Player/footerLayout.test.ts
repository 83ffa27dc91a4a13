import { extractInteractions } from './footerLayout';

const others = (count: number) =>
  Array.from({ length: count }, (_, place) => ({ type: 'tertiary', action: `${place}` }) as const);
const names = (list: Array<{ action?: string }>) => list.map(({ action }) => action).join(' ');

test.each([
  [0, false, '', ''],
  [1, false, 'none', '0'],
  [3, false, '0 none', '1 2'],
  [4, false, '0 1', '2 3'],
  [3, true, '', '0 1 2'],
])('%d small actions (one row: %s) stand around the others as "%s" and "%s"', (count, isCompact, start, end) => {
  const playing = [
    { type: 'tertiary', action: 'prev' },
    { type: 'primary', action: 'play' },
    { type: 'secondary', action: 'forward' },
  ] as const;
  const groups = extractInteractions([...others(count), ...playing], isCompact);
  expect(names(groups.start)).toBe(start);
  expect(names(groups.center)).toBe('prev play forward');
  expect(names(groups.end)).toBe(end);
});
