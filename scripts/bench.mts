// Measures what the design promises: times as ratios to something well known in the same run. `npm run bench`
import { execFileSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import type { Figure } from './bench/compare.mts';
import { measureStart } from './bench/start.mts';
import { measureViews } from './bench/views.mts';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const run = (args: string[]): string =>
  execFileSync(process.execPath, args, {
    encoding: 'utf8',
    env: { ...process.env, NODE_ENV: 'production' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });

const measureFrame = (engine: string, flags: string[]): Figure[] =>
  (JSON.parse(run([...flags, 'dist/bench/scripts/bench/frame.mjs', engine])) as Figure[]).map((figure) => ({
    ...figure,
    what: `${figure.what} (${engine})`,
  }));

run(['node_modules/typescript/bin/tsc', '--project', 'scripts/bench/tsconfig.json']);

// Phones run the application without a compiler that optimises while it runs.
const figures = [
  ...(await measureStart()),
  ...(await measureViews()),
  ...measureFrame('JIT', []),
  ...measureFrame('no JIT', ['--no-opt']),
];

for (const { what, value, atLeast = 0, atMost = Infinity } of figures) {
  const isKept = value >= atLeast && value <= atMost;
  const bound = atLeast ? `at least ${atLeast}` : `at most ${atMost}`;
  console.log(`${isKept ? '  ' : '! '}${what.padEnd(50)}${value.toFixed(2).padStart(7)}   ${bound}`);
  if (!isKept) process.exitCode = 1;
}
if (process.exitCode) console.log('The figures marked with "!" fall short.');
