import { spawnSync } from 'node:child_process';
import {
  existsSync,
  linkSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const script = resolve('scripts/patches.mjs');
const file = 'node_modules/player/index.js';
let project: string;

beforeEach(() => {
  project = mkdtempSync(join(tmpdir(), 'patches-'));
  mkdirSync(join(project, 'node_modules/player'), { recursive: true });
  mkdirSync(join(project, 'patches'));
  write(file, 'play\n');
  linkSync(join(project, file), join(project, 'copy.js'));
});
afterEach(() => rmSync(project, { recursive: true }));

const write = (name: string, text: string): void => writeFileSync(join(project, name), text);
const read = (name: string): string => readFileSync(join(project, name), 'utf8');
const run = (): { status: number | null; stderr: string } =>
  spawnSync(process.execPath, [script], { cwd: project, encoding: 'utf8' });
const patchTo = (text: string): void =>
  write('patches/player.patch', `Why it is needed.\n\n--- a/${file}\n+++ b/${file}\n@@ -1 +1 @@\n-play\n+${text}\n`);

test('A patch follows its changes, also into a package that was installed anew, and leaves copies of the package alone', () => {
  patchTo('stop');
  expect(run()).toMatchObject({ status: 0 });
  // As after an interrupted run.
  rmSync(join(project, 'node_modules/.patches'), { recursive: true });
  expect(run()).toMatchObject({ status: 0 });
  expect(read(file)).toBe('stop\n');

  patchTo('pause');
  expect(run()).toMatchObject({ status: 0 });
  expect(read(file)).toBe('pause\n');

  write(file, 'play\n');
  expect(run()).toMatchObject({ status: 0 });
  expect(read(file)).toBe('pause\n');

  rmSync(join(project, 'patches/player.patch'));
  expect(run()).toMatchObject({ status: 0 });
  expect(read(file)).toBe('play\n');
  expect(read('copy.js')).toBe('play\n');
});

test('A patch that no longer fits stops the installation and is named, each time', () => {
  patchTo('stop');
  write(file, 'play(now)\n');
  for (const attempt of [run(), run()]) {
    expect(attempt).toMatchObject({ status: 1, stderr: expect.stringContaining('patches/player.patch does not fit') });
  }
  expect(read(file)).toBe('play(now)\n');
});

test('Packages that come compiled for Android are compiled anew when a patch changes them there', () => {
  const readRecord = (name: string) => (existsSync(name) ? JSON.parse(readFileSync(name, 'utf8')) : {});
  const patches = readdirSync('patches').map((name) => readFileSync(`patches/${name}`, 'utf8'));
  const changed = patches.join('').matchAll(/^--- a\/node_modules\/(.+?)\/android\//gm);
  const compiled = [...new Set([...changed].map(([, name]) => name))].filter(
    (name) => readRecord(`node_modules/${name}/expo-module.config.json`).android?.publication,
  );
  expect(readRecord('package.json').expo.autolinking.android.buildFromSource).toEqual(compiled);
});
