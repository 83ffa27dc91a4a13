/*
 * Pins down how the tree of questions and answers is validated, stripped for the server, updated,
 * searched, summarised and made visible. Small builders make the items: `item` for single cases,
 * `tree` for a nested list with a repeated id. Tables hold the cases that differ only in data. Two
 * opposite rules are checked on the same tree: `updateChoiceItem` leaves its input alone, while
 * `makeChoiceItemsVisible` writes into it.
 */
import type { ChoiceItem } from '#/Book/types';
import {
  findChoiceItem,
  findChoiceItemByType,
  getChoicesByPosition,
  getServiceDetailsFromChoiceItems,
  makeChoiceItemsVisible,
  sterilizeChoiceItems,
  updateChoiceItem,
  validateChoiceItems,
} from './choiceItems';

/**
 * The count runs on through the whole file, so a test that compares ids sets them itself.
 */
let lastId = 0;
const item = (type: string, value?: unknown, choice_items?: ChoiceItem[]): ChoiceItem => ({
  id: (lastId += 1),
  type,
  value,
  choice_items,
});
const required = (choice: ChoiceItem): ChoiceItem => ({ ...choice, required: true });

/** No answer to what it asks: invalid wherever it is looked at. */
const open = (): ChoiceItem[] => [item('radio', 0)];

// The number of radios in a list matters. Two radios at 0 beside a text "Yes" are invalid, as one
// of them has to be chosen; a single radio at 0 beside a checkbox at 1 is valid, as any answer
// will do. Items nested below count only where their parent is switched on, or is a group without
// a value in a list that has no required item.
test.each<[string, ChoiceItem[] | undefined, boolean]>([
  ['nothing is asked', undefined, true],
  ['the list is empty', [], true],
  ['one radio is chosen, whatever else is open', [item('radio', 0), item('radio', 1), item('text', '')], true],
  ['no radio is chosen, whatever else is answered', [item('radio', 0), item('radio', 0), item('text', 'Yes')], false],
  ['there is another answer than the only radio', [item('checkbox', 1), item('radio', 0)], true],
  ['neither the only radio nor anything else is chosen', [item('checkbox', 0), item('radio', 0)], false],
  ['the chosen radio has no options left', [item('radio', 1, [])], true],
  ['none of its options is chosen', [item('radio', 1, [item('checkbox', 0)])], false],
  ['one of its options is chosen', [item('radio', 1, [item('checkbox', 0), item('checkbox', 1)])], true],
  ['the chosen option asks further', [item('radio', 1, [item('checkbox', 1, open())])], false],
  ['only another radio asks further', [item('radio', 1), item('radio', 0, open())], true],
  ['an answer asks further', [item('check', 1), item('check', 1, open())], false],
  ['what asks further is switched off', [item('check', 0, open())], true],
  ['a group without an answer asks further', [item('default', undefined, open())], true],
  ['the same beside a required item', [item('default', undefined, open()), required(item('text', 'Yes'))], false],
  ['no time is picked', [item('timeslot')], true],
  ['a required time is not picked', [required(item('timeslot'))], false],
  ['it was cleared', [required(item('timeslot', []))], false],
  ['it is a text', [required(item('timeslot', '10:30'))], false],
  ['it is picked', [required(item('timeslot', [{ choice_items: [] }]))], true],
  ['a required text is empty: the flag only makes its list strict', [required(item('text', ''))], true],
])('whether the customer may go on when %s', (_, items, isValid) => {
  expect(validateChoiceItems(items)).toBe(isValid);
});

// The last column is all that may be sent: `id`, `value` and `choice_items`, without titles or
// marks. A picked time is the exception, as its value keeps whatever it holds.
test.each<[string, ChoiceItem[] | undefined, unknown[]]>([
  ['nothing', undefined, []],
  ['no sign-in, nor what it holds', [item('authorization', 1, [{ ...item('text', 'a'), id: 1 }])], []],
  [
    'no sign-in further down',
    [{ id: 1, type: 'default', choice_items: [item('authorization')] }],
    [{ id: 1, choice_items: [] }],
  ],
  [
    'an answer alone',
    [{ id: 7, type: 'radio', title: 'Calm', visible: true, value: 1, choice_items: [] }],
    [{ id: 7, value: 1, choice_items: [] }],
  ],
  ['no value for what is open', [{ id: 8, type: 'text', value: undefined }], [{ id: 8 }]],
  ['null for what was cleared', [{ id: 8, type: 'text', value: null }], [{ id: 8, value: null }]],
  [
    'a picked time as a whole',
    [{ id: 9, type: 'timeslot', value: [{ choice_items: [{ id: 1, title: '£60' }] }] }],
    [{ id: 9, value: [{ choice_items: [{ id: 1, title: '£60' }] }] }],
  ],
])('the server hears %s', (_, items, sent) => {
  // The strict comparison is needed here: `toEqual` would take `{ id: 8, value: undefined }` for
  // `{ id: 8 }` and miss the difference between an open answer and a cleared one.
  expect(sterilizeChoiceItems(items)).toStrictEqual(sent);
});

/**
 * Each call builds new records, so a test can change one tree and compare it with another. The id
 * 21 occurs twice, nested under 2 and again at the top, which shows the order of a search.
 */
const tree = (): ChoiceItem[] => [
  { id: 1, type: 'default', positions: ['configurator'] },
  {
    id: 2,
    type: 'default',
    positions: ['configurator', 'on_summary'],
    choice_items: [
      { id: 21, type: 'radio', value: 1, title: 'Calm', choice_items: [{ id: 211, type: 'text', value: 'Rose' }] },
      { id: 22, type: 'radio', value: 0 },
    ],
  },
  { id: 21, type: 'text', value: 'the same id further on' },
];

/**
 * Looks at an entry, then at what it holds, then at the next entry. For 21 the candidates are 1,
 * 2, the nested radio and the last text, so the radio is found first.
 */
const findById = (items: ChoiceItem[], id: ChoiceItem['id']): ChoiceItem | undefined =>
  items.flatMap((entry) => [entry, findById(entry.choice_items ?? [], id)]).find((entry) => entry?.id === id);

// The last column is laid over the item with the same id in a fresh tree, which gives the expected
// result. In the third case 21 isn't sent and stays, 22 takes its new value, and 9 is dropped
// because item 2 never held it.
test.each<[string, ChoiceItem, Partial<ChoiceItem>]>([
  ['at the top', { id: 1, type: 'default', value: 5 }, { value: 5, choice_items: [] }],
  ['below: the first of two', { id: 21, type: 'radio', title: 'Deep' }, { title: 'Deep' }],
  [
    'with the answer to what it holds, without what it never held',
    {
      id: 2,
      type: 'default',
      choice_items: [
        { id: 22, type: 'radio', value: 1 },
        { id: 9, type: 'text' },
      ],
    },
    { choice_items: [tree()[1]!.choice_items![0]!, { id: 22, type: 'radio', value: 1 }] },
  ],
])('an item is changed %s, and nothing else', (_, changed, difference) => {
  const items = tree();
  const expected = tree();
  Object.assign(findById(expected, changed.id)!, difference);
  const { choice_items, is_updated } = updateChoiceItem(items, changed);
  expect(is_updated).toBe(true);
  expect(withLists(choice_items)).toEqual(withLists(expected));
  // The given tree must still equal a fresh one: the change may show only in the returned list.
  expect(items).toEqual(tree());
});

/** A changed item holds an empty list where it had none: the same to whoever reads it. */
const withLists = (items: ChoiceItem[] = []): ChoiceItem[] =>
  items.map((entry) => ({ ...entry, choice_items: withLists(entry.choice_items) }));

test('nothing is changed for an id that no item has, nor for its text', () => {
  // The ids are compared with their type: the text "21" matches neither of the two items with the
  // number 21.
  expect(updateChoiceItem(tree(), { id: '21', type: 'radio', value: 0 })).toEqual({
    choice_items: tree(),
    is_updated: false,
  });
});

test('items are found in the order in which they are read', () => {
  // The nested text 211 comes before the text at the top, since item 2 is searched to its end
  // first.
  expect(findChoiceItemByType(tree(), 'text')).toMatchObject({ id: 211 });
  expect(findChoiceItemByType(tree(), 'tip')).toBeUndefined();
  // The index is that of the item at the top which holds the match: 211 lies within item 2, at
  // index 1.
  expect(findChoiceItem(tree(), 211)).toBe(1);
  expect(findChoiceItem(tree(), 9)).toBe(-1);
  expect(getChoicesByPosition(tree(), 'configurator').map(({ id }) => id)).toEqual([1, 2]);
});

// Both the first question and the text below it are marked for the summary. The question has no
// value, so its text is left out even though it has one.
test('the summary lists answers, and nothing below a question that has none', () => {
  const listed = { is_in_summary: true };
  const lines = getServiceDetailsFromChoiceItems(
    [
      { ...item('default'), ...listed, choice_items: [{ ...item('text', 'lost'), ...listed }] },
      {
        ...listed,
        id: 1,
        type: 'radio',
        value: 1,
        title: 'Calm',
        display_price: '£60',
        choice_items: [{ ...listed, id: 2, type: 'stepper', value: 3, title: 'Friends', summary_title: 'friends' }],
      },
      item('text', 'not for the summary'),
    ],
    true,
  );
  // The stepper's line is made of its value and `summary_title`, 3 and "friends", in place of its
  // title "Friends".
  expect(lines).toEqual([
    { id: 1, can_edit: true, caption: '£60', title: 'Calm' },
    { id: 2, can_edit: true, caption: undefined, title: '3 friends' },
  ]);
});

test('all that an item holds is shown with it, in the records themselves', () => {
  const items = tree();
  // `toBe` asks for the very same object; a copy with equal contents would fail.
  expect(makeChoiceItemsVisible(items)[1]).toBe(items[1]);
  // Looks into `items`, not into the returned list, to show that the marks reach the deepest
  // record. Item 211 had no list and now holds an empty one.
  expect(findById(items, 211)).toMatchObject({ visible: true, choice_items: [] });
});
