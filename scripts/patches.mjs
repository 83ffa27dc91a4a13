// Applies the patches of `patches` to the packages in node_modules, after each installation and before `npm start` and
// `npm test`. With all of them in place it costs a few milliseconds.
import { spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { dirname } from 'node:path';

const WANTED = 'patches';
/** Copies of the applied ones: with its copy a patch is taken back that was changed or deleted since. */
const APPLIED = 'node_modules/.patches';

mkdirSync(APPLIED, { recursive: true });

for (const name of readdirSync(APPLIED)) {
  const copy = `${APPLIED}/${name}`;
  // A package that was installed anew lies there without its patch.
  const isInPlace = apply(copy, '--reverse', '--check').succeeded;
  if (isInPlace && isSame(copy, `${WANTED}/${name}`)) continue;
  if (isInPlace) apply(copy, '--reverse');
  rmSync(copy);
}

for (const name of existsSync(WANTED) ? readdirSync(WANTED) : []) {
  if (existsSync(`${APPLIED}/${name}`)) continue;
  const { succeeded, message } = apply(`${WANTED}/${name}`);
  if (succeeded) {
    copyFileSync(`${WANTED}/${name}`, `${APPLIED}/${name}`);
  } else {
    console.error(
      `${message}\n${WANTED}/${name} does not fit the installed package. Adapt it, or delete it if the package no longer needs it.`,
    );
    process.exitCode = 1;
  }
}

/** Git replaces files and never writes into them: copies of node_modules that were made with hard links stay as they are. */
function apply(patch, ...options) {
  // In a folder of a larger repository git would otherwise look for the files at the top, find none, and be content.
  const env = { ...process.env, GIT_CEILING_DIRECTORIES: dirname(process.cwd()) };
  const { status, stderr, error } = spawnSync('git', ['apply', '--whitespace=nowarn', ...options, patch], {
    env,
    encoding: 'utf8',
  });
  if (error) throw new Error('The patches of packages need git.', { cause: error });
  return { succeeded: status === 0, message: stderr };
}

function isSame(one, other) {
  return existsSync(other) && readFileSync(one).equals(readFileSync(other));
}
