import { Color } from './Color';

// What browsers draw for the CSS filters of these names.
test.each<[string, Color, string]>([
  ['channels out of range', new Color(300, -5, 10), 'rgb(255, 0, 10)'],
  ['invert', new Color(0, 0, 0).invert(), 'rgb(255, 255, 255)'],
  ['half inverted', new Color(0, 80, 255).invert(0.5), 'rgb(128, 128, 128)'],
  ['contrast, a half taken upward', new Color(100, 100, 100).contrast(2), 'rgb(73, 73, 73)'],
  ['the shade of a pressed button', new Color(219, 0, 125).brightness(0.6), 'rgb(131, 0, 75)'],
  ['grayscale', new Color(255, 0, 0).grayscale(), 'rgb(54, 54, 54)'],
  ['half grayscale', new Color(255, 0, 0).grayscale(0.5), 'rgb(155, 27, 27)'],
  ['sepia', new Color(255, 255, 255).sepia(), 'rgb(255, 255, 239)'],
  ['saturate', new Color(200, 100, 100).saturate(2), 'rgb(255, 79, 79)'],
  ['half a turn of the hue', new Color(255, 0, 0).hueRotate(180), 'rgb(0, 109, 109)'],
  ['a third of a turn', new Color(255, 0, 0).hueRotate(120), 'rgb(0, 113, 0)'],
])('%s', (_, color, text) => {
  expect(color.toString()).toBe(text);
});

test.each([
  [new Color(255, 0, 0), { h: 0, s: 100, l: 50 }],
  [new Color(0, 255, 0), { h: 100 / 3, s: 100, l: 50 }],
  [new Color(255, 0, 255), { h: 250 / 3, s: 100, l: 50 }],
  [new Color(51, 51, 51), { h: 0, s: 0, l: 20 }],
])('hue, saturation and lightness of %s', (color, { h, s, l }) => {
  const hsl = color.hsl();
  expect(hsl.h).toBeCloseTo(h);
  expect(hsl.s).toBeCloseTo(s);
  expect(hsl.l).toBeCloseTo(l);
});
