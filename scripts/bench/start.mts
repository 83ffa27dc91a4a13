import { execFileSync } from 'node:child_process';
import { once } from 'node:events';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { serve } from '@hono/node-server';
import { type Browser, chromium } from '@playwright/test';
import { startQuietly } from '../../e2e/startQuietly';
import { createApp } from '../../server/app';
import { findChromium } from '../chromium.js';
import { type Figure, median } from './compare.mts';

const ROUNDS = 31;
const APPLICATION = 'dist/bench/application';
const LIBRARIES = 'dist/bench/libraries';

/** `seen` is what the page shows at the end, once no splash screen lies over it. */
interface Page {
  folder: string;
  seen: string;
}

function build(project: string, ...options: string[]): void {
  execFileSync(resolve('node_modules/.bin/expo'), ['export', '--platform', 'web', ...options], {
    cwd: project,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_PUBLIC_APPLICATION_TOKEN: 'lumet-local' },
    stdio: 'ignore',
  });
}

/** What the application's own files import from packages, in the scripts that the page begins with. */
async function findLibraries(): Promise<string[]> {
  const page = await readFile(`${APPLICATION}/index.html`, 'utf8');
  // The parts of a script that was split, "-2.js" and so on, share the map of the first.
  const scripts = [...page.matchAll(/<script src="([^"]+?)(?<!-\d)\.js"/g)].map(
    ([, name]) => `${APPLICATION}${name}.js`,
  );
  const maps = await Promise.all(scripts.map((script) => readFile(`${script}.map`, 'utf8')));
  const sources = maps.flatMap((map) => (JSON.parse(map) as { sources: string[] }).sources);
  const own = sources.filter((source) => /^\/(src\/|index\.ts).*(?<!\.json)$/.test(source));
  const texts = await Promise.all(own.map((source) => readFile(`.${source}`, 'utf8').catch(() => '')));
  const imports = texts.flatMap((text) => [...text.matchAll(/^import (?!type )[^'"]*?from '(\w|@)([^']*)';/gm)]);
  return [...new Set(imports.map(([, first, rest]) => `${first}${rest}`))].toSorted();
}

/** An application with Expo's own settings that imports them all, and draws one text. */
async function writeLibraries(libraries: string[]): Promise<void> {
  const names = libraries.map((_, index) => `library${index}`);
  const files = {
    'package.json': '{ "name": "libraries", "main": "index.js" }',
    'app.json': '{ "expo": { "name": "Libraries", "slug": "libraries", "web": { "output": "single" } } }',
    'babel.config.js': "module.exports = { presets: ['babel-preset-expo'] };",
    'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
      module.exports = { ...config, watchFolders: [${JSON.stringify(process.cwd())}] };`,
    'index.js': `${libraries.map((library, index) => `import * as ${names[index]} from '${library}';`).join('\n')}
      import { registerRootComponent } from 'expo';
      import { createElement } from 'react';
      import { Text } from 'react-native';
      globalThis.libraries = [${names.join()}];
      registerRootComponent(() => createElement(Text, { testID: 'text' }, 'Lumet'));`,
  };
  await mkdir(LIBRARIES, { recursive: true });
  await Promise.all(Object.entries(files).map(([name, text]) => writeFile(`${LIBRARIES}/${name}`, text)));
}

interface Opening {
  /** Milliseconds from the request for the page. */
  time: number;
  /** The addresses of what was loaded by then. */
  loaded: string[];
}

/** Opens the page on a device that it was never on, for a customer who is signed in: nothing comes before the menu. */
async function open(browser: Browser, url: string, seen: string): Promise<Opening> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await startQuietly(context, url, { email: 'ben@lumet.test' });
  const page = await context.newPage();
  await page.addInitScript(`globalThis.shown = new Promise((resolve) => {
    const observer = new MutationObserver(() => {
      const splash = document.getElementById('splash');
      if (!document.querySelector('${seen}') || (splash && splash.style.pointerEvents !== 'none')) return;
      observer.disconnect();
      const time = performance.now();
      resolve({ time, loaded: performance.getEntriesByType('resource').map(({ name }) => name) });
    });
    observer.observe(document, { subtree: true, childList: true, attributeFilter: ['style'] });
  })`);
  await page.goto(url, { waitUntil: 'commit' });
  const opening = await page.evaluate<Opening>('shown');
  await context.close();
  return opening;
}

/** Kilobytes of the application's scripts among these addresses, compressed as a host serves them. */
async function sizeOfScripts(addresses: string[]): Promise<number> {
  const paths = addresses.map((address) => new URL(address).pathname).filter((path) => path.endsWith('.js'));
  const scripts = await Promise.all(paths.map((path) => readFile(APPLICATION + path)));
  return scripts.reduce((size, script) => size + gzipSync(script).length / 1000, 0);
}

/**
 * How soon the first menu is there, in turns with a page that only has the same libraries. That page grows with every
 * library, so what the browser loads before the menu has a limit of its own, for all modules together.
 */
export async function measureStart(): Promise<Figure[]> {
  build('.', '--source-maps', '--output-dir', APPLICATION);
  await writeLibraries(await findLibraries());
  build(LIBRARIES, '--output-dir', 'web');

  const pages: Page[] = [
    { folder: `${LIBRARIES}/web`, seen: '[data-testid=text]' },
    { folder: APPLICATION, seen: '[role=navigation] [data-testid=home]' },
  ];
  const servers = pages.map(({ folder }) => serve({ fetch: createApp(folder).fetch, port: 0, hostname: '127.0.0.1' }));
  for (const server of servers) if (!server.listening) await once(server, 'listening');
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const ratios: number[] = [];
    let loaded: string[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const times: number[] = [];
      for (const [index, { seen }] of pages.entries()) {
        const { port } = servers[index]!.address() as AddressInfo;
        const opening = await open(browser, `http://localhost:${port}`, seen);
        times.push(opening.time);
        loaded = opening.loaded;
      }
      ratios.push(times[1]! / times[0]!);
    }
    return [
      { what: 'first menu: time', value: median(ratios), atMost: 2 },
      { what: 'first menu: script, in kB', value: await sizeOfScripts(loaded), atMost: 470 },
    ];
  } finally {
    await browser.close();
    for (const server of servers) server.close();
  }
}
