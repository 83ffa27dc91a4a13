import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Animated, ScrollView, Text } from 'react-native';
import { CollapseCardView } from './CollapseCardView';

const getHeight = (): number => {
  const { style } = screen.UNSAFE_getAllByType(Animated.View)[0]!.props;
  return (style as { maxHeight: { __getValue(): number } }).maxHeight.__getValue();
};
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const press = (name: string) => userEvent.setup().press(screen.getByRole('button', { name }));

test('opens to its limit and closes again, its content fading away', async () => {
  render(
    <CollapseCardView title="Benefits" maxHeight={200}>
      <Text>Tea</Text>
    </CollapseCardView>,
  );
  wait(400);
  expect(getHeight()).toBe(55);
  expect(screen.queryByText('Tea')).toBeNull();
  expect(screen.getByRole('button')).toBeCollapsed();

  await press('View Benefits');
  wait(400);
  expect(getHeight()).toBe(200);
  screen.getByText('Tea');
  expect(screen.getByRole('button')).toBeExpanded();

  await press('Hide Benefits');
  screen.getByText('Tea');
  wait(400);
  expect(getHeight()).toBe(55);
  expect(screen.queryByText('Tea')).toBeNull();
});

test('large letters are not cut, and without a limit it opens to all of its content', async () => {
  render(<CollapseCardView title="Benefits" />);
  fireEvent(screen.getByText('Benefits'), 'layout', { nativeEvent: { layout: { height: 90 } } });
  wait(400);
  expect(getHeight()).toBe(90);
  await press('View Benefits');
  act(() => void screen.UNSAFE_getByType(ScrollView).props.onContentSizeChange(300, 640));
  wait(400);
  expect(getHeight()).toBe(640);
});
