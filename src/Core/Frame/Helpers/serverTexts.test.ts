import { formatDate, parseString, removeHTML, type Placeholders } from './serverTexts';

// 5 January 2024, 09:30 on this device.
const time = new Date(2024, 0, 5, 9, 30).getTime() / 1000;
const by = (format: string) => ({ datetime_formatting: { format } });

beforeEach(() => {
  Date.locale = 'en-GB';
});

afterEach(() => {
  Date.locale = undefined;
  jest.restoreAllMocks();
});

test.each<[text: string | number | boolean | undefined, values: Placeholders | undefined, result: string]>([
  ['From [$start] with [$name]', { start: time, name: 'Mia' }, 'From 2024-01-05 09:30 with Mia'],
  ['[$a], [$a] and [$a], not [$b]', { a: 'tea' }, 'tea, tea and tea, not [$b]'],
  ['[$zero][$none][$empty][$no]|', { zero: 0, none: null, empty: '', no: false }, '|'],
  ['[$yes] [$record] [$list]', { yes: true, record: { a: 1 }, list: [1] }, 'true {"a":1} [1]'],
  ['[$a] costs [$b]', { a: '$& $$ [$b]', b: '$1' }, '$& $$ $1 costs $1'],
  ['[$a] [$b]', { a: 1e20, b: Infinity }, '100000000000000000000 Infinity'],
  ['%2$ after %1$, %1$ at %3$', ['one', '$&two', time], '$&two after one, one at 2024-01-05 09:30'],
  ['%1$|%2$|%3$', [null, 1e20], '|100000000000000000000|%3$'],
  ['%11$', 'a b c d e f g h i j k'.split(' '), 'k'],
  ['[$a] %1$', [], '[$a] %1$'],
  ['[$a]', undefined, '[$a]'],
  ['', { a: 1 }, ''],
  [2027, { a: 1 }, '2027'],
  [0, undefined, '0'],
  [false, undefined, ''],
  [undefined, { a: 1 }, ''],
])('%j with %j', (text, values, result) => {
  expect(parseString(text as string, values, by('YYYY-MM-DD HH:mm'))).toBe(result);
});

test.each<[string, () => Placeholders]>([
  ['[$at]', () => ({ at: time })],
  ['%1$', () => [time]],
])('%s keeps its text with the same values, and gets a new one with new values or another locale', (text, create) => {
  const values = create();
  expect(parseString(text, values, by('HH:mm'))).toBe('09:30');
  expect(parseString(text, values, by('YYYY'))).toBe('09:30');
  expect(parseString(text, create(), by('YYYY'))).toBe('2024');
  const others = create();
  expect(parseString(text, others)).toBe('5 Jan 2024, 09:30');
  Date.locale = 'de-DE';
  expect(parseString(text, others)).toBe('5. Jan. 2024, 09:30');
});

test('a pattern that cannot be written gives date and time as usual', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const date = new Date(time * 1000);
  jest.spyOn(date, 'format').mockImplementation(() => {
    throw new RangeError('No such token');
  });
  expect(formatDate(date, by('?'))).toBe('5 Jan 2024, 09:30');
  expect(warn).toHaveBeenLastCalledWith('Invalid date format ?!');
});

test.each([
  ['\n<p>Morning&nbsp;<b class="x">flow</b></p>\n', 'Morning flow'],
  ['Mia&rsquo;s &amp; Jo’s', "Mia's &amp; Jo’s"],
  ['1 < 2 <b', '1 < 2 <b'],
  ['<b\n>A', '<b\n>A'],
])('%j without markup', (text, result) => {
  expect(removeHTML(text)).toBe(result);
});
