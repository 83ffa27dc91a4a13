import { deepMerge } from './deepMerge';

test('merges records key by key and replaces every other value', () => {
  const base = { theme: { colors: { text: 'black', back: 'white' }, sizes: [1, 2] }, logo: { uri: 'a' }, title: 'Old' };
  const before = structuredClone(base);
  const layer = { theme: { colors: { text: 'red' }, sizes: [3] }, logo: 'b', title: undefined };

  const merged = deepMerge(base, undefined, layer, { menu: { items: null } });

  expect(merged).toEqual({
    theme: { colors: { text: 'red', back: 'white' }, sizes: [3] },
    logo: 'b',
    title: 'Old',
    menu: { items: null },
  });
  expect(base).toEqual(before);
});

test('takes class instances as values', () => {
  const date = new Date(0);
  expect(deepMerge({ at: { year: 1970 } }, { at: date }).at).toBe(date);
});

test('refuses keys that lead to the shared prototype, at any depth', () => {
  const hostile: object = JSON.parse(
    '{"__proto__":{"admin":true},"new":{"__proto__":{"admin":true},"constructor":{"prototype":{"admin":true}},"kept":1}}',
  );
  const merged = deepMerge<Record<string, unknown>>({}, hostile);

  expect(merged).toEqual({ new: { kept: 1 } });
  expect(Object.keys(merged.new as object)).toEqual(['kept']);
  expect(({} as Record<string, unknown>).admin).toBeUndefined();
});
