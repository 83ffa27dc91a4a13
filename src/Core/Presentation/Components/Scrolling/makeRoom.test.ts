import { makeRoom } from './makeRoom';

const view = { top: 100, bottom: 800 };

test.each([
  ['a field far above the keyboard stays', { top: 200, bottom: 248 }, 500, { height: 300, scroll: 0 }],
  ['one behind it comes up, with what belongs to it', { top: 600, bottom: 648 }, 500, { height: 300, scroll: 218 }],
  ['a high one shows its beginning', { top: 300, bottom: 900 }, 500, { height: 300, scroll: 200 }],
  ['a view that ends above the keyboard needs no room', { top: 600, bottom: 648 }, 900, { height: 0, scroll: 0 }],
])('%s', (_, field, keyboardTop, expected) => {
  expect(makeRoom({ view, field, keyboardTop, extraHeight: 0, extraScroll: 0 })).toEqual(expected);
});
