// Lists the modules that run before the first menu is there, for `metro.config.js`. `npm run first`
import { execFileSync } from 'node:child_process';
import { once } from 'node:events';
import { writeFile } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { fileURLToPath } from 'node:url';
import { serve } from '@hono/node-server';
import { chromium } from '@playwright/test';
import { startQuietly } from '../e2e/startQuietly';
import { createApp } from '../server/app';
import { findChromium } from './chromium.js';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const folder = 'dist/first';
// Only a development build knows the modules by their names.
execFileSync('node_modules/.bin/expo', ['export', '--platform', 'web', '--dev', '--output-dir', folder], {
  env: { ...process.env, EXPO_PUBLIC_APPLICATION_TOKEN: 'lumet-local', EXPO_NO_BUNDLE_SPLITTING: '1' },
  stdio: 'ignore',
});

const server = serve({ fetch: createApp(folder).fetch, port: 0, hostname: '127.0.0.1' });
if (!server.listening) await once(server, 'listening');
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await startQuietly(context, url, { email: 'ben@lumet.test' });
  // Metro hands each module to a global function of its own, which it sets first.
  await context.addInitScript(`{
    globalThis.firstModules = [];
    let define;
    const defineWatched = (run, id, imports, name) =>
      define((...given) => (firstModules.push(name), run(...given)), id, imports, name);
    Object.defineProperty(globalThis, '__d', { get: () => defineWatched, set: (given) => (define = given) });
  }`);
  const page = await context.newPage();
  await page.goto(url);
  await page.locator('[role=navigation] [data-testid=home]').waitFor();
  const names = await page.evaluate<string[]>('firstModules');
  // React has each of these twice.
  const released = names.map((name) => name.replace('jsx-dev-', 'jsx-').replace('.development.', '.production.'));
  const files = released.filter((name) => /^(index|src|node_modules)\b/.test(name));
  await writeFile('scripts/firstModules.json', `${JSON.stringify([...new Set(files)].toSorted(), null, 2)}\n`);
} finally {
  await browser.close();
  server.close();
}
