import { writePrice } from './writePrice';

const type = (keys: string) => keys.split('').reduce((text, key) => writePrice(text + key), '');

test.each([
  ['12,5', '12.5'],
  ['12.50', '12.50'],
  ['12.505', '12.50'],
  ['1.2.3', '1.23'],
  [',5', '0.5'],
  ['.567', '0.56'],
])('of the keys %s the price keeps %s', (keys, price) => expect(type(keys)).toBe(price));

test.each([
  ['£12', '0'],
  ['', ''],
  [' 12 ', '12'],
])('a pasted "%s" becomes "%s"', (text, price) => expect(writePrice(text)).toBe(price));
