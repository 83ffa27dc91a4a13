import { readFontWeight } from './readFontWeight';

test.each([
  [undefined, 'regular'],
  [{}, 'regular'],
  [{ fontWeight: 'bold' }, 'bold'],
  [{ fontWeight: '300' }, 'light'],
  [{ fontWeight: 600 }, 'semibold'],
  [{ fontWeight: '700' }, 'bold'],
  [{ fontWeight: '500' }, undefined],
  [[{ fontWeight: '700' }, { fontWeight: '600' }, {}, null], 'semibold'],
  [[{ fontWeight: '700' }, { fontWeight: '800' }], undefined],
  [[{ fontWeight: '700' }, []], 'regular'],
  [[{ fontWeight: '700' }, [{ fontWeight: '800' }]], 'bold'],
  [[], 'regular'],
])('%j asks for %s', (style, weight) => {
  expect(readFontWeight(style)).toBe(weight);
});
