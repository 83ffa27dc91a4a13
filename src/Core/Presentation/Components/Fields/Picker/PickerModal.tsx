import { type PropsWithChildren, type RefObject, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
  type ViewInstance,
} from 'react-native';
import { getScreenOffset, getWindowSize, type Size } from '#/Core/Frame/Theme/screen';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { useBoxInWindow } from '#/Core/Presentation/Components/Overlays/useBoxInWindow';
import { WindowModal } from '#/Core/Presentation/Components/Overlays/WindowModal';
import { PressArea } from '#/Platform/Press/PressArea';
import { GAP, placeCard } from './placeCard';

interface PickerModalProps {
  isOpen: boolean;
  /** Of the field. */
  label?: string;
  onClose: () => void;
  /** The view that the card opens for. */
  field: RefObject<ViewInstance | null>;
  /** Drawn at the window's lower edge instead, and as wide as the window. */
  isSheet?: boolean;
  /** As wide as the field, whatever it holds; otherwise at least as wide. */
  isAsWide?: boolean;
  shadowLevel?: number;
  style: { modal?: StyleProp<ViewStyle>; card: StyleProp<ViewStyle>; body: StyleProp<ViewStyle> };
}

/** The card's place at its field, and what has to be told of the card's size. */
function usePlace({ isOpen, isSheet, field, isAsWide }: PickerModalProps) {
  const { window } = getWindowSize().value;
  const box = useBoxInWindow(field, isOpen && !isSheet);
  const [card, setCard] = useState<Size>();
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void =>
    setCard({ width: layout.width, height: layout.height });
  const offset = getScreenOffset().value;
  const maxHeight = window.height - offset.top - offset.bottom - 2 * GAP;
  if (isSheet) return [{ ...styles.sheet, maxHeight }, onLayout] as const;
  const place = box && card ? placeCard(box, card, window, offset) : styles.unplaced;
  return [
    { ...place, maxHeight, minWidth: box?.width, maxWidth: isAsWide ? box?.width : undefined },
    onLayout,
  ] as const;
}

/**
 * What a field offers, on a card over the window. A press beside what can be pressed closes it. For bound views, which
 * are drawn anew when the window has another size: the card then follows its field.
 */
export function PickerModal(props: PropsWithChildren<PickerModalProps>) {
  const { isOpen, onClose, isSheet, style } = props;
  const [place, onLayout] = usePlace(props);
  const sheetCard = isSheet && [styles.sheetCard, { paddingBottom: getScreenOffset().value.bottom }];
  return (
    <WindowModal
      visible={isOpen}
      aria-label={props.label}
      animationType={isSheet ? 'slide' : 'fade'}
      onRequestClose={onClose}
    >
      {/* Screen readers would take it for one element, with all that it holds. */}
      <PressArea accessible={false} tabIndex={-1} style={[styles.layer, style.modal]} onPress={onClose}>
        <View style={[styles.card, place]} onLayout={onLayout}>
          <CardView
            shadowLevel={props.shadowLevel}
            containerStyles={[styles.yielding, style.card, sheetCard]}
            bodyStyles={[styles.yielding, style.body]}
          >
            {props.children}
          </CardView>
        </View>
      </PressArea>
    </WindowModal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  card: { position: 'absolute' },
  sheet: { left: 0, right: 0, bottom: 0 },
  sheetCard: {
    borderRadius: 0,
    borderLeftWidth: 0,
    borderRightWidth: 0,
    borderBottomWidth: 0,
    // The browser takes a shadow from one style alone.
    ...Shadow.level(2),
    shadowOffset: { width: 1, height: 0 },
    shadowRadius: 10,
  },
  unplaced: { top: 0, left: 0, opacity: 0 },
  /** What the card holds scrolls where the window is too low for it. */
  yielding: { flexShrink: 1 },
});
