/*
 * Checks which text is sent as the reason for a deletion, and that choosing one reason switches
 * the others off. The choices come from `createReasons`, as a list with one preselected reason and
 * one that asks for a comment.
 */
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { createReasons } from '#/Core/Frame/Helpers/createReasons';
import { choose, getComment } from './deletionChoices';

const choices = createReasons(
  [{ label: 'Too dear' }, { label: 'Moved away', selected: true }, { label: 'Other', requires_comment: true }],
  'Please specify',
);
const other = choices[2]!;
/**
 * The reason itself is switched off on purpose: `choose` has to set it to 1 whatever value it
 * comes with.
 */
const withComment = (value: string): ChoiceItem => ({
  ...other,
  value: 0,
  choice_items: [{ ...other.choice_items![0]!, value }],
});

test.each<[string, ChoiceItem[], string | undefined]>([
  ['the reason that the business has chosen', choices, 'Moved away'],
  ['the one that the customer chooses', choose(choices, choices[0]!), 'Too dear'],
  ['what the customer has written to it', choose(choices, withComment('The noise')), 'The noise'],
  ['the reason, when nothing was written', choose(choices, withComment('')), 'Other'],
  ['nothing without a choice', createReasons([{ label: 'Too dear' }], ''), undefined],
])('sends %s', (_, chosen, comment) => {
  expect(getComment(chosen)).toBe(comment);
});

test('one reason is chosen at a time, and keeps what was written to it', () => {
  // Choosing the first reason afterwards sets the third back to 0, while its nested text stays.
  const chosen = choose(choose(choices, withComment('The noise')), choices[0]!);
  expect(chosen.map(({ value }) => value)).toEqual([1, 0, 0]);
  expect(chosen[2]!.choice_items![0]).toMatchObject({ value: 'The noise', customize: { label: 'Please specify' } });
});
