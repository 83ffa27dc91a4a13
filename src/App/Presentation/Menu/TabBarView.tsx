import { StyleSheet, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { PressArea } from '#/Platform/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { MenuEntry } from '../types';
import { currentProps } from './currentProps';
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
        .map((entry) => {
          const { id, screen_name, title, icon, icon_url } = entry;
          const isActive = screen_name === route;
          const look = isActive ? style.activeRoute : style.route;
          return (
            <PressArea
              key={id ?? screen_name}
              role="button"
              aria-label={title}
              {...currentProps(isActive)}
              testID={screen_name}
              onPress={() => entry.onPress()}
              style={style.button}
            >
              <View style={styles.iconBox}>
                {isActive && <View style={[StyleSheet.absoluteFill, styles.mark, { backgroundColor: look.color }]} />}
                <AnimatedImageView
                  image={icon_url}
                  icon={icon}
                  color={look.color}
                  removeSkeleton
                  containerStyle={style.icon}
                />
              </View>
              <ThemedText numberOfLines={1} textStyle={[style.text, look]}>
                {title}
              </ThemedText>
            </PressArea>
          );
        })}
    </View>
  );
});

const styles = StyleSheet.create({
  // Narrower where many share the row.
  iconBox: { width: '100%', maxWidth: 52, height: 26, alignItems: 'center', paddingVertical: 3 },
  mark: { borderRadius: 13, opacity: 0.12 },
});
