import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { dependencies } from '../../package.json';

const project = mkdtempSync(join(tmpdir(), 'native-'));
const android = join(project, 'android/app/src/main');

beforeAll(() => {
  for (const name of ['package.json', 'app.json']) cpSync(name, join(project, name));
  for (const name of ['assets', 'scripts', 'node_modules']) symlinkSync(resolve(name), join(project, name));
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const options = ['prebuild', '--no-install'];
  const { status, stderr } = spawnSync('node_modules/.bin/expo', options, { cwd: project, env, encoding: 'utf8' });
  if (status !== 0) throw new Error(stderr);
});
afterAll(() => rmSync(project, { recursive: true }));

test('The window forgets an old link before React Native reads it, and keeps a new one', () => {
  const activity = readFileSync(join(android, 'java/app/lumet/client/MainActivity.kt'), 'utf8');
  const order = ['override fun onNewIntent', 'setIntent(intent)', 'FROM_HISTORY', 'ACTION_MAIN', 'super.onCreate('];
  const places = order.map((text) => activity.indexOf(text));
  expect(places).toEqual(places.filter((place) => place > 0).sort((a, b) => a - b));
  expect(activity.match(/fun onNewIntent/g)).toHaveLength(1);
});

const isRemoved = (name: string): boolean =>
  readFileSync(join(android, 'AndroidManifest.xml'), 'utf8').includes(`android:name="${name}" tools:node="remove"`);

test('Android asks for no right to draw over other applications', () => {
  expect(isRemoved('android.permission.SYSTEM_ALERT_WINDOW')).toBe(true);
});

test('no two libraries hand out files under the same name: Android would take one of them alone', () => {
  const names = Object.keys(dependencies)
    .map((library) => `node_modules/${library}/android/src/main/AndroidManifest.xml`)
    .filter(existsSync)
    .flatMap((file) => readFileSync(file, 'utf8').match(/<provider[^>]*>/g) ?? [])
    .filter((provider) => !isRemoved(/android:name="(.*?)"/.exec(provider)![1]!))
    .map((provider) => /android:authorities="(.*?)"/.exec(provider)![1]);
  expect(names).toContain('${applicationId}.fileprovider');
  expect(names).toEqual([...new Set(names)]);
});
