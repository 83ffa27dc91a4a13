import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getComponentColor } from '#/Core/Frame/Theme/colors';
import type { Size } from '#/Core/Frame/Theme/screen';
import { useColorSchemeContext } from '#/Core/Frame/Theme/ThemeContext';
import type { ColoredStyle } from '#/Core/Frame/Theme/types';
import { kitView } from '../Kit/kitView';
import { onDark } from '../Kit/onDark';
import { BaseButton } from './Base/BaseButton';
import { getButtonLayout } from './Base/BaseButtonView';
import { CLEAR, fill, INACTIVE, PRIMARY, withAlpha } from './Base/shades';
import type { LightButtonProps, Named } from './Base/types';

const getStyle = ({ colors }: StyleTheme, media: MediaQuery, _window: Size, props: LightButtonProps) => {
  const primary = colors?.primary_color || PRIMARY;
  const color = getComponentColor(primary, !props.light && (props.containerStyle as ColoredStyle), props.light);
  return {
    container: fill(withAlpha(primary, 0)),
    hover: fill(withAlpha(primary, 0.2)),
    pressed: fill(withAlpha(primary, 0)),
    inactive: {},
    disabled: fill(CLEAR),
    text: { color },
    disabledText: { color: withAlpha(primary, 0.4) },
    inactiveText: { color: INACTIVE },
    /** Phones are too small for it. */
    hasFlash: Boolean(media.md({})),
  };
};

const getDarkStyle = onDark(getStyle);

/** The button for what is offered besides: a text in the theme's colour. */
export const TertiaryButtonView = kitView(
  Configuration.ComponentNames.tertiaryButton,
  getStyle,
)((props: Named<LightButtonProps> & BoundProps<typeof getStyle>) => {
  const { style, light, disabled, inactive, textStyle, color, disabledPressAnimation } = props;
  const isOnDark = useColorSchemeContext().scheme === 'dark' && light === undefined;
  const look = isOnDark ? getDarkStyle() : style;
  const stateText = (inactive && look.inactiveText) || (disabled && look.disabledText) || undefined;
  return (
    <BaseButton
      {...props}
      look={look}
      style={getButtonLayout()}
      textStyle={stateText ? [textStyle, stateText] : textStyle}
      color={color ?? stateText?.color}
      disabledPressAnimation={disabledPressAnimation || !style.hasFlash}
    />
  );
});
