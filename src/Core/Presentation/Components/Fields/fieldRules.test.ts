import { type FieldValue, isSame, toText } from './fieldRules';

test.each<[FieldValue, string]>([
  ['Tea', 'Tea'],
  [0, '0'],
  [undefined, ''],
  [null, ''],
  [Number.NaN, ''],
])('%p is shown as %p', (value, text) => {
  expect(toText(value)).toBe(text);
});

test.each<[text: string, value: FieldValue, isSame: boolean]>([
  ['5', 5, true],
  ['5.', 5, true],
  ['', 0, true],
  ['-', Number.NaN, true],
  ['6', 5, false],
  ['5.', '5', false],
  ['', undefined, false],
])('the text "%s" stands for %p: %p', (text, value, expected) => {
  expect(isSame(text, value)).toBe(expected);
});
