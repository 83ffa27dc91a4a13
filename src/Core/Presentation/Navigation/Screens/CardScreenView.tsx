import type { PropsWithChildren } from 'react';
import { Platform, View, type ViewStyle } from 'react-native';
import { WindowModal } from '#/Core/Presentation/Components/Overlays/WindowModal';

interface CardScreenProps {
  /** Where it comes after the card has opened. Otherwise the card's heading names it. */
  title?: string;
  style: { modal: ViewStyle; container: ViewStyle };
  /** Asked for by the system's way back and by Escape. */
  onClose: () => void;
}

/**
 * Lies over the whole window, and is a route all the same. iOS presents such a route above everything by itself: a
 * dialog within it would go for good as soon as another screen opens above, and leave an unseen cover behind.
 */
export function CardScreenView({ title, style, onClose, children }: PropsWithChildren<CardScreenProps>) {
  if (Platform.OS === 'ios') return <View style={[style.modal, style.container]}>{children}</View>;
  return (
    <WindowModal visible aria-label={title} statusBarTranslucent onRequestClose={onClose} style={style.modal}>
      <View style={style.container}>{children}</View>
    </WindowModal>
  );
}
