/*
 * Drives the search field as a customer would, by focus, typing, keys and presses, and looks at
 * what was searched for and what is drawn. A wrapper keeps the picked value, as the field takes it
 * from outside. Time moves by Jest's fake timers, so the tests can stand right before and right at
 * the 200 ms after which a typed text is searched for.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { TextInput } from 'react-native';
import { SearchView } from './SearchView';
import type { SearchResultPage } from './types';

/**
 * The async kind lets promises settle between timers, and act has their updates drawn before the
 * next check.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const field = () => screen.getByTestId('input-Customer');
const focus = () => act(async () => fireEvent(field(), 'focus', { nativeEvent: {} }));
const blur = () => fireEvent(field(), 'blur', { nativeEvent: {} });
const type = (text: string) => fireEvent.changeText(field(), text);

const customers = ['Anna', 'Hannah', 'Annabel'];
const page = (values: string[]): SearchResultPage => ({ values, isEnd: true, page: 1 });
/**
 * Upper and lower case differ: "An" finds Anna and Annabel but not Hannah, and the empty text
 * finds all three.
 */
const find = async (text: string) => page(customers.filter((name) => name.includes(text)));
/**
 * A string has to match the whole text, so "Anna" is not found in "Annabel". The order is that of
 * the customers, not that of the rows.
 */
const shown = () => customers.filter((name) => screen.queryByText(name));

/** Keeps the value as a screen does. */
function Search({ value: start, onSelect, ...props }: Partial<ComponentProps<typeof SearchView>>) {
  const [value, setValue] = useState(start);
  const select = (item: string) => {
    setValue(item);
    onSelect?.(item);
  };
  return <SearchView label="Customer" getItem={String} getKey={String} {...props} value={value} onSelect={select} />;
}

test('what was searched for last stays, though the answer to an earlier text comes later', async () => {
  const answers = new Map<string, (answer: SearchResultPage) => void>();
  // Each promise stays open until the test resolves it by its text, which lets the answers come in
  // the wrong order.
  const onSearch = (text: string) => new Promise<SearchResultPage>((resolve) => answers.set(text, resolve));
  render(<Search onSearch={onSearch} />);
  await focus();
  for (const text of ['a', 'anna']) {
    type(text);
    // Long enough for each text to be really asked for; otherwise "a" would be dropped before it
    // had an answer to come late.
    await wait(200);
  }
  expect(screen.getByLabelText('Searching')).toBeTruthy();
  await act(async () => answers.get('anna')!(page(['Anna', 'Annabel'])));
  await act(async () => answers.get('a')!(page(['Hannah'])));
  expect(shown()).toEqual(['Anna', 'Annabel']);
  expect(screen.queryByLabelText('Searching')).toBeNull();
});

test('nothing is searched for twice, nor without the focus', async () => {
  const onSearch = jest.fn(find);
  // Taking the calls out empties the record, so each check sees only what was asked since the one
  // before.
  const asked = () => onSearch.mock.calls.splice(0).map(([text]) => text);
  const { unmount } = render(<Search value="Hannah" onSearch={onSearch} />);
  await wait(500);
  expect(asked()).toEqual([]);
  await focus();
  await wait(500);
  expect(asked()).toEqual(['']);
  for (const text of ['A', 'An', 'Ann']) type(text);
  await wait(199);
  expect(asked()).toEqual([]);
  await wait(1);
  expect(asked()).toEqual(['Ann']);
  // A slip, mended at once.
  for (const text of ['Annn', 'Ann']) type(text);
  await wait(500);
  type('Anna');
  blur();
  // Leaving without a pick drops the typed "Anna" and shows the value's text again.
  expect(field().props.value).toBe('Hannah');
  await wait(500);
  await focus();
  type('Hann');
  unmount();
  await wait(500);
  // Covers everything since "Ann" was asked: the mended slip, "Anna" left by the blur and "Hann"
  // cut off by unmounting add nothing, and only the new focus asks, with the empty text.
  expect(asked()).toEqual(['']);
});

test.each([
  ['what was searched for in vain is told', {}, 'Otto', 'No results found!'],
  ['short texts are not searched for', { minSearchLength: 3 }, 'An', undefined],
  ['a failure does not claim that there is nothing', { onSearch: () => Promise.reject(new Error()) }, 'An', undefined],
  ['one who hears nothing of it is told nothing', { hideNoItemsPlaceholder: true }, 'Otto', undefined],
  [
    'a failure keeps what was found',
    { onSearch: (text: string) => (text ? Promise.reject(new Error()) : find('')) },
    'An',
    'Anna',
  ],
])('%s', async (_what, props, text, told) => {
  render(<Search onSearch={find} {...props} />);
  await focus();
  type(text);
  await wait(500);
  // Tells the first of these lines that is drawn, or undefined for none. In the last case the
  // focus has found all three, so "Anna" is told although "An" failed.
  expect(['No results found!', ...customers].find((line) => screen.queryByText(line))).toBe(told);
});

test('after a failure the same text is searched for again', async () => {
  const onSearch = jest.fn(() => Promise.reject(new Error()));
  render(<Search onSearch={onSearch} />);
  await focus();
  for (const text of ['Ann', 'An', 'Ann']) {
    type(text);
    // "An" is replaced before its 200 ms are over and never asked for. "Ann" is thus the last text
    // asked both times, and is asked again only because it failed.
    if (text === 'Ann') await wait(200);
  }
  expect(onSearch.mock.calls).toEqual([
    ['', 1],
    ['Ann', 1],
    ['Ann', 1],
  ]);
});

describe('picking', () => {
  beforeEach(() => {
    const { prototype } = TextInput as unknown as { prototype: { blur(): void } };
    // Has a blur by code send the event that the field listens to, so that a pick can leave the
    // field in the test.
    jest.spyOn(prototype, 'blur').mockImplementation(blur);
  });

  test.each([
    ['by a press', () => fireEvent.press(screen.getByText('Hannah'))],
    [
      'by keys',
      () => {
        // Three steps down and one up end on the second row, Hannah.
        for (const key of ['ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowUp']) {
          fireEvent(field(), 'keyPress', { nativeEvent: { key }, preventDefault: () => undefined });
        }
        fireEvent(field(), 'submitEditing');
      },
    ],
  ])('%s leaves the field, however soon it comes', async (_how, pick) => {
    const onSelect = jest.fn();
    render(<Search onSearch={find} onSelect={onSelect} />);
    await focus();
    pick();
    // Together the waits reach 200 ms, when a search still waiting would start and could bring the
    // rows back.
    await wait(50);
    await wait(150);
    expect(onSelect.mock.calls).toEqual([['Hannah']]);
    expect(field().props.value).toBe('Hannah');
    expect(shown()).toEqual([]);
  });
});
