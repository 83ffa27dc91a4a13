import type { LinearGradientProps } from 'expo-linear-gradient';
import type { TextStyle, ViewStyle } from 'react-native';
import { getLayoutGround } from '#/Core/Data/Theme/readLayout';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import { checkColorType, WHITE } from '#/Core/Frame/Theme/colors';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import type { Size } from '#/Core/Frame/Theme/screen';
import type { Scheme } from '#/Core/Frame/Theme/types';
import type { BaseScreenProps, IBaseScreenViewModel, ScreenHeaderStyle } from './types';

type Props = BaseScreenProps & { viewModel?: IBaseScreenViewModel };

interface Style extends ScreenHeaderStyle {
  /** The same record for as long as the style is: all texts of the screen are drawn anew with another one. */
  color_scheme: Scheme;
  container: ViewStyle & {
    gradient?: LinearGradientProps['colors'];
    gradient_locations?: LinearGradientProps['locations'];
  };
  content: ViewStyle;
  modalHeaderButton: { tintColor?: string };
}

export function getStyle(theme: StyleTheme, _media: MediaQuery, _window: Size, props: Props): Style {
  const { colors, fonts } = theme;
  const { viewModel, backgroundColor, light } = props;
  const { scheme, colors: schemeColors } = getColorScheme().value;
  const background = schemeColors.background || WHITE;
  const groundOf = (part: string): string => getLayoutGround(theme, 'base_screen', part) || background;
  const contentScheme = props.colorScheme ??
    viewModel?.getColorScheme(props.moduleName, props.componentName) ?? { scheme: 'default' };

  const colorOn = (isDark: boolean): string => ((light ?? isDark) ? '#fff' : colors?.text_color || '#040504');
  const isDark = (color: string): boolean => checkColorType(color) === 'light';
  const transparent = props.headerTransparent || viewModel?.viewData.transparent_header || false;
  // Only what lies below a transparent header is drawn in these schemes.
  const isOnDark = transparent && (scheme === 'dark' || contentScheme.scheme === 'dark');
  const color = colorOn(isOnDark || isDark(backgroundColor || groundOf('header')));
  const title: TextStyle = { fontFamily: fonts?.primary, color };
  return {
    color_scheme: { scheme: 'default', ...contentScheme },
    container: {
      flex: 1,
      gradient: colors?.background_gradient,
      gradient_locations: colors?.background_gradient_locations,
    },
    content: { flex: 1 },
    title,
    header: { transparent, ...(!transparent && { backgroundColor: backgroundColor || background }) },
    headerRight: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
    button: { tintColor: color },
    modalHeaderButton: { tintColor: colorOn(isDark(groundOf('modalHeader'))) },
  };
}
