// Names every import that goes against the directions between the project's folders (importRules.ts), and what has been
// moved away from `firstModules.json`.
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path/posix';
import firstModules from './firstModules.json';
import { isFarAway, objection, ownImports, resolveImport } from './importRules';

const files = ['src', 'server']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => join(folder, name)))
  .filter((file) => /\.tsx?$/.test(file));

// Metro would leave it out of the first script without a word.
const lost = firstModules
  .filter((file) => file.startsWith('src/') && !existsSync(file))
  .map((file) => `scripts/firstModules.json names ${file}, which is not there: write where it is now, or remove it`);

const complaints = files.flatMap((file) =>
  ownImports(readFileSync(file, 'utf8')).flatMap(({ target: written, isType }) => {
    const target = resolveImport(file, written);
    const reason =
      objection(file, { target, isType }) ??
      (isFarAway(file, written) ? `write it as "${target.replace('src/', '#/')}"` : undefined);
    return reason ? [`${file} imports ${written}: ${reason}`] : [];
  }),
);

if (lost.length || complaints.length) {
  console.error([...lost, ...complaints].join('\n'));
  process.exitCode = 1;
}
