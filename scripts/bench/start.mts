import { execFileSync } from 'node:child_process';
import { once } from 'node:events';
import { mkdir, writeFile } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { serve, type ServerType } from '@hono/node-server';
import { type Browser, chromium } from '@playwright/test';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { startQuietly } from '../../e2e/startQuietly';
import { createApp } from '../../server/app';
import { findChromium } from '../chromium.js';
import { type Figure, median } from './compare.mts';
import { comparePresses, pressRecording } from './presses.mts';

const ROUNDS = 31;
const APPLICATION = 'dist/bench/application';
const PLAIN = 'dist/bench/plain';

/** Whatever the application gives up, it is compared with the same page. */
const LIBRARIES = ['@react-navigation/native', '@react-navigation/native-stack', 'expo', 'react', 'react-native'];

/** A middling phone on a slow 4G line. Its time is mostly the line's, so that it hardly depends on this machine. */
const SLOW = { rounds: 5, bytesPerSecond: 200_000, latency: 150, slowdown: 4 };

/** `seen` is what the page shows at the end, once no splash screen lies over it. */
interface Page {
  url: string;
  seen: string;
  /** A script for the page once it is there, which gives the milliseconds that a press takes. */
  press?: string;
}

function build(project: string, ...options: string[]): void {
  execFileSync(resolve('node_modules/.bin/expo'), ['export', '--platform', 'web', ...options], {
    cwd: project,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_PUBLIC_APPLICATION_TOKEN: 'lumet-local' },
    stdio: 'ignore',
  });
}

/** An application with Expo's own settings that imports these libraries, and draws one text or a list of times. */
async function writeLibraries(): Promise<void> {
  const names = LIBRARIES.map((_, index) => `library${index}`);
  const files = {
    'package.json': '{ "name": "libraries", "main": "index.js" }',
    'app.json': '{ "expo": { "name": "Libraries", "slug": "libraries", "web": { "output": "single" } } }',
    'babel.config.js': "module.exports = { presets: ['babel-preset-expo'] };",
    'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
      module.exports = { ...config, watchFolders: [${JSON.stringify(process.cwd())}] };`,
    'index.js': `${LIBRARIES.map((library, index) => `import * as ${names[index]} from '${library}';`).join('\n')}
      import { registerRootComponent } from 'expo';
      import { createElement, useState } from 'react';
      import { Pressable, Text } from 'react-native';
      globalThis.libraries = [${names.join()}];
      const times = Array.from({ length: 200 }, (_, index) => '10:' + index);
      function Times() {
        const [picked, pick] = useState(times[0]);
        return times.map((time) => createElement(Pressable, {
          key: time, role: 'radio', 'aria-label': time, 'aria-checked': time === picked, onPress: () => pick(time),
        }, createElement(Text, null, time)));
      }
      const One = () => createElement(Text, { testID: 'text' }, 'Lumet');
      registerRootComponent(location.hash ? Times : One);`,
  };
  await mkdir(PLAIN, { recursive: true });
  await Promise.all(Object.entries(files).map(([name, text]) => writeFile(`${PLAIN}/${name}`, text)));
}

interface Opening {
  /** Milliseconds from the request for the page. */
  time: number;
  /** What was loaded by then, in bytes as they came. */
  loaded: { address: string; size: number }[];
  /** Milliseconds from the page's press to what it opens. */
  answer?: number;
}

/** Opens the page on a device that it was never on, for a customer who is signed in: nothing comes before the menu. */
async function open(browser: Browser, { url, seen, press }: Page, isSlow = false): Promise<Opening> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await startQuietly(context, url, { email: 'ben@lumet.test' });
  const page = await context.newPage();
  if (isSlow) {
    const devTools = await context.newCDPSession(page);
    const { bytesPerSecond: speed, latency, slowdown: rate } = SLOW;
    const line = { offline: false, latency, downloadThroughput: speed, uploadThroughput: speed / 2 };
    await devTools.send('Network.emulateNetworkConditions', line);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate });
  }
  await page.addInitScript(`globalThis.shown = new Promise((resolve) => {
    const observer = new MutationObserver(() => {
      const splash = document.getElementById('splash');
      if (!document.querySelector('${seen}') || (splash && splash.style.pointerEvents !== 'none')) return;
      observer.disconnect();
      const time = performance.now();
      const entries = ['navigation', 'resource'].flatMap((type) => performance.getEntriesByType(type));
      resolve({ time, loaded: entries.map(({ name, transferSize }) => ({ address: name, size: transferSize })) });
    });
    observer.observe(document, { subtree: true, childList: true, attributeFilter: ['style'] });
  })`);
  await page.goto(url, { waitUntil: 'commit' });
  const opening = await page.evaluate<Opening>('shown');
  if (press) opening.answer = await page.evaluate<number>(press);
  await context.close();
  return opening;
}

/** How many times as long as the plain page the application takes. They take turns. */
async function compareTimes(browser: Browser, plain: Page, application: Page): Promise<number> {
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const { time } = await open(browser, plain);
    ratios.push((await open(browser, application)).time / time);
  }
  return median(ratios);
}

/** The times on a slow line, and what came over it. */
async function measureLine(browser: Browser, application: Page): Promise<Figure[]> {
  const openings: Opening[] = [];
  for (let round = 0; round < SLOW.rounds; round++) openings.push(await open(browser, application, true));
  const { loaded } = openings[0]!;
  const sizeOf = (files: Opening['loaded']) => files.reduce((sum, { size }) => sum + size / 1000, 0);
  return [
    { what: 'first menu: seconds on a slow line', value: median(openings.map(({ time }) => time)) / 1000, atMost: 5 },
    { what: 'first menu: all that is loaded, in kB', value: sizeOf(loaded), atMost: 820 },
    {
      what: 'first menu: script, in kB',
      value: sizeOf(loaded.filter(({ address }) => address.endsWith('.js'))),
      atMost: 460,
    },
    // Beside the first menu: that is the same mixture of the line's time and this machine's.
    {
      what: 'press on a recording: time on a slow line',
      value: median(openings.map(({ time, answer }) => answer! / time)),
      atMost: 0.55,
    },
  ];
}

/** How soon the first menu is there and a press is answered, beside a plain page and on a slow line. */
export async function measureStart(): Promise<Figure[]> {
  build('.', '--output-dir', APPLICATION);
  await writeLibraries();
  build(PLAIN, '--output-dir', 'web');

  const servers: ServerType[] = [];
  const publish = async (app: Hono, seen: string): Promise<Page> => {
    const server = serve({ fetch: app.fetch, port: 0, hostname: '127.0.0.1' });
    servers.push(server);
    if (!server.listening) await once(server, 'listening');
    return { url: `http://localhost:${(server.address() as AddressInfo).port}`, seen };
  };
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const menu = '[role=navigation] [data-testid=home]';
    const plain = await publish(createApp(`${PLAIN}/web`), '[data-testid=text]');
    const application = await publish(createApp(APPLICATION), menu);
    // As a real host does it. Beside the plain page that would measure the compressing as well.
    const compressed = await publish(new Hono().use(compress()).route('/', createApp(APPLICATION)), menu);
    return [
      { what: 'first menu: time', value: await compareTimes(browser, plain, application), atMost: 2.3 },
      ...(await measureLine(browser, { ...compressed, press: pressRecording })),
      { what: 'press on a time: time', value: await comparePresses(browser, plain.url, application.url), atMost: 2.5 },
    ];
  } finally {
    await browser.close();
    for (const server of servers) server.close();
  }
}
