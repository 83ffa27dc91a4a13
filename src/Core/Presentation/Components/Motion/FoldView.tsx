import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { run } from '#/Core/Frame/motion';
import { setInert } from '#/Platform/setInert';

type FoldProps = PropsWithChildren<{ isOpen: boolean; duration?: number }>;

/**
 * Opens to the height of its children, and follows it. They are drawn while it is closed too: so what was typed in them
 * stays, it keeps its width, and their height is known before they show.
 */
export function FoldView({ isOpen, duration = 150, children }: FoldProps) {
  /** Absent until the children have been measured. */
  const [natural, setNatural] = useState<number>();
  const [height] = useState(() => new Animated.Value(0));
  const target = useRef(0);
  /** What reaches beyond the content, such as the ring around what has the focus, is cut only on the way. */
  const [isCut, setIsCut] = useState(!isOpen);
  if (!isOpen && !isCut) setIsCut(true);
  const content = useRef<View>(null);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A tab that is hidden measures nothing.
    if (!layout.height) return;
    if (natural === undefined && isOpen) {
      // What is open from the start stands there at once.
      target.current = layout.height;
      height.setValue(layout.height);
      setIsCut(false);
    }
    setNatural(layout.height);
  };
  const next = isOpen ? natural : 0;
  useEffect(() => {
    if (next === undefined || next === target.current) return;
    target.current = next;
    void run(height, next, { duration }).then((hasArrived) => {
      if (hasArrived && next) setIsCut(false);
    });
  }, [height, next, duration]);
  useEffect(() => setInert(content.current!, !isOpen), [isOpen]);

  return (
    <Animated.View
      aria-hidden={!isOpen}
      style={[isCut && styles.cut, !isOpen && styles.closed, next !== undefined && { height }]}
    >
      <View ref={content} onLayout={measure}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cut: { overflow: 'hidden' },
  // Also on the way: a double press on "Save" would send the emptied form.
  closed: { pointerEvents: 'none' },
});
