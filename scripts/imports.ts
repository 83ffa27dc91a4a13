// Names every import that goes against the directions between the project's folders (importRules.ts).
import { readFileSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path/posix';
import { objection, relativeImports } from './importRules';

const files = ['src', 'server']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => join(folder, name)))
  .filter((file) => /\.tsx?$/.test(file));

const complaints = files.flatMap((file) =>
  relativeImports(readFileSync(file, 'utf8')).flatMap(({ target, isType }) => {
    const reason = objection(file, { target: join(dirname(file), target), isType });
    return reason ? [`${file} imports ${target}: ${reason}`] : [];
  }),
);

if (complaints.length) {
  console.error(complaints.join('\n'));
  process.exitCode = 1;
}
