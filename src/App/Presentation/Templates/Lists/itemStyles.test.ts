import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { getArrowPosition, mergeItemStyle } from './itemStyles';
import { circle, largeCard, mediumCard } from './presetItemStyles';

test.each([
  ['the item style goes over the layout', 'title', { title: { a: 1, b: 1 } }, { title: { b: 2 } }, { a: 1, b: 2 }],
  [
    'what stands below the picture is made of four records, in this order',
    'after',
    { footer: { a: 1, b: 1, c: 1, d: 1 }, after: { c: 3, d: 3 } },
    { footer: { b: 2, c: 2, d: 2 }, after: { d: 4 } },
    { a: 1, b: 2, c: 3, d: 4 },
  ],
  ['the order of a text is no style', 'note', { note: { order: 1 } }, { note: { order: 2, a: 1 } }, { a: 1 }],
  [
    'a shadow lies below everything',
    'image',
    { image: { elevation: 7 } },
    { image: { shadow: 1, shadowRadius: 9 } },
    { ...Shadow.level(1), elevation: 7, shadowRadius: 9 },
  ],
  [
    'a shadow in the layout, or one that is no level, has no effect',
    'container',
    { container: { shadow: 2 } },
    { container: { shadow: 'big' } },
    {},
  ],
  ['lines may name entries that only the item style has', 'price', { price: { a: 1 } }, { price: { b: 1 } }, { b: 1 }],
])('%s', (_, part, layout, own, expected) => {
  expect((mergeItemStyle(layout as never, own) as Record<string, unknown>)[part]).toEqual(expected);
});

const layout = { image: { height: 100 } };

test.each([
  ['circles', circle, 35, 37.5],
  ['medium cards', mediumCard, 35, 87.5],
  ['items as all are', undefined, 35, 37.5],
  ['circles, with arrows whose height is a share', circle, '10%', 50],
  ['large cards, where they stand by themselves', largeCard, 35, undefined],
])('the arrows of %s', (_, own, height, expected) => {
  expect(getArrowPosition(mergeItemStyle(layout, own), { margin: 5 })?.(height)).toBe(expected);
});
