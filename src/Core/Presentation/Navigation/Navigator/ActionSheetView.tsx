import { ActionSheetProvider, type ActionSheetProviderRef } from '@expo/react-native-action-sheet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset } from '#/Core/Frame/Theme/screen';
import { WindowModal } from '#/Core/Presentation/Components/Overlays/WindowModal';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import type { ActionSheetViewProps } from './actionSheetProvider';

/** Is open as long as it is there. iPhones draw it above everything by themselves. */
export function ActionSheetView({ title, options, cancelIndex, onPick, onClose }: ActionSheetViewProps) {
  const close = (index: number | undefined) => {
    onClose();
    if (index !== undefined) onPick(index);
  };
  const sheet = <Sheet options={options} cancelIndex={cancelIndex} onClose={close} />;
  if (Platform.OS === 'ios') return <View style={styles.place}>{sheet}</View>;
  return (
    <WindowModal visible aria-label={title} animationType="none" onRequestClose={() => close(cancelIndex)}>
      <ArrowKeys isPicker style={styles.whole}>
        {sheet}
      </ArrowKeys>
    </WindowModal>
  );
}

interface SheetProps extends Pick<ActionSheetViewProps, 'options' | 'cancelIndex'> {
  onClose: (index: number | undefined) => void;
}

function Sheet({ options, cancelIndex, onClose }: SheetProps) {
  const provider = useRef<ActionSheetProviderRef>(null);
  const answer = useEffectEvent(onClose);

  useEffect(() => {
    let isOpen = true;
    const { scheme, colors } = getColorScheme().value;
    provider.current!.showActionSheetWithOptions(
      {
        options,
        cancelButtonIndex: cancelIndex,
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

  // The provider takes exactly one child.
  return (
    <ActionSheetProvider ref={provider} useNativeDriver={Platform.OS !== 'web'}>
      <View />
    </ActionSheetProvider>
  );
}

// The provider would fill the page.
const styles = StyleSheet.create({ place: { position: 'absolute' }, whole: { flex: 1 } });
