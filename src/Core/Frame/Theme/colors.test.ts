import {
  checkColorType,
  getComponentColor,
  getContentColor,
  getPageColors,
  getTextColor,
  hexToRgb,
  stringToRgb,
} from './colors';
import type { SchemeColors } from './types';

test.each([
  ['#ABC', 'rgb(170, 187, 204)'],
  ['abc', 'rgb(170, 187, 204)'],
  ['#db007d', 'rgb(219, 0, 125)'],
  ['#db007d80', 'rgba(219, 0, 125, 0.5)'],
  ['tomato', 'rgb(255, 99, 71)'],
  ['rgba(180,83,42)', 'rgb(180, 83, 42)'],
  ['rgba(1, 2, 3, 0.25)', 'rgba(1, 2, 3, 0.25)'],
  ['hsl(0, 100%, 50%)', 'rgb(255, 0, 0)'],
  ['', ''],
])('hexToRgb of "%s"', (color, rgb) => {
  expect(hexToRgb(color)).toBe(rgb);
});

test.each(['#abcde', 'tomatto', 'rgb(70%, 30%, 16%)', 'rgb(1, 2, 3'])(
  'the console tells that "%s" cannot be read',
  (color) => {
    const log = jest.spyOn(console, 'log').mockImplementation();
    expect(hexToRgb(color)).toBeUndefined();
    expect(log).toHaveBeenCalledWith(`Unabled to convert hex to rgb ${color}`);
    log.mockRestore();
  },
);

test.each([
  ['#fff', 'rgba(255, 255, 255, 1)'],
  ['#ffffff80', 'rgba(255, 255, 255, 0.5)'],
  ['rgb(1, 2, 3)', 'rgba(1, 2, 3, 1)'],
  ['rgba(1, 2, 3, 0.5)', 'rgba(1, 2, 3, 0.5)'],
  ['red', 'red'],
])('stringToRgb of "%s"', (color, rgba) => {
  expect(stringToRgb(color)).toBe(rgba);
});

test.each([
  ['rgb(141, 141, 141)', 'light'],
  ['rgb(142, 142, 142)', 'dark'],
  ['rgba(142, 142, 142, 0.1)', 'dark'],
  ['#fff', 'dark'],
  ['rgb(219, 0, 125)', 'light'],
  ['transparent', 'light'],
  ['', 'dark'],
  [undefined, 'dark'],
])('content on "%s" is %s', (color, type) => {
  expect(checkColorType(color)).toBe(type);
});

test.each([
  ['#3c0e5b', '#2b2233', '#fff'],
  ['#ffffff', '#2b2233', '#2b2233'],
  ['#ffffff', '#f3eef7', '#172A41'],
  ['#ffffff', undefined, '#172A41'],
])('on "%s", in a theme with texts in "%s", content is "%s"', (ground, text, color) => {
  expect(getContentColor(ground, text)).toBe(color);
});

test.each([
  ['a bright page', '#fbf9f5', '#2b2233', '#3c0e5b', '#2b2233', '#3c0e5b'],
  ['a dark page, where the primary colour would vanish', '#1d1626', '#fff', '#3c0e5b', '#fff', '#fff'],
  ['a dark scheme whose ground stayed white', '#fff', '#fff', '#3c0e5b', '#172A41', '#3c0e5b'],
])('dialogs of %s', (_, background, text, primary, drawn, accent) => {
  const colors = { background, text, primary } as SchemeColors;
  expect(getPageColors({ colors })).toEqual({ ground: background, text: drawn, accent });
});

test('a component takes the last colour of its style', () => {
  const red = { color: 'red' };
  expect(getComponentColor('blue', [red, {}])).toBe('red');
  expect(getComponentColor('blue', [red, { color: 'light' }])).toBe('rgb(255, 255, 255)');
  expect(getComponentColor('blue', [[red], undefined])).toBe('blue');
  expect(getComponentColor('blue', red)).toBe('red');
  expect(getComponentColor('blue', red, true)).toBe('rgb(255, 255, 255)');
});

test('a text also takes the colour of a nested list', () => {
  const nested = [[{ color: 'red' }], {}, false] as const;
  expect(getTextColor(nested)).toBe('red');
  expect(getTextColor([nested, { color: 'light' }])).toBe('rgb(255, 255, 255)');
  expect(getTextColor([])).toBeUndefined();
  expect(getTextColor(undefined)).toBeUndefined();
});
