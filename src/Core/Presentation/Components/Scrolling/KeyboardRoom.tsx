import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Dimensions, type HostInstance, Keyboard, type ScrollView, TextInput } from 'react-native';

import { focusedRef, type FocusedField } from '../Fields/focusedRef';
import { useAnimation } from '../Motion/useAnimation';

import { makeRoom } from './makeRoom';

/** A length, or how to find it for the field that has the focus. */
export type ForField = number | ((field: FocusedField | undefined) => number);

const read = (length: ForField): number => (typeof length === 'function' ? length(focusedRef.current) : length);

interface KeyboardRoomProps {
  scrollView: RefObject<ScrollView | null>;
  /** How far the content is scrolled. */
  offset: RefObject<number>;
  extraHeight: ForField;
  extraScroll: ForField;
}

/**
 * Stands at the end of scrolled content. While the keyboard is up over a text field of that content it takes room, and
 * the field is scrolled clear of the keyboard. Browsers do so by themselves and never report their keyboard.
 */
export function KeyboardRoom({ scrollView, offset, extraHeight, extraScroll }: KeyboardRoomProps) {
  const [height, grow] = useAnimation({ duration: 100, nativeDriver: false });
  const [isUp, setIsUp] = useState(false);
  /** The field that has its room. Further reports of the keyboard for it change nothing. */
  const handled = useRef<HostInstance>(undefined);

  const onShow = useEffectEvent(async (keyboardTop: number) => {
    const view = scrollView.current?.getNativeScrollRef();
    const field = TextInput.State.currentlyFocusedInput() as HostInstance | null;
    if (!view || !field || field === handled.current) return;
    handled.current = field;
    if (!view.contains(field)) return;
    const room = makeRoom({
      view: view.getBoundingClientRect(),
      field: field.getBoundingClientRect(),
      keyboardTop,
      extraHeight: read(extraHeight),
      extraScroll: read(extraScroll),
    });
    setIsUp(true);
    await grow(room.height);
    if (room.scroll > 0 && handled.current === field) {
      scrollView.current?.scrollTo({ y: offset.current + room.scroll });
    }
  });

  const onHide = useEffectEvent(async () => {
    handled.current = undefined;
    await grow(0);
    if (!handled.current) setIsUp(false);
  });

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates: { screenY, height: covered } }) => {
      // Some ways of showing the keyboard report its height alone.
      void onShow(screenY || Dimensions.get('window').height - covered);
    });
    const hidden = Keyboard.addListener('keyboardDidHide', () => void onHide());
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  // Callers spread their content over the height: a last child without height would still take part in that.
  return isUp && <Animated.View style={{ height }} />;
}
