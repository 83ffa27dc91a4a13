import { type Compared, type FieldValue, isToAdopt, toText } from './fieldRules';

test.each<[FieldValue, string]>([
  ['Tea', 'Tea'],
  [0, '0'],
  [undefined, ''],
  [null, ''],
  [Number.NaN, ''],
])('%p is shown as %p', (value, text) => {
  expect(toText(value)).toBe(text);
});

const last = (value: FieldValue, text: string): Compared => ({ value, text });

test.each<[why: string, text: string, value: FieldValue, last: Compared | undefined, isToAdopt: boolean]>([
  ['nothing is known of the field yet', '', undefined, undefined, true],
  ['a number reads like the text', '5', 5, undefined, false],
  ['a decimal point is being typed', '5.', 5, last(5, '5'), false],
  ['a minus is being typed', '-', Number.NaN, last(5, '5'), false],
  ['the field of a number was emptied', '', 0, last(5, '5'), false],
  ['there is a new value', 'a', 'b', last('a', 'a'), true],
  ['the value was taken away', 'a', undefined, last('a', 'a'), true],
  ['the caller refuses what was typed', '12a', '12', last('12', '12'), true],
  ['the caller keeps no value', 'typed', undefined, last(undefined, ''), false],
  ['the value was shown in another form', 'ABC', 'abc', last('abc', 'ABC'), false],
])('%s', (_why, text, value, compared, expected) => {
  expect(isToAdopt(text, value, compared)).toBe(expected);
});
