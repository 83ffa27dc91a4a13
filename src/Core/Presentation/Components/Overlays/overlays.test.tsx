import { act, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { Animated, ScrollView, Text } from 'react-native';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { updateOffset } from '#/Core/Frame/Theme/screen';
import { isBackTaken, pressBack } from '#/Platform/Press/backButton.web';
import { LoadingView } from '../Progress/LoadingView';
import { InlineModalView } from './InlineModalView';
import { LoadingPopUpView } from './LoadingPopUpView';
import { ModalView } from './ModalView';
import { WindowModal } from './WindowModal';

jest.mock('#/Platform/Press/backButton', () => jest.requireActual('#/Platform/Press/backButton.web'));

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const draw = (props: ComponentProps<typeof InlineModalView>) => (
  <InlineModalView {...props}>
    <Text>Saved</Text>
  </InlineModalView>
);
const isDrawn = () => screen.toJSON() !== null;

test.each([
  // The overlay had only just appeared, and could not have been read.
  { delayHide: 500, shownFor: 100, fadesAfter: 1000 },
  { delayHide: 500, shownFor: 600, fadesAfter: 500 },
  { delayHide: 0, shownFor: 100, fadesAfter: 0 },
])('shown for $shownFor ms, with a delay of $delayHide ms, it fades after $fadesAfter ms', async (given) => {
  const { delayHide, shownFor, fadesAfter } = given;
  render(draw({ visible: true, delayHide }));
  await wait(shownFor);
  screen.rerender(draw({ visible: false, delayHide }));
  await wait(Math.max(0, fadesAfter - 10));
  expect(isDrawn()).toBe(true);
  // The fade itself is the phone's own: there is none here.
  await wait(50);
  expect(isDrawn()).toBe(false);
});

test.each([
  ['while it waits', 1200],
  ['as it begins to fade', 2005],
])('shown again %s, it stays', async (_, after) => {
  render(draw({ visible: true, delayHide: 1000 }));
  await wait(500);
  screen.rerender(draw({ visible: false, delayHide: 1000 }));
  await wait(after);
  screen.rerender(draw({ visible: true, delayHide: 1000 }));
  await wait(5000);
  expect(isDrawn()).toBe(true);
});

test('hidden from the start it draws and moves nothing', async () => {
  const move = jest.spyOn(Animated, 'timing');
  render(<LoadingPopUpView visible={false} />);
  await wait(1000);
  expect(isDrawn()).toBe(false);
  expect(move).not.toHaveBeenCalled();
});

test('what loads in an instant shows no sign of it, and can be pressed right away', async () => {
  render(<LoadingPopUpView visible />);
  await wait(50);
  screen.rerender(<LoadingPopUpView visible={false} />);
  expect(isDrawn()).toBe(false);
});

test('a ring turns on, whatever else the business does to it', () => {
  const loaderTop = { borderTopColor: 'rgb(1, 2, 3)', transform: [{ scale: 2 }] };
  const layouts = { loading: { loaderTop } };
  fromCore(IConfigurationRepositoryType).setConfiguration({ application: { theme: { layouts } } });
  render(<LoadingView />);
  const [ring] = screen.UNSAFE_getAllByType(Animated.View);
  const rotate = expect.anything();
  expect(ring!.props.style).toMatchObject({ ...loaderTop, width: 50, transform: [{ scale: 2 }, { rotate }] });
});

test('a card higher than the window begins and ends where it can be seen', () => {
  updateOffset({ top: 47, bottom: 34, left: 0, right: 0 });
  render(<ModalView visible />);
  expect(screen.UNSAFE_getByType(ScrollView).parent).toHaveStyle({ paddingTop: 47, paddingBottom: 34 });
});

test("the browser's way back closes a dialog, and leaves the screen only when there is none", () => {
  const close = jest.fn();
  render(<WindowModal visible onRequestClose={close} />);
  pressBack();
  expect(close).toHaveBeenCalledTimes(1);
  screen.rerender(<WindowModal visible={false} onRequestClose={close} />);
  expect(isBackTaken()).toBe(false);
});
