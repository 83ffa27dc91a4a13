import { rgbToHex } from './rgbToHex';
import { getAppearance } from './sheetStyle';

test.each([
  ['rgb(255, 0, 0)', '#ff0000'],
  ['rgba(28, 27, 24, 0.9)', '#1c1b18'],
  ['#ABCDEF', '#ABCDEF'],
  [8, 8],
  ['', ''],
  [undefined, undefined],
])('rgbToHex of %j', (value, hex) => {
  expect(rgbToHex(value)).toBe(hex);
});

test('Stripe gets hexadecimal colours, and everything else as the server may have changed it', () => {
  const kept = { font: null, list: ['rgb(1, 2, 3)'], primaryButton: { colors: { text: 'rgb(1, 2, 3)' } } };
  const colors = { icon: 'rgb(1, 2, 3)', primary: '#fff', primaryText: 'tomato' };
  expect(getAppearance({ ...kept, colors })).toEqual({
    ...kept,
    colors: { icon: '#010203', primary: '#ffffff', primaryText: '#ff6347' },
  });
});

test('a colour that cannot be read is left to Stripe', () => {
  jest.spyOn(console, 'log').mockImplementation();
  expect(getAppearance({ colors: { primary: 'tomatto' } })).toEqual({ colors: {} });
});
