import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getComponentColor, getContentColor } from '#/Core/Frame/Theme/colors';
import type { Size } from '#/Core/Frame/Theme/screen';
import { useColorSchemeContext } from '#/Core/Frame/Theme/ThemeContext';
import type { ColoredStyle } from '#/Core/Frame/Theme/types';
import { kitView } from '../Kit/kitView';
import { onDark } from '../Kit/onDark';
import { BaseButton } from './Base/BaseButton';
import { getButtonLayout } from './Base/BaseButtonView';
import { atBrightness, fill, INACTIVE, PRIMARY, withAlpha } from './Base/shades';
import type { LightButtonProps, Named } from './Base/types';

const getStyle = ({ colors }: StyleTheme, _media: MediaQuery, _window: Size, props: LightButtonProps) => {
  const color = getComponentColor(
    colors?.primary_color || PRIMARY,
    !props.light && (props.containerStyle as ColoredStyle),
    props.light,
  );
  return {
    container: fill(color),
    hover: fill(atBrightness(color, 0.85)),
    pressed: fill(atBrightness(color, 0.6)),
    inactive: fill(INACTIVE),
    disabled: fill(withAlpha(color, 0.4)),
    text: { color: getContentColor(color, colors?.text_color) },
  };
};

const getDarkStyle = onDark(getStyle);

/** The button for what the customer most likely wants, filled in the theme's colour. */
export const PrimaryButtonView = kitView(
  Configuration.ComponentNames.primaryButton,
  getStyle,
)((props: Named<LightButtonProps> & BoundProps<typeof getStyle>) => {
  const isOnDark = useColorSchemeContext().scheme === 'dark' && props.light === undefined;
  return <BaseButton {...props} look={isOnDark ? getDarkStyle() : props.style} style={getButtonLayout()} />;
});
