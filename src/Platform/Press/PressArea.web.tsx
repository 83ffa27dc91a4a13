import { forwardRef, type KeyboardEvent } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  Pressable,
  type PressableProps,
  StyleSheet,
  View,
  type ViewStyle,
  type ViewInstance,
} from 'react-native';

/** The browser presses buttons by key on its own; these roles promise a key as well. */
const keyOf: Record<string, string> = { switch: ' ', checkbox: ' ', radio: ' ', tab: ' ', link: 'Enter' };

/**
 * Anything that can be pressed and is no plain button. Adds `hitSlop` and the keys, which the browser lacks. As on phones
 * `aria-disabled` is only told, and the keyboard stays there: React Native would disable the element itself.
 */
export const PressArea = forwardRef<ViewInstance, PressableProps>(({ hitSlop, children, ...props }, ref) => {
  const key = keyOf[props.role ?? ''];
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== key || event.target !== event.currentTarget || props.disabled) return;
    event.preventDefault();
    props.onPress?.(event as unknown as GestureResponderEvent);
  };
  const { 'aria-disabled': isDisabled } = props;
  const tellDisabled = (view: ViewInstance | null) => {
    (view as unknown as HTMLElement | null)?.setAttribute('aria-disabled', String(isDisabled));
    if (typeof ref === 'function') return ref(view);
    if (ref) ref.current = view;
  };
  return (
    <Pressable ref={isDisabled === undefined ? ref : tellDisabled} {...props} {...(key && ({ onKeyDown } as object))}>
      {(state) => (
        <>
          {hitSlop ? <View style={[styles.room, getRoom(hitSlop)]} /> : null}
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </Pressable>
  );
});

const getRoom = (slop: number | Insets): ViewStyle =>
  typeof slop === 'number'
    ? { inset: -slop }
    : { top: -(slop.top ?? 0), right: -(slop.right ?? 0), bottom: -(slop.bottom ?? 0), left: -(slop.left ?? 0) };

const styles = StyleSheet.create({ room: { position: 'absolute' } });
