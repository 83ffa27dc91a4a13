/*
 * Checks what is read from the bracketed system part of a browser's user agent: a model and a
 * system version. Phones give their model, other machines only their kind, and iPhone or Mac
 * versions such as 17_5_1 come out as 17.5.1.
 */
import { readUserAgent } from './readUserAgent';

test.each([
  ['(Linux; Android 13; SM-S908B) AppleWebKit/537.36 (KHTML, like Gecko)', 'SM-S908B', '13'],
  ['(Linux; Android 14; Pixel 8 Build/UQ1A.240205.002; wv) AppleWebKit/537.36', 'Pixel 8', '14'],
  ['(Linux; Android 13; SAMSUNG SM-A536B) AppleWebKit/537.36', 'SM-A536B', '13'],
  ['(Android 14; Mobile; rv:127.0) Gecko/127.0 Firefox/127.0', 'Android', '14'],
  ['(iPhone; CPU iPhone OS 17_5_1 like Mac OS X) AppleWebKit/605.1.15', 'iPhone', '17.5.1'],
  ['(iPad; CPU OS 12_5 like Mac OS X) AppleWebKit/605.1.15', 'iPad', '12.5'],
  ['(Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15', 'Macintosh', '10.15.7'],
  ['(Windows NT 10.0; Win64; x64) AppleWebKit/537.36', 'Windows', '10.0'],
  ['(X11; CrOS x86_64 14541.0.0) AppleWebKit/537.36', 'CrOS', '14541.0.0'],
  ['(X11; Linux x86_64) AppleWebKit/537.36', 'Linux', null],
  ['', null, null],
])('a browser that says "%s" runs on %s %s', (text, model, systemVersion) => {
  // An empty text stays empty instead of becoming "Mozilla/5.0 ", so the last row covers a browser
  // that tells nothing.
  expect(readUserAgent(text && `Mozilla/5.0 ${text}`)).toEqual({ model, systemVersion });
});
