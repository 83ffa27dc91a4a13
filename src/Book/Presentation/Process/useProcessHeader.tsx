import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import type { BookingTransactionSettings } from '#/Book/types';
import type { ModuleAssets } from '#/Core/Frame/Contracts/configuration';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { HeaderButtonView } from '#/Core/Presentation/Navigation/ScreenFrame/HeaderButtonView';
import { useLogoHeader } from '#/Core/Presentation/Navigation/ScreenFrame/useLogoHeader';
import type { ProcessStyle } from './processStyle';

interface Header {
  settings: BookingTransactionSettings;
  assets: ModuleAssets;
  style: ProcessStyle;
  onClose: () => void;
}

/** The business's logo, between the frame's way back and a way out where the business wants one. */
export function useProcessHeader({ settings, assets, style, onClose }: Header): NativeStackNavigationOptions {
  const { headerLeft: _none, ...logo } = useLogoHeader(assets, style);
  const { headerTitle } = logo;
  const { disable_header: isPlain, disable_close } = settings;
  const hasClose = disable_close === false;
  const { scheme, colors } = getColorScheme().value;
  const tintColor = scheme === 'dark' ? '#fff' : colors.text;
  return useMemo(
    () =>
      isPlain
        ? { headerShown: true }
        : {
            headerShown: true,
            headerTitleAlign: 'center',
            headerBackVisible: false,
            headerTitle,
            headerRight: () =>
              hasClose && <HeaderButtonView isDismissButton forceShow tintColor={tintColor} onPress={onClose} />,
          },
    [isPlain, headerTitle, hasClose, tintColor, onClose],
  );
}
