import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, StyleSheet, Text } from 'react-native';
import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { createSectionView, type SectionProps } from './createSectionView';
import type { SectionHandle } from './useSteps';

interface ItemProps {
  value: { id: string };
  type?: string;
  onPress?: (id: string) => void;
  price?: number;
}
const draw = jest.fn();
const Item = ({ value: { id }, type, price, onPress }: ItemProps) => {
  draw(id);
  return <Text onPress={() => onPress?.(id)}>{[id, type, price].join(' ')}</Text>;
};
const SectionView = createSectionView(Item);

const values = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id }));
const getList = () => screen.UNSAFE_getByType(FlatList);
const seeItems = (...indices: number[]): void =>
  act(() => {
    getList().props.onViewableItemsChanged({ viewableItems: indices.map((index) => ({ index })) });
  });
const rest = () => act(() => jest.advanceTimersByTime(250));

/** Draws it in a window of that size, its list being 300 wide. */
const show = (
  props: Partial<SectionProps<ItemProps>> = {},
  [width, height]: number[] = [1280, 800],
  contentWidth = 900,
) => {
  act(() => updateWindowSize({ width: width!, height: height! }));
  render(<SectionView values={values} {...props} />);
  act(() => {
    getList().props.onLayout({ nativeEvent: { layout: { width: 300, height: 100 } } });
    getList().props.onContentSizeChange(contentWidth, 100);
  });
};
const getArrow = (name: string) => screen.queryByRole('button', { name });

test.each([
  ['a phone', [390, 844], {}, 900, false],
  ['an upright tablet', [768, 1024], {}, 900, true],
  ['a phone on its side', [844, 390], {}, 900, false],
  ['a small computer', [992, 600], {}, 900, true],
  ['a wide window where all items fit', [1280, 800], {}, 290, false],
  ['a wide window when its owner wants none', [1280, 800], { hideButtons: true }, 900, false],
])('%s: %j has arrows: %p', (_, size, props, contentWidth, expected) => {
  show(props, size, contentWidth);
  expect([getArrow('Previous'), getArrow('Next')].map(Boolean)).toEqual([expected, expected]);
});

test('the arrows lead from item to item and tell where they went', () => {
  const onChange = jest.fn();
  show({ onChange });
  const scroll = jest.spyOn(getList().instance as FlatList, 'scrollToIndex').mockImplementation();
  expect(getArrow('Previous')).toBeDisabled();
  fireEvent.press(getArrow('Next')!);
  // On its way the list tells of items that lie behind.
  seeItems(0, 1, 2);
  fireEvent.press(getArrow('Next')!);
  seeItems(2, 3, 4);
  rest();
  expect(getArrow('Next')).toBeDisabled();
  fireEvent.press(getArrow('Previous')!);
  expect(onChange.mock.calls).toEqual([[1], [2], [1]]);
  expect(scroll.mock.calls.map(([{ index }]) => index)).toEqual([1, 2, 1]);
});

test('a press counts also where the list takes its time to set off from the one before', () => {
  const onChange = jest.fn();
  show({ onChange });
  jest.spyOn(getList().instance as FlatList, 'scrollToIndex').mockImplementation();
  seeItems(0, 1, 2);
  for (let press = 0; press < 2; press++) {
    fireEvent.press(getArrow('Next')!);
    rest();
  }
  expect(onChange.mock.calls).toEqual([[1], [2]]);
});

test('its owner scrolls it with the handle, to items that are there', () => {
  const onChange = jest.fn();
  let handle!: SectionHandle;
  show({ onChange, onRef: (given) => (handle = given) });
  act(() => [3, 5, -1].forEach(handle.scrollToIndex));
  expect(onChange.mock.calls).toEqual([[3]]);
});

test('items that stay are not drawn anew while the list moves', () => {
  show({ itemProps: { price: 5 }, itemStyle: { margin: 2 }, type: 'day' });
  draw.mockClear();
  seeItems(1, 2);
  fireEvent.scroll(screen.getByText('a day 5'), {
    nativeEvent: {
      contentOffset: { x: 600, y: 0 },
      layoutMeasurement: { width: 300, height: 100 },
      contentSize: { width: 900, height: 100 },
    },
  });
  expect(getArrow('Next')).toBeDisabled();
  expect(draw).not.toHaveBeenCalled();
});

test('a press hands over what the item gives', () => {
  const onPress = jest.fn();
  show({ onPress });
  fireEvent.press(screen.getByText(/^b/));
  expect(onPress).toHaveBeenCalledWith('b');
});

test.each([
  [undefined, '50%', -30],
  [55, 55, undefined],
  [(height: number | string) => Number(height) + 1, 31, undefined],
])('arrows asked to stand at %p stand at %p', (btnTopPosition, top, marginTop) => {
  show({ btnTopPosition });
  expect(StyleSheet.flatten(getArrow('Next')!.props.style)).toMatchObject({ top, marginTop });
});

test.each([
  [{}, true],
  [{ loading: true }, false],
])('without items and with %j it says so: %p', (props, expected) => {
  render(<SectionView values={[]} {...props} />);
  expect(Boolean(screen.queryByText('No items'))).toBe(expected);
});
