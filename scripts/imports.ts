// Names every import that goes against the directions between the project's folders (importRules.ts).
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path/posix';
import { isFarAway, objection, ownImports, resolveImport } from './importRules';

const files = ['src', 'server']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => join(folder, name)))
  .filter((file) => /\.tsx?$/.test(file));

const complaints = files.flatMap((file) =>
  ownImports(readFileSync(file, 'utf8')).flatMap(({ target: written, isType }) => {
    const target = resolveImport(file, written);
    const reason =
      objection(file, { target, isType }) ??
      (isFarAway(file, written) ? `write it as "${target.replace('src/', '#/')}"` : undefined);
    return reason ? [`${file} imports ${written}: ${reason}`] : [];
  }),
);

if (complaints.length) {
  console.error(complaints.join('\n'));
  process.exitCode = 1;
}
