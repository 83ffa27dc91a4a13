import { type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { MenuEntry } from '../types';
import { TabView } from './TabView';
import { useAppRoute } from './useAppRoute';

interface TabBarProps {
  options: readonly MenuEntry[];
  onLayout?: ViewProps['onLayout'];
}

const getStyle = ({ colors }: StyleTheme) => {
  const { scheme, colors: schemeColors } = getColorScheme().value;
  const { bottom, left, right } = getScreenOffset().value;
  const primary = colors?.primary_color || '#673ab7';
  const isDark = scheme === 'dark';
  const shadow = Shadow.level(2);
  return {
    container: {
      flexDirection: 'row',
      paddingBottom: bottom,
      paddingLeft: left,
      paddingRight: right,
      backgroundColor: schemeColors.background,
      ...shadow,
      shadowOffset: { width: 0, height: -shadow.shadowOffset.height },
      elevation: 20,
    } as ViewStyle,
    button: {
      flex: 1,
      minHeight: 52,
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: 6,
      paddingHorizontal: 2,
    } as ViewStyle,
    icon: { width: 20, height: 20 },
    text: { marginTop: 2, fontSize: 10, textAlign: 'center' } as TextStyle,
    route: { color: isDark ? '#b8b8b8' : primary } as TextStyle,
    activeRoute: { color: isDark ? '#fff' : primary, fontWeight: '600' } as TextStyle,
  };
};

/** The main menu where the window is narrow: the studio's pages side by side at the lower edge. */
export const TabBarView = appView(
  AppConfiguration.ComponentNames.tabBar,
  getStyle,
)(({ options, onLayout, style }: TabBarProps & BoundProps<typeof getStyle>) => {
  const [route] = useAppRoute();
  return (
    <View role="navigation" style={style.container} onLayout={onLayout}>
      {options
        .filter(({ hidden }) => !hidden)
        .map((entry) => (
          <TabView
            key={entry.id ?? entry.screen_name}
            entry={entry}
            isActive={entry.screen_name === route}
            style={style}
          />
        ))}
    </View>
  );
});
