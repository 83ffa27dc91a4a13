import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { updateOffset, updateWindowSize } from '#/Core/Frame/Theme/screen';
import { ContainerView } from './ContainerView';
import { HeaderView } from './HeaderView';

/** A phone with a notch, held upright and laid on its side. */
const hold = () => {
  updateOffset({ top: 47, bottom: 34, left: 0, right: 0 });
  updateWindowSize({ width: 390, height: 844 });
};
const lay = () => {
  updateOffset({ top: 0, bottom: 21, left: 44, right: 44 });
  updateWindowSize({ width: 844, height: 390 });
};

beforeEach(hold);

test.each<[props: ComponentProps<typeof ContainerView>, upright: number, lying: number]>([
  [{}, 20, 64],
  [{ removePaddingHorizontal: true }, 0, 44],
])('content keeps clear of the notch: %j', (props, upright, lying) => {
  render(<ContainerView {...props} />);
  expect(screen.root).toHaveStyle({ paddingLeft: upright, paddingRight: upright });
  act(lay);
  expect(screen.root).toHaveStyle({ paddingLeft: lying, paddingRight: lying });
});

test('beside a menu content keeps clear of the other side alone', () => {
  lay();
  render(<ContainerView />, {
    wrapper: ({ children }) => (
      <SafeAreaInsetsContext value={{ top: 0, bottom: 21, left: 0, right: 44 }}>{children}</SafeAreaInsetsContext>
    ),
  });
  expect(screen.root).toHaveStyle({ paddingLeft: 20, paddingRight: 64 });
});

test.each<[props: ComponentProps<typeof HeaderView>, upright: ViewStyle, lying: ViewStyle]>([
  [{}, {}, { paddingTop: 10, paddingLeft: 44, paddingRight: 44 }],
  [{ headerTransparent: true }, { top: 47, paddingTop: 5 }, { top: 0, paddingTop: 10, paddingLeft: 44 }],
])('so does a header: %j', (props, upright, lying) => {
  render(<HeaderView {...props} />);
  expect(screen.root).toHaveStyle(upright);
  act(lay);
  expect(screen.root).toHaveStyle(lying);
});
