import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type WidthAnimationProps = PropsWithChildren<{
  /** Absent means that it is. */
  isExpanded?: boolean;
  /** Taken for the sake of callers that exchange the containers; nothing moves here. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Takes two shares of a row and shows its children or nothing. */
export const WidthAnimationView = ({ isExpanded = true, style, children }: WidthAnimationProps) => (
  <View style={[styles.container, style]}>{isExpanded && children}</View>
);

const styles = StyleSheet.create({ container: { flex: 2 } });
