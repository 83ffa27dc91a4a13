import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ModuleAssets } from '#/Core/Frame/Contracts/configuration';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { PressArea } from '#/Platform/Press/PressArea';

interface LogoHeaderStyle {
  header: { visible: boolean };
  logo: ViewStyle;
}

/** The header of the pages that the menu leads to: the business's logo, and no way back. */
export function useLogoHeader(
  { images }: ModuleAssets,
  { header, logo }: LogoHeaderStyle,
  /** Not where the scheme is dark. */
  onPress?: () => void,
): NativeStackNavigationOptions {
  const colored = images?.horizontal_logo_colored_url;
  const isDark = getColorScheme().value.scheme === 'dark';
  const image = (colored && isDark && images?.horizontal_logo_url) || colored;
  const { visible } = header;
  // The navigator draws the header anew for each new function.
  return useMemo(
    () => ({
      animation: 'fade',
      headerShown: visible,
      headerTitleAlign: 'center',
      headerBackVisible: false,
      headerLeft: () => null,
      headerTitle: () =>
        image && (
          <View style={styles.title}>
            <AnimatedImageView image={image} resizeMode="contain" removeSkeleton containerStyle={logo} />
            {onPress && !isDark && <PressArea tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onPress} />}
          </View>
        ),
    }),
    [visible, image, logo, isDark, onPress],
  );
}

const styles = StyleSheet.create({
  // Navigators make the title as wide as its content, and the logo is as wide as a part of the title. In narrow windows its
  // empty ends lie over the buttons.
  title: { width: 300, maxWidth: '100%', alignItems: 'center', pointerEvents: 'box-none' },
});
