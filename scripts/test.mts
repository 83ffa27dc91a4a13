// Runs every check of the project, the journeys last and the others at once. A check that passes prints one line, one that
// fails its output. The last line adds up the reports of the test runners: "309 passed, 0 failed".
import { mkdir, readdir, readFile, rm, stat } from 'node:fs/promises';
import { basename, join } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { start, stop, stopAllAtTheEnd } from './programs.mts';

interface Count {
  passed: number;
  failed: number;
  /** Told although all is well. */
  remarks?: string[];
}

const MINUTES = 60_000;
/** Only what hangs reaches these, also on a machine that is ten times slower. The servers stop a run after 90 minutes. */
const LIMITS = { check: 60 * MINUTES, all: 80 * MINUTES };
const end = Date.now() + LIMITS.all;
const QUIET = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1' };
const none: Count = { passed: 0, failed: 0 };

stopAllAtTheEnd();
await rm('reports', { recursive: true, force: true });
await mkdir('reports');

const webBuild = check('web build for the journeys', 'npm run web');
const others = await Promise.all([
  webBuild,
  check('types', 'tsc --noEmit'),
  check('types of the browser halves', 'tsc --noEmit -p tsconfig.web.json'),
  check('lint', 'oxlint'),
  check('format', 'oxfmt --check .'),
  check('import directions', 'tsx scripts/imports.ts'),
  check('unit and component tests', 'jest --json --outputFile=reports/jest.json', () => countJest('jest')),
  check(
    'views as phones lay them out',
    'jest --config scripts/phone/jest.config.js --json --outputFile=reports/phone.json',
    () => countJest('phone'),
  ),
  // Also proves that nothing in the application exists for the browser alone.
  check(
    'release bundles',
    'env EXPO_PUBLIC_API_URL=http://localhost expo export --platform all --output-dir dist/release',
  ),
]);
// They keep all cores busy: beside other checks each takes several times as long.
const journeys = (await webBuild).failed ? none : await check('browser journeys', 'playwright test', countPlaywright);
const counts = [...others, journeys];
await printSizes('dist/release/_expo/static/js');

const passed = counts.reduce((sum, count) => sum + count.passed, 0);
const failed = counts.reduce((sum, count) => sum + count.failed, 0);
console.log(`${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;

/** A check that fails without a count of its own, such as a runner that dies, is one failure. */
async function check(name: string, command: string, count?: () => Promise<Count>): Promise<Count> {
  const begin = Date.now();
  const { succeeded, output } = await run(command);
  const result = (await count?.().catch(() => undefined)) ?? none;
  const seconds = ((Date.now() - begin) / 1000).toFixed(1);

  if (succeeded) console.log(`✓ ${name} (${seconds} s)`);
  else console.log(`\n✗ ${name} (${seconds} s): ${command}\n${output.trim()}\n`);
  for (const remark of result.remarks ?? []) console.log(`  ${remark}`);
  return succeeded ? result : { ...result, failed: result.failed || 1 };
}

async function run(command: string): Promise<{ succeeded: boolean; output: string }> {
  const child = start(command, QUIET, ['ignore', 'pipe', 'pipe']);
  let output = '';
  child.stdout?.on('data', (text) => (output += text));
  child.stderr?.on('data', (text) => (output += text));

  const left = Math.min(LIMITS.check, end - Date.now());
  const timer = setTimeout(() => {
    const [one, all] = [LIMITS.check / MINUTES, LIMITS.all / MINUTES];
    output += `\nStopped: a check may take ${one} minutes, and all together ${all}.`;
    stop(child);
  }, left);
  const code = await new Promise<number | null>((resolve, reject) => {
    child.once('error', reject);
    child.once('close', resolve);
  });
  clearTimeout(timer);
  return { succeeded: code === 0, output: stripVTControlCharacters(output) };
}

/** What customers download: it would grow unnoticed otherwise. */
async function printSizes(folder: string): Promise<void> {
  const files = await readdir(folder, { withFileTypes: true, recursive: true }).catch(() => []);
  for (const file of files.filter((entry) => entry.isFile())) {
    const { size } = await stat(join(file.parentPath, file.name));
    console.log(`  ${basename(file.parentPath).padEnd(8)}${(size / 1e6).toFixed(2)} MB`);
  }
}

async function countJest(name: string): Promise<Count> {
  const report = JSON.parse(await readFile(`reports/${name}.json`, 'utf8'));
  // A file that cannot even be loaded has no failed tests.
  return { passed: report.numPassedTests, failed: report.numFailedTests + report.numRuntimeErrorTestSuites };
}

async function countPlaywright(): Promise<Count> {
  const { stats, errors, suites } = JSON.parse(await readFile('reports/playwright.json', 'utf8'));
  const remarks = specsOf(suites)
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, line, title, tests }) => {
      const error = stripVTControlCharacters(tests[0]?.results[0]?.error?.message ?? '').split('\n', 1)[0];
      return `Passed at its second try only, e2e/${file}:${line} "${title}": ${error}`;
    });
  return { passed: stats.expected + stats.flaky, failed: stats.unexpected + errors.length, remarks };
}

interface Spec {
  title: string;
  file: string;
  line: number;
  tests: { status: string; results: { error?: { message?: string } }[] }[];
}

interface Suite {
  specs: Spec[];
  suites?: Suite[];
}

/** A function that is there from the start: the checks run before the end of this file. */
function specsOf(suites: Suite[]): Spec[] {
  return suites.flatMap((suite) => [...suite.specs, ...specsOf(suite.suites ?? [])]);
}
