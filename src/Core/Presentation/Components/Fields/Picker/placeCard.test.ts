/*
 * Checks where a card lands in one window, moving a field of fixed size and changing the card's
 * size until each limit of the placement is met.
 */
import { placeCard } from './placeCard';

const window = { width: 800, height: 600 };
/**
 * With the gap of 10, a card 200 high may have its top between 40 + 10 = 50 and 600 - 20 - 10 -
 * 200 = 370.
 */
const offset = { top: 40, bottom: 20, left: 0, right: 0 };
const card = { width: 300, height: 200 };

test.each([
  ['below its field', { x: 100, y: 100 }, card, { top: 160, left: 100 }],
  ['above a field near the lower edge', { x: 100, y: 500 }, card, { top: 290, left: 100 }],
  [
    'over a field with too little room on both sides',
    { x: 100, y: 300 },
    { width: 300, height: 400 },
    { top: 170, left: 100 },
  ],
  [
    'from the top when it is higher than the window',
    { x: 100, y: 300 },
    { width: 300, height: 700 },
    { top: 50, left: 100 },
  ],
  ['within the window when the field has moved below it', { x: 100, y: 700 }, card, { top: 370, left: 100 }],
  ['within the window when the field has moved above it', { x: 100, y: -200 }, card, { top: 50, left: 100 }],
  ['within the window when it is wider than its field', { x: 580, y: 100 }, card, { top: 160, left: 490 }],
  ['as far out as its field', { x: 600, y: 100 }, { width: 200, height: 200 }, { top: 160, left: 600 }],
])('a card opens %s', (_where, at, size, place) => {
  // For the field at y 500, below would be 560, past 370, so the card goes above: 500 - 10 - 200 =
  // 290.
  expect(placeCard({ ...at, width: 200, height: 50 }, size, window, offset)).toEqual(place);
});
