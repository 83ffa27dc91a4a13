import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';

export interface ToastProps {
  /** Lifts the toasts above what else stands at the lower edge. */
  containerStyle?: StyleProp<ViewStyle>;
}

export const getToastStyle = (_theme: StyleTheme, media: MediaQuery, window: Size, { containerStyle }: ToastProps) => ({
  container: {
    position: 'absolute',
    bottom: 5,
    left: 10,
    right: 10,
    width: 'auto',
    flexDirection: 'column',
    alignItems: 'flex-start',
    // What lies beside the toasts can still be pressed.
    pointerEvents: 'box-none',
    ...media.sm({ alignItems: 'center' }),
    ...StyleSheet.flatten(containerStyle),
  } as const,
  elementContainer: { width: window.width - 30, ...media.sm({ width: 'auto' }) } as const,
  toast: {
    width: '100%',
    borderRadius: 4,
    paddingVertical: 6,
    paddingHorizontal: 12,
    margin: 5,
    ...media.sm({ width: 'auto', maxWidth: 250 }),
  } as const,
  content: {},
  success: { backgroundColor: '#D5EEDC' },
  warning: { backgroundColor: '#FFECA2' },
  error: { backgroundColor: '#FAC1BD' },
  successText: { color: '#18662F' },
  warningText: { color: '#806800' },
  errorText: { color: '#BE271D' },
  icon: { width: 25, height: 25 },
  actions: { flexDirection: 'row', alignItems: 'center' } as const,
  text: { fontSize: 14, lineHeight: 21 },
});

export type ToastLayout = ReturnType<typeof getToastStyle>;
