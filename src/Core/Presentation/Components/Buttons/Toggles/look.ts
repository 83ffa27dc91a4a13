import { StyleSheet, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import type { ValueButtonLook, ValueButtonProps } from './types';

const WHITE = 'rgba(255, 255, 255, 1)';
const SLATE = 'rgba(57, 78, 102, 1)';

/** White with a slate border and label. While it is on it is filled with slate, unless it can do nothing. */
export const getStyle = (
  _theme: StyleTheme,
  _media: MediaQuery,
  _window: Size,
  { value, disabled, inactive }: ValueButtonProps,
): ValueButtonLook => ({
  container: { backgroundColor: WHITE, borderColor: SLATE, borderWidth: 1 },
  text: { color: value && !disabled && !inactive ? WHITE : SLATE },
  hover: { backgroundColor: 'rgba(57, 78, 102, 0.5)' },
  pressed: { backgroundColor: SLATE },
});

const backgroundOf = ({ backgroundColor }: ViewStyle) => backgroundColor as string | undefined;

/** What a look makes of the caller's properties. A disabled or inactive button keeps the colour of its default. */
export function applyLook(look: ValueButtonLook, props: ValueButtonProps): ValueButtonProps {
  const { defaultBackground, containerStyle, disabled } = props;
  return {
    ...props,
    containerStyle: {
      ...look.container,
      ...(defaultBackground && { borderColor: defaultBackground }),
      ...StyleSheet.flatten(containerStyle),
      ...(disabled && look.disabled),
    },
    textStyle: [look.text, props.textStyle],
    color: props.color ?? look.text.color,
    defaultBackground: backgroundOf(look.container),
    hoverBackground: backgroundOf(look.hover),
    pressBackground: backgroundOf(look.pressed),
    inactiveBackground: undefined,
    disableBackground: undefined,
  };
}
