import { serverPath } from './serverPath';

test.each([
  ['65f0-a1', 'media/65f0-a1/items'],
  [42, 'media/42/items'],
  ['a/../b?c=1#d', 'media/a%2F..%2Fb%3Fc%3D1%23d/items'],
  ['%2e%2e', 'media/%252e%252e/items'],
  ['...', 'media/.../items'],
])('keeps %p one segment', (id, path) => {
  expect(serverPath`media/${id}/items`).toBe(path);
});

test.each(['', '.', '..', null as unknown as string])('refuses %p, which would name another resource', (id) => {
  expect(() => serverPath`media/${id}/items`).toThrow('media/…/items');
});
