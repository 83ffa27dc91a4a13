import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { CollapseView, type CollapseProps } from './CollapseView';
import { FadeView } from './FadeView';
import { FoldView } from './FoldView';
import { useAnimation } from './useAnimation';

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const text = <Text>Calm</Text>;

test('hidden children stay until they have faded out, and for good when they are shown again before', async () => {
  render(<FadeView visible>{text}</FadeView>);
  const show = (visible: boolean) =>
    screen.update(
      <FadeView visible={visible} delay={200}>
        {text}
      </FadeView>,
    );
  show(false);
  await wait(480);
  expect(screen.getByText('Calm')).toBeTruthy();
  show(true);
  await wait(600);
  expect(screen.getByText('Calm')).toBeTruthy();
  show(false);
  await wait(520);
  expect(screen.queryByText('Calm')).toBeNull();
});

test.each([
  [undefined, 84],
  [200, 200],
])('a container with the height %p opens to %d points', async (maxHeight, open) => {
  const draw = (props: Partial<CollapseProps>) => (
    <CollapseView isExpanded maxHeight={maxHeight} {...props}>
      {text}
    </CollapseView>
  );
  render(draw({}));
  fireEvent(screen.getByText('Calm').parent!, 'layout', { nativeEvent: { layout: { height: 80, y: 2 } } });
  const height = () => StyleSheet.flatten(screen.UNSAFE_getByType(ScrollView).props.style).maxHeight;
  await wait(320);
  expect(height()).toBe(open);
  screen.update(draw({ isExpanded: false }));
  expect(screen.queryByText('Calm')).toBeNull();
  await wait(320);
  expect(height()).toBe(0);
});

test('what folds follows the height of its children, and stands open at once when it begins so', async () => {
  const press = jest.fn();
  const fold = (isOpen: boolean) => (
    <FoldView isOpen={isOpen}>
      <Text onPress={press}>Calm</Text>
    </FoldView>
  );
  const measure = (height: number) =>
    fireEvent(screen.getByText('Calm').parent!, 'layout', { nativeEvent: { layout: { height } } });
  const height = () => StyleSheet.flatten((screen.toJSON() as ReactTestRendererJSON).props.style).height;
  render(fold(true));
  expect(height()).toBeUndefined();
  measure(80);
  expect(height()).toBe(80);
  measure(120);
  expect(height()).toBeLessThan(120);
  await wait(200);
  expect(height()).toBe(120);

  // On a tab that the customer has left.
  measure(0);
  await wait(200);
  expect(height()).toBe(120);

  fireEvent.press(screen.getByText('Calm'));
  screen.update(fold(false));
  fireEvent.press(screen.getByText('Calm', { includeHiddenElements: true }));
  expect(press).toHaveBeenCalledTimes(1);
  await wait(200);
  expect(height()).toBe(0);
  expect(screen.getByText('Calm', { includeHiddenElements: true })).toBeTruthy();
});

test('what is closed before it has been measured stays closed', async () => {
  const fold = (isOpen: boolean) => <FoldView isOpen={isOpen}>{text}</FoldView>;
  render(fold(true));
  const { onLayout } = screen.getByText('Calm').parent!.parent!.props;
  screen.update(fold(false));
  act(() => void onLayout({ nativeEvent: { layout: { height: 80 } } }));
  await wait(200);
  expect(StyleSheet.flatten((screen.toJSON() as ReactTestRendererJSON).props.style).height).toBe(0);
});

test('what shows of a closed fold is there at once, however high it turns out to be', () => {
  const fold = (closedHeight: number) => (
    <FoldView isOpen={false} closedHeight={closedHeight}>
      {text}
    </FoldView>
  );
  render(fold(140));
  fireEvent(screen.getByText('Calm').parent!, 'layout', { nativeEvent: { layout: { height: 300 } } });
  screen.update(fold(190));
  expect(StyleSheet.flatten((screen.toJSON() as ReactTestRendererJSON).props.style).height).toBe(190);
});

test('a move tells its target, also when another has cut it short', async () => {
  let animate!: (target: number) => Promise<number>;
  const Moving = () => {
    const [opacity, move] = useAnimation({ duration: 0, nativeDriver: false });
    animate = move;
    return <View style={{ opacity: opacity as unknown as number }} />;
  };
  render(<Moving />);
  const ends: number[] = [];
  for (const target of [1, 2]) void animate(target).then((end) => ends.push(end));
  await wait(100);
  expect(ends).toEqual([1]);
  await wait(220);
  expect(ends).toEqual([1, 2]);
});
