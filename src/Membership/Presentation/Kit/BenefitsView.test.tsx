import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { benefitsStyle, BenefitsView } from './BenefitsView';

setTestProvider(MembershipConfig);

/** A title takes one line, but the third one two. */
const ROWS = [24, 24, 48, 24, 24];
const GAP = 15;

const draw = (count: number) => (
  <BenefitsView
    values={ROWS.slice(0, count).map((_, id) => ({ id, title: `Benefit ${id}` }))}
    style={benefitsStyle}
    localization={{}}
  />
);
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));

/** As the platform tells where the rows and the list around them lie. */
async function layOut(count: number): Promise<void> {
  let y = -GAP;
  ROWS.slice(0, count).forEach((height, id) => {
    const layout = { y: (y += GAP), height };
    fireEvent(screen.getByText(`Benefit ${id}`), 'layout', { nativeEvent: { layout } });
    y += height;
  });
  const list = screen.getByText('Benefit 0').parent!.parent!.parent!.parent!;
  fireEvent(list, 'layout', { nativeEvent: { layout: { height: y } } });
  await pass();
}

const getHeight = () => {
  const [panel] = (screen.toJSON() as ReactTestRendererJSON).children as ReactTestRendererJSON[];
  return StyleSheet.flatten(panel!.props.style).height;
};
const getButton = () => screen.queryByRole('button');

test.each([
  [1, 24],
  [3, 126],
  [4, 165],
])('%d benefits show whole, without a button', async (count, height) => {
  render(draw(count));
  await layOut(count);
  expect(getHeight()).toBe(height);
  expect(getButton()).toBeNull();
});

test('of five benefits the first four show until the customer wants more', async () => {
  render(draw(5));
  await layOut(5);
  expect(getHeight()).toBe(165);
  fireEvent.press(screen.getByRole('button', { name: 'View more', expanded: false }));
  await pass();
  expect(getHeight()).toBe(204);
  fireEvent.press(screen.getByRole('button', { name: 'View less', expanded: true }));
  await pass();
  expect(getHeight()).toBe(165);
});

test('what is open stays open when there are more benefits', async () => {
  const { rerender } = render(draw(3));
  await layOut(3);
  rerender(draw(5));
  await layOut(5);
  expect(getHeight()).toBe(204);
  expect(screen.getByRole('button', { name: 'View less' })).toBeOnTheScreen();
});
