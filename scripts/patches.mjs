// Applies the patches of `patches` to the packages in node_modules, after each installation and before `npm start` and
// `npm test`. With all of them in place it costs a few milliseconds. It needs no git: images for containers have none.
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';

const WANTED = 'patches';
/** Copies of the applied ones: with its copy a patch is taken back that was changed or deleted since. */
const APPLIED = 'node_modules/.patches';

mkdirSync(APPLIED, { recursive: true });

for (const name of readdirSync(APPLIED)) {
  const copy = `${APPLIED}/${name}`;
  if (isSame(copy, `${WANTED}/${name}`)) continue;
  // It fits no longer where another version of the package was installed since.
  apply(copy, { isReverse: true });
  rmSync(copy);
}

for (const name of existsSync(WANTED) ? readdirSync(WANTED) : []) {
  const patch = `${WANTED}/${name}`;
  // First, so that a patch can be taken back whose application was interrupted.
  if (!existsSync(`${APPLIED}/${name}`)) copyFileSync(patch, `${APPLIED}/${name}`);
  const misfit = apply(patch);
  if (!misfit) continue;
  console.error(`${patch} does not fit ${misfit}. Adapt it, or delete it if the package no longer needs it.`);
  process.exitCode = 1;
}

/** Changes all files of a patch, or none: then it answers with the name of one that is not as the patch expects it. */
function apply(patch, { isReverse = false } = {}) {
  const changed = new Map();
  for (const part of readFileSync(patch, 'utf8')
    .split(/^--- a\//m)
    .slice(1)) {
    const [head, ...hunks] = part.split(/^@@ .*\n/m);
    const file = head.split('\n', 1)[0];
    const before = existsSync(file) ? `\n${readFileSync(file, 'utf8')}\n` : '';
    let text = before;
    for (const hunk of hunks) {
      const [from, to] = (isReverse ? '+-' : '-+').split('').map((sign) => getLines(hunk, sign));
      // Lines that are only taken away leave others, which were there before as well.
      if (text.includes(to) && !(from.includes(to) && text.includes(from))) continue;
      const around = text.split(from);
      if (around.length !== 2) return file;
      text = around.join(to);
    }
    if (text !== before) changed.set(file, text.slice(1, -1));
  }
  for (const [file, text] of changed) replace(file, text);
  return undefined;
}

/** What a hunk finds ("-") or leaves ("+"), in whole lines. */
function getLines(hunk, sign) {
  const lines = hunk.match(/^[ +-].*\n/gm).filter((line) => line.startsWith(' ') || line.startsWith(sign));
  return `\n${lines.map((line) => line.slice(1)).join('')}`;
}

/** Copies of node_modules that were made with hard links share the file: nothing is written into it. */
function replace(file, text) {
  writeFileSync(`${file}.new`, text, { mode: statSync(file).mode });
  renameSync(`${file}.new`, file);
}

function isSame(one, other) {
  return existsSync(other) && readFileSync(one).equals(readFileSync(other));
}
