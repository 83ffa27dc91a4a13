import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import type { ViewStyle } from 'react-native';

import type { ModuleAssets } from '../../../Core/Frame/Contracts/configuration';
import { getColorScheme } from '../../../Core/Frame/Theme/colorScheme';
import { AnimatedImageView } from '../../../Core/Presentation/Components/Images/AnimatedImageView';

interface LogoHeaderStyle {
  header: { visible: boolean };
  logo: ViewStyle;
}

/** The header of the pages that the menu leads to: the business's logo, and no way back. */
export function useLogoHeader(
  { images }: ModuleAssets,
  { header, logo }: LogoHeaderStyle,
): NativeStackNavigationOptions {
  const colored = images?.horizontal_logo_colored_url;
  const isDark = getColorScheme().value.scheme === 'dark';
  const image = colored && isDark ? images?.horizontal_logo_url : colored;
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
        image && <AnimatedImageView image={image} resizeMode="contain" removeSkeleton containerStyle={logo} />,
    }),
    [visible, image, logo],
  );
}
