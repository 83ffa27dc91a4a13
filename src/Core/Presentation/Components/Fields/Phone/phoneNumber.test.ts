/*
 * Checks the phone field's functions by three tables: how a field begins, what a row of typing and
 * picking leads to, and how it takes a new value from its caller. A state is written as the
 * country's two letters, a space and the national digits. The middle table also plays the caller
 * and hands each reported number back before the next step, since what is shown has to outlast
 * that echo.
 */
import { getCountry } from './countries';
import { chooseCountry, followValue, type PhoneNumber, startNumber, typeText } from './phoneNumber';

const read = ({ country, national }: PhoneNumber) => `${country.iso2} ${national}`;

// The code counts only where no dial code fits: "+14165550123" with "ca" still begins as "us",
// which comes first by priority, while "07700900123" fits none and stays whole under "gb".
test.each([
  ['+447700900123', undefined, 'gb 7700900123'],
  ['447700900123', 'us', 'gb 7700900123'],
  [447700900123, undefined, 'gb 7700900123'],
  ['+44 7700 900123', undefined, 'gb 7700900123'],
  ['+16845550123', undefined, 'as 5550123'],
  ['+14165550123', 'ca', 'us 4165550123'],
  ['07700900123', 'gb', 'gb 07700900123'],
  ['', 'CA', 'ca '],
  ['', 'zz', 'us '],
  [undefined, undefined, 'us '],
])('%p with the code %p begins as "%s"', (value, code, shown) => {
  expect(read(startNumber(value, code))).toBe(shown);
});

type Step = { type: string } | { choose: string };

test.each<[from: string, steps: Step[], shown: string, reported: string]>([
  ['us ', [{ type: '4' }, { type: '41' }], 'us 41', '+141'],
  ['us ', [{ type: '+447700900123' }], 'gb 7700900123', '+447700900123'],
  ['us ', [{ type: ' +44 7700 900123' }], 'gb 7700900123', '+447700900123'],
  ['us ', [{ type: '(+44) 7700 900123' }], 'gb 7700900123', '+447700900123'],
  ['us ', [{ type: '+44 (0)7700 900123' }], 'gb 07700900123', '+447700900123'],
  // At home a number begins with 0, which most countries leave out after the dial code.
  ['gb ', [{ type: '0' }], 'gb 0', ''],
  ['gb ', [{ type: '07700 900123' }], 'gb 07700 900123', '+447700900123'],
  ['gb ', [{ type: '7700 900-123' }], 'gb 7700 900-123', '+447700900123'],
  ['us ', [{ type: '07700 900123' }, { choose: 'gb' }], 'gb 07700 900123', '+447700900123'],
  ['ci ', [{ type: '0707123456' }], 'ci 0707123456', '+2250707123456'],
  ['it ', [{ type: '06 6982' }], 'it 06 6982', '+39066982'],
  ['us 1', [{ type: '+' }, { type: '+4' }, { type: '+44' }], 'gb ', ''],
  ['us 1', [{ type: '+44' }, { type: '7' }], 'gb 7', '+447'],
  ['us 1', [{ type: '+0' }, { choose: 'gb' }], 'gb +0', '+0'],
  ['gb 7700', [{ type: '' }], 'gb ', ''],
  ['gb 7700', [{ type: '' }, { type: '2' }], 'gb 2', '+442'],
  ['gb 7700', [{ choose: 'de' }], 'de 7700', '+497700'],
  ['gb ', [{ choose: 'de' }], 'de ', ''],
  // Other countries with the same dial code, or with one that these digits complete.
  ['us ', [{ choose: 'ca' }, { type: '4' }, { type: '41' }], 'ca 41', '+141'],
  ['us 416', [{ choose: 'ca' }], 'us 416', '+1416'],
  ['us 68', [{ type: '684' }, { type: '6845' }], 'us 6845', '+16845'],
])('from "%s" by %j to "%s", told as "%s"', (from, steps, shown, reported) => {
  // "us " gives "us" and an empty national part. A start with a second space would lose what
  // follows it.
  const [code, national] = from.split(' ') as [string, string];
  let state: PhoneNumber = { country: getCountry(code)!, national };
  let number = '';
  for (const step of steps) {
    // With "+", "+4" and "+44" typed in turn, the first two fit no dial code and stand as typed
    // under "us"; the third turns to "gb" with no digits left, so an empty number is reported.
    const change = 'type' in step ? typeText(step.type, state) : chooseCountry(getCountry(step.choose)!, state);
    number = change.number;
    // The caller hands back what it gets.
    state = followValue(number, change.shown);
  }
  expect([read(state), number]).toEqual([shown, reported]);
});

test.each([
  ['', 'gb '],
  [undefined, 'gb '],
  ['+49301234', 'de 301234'],
  ['447700', 'gb 7700'],
  ['0', 'gb 0'],
])('once the caller has %p it shows "%s"', (value, shown) => {
  // "447700" gets its "+" and then equals the number of what is shown, so the state stays. "0"
  // fits no dial code and replaces the digits under "gb".
  expect(read(followValue(value, { country: getCountry('gb')!, national: '7700' }))).toBe(shown);
});
