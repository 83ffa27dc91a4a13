import { ActionSheetProvider, type ActionSheetProviderRef } from '@expo/react-native-action-sheet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { useBackPress } from '#/Core/Presentation/Components/Kit/useBackPress';
import type { ActionSheet } from './actionSheetProvider';

interface ActionSheetViewProps extends ActionSheet {
  onClose: () => void;
}

/** Is open as long as it is there. */
export function ActionSheetView({ options, cancelIndex, onPick, onClose }: ActionSheetViewProps) {
  const provider = useRef<ActionSheetProviderRef>(null);
  const close = (index: number | undefined) => {
    onClose();
    if (index !== undefined) onPick(index);
  };
  const answer = useEffectEvent(close);

  useEffect(() => {
    let isOpen = true;
    const { scheme, colors } = getColorScheme().value;
    provider.current!.showActionSheetWithOptions(
      {
        options,
        cancelButtonIndex: cancelIndex,
        useModal: true,
        // iPhones draw a sheet of their own, and know nothing of the colours.
        userInterfaceStyle: scheme === 'dark' ? 'dark' : 'light',
        textStyle: { color: colors.text },
        containerStyle: {
          maxHeight: 200,
          paddingBottom: getScreenOffset().value.bottom,
          backgroundColor: colors.background,
        },
      },
      (index) => {
        if (isOpen) answer(index);
      },
    );
    return () => {
      isOpen = false;
    };
  }, [options, cancelIndex]);
  useBackPress(true, () => close(cancelIndex));

  // The provider takes exactly one child, and would fill the page.
  return (
    <View style={styles.place}>
      <ActionSheetProvider ref={provider} useNativeDriver={Platform.OS !== 'web'}>
        <View />
      </ActionSheetProvider>
    </View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute' } });
