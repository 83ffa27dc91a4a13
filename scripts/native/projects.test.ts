import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const project = mkdtempSync(join(tmpdir(), 'native-'));
const android = join(project, 'android/app/src/main');

beforeAll(() => {
  for (const name of ['package.json', 'app.json']) cpSync(name, join(project, name));
  for (const name of ['assets', 'scripts', 'node_modules']) symlinkSync(resolve(name), join(project, name));
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const options = ['prebuild', '--no-install'];
  // A second time, as after a change of app.json: what was added the first time stays as it is.
  for (const _run of [1, 2]) {
    const { status, stderr } = spawnSync('node_modules/.bin/expo', options, { cwd: project, env, encoding: 'utf8' });
    if (status !== 0) throw new Error(stderr);
  }
});
afterAll(() => rmSync(project, { recursive: true }));

test('The window forgets an old link before React Native reads it, and keeps a new one', () => {
  const activity = readFileSync(join(android, 'java/app/lumet/client/MainActivity.kt'), 'utf8');
  const order = ['override fun onNewIntent', 'setIntent(intent)', 'FROM_HISTORY', 'ACTION_MAIN', 'super.onCreate('];
  const places = order.map((text) => activity.indexOf(text));
  expect(places).toEqual(places.filter((place) => place > 0).sort((a, b) => a - b));
  expect(activity.match(/fun onNewIntent/g)).toHaveLength(1);
});

test('Android asks for no right to draw over other applications', () => {
  const manifest = readFileSync(join(android, 'AndroidManifest.xml'), 'utf8');
  expect(manifest).toMatch(/SYSTEM_ALERT_WINDOW" tools:node="remove"/);
});
