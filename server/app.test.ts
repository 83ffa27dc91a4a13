import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createApp } from './app';

const parent = mkdtempSync(join(tmpdir(), 'lumet-web-'));
const webFolder = join(parent, 'web');

beforeAll(() => {
  mkdirSync(webFolder);
  writeFileSync(join(webFolder, 'index.html'), 'start page');
  writeFileSync(join(webFolder, 'digits.txt'), '0123456789');
  writeFileSync(join(parent, 'secret.txt'), 'secret');
});
afterAll(() => rmSync(parent, { recursive: true }));

test.each([
  ['bytes=2-4', 206, '234', 'bytes 2-4/10'],
  ['bytes=7-', 206, '789', 'bytes 7-9/10'],
  ['bytes=8-99', 206, '89', 'bytes 8-9/10'],
  ['bytes=-3', 206, '789', 'bytes 7-9/10'],
  ['bytes=10-', 416, '', 'bytes */10'],
  ['bytes=4-2', 200, '0123456789', null],
  ['bytes=0-1,4-5', 200, '0123456789', null],
])('answers the range %s with %i', async (range, status, text, contentRange) => {
  const answer = await createApp(webFolder).request('/digits.txt', { headers: { Range: range } });
  expect([answer.status, await answer.text(), answer.headers.get('Content-Range')]).toEqual([
    status,
    text,
    contentRange,
  ]);
});

test.each([
  ['/', 200, 'start page'],
  ['/recover-password/some.token', 200, 'start page'],
  ['/_expo/static/missing.js', 404, '404 Not Found'],
  ['/files/missing.png', 404, '404 Not Found'],
  ['/..%2fsecret.txt', 200, 'start page'],
  ['/files/..%2fapp.ts', 404, '404 Not Found'],
  ['/files/%zz', 404, '404 Not Found'],
  ['/files/%00', 404, '404 Not Found'],
])('answers the address %s with %i', async (path, status, text) => {
  const answer = await createApp(webFolder).request(path);
  expect([answer.status, await answer.text()]).toEqual([status, text]);
});

test.each([
  ['http://localhost:8081', '*'],
  ['https://127.0.0.1:8443', '*'],
  ['https://localhost.evil.test', null],
  ['http://evil.test/localhost', null],
  ['null', null],
])('a page of %s may read the API: %s', async (Origin, allowed) => {
  const answer = await createApp().request('/api/client/menus', { headers: { Origin } });
  expect(answer.headers.get('Access-Control-Allow-Origin')).toBe(allowed);
});

test('lets the application in another origin send its headers and read files', async () => {
  const app = createApp();
  const asked = await app.request('/api/client/menus', {
    method: 'OPTIONS',
    headers: { 'Access-Control-Request-Headers': 'x-client-token,authorization' },
  });
  expect(asked.status).toBe(204);
  expect(asked.headers.get('Access-Control-Allow-Headers')).toBe('x-client-token,authorization');

  const film = await app.request('/files/intro.mp4', { method: 'HEAD' });
  expect(film.headers.get('Access-Control-Allow-Origin')).toBe('*');
  expect(film.headers.get('Content-Type')).toBe('video/mp4');
  expect(Number(film.headers.get('Content-Length'))).toBeGreaterThan(1000);
});
