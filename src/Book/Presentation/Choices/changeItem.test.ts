import type { ChoiceItem } from '#/Book/types';
import { addOne, changeItem, changeWithin, setValue, toggle } from './changeItem';

const item = (id: number, type: string, value?: unknown, choice_items?: ChoiceItem[]): ChoiceItem => ({
  id,
  type,
  value,
  choice_items,
});

test('a change three levels down becomes one new list, and picks the radio above it', () => {
  const extras = item(20, 'radio', 0, [item(21, 'default', 1, [item(22, 'stepper', 1), item(23, 'text', 'mint')])]);
  const list = [item(10, 'radio', 1), extras, item(30, 'checkbox', 1), item(40, 'text_field', '')];
  const before = structuredClone(list);

  const changed = changeItem(list, 20, changeWithin(21, changeWithin('22', setValue(2))));

  expect(changed).toEqual([
    item(10, 'radio', 0),
    item(20, 'radio', 1, [item(21, 'default', 1, [item(22, 'stepper', 2), item(23, 'text', 'mint')])]),
    item(30, 'checkbox', 1),
    item(40, 'text_field', ''),
  ]);
  expect(list).toEqual(before);
});

test.each([
  ['a radio that is pressed takes the place of the others', 1, [1, 0, 0]],
  ['a chosen radio stays when it is pressed again', 2, [0, 1, 0]],
  ['a checkbox leaves its list alone', 3, [0, 1, 0]],
])('%s', (_rule, id, values) => {
  const list = [item(1, 'radio', 0), item(2, 'radio', 1), item(3, 'checkbox', id === 3 ? 1 : 0)];
  expect(changeItem(list, id, toggle).map(({ value }) => value)).toEqual(values);
});

test('a radio that stands alone takes the place of all other answers', () => {
  const list = [item(1, 'checkbox', 1), item(2, 'text_field', 'My knee'), item(3, 'radio')];
  expect(changeItem(list, 3, toggle).map(({ value }) => value)).toEqual([0, 0, 1]);
});

test('a change of an item that has gone leaves the list as it is', () => {
  const list = [item(1, 'radio', 0)];
  expect(changeItem(list, 9, setValue('late'))).toBe(list);
});

test('there are no more of an item than it allows', () => {
  let mats: ChoiceItem = { ...item(1, 'stepper'), max_value: 2 };
  for (const value of [1, 2, 2]) expect((mats = addOne(mats))).toMatchObject({ value });
});
