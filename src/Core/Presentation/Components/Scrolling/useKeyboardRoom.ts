import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type Animated,
  Dimensions,
  type HostInstance,
  Keyboard,
  TextInput,
  type ScrollViewInstance,
} from 'react-native';
import { focusedRef, type FocusedField } from '../Fields/focusedRef';
import { useAnimation } from '../Motion/useAnimation';
import { makeRoom } from './makeRoom';

/** A length, or how to find it for the field that has the focus. */
export type ForField = number | ((field: FocusedField | undefined) => number);

const read = (length: ForField): number => (typeof length === 'function' ? length(focusedRef.current) : length);

interface KeyboardRoomOptions {
  scrollView: RefObject<ScrollViewInstance | null>;
  /** How far the content is scrolled. */
  offset: RefObject<number>;
  extraHeight: ForField;
  extraScroll: ForField;
}

interface KeyboardRoom {
  /** Of the room at the end of the content; absent while there is none. */
  height?: Animated.Value;
  /** For a view around the fields: a phone whose keyboard is up does not report it again for the next field. */
  onFocus: () => void;
}

/**
 * While the keyboard is up over a text field of scrolled content, that content gets room at its end, and the field is
 * scrolled clear of the keyboard. Browsers do so by themselves and never report their keyboard.
 */
export function useKeyboardRoom({ scrollView, offset, extraHeight, extraScroll }: KeyboardRoomOptions): KeyboardRoom {
  const [height, grow] = useAnimation({ duration: 100, nativeDriver: false });
  const [isUp, setIsUp] = useState(false);
  /** The upper edge of the keyboard in the window, while it is up. */
  const keyboardTop = useRef<number>(undefined);
  /** The field that has its room. Further reports of the keyboard for it change nothing. */
  const handled = useRef<HostInstance>(undefined);

  const adjust = async (): Promise<void> => {
    const top = keyboardTop.current;
    if (top === undefined) return;
    const view = scrollView.current?.getNativeScrollRef();
    const field = TextInput.State.currentlyFocusedInput() as HostInstance | null;
    if (!view || !field || field === handled.current) return;
    handled.current = field;
    if (!view.contains(field)) return;
    const room = makeRoom({
      view: view.getBoundingClientRect(),
      field: field.getBoundingClientRect(),
      keyboardTop: top,
      extraHeight: read(extraHeight),
      extraScroll: read(extraScroll),
    });
    setIsUp(true);
    await grow(room.height);
    if (room.scroll > 0 && handled.current === field) {
      scrollView.current?.scrollTo({ y: offset.current + room.scroll });
    }
  };

  const onShow = useEffectEvent((top: number) => {
    keyboardTop.current = top;
    void adjust();
  });

  const onHide = useEffectEvent(async () => {
    keyboardTop.current = handled.current = undefined;
    await grow(0);
    if (!handled.current) setIsUp(false);
  });

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates: { screenY, height: covered } }) => {
      // Some ways of showing the keyboard report its height alone.
      onShow(screenY || Dimensions.get('window').height - covered);
    });
    const hidden = Keyboard.addListener('keyboardDidHide', () => void onHide());
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);

  return { height: isUp ? height : undefined, onFocus: () => void adjust() };
}
