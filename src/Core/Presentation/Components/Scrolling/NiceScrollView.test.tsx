import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, StyleSheet, Text, type ViewStyle } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { NiceScrollView } from './NiceScrollView';

test('the bar shows how far a long text was scrolled, and is away for a short one', () => {
  render(
    <NiceScrollView>
      <Text>Calm</Text>
    </NiceScrollView>,
  );
  const scroll = screen.UNSAFE_getByType(ScrollView);
  const bar = (contentHeight: number, y: number) => {
    fireEvent(scroll, 'contentSizeChange', 300, contentHeight);
    fireEvent(scroll, 'layout', { nativeEvent: { layout: { height: 100 } } });
    fireEvent.scroll(scroll, { nativeEvent: { contentOffset: { y } } });
    const { children } = screen.toJSON() as ReactTestRendererJSON;
    const track = children!.at(-1) as ReactTestRendererJSON;
    const styles = [track, track.children![0] as ReactTestRendererJSON].map(({ props }) =>
      StyleSheet.flatten<ViewStyle>(props.style),
    );
    return [styles[0]!.height, styles[1]!.top];
  };
  expect(bar(400, 0)).toEqual([undefined, '0%']);
  expect(bar(400, 100)).toEqual([undefined, '20%']);
  expect(bar(400, 300)).toEqual([undefined, '60%']);
  expect(bar(100, 0)).toEqual([0, '0%']);
});
