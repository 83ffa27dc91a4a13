import { createFont, getFontWeight } from './fontKeys';

test('a family is found by style, and by its name alone in the regular style', () => {
  const files = { regular: 'file:///a.otf', bold_italic: 7, light: undefined };
  expect(createFont({ name: 'Open Sans', stylesheet: 'https://fonts.example/a.css', ...files })).toEqual({
    'open sans_regular': 'file:///a.otf',
    'open sans_bold_italic': 7,
    'Open Sans': 'file:///a.otf',
    'open sans': 'file:///a.otf',
  });
  expect(createFont({ name: 'Lato', bold: 'file:///b.otf' })).toEqual({ lato_bold: 'file:///b.otf' });
});

test.each([
  ['semibold_italic', 600],
  ['bold', 700],
  ['black', 400],
  ['', 400],
])('the weight of "%s" is %d', (style, weight) => expect(getFontWeight(style)).toBe(weight));
