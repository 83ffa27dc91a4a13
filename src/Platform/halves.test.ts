import { readdirSync } from 'node:fs';
import { join } from 'node:path';

test('the bundler finds every browser half', () => {
  const files = new Set(readdirSync(join(__dirname, '..'), { recursive: true, encoding: 'utf8' }));
  // It looks for `.ts` files of all platforms first: beside a `Name.ts` it never comes to `Name.web.tsx`.
  const hidden = [...files].filter((name) => name.endsWith('.web.tsx') && files.has(name.replace('.web.tsx', '.ts')));
  expect(hidden).toEqual([]);
});
