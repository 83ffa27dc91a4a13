// Installs what is missing, and only that: with nothing missing it costs a tenth of a second, so `npm start` and
// `npm test` can always run it. Nothing but Node is there before it has run, so it uses Node's own modules alone.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { isDeepStrictEqual } from 'node:util';
import { findChromium } from './chromium.js';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const install = missingPackages();
if (install) {
  console.log(`Installing packages (npm ${install.join(' ')}) ...`);
  run('npm', [...install, '--no-audit', '--no-fund']);
}
if (process.argv.includes('--browser') && !findChromium()) installChromium();

/** How npm has to be called so that node_modules holds what the lock file asks for; undefined when it does. */
function missingPackages() {
  const { packages: wanted } = readJson('package-lock.json') ?? { packages: {} };
  if (!matchesPackageJson(wanted[''])) return ['install'];

  // npm keeps a list of what it has installed. It stays right after a pull or an interrupted installation.
  const present = readJson('node_modules/.package-lock.json')?.packages;
  if (!present) return ['ci'];
  const complete = Object.entries(wanted).every(
    ([path, entry]) => path === '' || entry.optional || present[path]?.integrity === entry.integrity,
  );
  return complete && Object.keys(present).every((path) => wanted[path]) ? undefined : ['install', '--no-save'];
}

/** False after an edit of package.json by hand: then the lock file has to follow. */
function matchesPackageJson(locked) {
  const { dependencies, devDependencies } = readJson('package.json');
  return (
    isDeepStrictEqual(locked?.dependencies, dependencies) && isDeepStrictEqual(locked?.devDependencies, devDependencies)
  );
}

function readJson(path) {
  try {
    return JSON.parse(readFileSync(path, 'utf8'));
  } catch (error) {
    if (error.code === 'ENOENT') return undefined;
    throw error;
  }
}

function installChromium() {
  const isDebianRoot = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (!isDebianRoot) {
    fail('The browser tests need Chromium or Chrome. Install one, or name its program in the variable CHROMIUM.');
  }
  console.log('Installing Chromium for the browser tests ...');
  run('apt-get', ['update', '--quiet=2']);
  run('apt-get', ['install', '--quiet=2', '--yes', '--no-install-recommends', 'chromium', 'fonts-liberation']);
}

function run(command, args) {
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const { status, error } = spawnSync(command, args, { env, stdio: ['ignore', 'inherit', 'inherit'] });
  if (status !== 0) fail(`"${command} ${args.join(' ')}" failed${error ? `: ${error.message}` : '.'}`);
}

function fail(message) {
  console.error(message);
  process.exit(1);
}
