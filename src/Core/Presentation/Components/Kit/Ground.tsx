import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { checkColorType } from '#/Core/Frame/Theme/colors';
import { LIGHT, ThemeContext, useColorSchemeContext, useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';

/**
 * The box of a view that lays a ground of its own: on a bright one everything is drawn dark, also where the page around
 * it is dark. For use in bound views, which draw it anew when the colour scheme changes.
 */
export function Ground({ style, children }: PropsWithChildren<{ style: StyleProp<ViewStyle> }>) {
  const around = useColorSchemeContext();
  const color = StyleSheet.flatten(style)?.backgroundColor as string | undefined;
  const isLost = useNearestScheme() === 'dark' && checkColorType(color) === 'dark';
  return (
    <ThemeContext.Provider value={isLost ? LIGHT : around}>
      <View style={style}>{children}</View>
    </ThemeContext.Provider>
  );
}
