import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { AnimatedList, type AnimatedListProps } from './AnimatedList';

interface Item {
  id: number;
  name: string;
}

/** Each letter is an item; in capitals it is another record of the same one. */
const list = (letters: string, options?: Partial<AnimatedListProps<Item>>) => (
  <AnimatedList
    values={letters.split('').map((name) => ({ id: name.toLowerCase().charCodeAt(0), name }))}
    keyName="id"
    render={({ name }) => <Text>{name}</Text>}
    {...options}
  />
);

/** What is drawn: "-" behind an item that cannot be seen, "~" while it moves. */
const drawn = (): string =>
  screen
    .queryAllByText(/./)
    .map((text) => {
      const { opacity } = StyleSheet.flatten(text.parent!.parent!.props.style);
      return `${text.props.children}${opacity === 1 ? '' : opacity === 0 ? '-' : '~'}`;
    })
    .join(' ');

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/** Gives the list these letters, each after the time before it, and tells what is drawn at each end. */
async function play(...steps: Array<[letters: string, time: number]>): Promise<string[]> {
  const seen: string[] = [];
  for (const [letters, time] of steps) {
    screen.update(list(letters));
    await wait(time);
    seen.push(drawn());
  }
  return seen;
}

beforeEach(async () => {
  render(list('ab'));
  await wait(400);
});

test.each<[string, Array<[string, number]>, string[]]>([
  [
    'items rise all at once, from the first frame on',
    [
      ['', 400],
      ['cd', 0],
      ['cd', 200],
      ['cd', 200],
    ],
    ['', '', 'c~ d~', 'c d'],
  ],
  ['new records are there at once', [['AB', 20]], ['A B']],
  [
    'what leaves makes room for what comes',
    [
      ['Bc', 200],
      ['Bc', 200],
      ['Bc', 300],
    ],
    ['a~ B', 'B c~', 'B c'],
  ],
  [
    'an item is called back and another replaced while items leave',
    [
      ['b', 200],
      ['Ac', 200],
      ['Ad', 200],
      ['Ad', 400],
    ],
    ['a~ b', 'A~ b~', 'A d~', 'A d'],
  ],
  [
    'an item that has gone may come again',
    [
      ['a', 400],
      ['ab', 200],
      ['ab', 300],
    ],
    ['a', 'a b~', 'a b'],
  ],
])('%s', async (_, steps, expected) => {
  expect(await play(...steps)).toEqual(expected);
});

test('new records may be refused as long as the items are the same', async () => {
  const shouldComponentUpdate = () => false;
  screen.update(list('AB', { shouldComponentUpdate }));
  await wait(400);
  expect(drawn()).toBe('a b');
  screen.update(list('A', { shouldComponentUpdate }));
  await wait(400);
  expect(drawn()).toBe('A');
});

test.each([0, 10, 100, 330])('nothing goes on when the list disappears %d ms after a change', async (time) => {
  screen.update(list('bc'));
  await wait(time);
  screen.unmount();
  await wait(0);
  expect(jest.getTimerCount()).toBe(0);
});
