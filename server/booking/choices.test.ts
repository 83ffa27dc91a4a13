/*
 * Checks how answers to a service's questions are read, filled in and turned into a visit, and
 * what of them is sent to the customer. One tree of choices serves all tests: it goes through
 * readAnswers or applyAnswers, and the results are compared with plain objects. Nothing here
 * changes the shared tree, since the functions return new arrays and objects.
 */
import type { ChoiceRecord } from '../records';
import { applyAnswers, asSent, getVisit, readAnswers } from './choices';

const option = (id: number, type: string, others: Partial<ChoiceRecord> = {}): ChoiceRecord => ({
  id,
  type,
  ...others,
});

const choices: ChoiceRecord[] = [
  option(1, 'default', {
    value: 1,
    choice_items: [
      option(11, 'radio', { value: 1, terms: { price: 6000, minutes: 60 } }),
      option(12, 'hours', { min_value: 1, max_value: 3, terms: { price: 5000, member_price: 4000, minutes: 60 } }),
      option(13, 'checkbox', { choice_items: [option(14, 'checkbox', { value: 1, terms: { unit: 7 } })] }),
    ],
  }),
  option(2, 'text_field', { terms: { follows: 13 } }),
  option(3, 'timeslot'),
];

/**
 * A chosen time comes back in this nested form. The price in it is made up, to show that it has no
 * effect.
 */
const slot = [{ choice_items: [{ id: 261605401, value: 1, display_price: '£0.01' }] }];

// Each row starts from the answer 13: 1, so its last column also shows what a request leaves
// alone. Group 1 is of type "default": its own value 0 is dropped, yet item 14 below it is still
// read.
test.each([
  ['a value is taken over, also under a text id', [{ id: '11', value: 0 }], { 11: 0, 13: 1 }],
  ['what is named without a value has none any more', [{ id: 13 }], { 13: undefined }],
  [
    'groups keep theirs, their items are read',
    [{ id: 1, value: 0, choice_items: [{ id: 14, value: 0 }] }],
    { 13: 1, 14: 0 },
  ],
  ['of a time only its id counts', [{ id: 3, value: slot }], { 3: 261605401, 13: 1 }],
  ['no time is none', [{ id: 3, value: [] }], { 3: undefined, 13: 1 }],
  ['what the service does not ask is left out', [{ id: 99, value: 1 }, null, 'x'], { 13: 1 }],
  ['without any the answers stay', undefined, { 13: 1 }],
])('answers: %s', (_, named, answers) => {
  // toEqual treats a key with undefined like a missing one. The rows with undefined thus prove
  // that the old answer is gone, not that its key remains.
  expect(readAnswers(choices, { 13: 1 }, named)).toEqual(answers);
});

test('a question that follows from an answer is asked with it alone', () => {
  const idsFor = (answers: object) => applyAnswers(choices, answers as Record<number, unknown>).map(({ id }) => id);
  expect([idsFor({}), idsFor({ 13: 1 }), idsFor({ 13: 0 })]).toEqual([
    [1, 3],
    [1, 2, 3],
    [1, 3],
  ]);
});

// Option 11 is chosen from the start, so a row must answer it with 0 before another length or the
// service's own terms can count. Two hours then make 2 × 60 minutes and 2 × 5000 pence; 1e9 hours
// are cut to max_value, 3.
test.each([
  ['the service itself, without a chosen length', { 11: 0 }, { minutes: 30, price: 1800, member_price: 1200 }],
  ['a length', {}, { minutes: 60, price: 6000, member_price: 6000 }],
  ['hours', { 11: 0, 12: 2 }, { minutes: 120, price: 10_000, member_price: 8000 }],
  ['never more than there are', { 11: 0, 12: 1e9 }, { minutes: 180, price: 15_000, member_price: 12_000 }],
  ['whom one chooses', { 13: 1 }, { minutes: 60, price: 6000, member_price: 6000, unit: 7 }],
])('a visit is made up of %s', (_, answers, visit) => {
  const service = { id: 1, title: '', choices, terms: { price: 1800, member_price: 1200, minutes: 30 } };
  expect(getVisit(service, applyAnswers(choices, answers as Record<number, unknown>))).toEqual(visit);
});

test('what the studio alone knows does not leave it', () => {
  expect(asSent(choices, false)[0]!.choice_items![0]).toEqual({
    id: 11,
    type: 'radio',
    value: 1,
    display_price: '£60.00',
  });
});

test.each([
  ['for all', false, '£150.00'],
  ['for members', true, '£120.00'],
])('hours have the price of them all beside them, %s', (_, isForMembers, display_price) => {
  // Three hours at 5000 pence make 15,000, or 12,000 at the member price of 4000.
  const [question] = asSent(applyAnswers(choices, { 12: 3 }), isForMembers);
  expect(question!.choice_items![1]).toMatchObject({ value: 3, summary_title: '3 h', display_price });
});
