import { toLegalAddress } from './toLegalAddress';

test.each([
  ['https://lumet.test/a b|c{d}^e"f.png ', 'https://lumet.test/a%20b%7Cc%7Bd%7D%5Ee%22f.png'],
  ['https://lumet.test/50% off/100%.png?size=5%', 'https://lumet.test/50%25%20off/100%25.png?size=5%25'],
  ['https://lumet.test/Übung 🧘.mp3', 'https://lumet.test/%C3%9Cbung%20%F0%9F%A7%98.mp3'],
  ['HTTP://[::1]:80/[a]', 'HTTP://[::1]:80/%5Ba%5D'],
  ['http://lumet.test?a b', 'http://lumet.test?a%20b'],
])('%s becomes %s, once', (address, legal) => {
  expect(toLegalAddress(address)).toBe(legal);
  expect(toLegalAddress(legal)).toBe(legal);
});

test.each([
  "https://me:pw@lumet.test:8080/a%20b/c;d=1,2/(e)'!*~$+.png?x=1&y=%7C#part",
  'file:///cache/a b.png',
  'data:text/plain,a b',
])('%s stays', (address) => {
  expect(toLegalAddress(address)).toBe(address);
});
