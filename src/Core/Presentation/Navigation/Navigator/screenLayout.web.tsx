import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { coverScreen, screenMark } from '#/Platform/Focus/coverBelow';
import { ErrorBoundary } from '../ErrorBoundary';

/** Below a transparent modal a screen can still be seen. The keyboard must not reach it. */
function CoverableScreen({ children }: { children: ReactElement }) {
  const isFocused = useIsFocused();
  const content = useRef<ViewInstance>(null);
  useLayoutEffect(() => (isFocused ? undefined : coverScreen(content.current!)), [isFocused]);
  return (
    <View ref={content} {...screenMark} style={styles.fill}>
      {children}
    </View>
  );
}

/** As on phones, where the library itself keeps presses and screen readers from the screen that lies below. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <CoverableScreen>
    <ErrorBoundary>{children}</ErrorBoundary>
  </CoverableScreen>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
