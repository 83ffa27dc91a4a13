import { getArrows, getInView, getPlace } from './sectionArrows';

const width = 300;

test.each([
  [{ width, contentWidth: 300 }, 'fits'],
  [{ width, contentWidth: 900 }, 'between'],
  [{ width, contentWidth: 900, offset: 0 }, 'start'],
  [{ width, contentWidth: 900, offset: -20 }, 'start'],
  [{ width, contentWidth: 900, offset: 300 }, 'between'],
  [{ width, contentWidth: 900, offset: 599.6 }, 'end'],
  // Further items came, then the window grew until all of them fit.
  [{ width, contentWidth: 1200, offset: 600 }, 'between'],
  [{ width: 1400, contentWidth: 1200, offset: 0 }, 'fits'],
] as const)('a list with %j stands at "%s"', (metrics, place) => {
  expect(getPlace(metrics)).toBe(place);
});

test.each([
  ['at first', 'between', [], 5, '- 1'],
  ['at the start', 'start', [0, 1, 2], 5, '- 1'],
  ['in the middle', 'between', [1, 2, 3], 5, '0 2'],
  ['with the last item in view', 'between', [2, 3, 4], 5, '1 -'],
  ['after further items came', 'between', [2, 3, 4], 8, '1 3'],
  ['after most items have gone', 'between', [6, 7], 3, '0 -'],
  ['at the end of items wider than the list', 'end', [], 5, '0 -'],
  ['at the start of one that has not told yet', 'start', [3, 4], 5, '- 4'],
] as const)('%s the arrows lead to', (_, place, indices, count, expected) => {
  const { previous, next } = getArrows(place, getInView(indices, { first: 0, last: -1 }), count);
  const targets = [previous, next].map(({ isDisabled, target }) => (isDisabled ? '-' : target));
  expect(targets.join(' ')).toBe(expected);
});

test('from the last item of a round list an arrow leads to the first', () => {
  expect(getArrows('end', { first: 2, last: 2 }, 3, true)).toEqual({
    previous: { isDisabled: false, target: 1 },
    next: { isDisabled: false, target: 0 },
  });
});

test('a list that sees no item whole is where the last step has led', () => {
  const before = { first: 2, last: 2 };
  expect(getInView([], before)).toBe(before);
});
