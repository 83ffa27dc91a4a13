/*
 * Checks the rows and the total that priceOf makes of a service, its answers and the customer's
 * terms. Each case fills the answers into the same choices, changes a plain basket where needed,
 * and compares all rows as one line of text, so their order counts too.
 */
import { applyAnswers } from './choices';
import { type Basket, priceOf } from './price';

/**
 * The tip group has no value of its own, so findChosen never reaches its options: a chosen tip
 * makes a tip row and no item row.
 */
const choices = [
  { id: 1, type: 'checkbox', title: 'Hot stones', terms: { price: 1200, member_price: 1000 } },
  {
    id: 2,
    type: 'tip',
    choice_items: [
      { id: 20, type: 'radio', terms: { percent: 10 } },
      { id: 21, type: 'radio', terms: { price: 500 } },
      { id: 22, type: 'radio', choice_items: [{ id: 23, type: 'input', value: 0 }] },
    ],
  },
];
const service = { id: 1, title: 'Bath', choices, terms: { price: 1800, member_price: 1200, minutes: 60 } };

// A tip in percent is taken from the visit alone: 10 % of 1800 is 180, although the items come to
// 3000. The promo code does count them all: 10 % of 3000 is 300.
test.each<[string, Record<number, unknown>, Partial<Basket>, string]>([
  ['the service', {}, {}, 'Bath £18.00, Total £18.00'],
  ['what comes with it', { 1: 1 }, {}, 'Bath £18.00, Hot stones £12.00, Total £30.00'],
  [
    'for members, with a tenth of it as a tip',
    { 1: 1, 20: 1 },
    { isForMembers: true },
    'Bath £12.00, Hot stones £10.00, Tip £1.20, Total £23.20',
  ],
  [
    'for those who join',
    {},
    { isForMembers: true, joins: true },
    'Bath £12.00, First month of your membership £29.00, Total £41.00',
  ],
  ['a promo code', { 1: 1 }, { discount: 10 }, 'Bath £18.00, Hot stones £12.00, Promo code -£3.00, Total £27.00'],
  [
    'a tip, which no code pays',
    { 21: 1 },
    { discount: 100 },
    'Bath £18.00, Promo code -£18.00, Tip £5.00, Total £5.00',
  ],
  ['a tip of a tenth of the visit', { 1: 1, 20: 1 }, {}, 'Bath £18.00, Hot stones £12.00, Tip £1.80, Total £31.80'],
  ['a tip of any amount', { 22: 1, 23: 7.5 }, {}, 'Bath £18.00, Tip £7.50, Total £25.50'],
])('price: %s', (_, answers, changes, expected) => {
  const basket = {
    service,
    choices: applyAnswers(choices, answers),
    isForMembers: false,
    joins: false,
    discount: 0,
  };
  const { rows, total } = priceOf({ ...basket, ...changes });
  expect(rows.map(({ name, value }) => `${name} ${value}`).join(', ')).toBe(expected);
  // The total must be the last row and say the same as the number in pence.
  expect(rows.at(-1)!.value).toBe(`£${(total / 100).toFixed(2)}`);
});
