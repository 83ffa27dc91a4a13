/*
 * Draws a small text button whose ground stays the same at rest, under the pointer and while
 * pressed. getStyle supplies the fills and text colours, and the view passes the whole result to
 * BaseButton as its look. The state colours are then chosen a second time here, from the props and
 * the nearest colour scheme, and laid over the caller's textStyle.
 */
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { BaseButton } from '#/Core/Presentation/Components/Buttons/Base/BaseButton';
import { getButtonLayout } from '#/Core/Presentation/Components/Buttons/Base/BaseButtonView';
import { CLEAR, fill, INACTIVE } from '#/Core/Presentation/Components/Buttons/Base/shades';
import type { LightButtonProps } from '#/Core/Presentation/Components/Buttons/Base/types';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';

/**
 * media.md is given an empty style merely to ask whether it matches: the answer is null where it
 * doesn't.
 */
const getStyle = (_theme: StyleTheme, media: MediaQuery) =>
  ({
    /** In wide windows a press is answered by a flash. */
    isWide: media.md({}) !== null,
    container: fill(CLEAR),
    hover: fill(CLEAR),
    pressed: fill(CLEAR),
    text: { fontWeight: '600', color: 'rgba(219, 0, 125, 1)' },
    disabled: { color: 'rgba(219, 0, 125, 0.4)' },
    inactive: { color: INACTIVE },
    light: { color: '#fff' },
  }) as const;

type Props = Pick<LightButtonProps, 'onPress' | 'light' | 'disabled' | 'inactive' | 'textStyle'> & {
  text: string;
} & BoundProps<typeof getStyle>;

/** A small link beside a question, such as "Sign up" where the customer has no account yet. */
export const TextButtonView = authView(
  AuthConfiguration.ComponentNames.textButton,
  getStyle,
)(({ text, onPress, light, disabled, inactive, textStyle, style }: Props) => {
  // A hook has to run on each render, so it stands apart from the test of light below; either of
  // the two is enough for white text.
  const isOnDark = useNearestScheme() === 'dark';
  return (
    <BaseButton
      size="sm"
      text={text}
      disabled={disabled}
      inactive={inactive}
      style={getButtonLayout()}
      look={style}
      textStyle={[
        textStyle,
        disabled && style.disabled,
        inactive && style.inactive,
        (light || isOnDark) && style.light,
      ]}
      disabledPressAnimation={!style.isWide}
      onPress={onPress}
    />
  );
});
