import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { run } from '../../../../Core/Frame/motion';

const MOTION = { duration: 150 };

/**
 * Closed at first, it opens to the height of its children and from then on is as high as they are. They are drawn while it
 * is closed too: so it keeps its width, and their height is known before they show.
 */
export function FoldView({ isOpen, children }: PropsWithChildren<{ isOpen: boolean }>) {
  const [height] = useState(() => new Animated.Value(0));
  const natural = useRef(0);
  const [isFree, setIsFree] = useState(false);
  if (isFree && !isOpen) setIsFree(false);

  const target = useRef(isOpen);
  useEffect(() => {
    if (target.current === isOpen) return;
    target.current = isOpen;
    void run(height, isOpen ? natural.current : 0, MOTION).then((hasArrived) => {
      if (hasArrived && isOpen) setIsFree(true);
    });
  }, [height, isOpen]);

  const measure = ({ nativeEvent }: LayoutChangeEvent): void => {
    natural.current = nativeEvent.layout.height;
    // Closing begins there.
    if (isFree) height.setValue(natural.current);
  };
  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.fold, !isFree && { height }]}>
      <View onLayout={measure}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fold: { overflow: 'hidden' } });
