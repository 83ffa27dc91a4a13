import { type PropsWithChildren, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';

/**
 * Closed at first, it opens to the height of its children. They are drawn while it is closed too: so it keeps its width,
 * and their height is known before they show.
 */
export function FoldView({ isOpen, children }: PropsWithChildren<{ isOpen: boolean }>) {
  const [natural, setNatural] = useState(0);
  const height = useMotionTo(isOpen ? natural : 0, { duration: 150 });
  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.fold, { height }]}>
      <View onLayout={({ nativeEvent }) => setNatural(nativeEvent.layout.height)}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fold: { overflow: 'hidden' } });
