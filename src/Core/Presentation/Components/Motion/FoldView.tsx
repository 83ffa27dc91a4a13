import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  Platform,
  StyleSheet,
  View,
  type ViewStyle,
  type ViewInstance,
} from 'react-native';
import { run } from '#/Core/Frame/motion';
import { setInert } from '#/Platform/Focus/setInert';
import { useSteadyCallback } from '../Kit/useSteadyCallback';

interface FoldProps {
  isOpen: boolean;
  duration?: number;
  /** How much of the children can be seen, and pressed, while it is closed. */
  closedHeight?: number;
  /** Gets the height of the children. */
  onMeasure?: (height: number) => void;
}

/**
 * Opens to the height of its children, and follows it. They are drawn while it is closed too: so what was typed in them
 * stays, it keeps its width, and their height is known before they show.
 */
export function FoldView(props: PropsWithChildren<FoldProps>) {
  const { isOpen, duration = 150, closedHeight = 0, onMeasure, children } = props;
  const isHidden = !isOpen && !closedHeight;
  /** Absent until the children have been measured. */
  const [natural, setNatural] = useState<number>();
  const [height] = useState(() => new Animated.Value(closedHeight));
  const target = useRef(closedHeight);
  /** What reaches beyond the content, such as the ring around what has the focus, is cut only on the way. */
  const [isCut, setIsCut] = useState(!isOpen);
  if (!isOpen && !isCut) setIsCut(true);
  const content = useRef<ViewInstance>(null);

  // The browser measures late: it may have been closed by then.
  const measure = useSteadyCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A tab that is hidden measures nothing.
    if (!layout.height) return;
    if (natural === undefined && isOpen) {
      // What is open from the start stands there at once.
      target.current = layout.height;
      height.setValue(layout.height);
      setIsCut(false);
    }
    setNatural(layout.height);
    onMeasure?.(layout.height);
  });
  const wasOpen = useRef(isOpen);
  const next = isOpen ? natural : Math.min(natural ?? closedHeight, closedHeight);
  useEffect(() => {
    const isTurned = wasOpen.current !== isOpen;
    wasOpen.current = isOpen;
    if (next === undefined || next === target.current) return;
    target.current = next;
    if (!isOpen && !isTurned) {
      // What shows of it has been measured: nobody has asked for a move.
      height.setValue(next);
      return;
    }
    void run(height, next, { duration }).then((hasArrived) => {
      if (hasArrived && isOpen) setIsCut(false);
    });
  }, [height, next, duration, isOpen]);
  useEffect(() => setInert(content.current!, isHidden), [isHidden]);

  return (
    <Animated.View
      aria-hidden={isHidden}
      style={[isCut && styles.cut, isHidden && styles.closed, next !== undefined && { height }]}
    >
      <View ref={content} style={next !== undefined && styles.free} onLayout={measure}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // A browser scrolls what is only hidden to an element that gets the focus, and back as the view opens: a button would
  // move away under the mouse.
  cut: { overflow: Platform.select({ web: 'clip' as ViewStyle['overflow'], default: 'hidden' }) },
  // Phones make a text no higher than the box around it, which would then never open to the whole of it.
  free: { position: 'absolute', top: 0, left: 0, right: 0 },
  // Also on the way: a double press on "Save" would send the emptied form.
  closed: { pointerEvents: 'none' },
});
