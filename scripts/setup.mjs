// Installs what is missing, and only that: with nothing missing it costs a tenth of a second, so `npm start` and
// `npm test` can always run it. Nothing but Node is there before it has run, so it uses Node's own modules alone.
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { isDeepStrictEqual } from 'node:util';
import { findChromium } from './chromium.js';
import { yogaFile } from './phone/yoga.js';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

/** npm's list of what it has installed. It stays right after a pull or an interrupted installation. */
const INSTALLED = 'node_modules/.package-lock.json';

const install = missingPackages();
if (install) {
  console.log(`Installing packages (npm ${install.join(' ')}) ...`);
  // npm writes into its list: copies of the project that were made with hard links would find theirs changed.
  rmSync(INSTALLED, { force: true });
  // Errors alone: on Node 20 it warns of every package that would like a newer one.
  run('npm', [...install, '--no-audit', '--no-fund', '--loglevel=error']);
}
// Also without an installation: a pull brings patches, too.
run(process.execPath, ['scripts/patches.mjs']);
if (process.argv.includes('--tests')) {
  if (!findChromium()) {
    const advice = 'The tests need Chromium or Chrome. Install one, or name its program in the variable CHROMIUM.';
    installProgram(advice, 'chromium', 'fonts-liberation');
  }
  if (!existsSync(yogaFile())) compileYoga(yogaFile());
}

/** How npm has to be called so that node_modules holds what the lock file asks for; undefined when it does. */
function missingPackages() {
  const { packages: wanted } = readJson('package-lock.json') ?? { packages: {} };
  if (!matchesPackageJson(wanted[''])) return ['install'];

  const present = readJson(INSTALLED)?.packages;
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

/** React Native's own layout, with which the tests lay views out as phones do. */
function compileYoga(file) {
  if (spawnSync('g++', ['--version']).status !== 0) {
    installProgram("The tests compile React Native's layout. Install a C++ compiler that is called g++.", 'g++');
  }
  console.log("Compiling React Native's layout ...");
  const source = 'node_modules/react-native/ReactCommon/yoga';
  const parts = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('.cpp'));
  // Node itself has the functions that are missing.
  const onMac = process.platform === 'darwin' ? ['-undefined', 'dynamic_lookup'] : [];
  const options = ['-std=c++20', '-O1', '-fPIC', '-shared', ...onMac, `-I${source}`];
  const headers = '-Inode_modules/node-api-headers/include';
  // Under its name only when it is whole: others may want it at the same time.
  const unfinished = `${file}.${process.pid}`;
  mkdirSync(dirname(file), { recursive: true });
  run('g++', [
    ...options,
    headers,
    '-o',
    unfinished,
    'scripts/phone/yoga.cpp',
    ...parts.map((name) => `${source}/${name}`),
  ]);
  renameSync(unfinished, file);
}

function installProgram(advice, ...packages) {
  const isDebianRoot = process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0;
  if (!isDebianRoot) fail(advice);
  console.log(`Installing ${packages[0]} for the tests ...`);
  run('apt-get', ['update', '--quiet=2']);
  run('apt-get', ['install', '--quiet=2', '--yes', '--no-install-recommends', ...packages]);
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
