import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Fills its place. While `inert`, what it holds can be seen but not used. */
export const InertView = ({ inert, children }: PropsWithChildren<{ inert: boolean }>) => (
  // Fingers are stopped by what lies above; this is for screen readers.
  <View aria-hidden={inert} style={styles.fill}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
