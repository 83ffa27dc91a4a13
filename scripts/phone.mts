// Draws the views of the UI kit and the application's screens as a phone lays them out, into `reports/phone`:
//   npm run phone                # everything
//   npm run phone -- Fields      # Fields.gallery.tsx alone
//   npm run phone -- application # the screens of scripts/phone/journeys.ts alone
//   --letters 1.3   as customers with larger letters see it
//   --width 320     on a narrow phone
//   --android       with Android's fonts and the application's halves for it
import { mkdir, mkdtemp, readdir, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { findChromium } from './chromium.js';
import { start, stopAllAtTheEnd } from './programs.mts';

const REPORT = 'reports/phone';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    letters: { type: 'string', default: '1' },
    width: { type: 'string', default: '390' },
    android: { type: 'boolean', default: false },
  },
});

stopAllAtTheEnd();
const pages = await mkdtemp(join(tmpdir(), 'phone-'));
try {
  if (await layOut()) await takePictures();
  else process.exitCode = 1;
} finally {
  await rm(pages, { recursive: true });
}

/** Jest writes a web page for each gallery, with every view at its place. */
async function layOut(): Promise<boolean> {
  const env = {
    PHONE_PAGES: pages,
    PHONE_LETTERS: values.letters,
    PHONE_WIDTH: values.width,
    PHONE_SYSTEM: values.android ? 'android' : 'ios',
  };
  const child = start(`jest --config scripts/phone/jest.config.js -t ^(${positionals.join('|')})`, env, 'inherit');
  return new Promise((resolve) => child.once('close', (code) => resolve(code === 0)));
}

async function takePictures(): Promise<void> {
  const files = (await readdir(pages)).filter((name) => name.endsWith('.html'));
  if (!files.length) throw new Error(`There is no gallery "${positionals.join(' ')}".`);
  await rm(REPORT, { recursive: true, force: true });
  await mkdir(REPORT, { recursive: true });
  const browser = await chromium.launch({ executablePath: findChromium(), args: ['--allow-file-access-from-files'] });
  const page = await browser.newPage({ viewport: { width: 2000, height: 100 } });
  const faults: string[] = [];
  for (const file of files) {
    const name = basename(file, '.html');
    await page.goto(`file://${pages}/${file}`);
    await page.screenshot({ path: `${REPORT}/${name}.png`, fullPage: true });
    const states = await page.$$eval('section', (sections) =>
      sections.map((section) => [...section.querySelectorAll('h3, p')].map((line) => line.textContent)),
    );
    for (const [title, ...found] of states) faults.push(...found.map((fault) => `${name}, ${title}: ${fault}`));
  }
  await browser.close();
  await writeFile(`${REPORT}/faults.txt`, faults.map((fault) => `${fault}\n`).join(''));
  console.log([...faults, `Faults: ${faults.length}. The pictures are in ${REPORT}.`].join('\n'));
}
