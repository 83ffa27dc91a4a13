import type { ViewStyle } from 'react-native';

import { Configuration } from '../../../Frame/Binding/Configuration';
import type { MediaQuery } from '../../../Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '../../../Frame/Binding/types';
import { checkColorType, getComponentColor } from '../../../Frame/Theme/colors';
import type { Size } from '../../../Frame/Theme/screen';
import { useColorSchemeContext } from '../../../Frame/Theme/ThemeContext';
import type { ColoredStyle } from '../../../Frame/Theme/types';
import { kitView } from '../Kit/kitView';
import { onDark } from '../Kit/onDark';

import { BaseButton } from './BaseButton';
import { getButtonLayout } from './BaseButtonView';
import { atBrightness, INACTIVE, PRIMARY, withAlpha } from './shades';
import type { ButtonProps } from './types';

export interface LightButtonProps extends ButtonProps {
  /** Drawn for a dark ground. When absent, the theme around the button decides. */
  light?: boolean;
}

const fill = (backgroundColor: string): ViewStyle => ({ backgroundColor });

const getStyle = ({ colors }: StyleTheme, _media: MediaQuery, _window: Size, props: LightButtonProps) => {
  const { light } = props;
  const color = getComponentColor(
    colors?.primary_color || PRIMARY,
    light ? undefined : (props.containerStyle as ColoredStyle),
    light,
  );
  return {
    container: fill(color),
    hover: fill(atBrightness(color, 0.85)),
    pressed: fill(atBrightness(color, 0.6)),
    inactive: fill(INACTIVE),
    disabled: fill(withAlpha(color, 0.4)),
    text: { color: checkColorType(color) === 'light' ? '#fff' : colors?.text_color || '#172A41' },
  };
};

const getDarkStyle = onDark(getStyle);

/** The button for what the customer most likely wants, filled in the theme's colour. */
export const PrimaryButtonView = kitView(
  Configuration.ComponentNames.primaryButton,
  getStyle,
)((props: LightButtonProps & BoundProps<typeof getStyle>) => {
  const isOnDark = useColorSchemeContext().scheme === 'dark' && props.light === undefined;
  return <BaseButton {...props} look={isOnDark ? getDarkStyle() : props.style} style={getButtonLayout()} />;
});
