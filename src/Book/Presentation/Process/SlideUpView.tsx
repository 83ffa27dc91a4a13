import { type PropsWithChildren, useContext, useEffect, useRef } from 'react';
import { Animated, StyleSheet, useWindowDimensions, type ViewStyle, type ViewInstance } from 'react-native';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { FooterContext } from '#/Core/Presentation/Components/Scrolling/FooterFrame';
import { coverBelow } from '#/Platform/Focus/coverBelow';
import { focusHeading } from '#/Platform/Focus/focusHeading';
import { setInert } from '#/Platform/Focus/setInert';

interface Props {
  isOpen: boolean;
  /** Of the ground that it covers the screen with. */
  style: ViewStyle;
}

/** Slides its children up from the foot of the box that it is placed in. They keep what is typed in them. */
export function SlideUpView({ isOpen, style, children }: PropsWithChildren<Props>) {
  const { height } = useWindowDimensions();
  const slide = useMotionTo(isOpen ? 1 : 0, { duration: 250, nativeDriver: true });
  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [height / 2, 0] });
  const cover = useRef<ViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const footer = useContext(FooterContext);
  useEffect(() => {
    setInert(content.current!, !isOpen);
    if (!isOpen) return undefined;
    const uncover = coverBelow(cover.current!);
    // It stands before the button that opens it: the next key would lead past it.
    focusHeading(content.current!);
    return uncover;
  }, [isOpen]);
  return (
    <Animated.View
      ref={cover}
      aria-hidden={!isOpen}
      style={[styles.cover, style, { opacity: slide }, !isOpen && styles.closed]}
    >
      <Animated.View ref={content} style={[styles.whole, { transform: [{ translateY }] }]}>
        {/* What is scrolled with the questions is covered, and has to be found here meanwhile. */}
        <FooterContext value={isOpen ? footer : <></>}>
          <AnimatedScrollView noShadow extraHeight={40} contentContainerStyle={styles.content}>
            {children}
          </AnimatedScrollView>
        </FooterContext>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  closed: { pointerEvents: 'none' },
  whole: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  content: { flexGrow: 1, justifyContent: 'flex-end' },
});
