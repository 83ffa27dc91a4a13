import { isEmulator } from './Device';

const unknown = { fingerprint: null, brand: null, manufacturer: null };

test.each([
  [unknown, false],
  [{ ...unknown, fingerprint: 'google/generic', brand: 'google', manufacturer: 'Google' }, false],
  [{ ...unknown, fingerprint: 'generic/sdk', brand: 'google' }, true],
  [{ ...unknown, fingerprint: 'unknown' }, true],
  [{ ...unknown, brand: 'my google_sdk' }, true],
  [{ ...unknown, brand: 'emulator' }, false],
  [{ ...unknown, manufacturer: 'Genymotion 3' }, true],
])('%j is an emulator: %s', (build, answer) => {
  expect(isEmulator(build)).toBe(answer);
});
