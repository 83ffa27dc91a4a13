/*
 * Requests files from the app and compares status, headers and bytes, both for good files and for
 * the addresses that make a file come late, moved, missing or as a web page.
 */
import sharp from 'sharp';
import { createApp } from './app';

const app = createApp();

// Two seconds of sound make 32044 bytes: a WAV header of 44 and 16000 for each second. The last
// row asks for a .png and gets HTML with status 200, so the name alone proves nothing.
test.each([
  ['/files/audio/rain.wav?seconds=2', 'audio/wav', 32044],
  ['/files/fonts/Montserrat-Bold.otf', 'font/otf', expect.any(Number)],
  ['/files/html/logo.png', 'text/html', expect.any(Number)],
])('sends %s as %s', async (path, type, size) => {
  const answer = await app.request(path);
  expect([answer.status, answer.headers.get('Content-Type')]).toEqual([200, type]);
  expect((await answer.arrayBuffer()).byteLength).toEqual(size);
});

test('sends a picture in the size that stands behind its address', async () => {
  const answer = await app.request('/files/yoga-wide.jpg/160/90');
  expect(await sharp(await answer.arrayBuffer()).metadata()).toMatchObject({ format: 'jpeg', width: 160, height: 90 });
  // A width of 0 fits the pattern of the address but is no size, so it ends as 404.
  expect((await app.request('/files/yoga-wide.jpg/0/90')).status).toBe(404);
  expect((await app.request('/files/nothing.jpg/160/90')).status).toBe(404);
});

test('sends files as badly as the address asks for', async () => {
  const moved = await app.request('/files/redirect/audio/rain.wav?seconds=600');
  expect([moved.status, moved.headers.get('Location')]).toEqual([302, '/files/audio/rain.wav?seconds=600&final=1']);
  expect(moved.headers.get('Access-Control-Allow-Origin')).toBe('*');
  expect((await app.request('/files/missing/logo.png')).status).toBe(404);

  const start = Date.now();
  const slow = await app.request('/files/slow/0.3/logo.png');
  const whole = await (await app.request('/files/logo.png')).arrayBuffer();
  expect(slow.headers.get('Content-Length')).toBe(String(whole.byteLength));
  expect(Buffer.from(await slow.arrayBuffer()).equals(Buffer.from(whole))).toBe(true);
  // 0.3 seconds are three steps of 100 ms. The limit lies below 300 to allow for timers that fire
  // a little early.
  expect(Date.now() - start).toBeGreaterThan(250);
});
